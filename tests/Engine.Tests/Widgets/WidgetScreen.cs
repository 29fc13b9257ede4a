/*
 * Drives widgets in tests without real devices. The constructor starts a 1366 by 768 screen and
 * creates a root with one panel, to which the Add methods attach widgets. The input methods hand
 * their events to the GameLoop inside RunFrame, so the frames are finished when a call returns and
 * results can be read at once. Dispose has to be called after each test, because the focus is
 * shared by all screens.
 */
using System.Numerics;

namespace Quorvanel.Engine.Tests;

/// <summary>An interface layer with one panel, and a simulated mouse and keyboard.</summary>
internal sealed class WidgetScreen : IDisposable
{
    public const int Layer = 20;

    private static readonly Font _font = Font.Load("Fonts/Inter-Regular");

    /// <summary>
    /// Field initializers run before the constructor's body, so the loop exists when the screen and
    /// the root are created.
    /// </summary>
    private readonly GameLoop _loop = new();

    public WidgetScreen()
    {
        Screen.Start(1366, 768);
        Root = WidgetRoot.Create("Root", Layer, 1);
        Panel = AddPanel(Root.Transform, 0);
    }

    public WidgetRoot Root { get; }
    public WidgetPanel Panel { get; }

    public static WidgetPanel AddPanel(Transform parent, int depth, Rect? clip = null)
    {
        var panel = Child(parent).AddComponent<WidgetPanel>();
        panel.Depth = depth;
        panel.Clip = clip;
        return panel;
    }

    public static T Add<T>(Component parent, Rect rect, int depth = 0) where T : Widget, new()
    {
        var widget = Child(parent.Transform).AddComponent<T>();
        widget.Depth = depth;
        widget.Rect = rect;
        return widget;
    }

    public static TouchBox AddBox(Component parent, Rect rect, int depth = 0) =>
        Add<Widget>(parent, rect, depth).GameObject.AddComponent<TouchBox>();

    /// <summary>
    /// Labels start at the corner (0, 0) of the main panel, so several of them lie on top of each
    /// other unless a test moves them. Tests rely on the font size of 20 in their expected numbers.
    /// </summary>
    public Label AddLabel(string text, int width, int height)
    {
        var label = Add<Label>(Panel, new Rect(0, 0, width, height));
        label.Font = _font;
        label.FontSize = 20;
        label.Text = text;
        return label;
    }

    public void Run(double seconds) => _loop.Run(seconds);

    /// <summary>
    /// A drag without distance takes seven frames: one to move there, one to press, four with the
    /// pointer at rest and one to release.
    /// </summary>
    public void Click(Vector2 at) => Drag(at, at);

    /// <summary>Presses and releases the mouse button within one frame.</summary>
    public void Tap(Vector2 at)
    {
        // The pointer arrives a frame earlier, so the press already finds it in place.
        _loop.RunFrame(() => Input.PointerMoved(at, Vector2.Zero));
        _loop.RunFrame(() =>
        {
            Input.KeyDown(Key.Mouse1);
            Input.KeyUp(Key.Mouse1);
        });
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        _loop.RunFrame(() => Input.PointerMoved(from, Vector2.Zero));
        _loop.RunFrame(() => Input.KeyDown(Key.Mouse1));
        // The way is covered in quarters: from y = 0 to 200 the pointer passes 50, 100 and 150.
        // Lerp reaches the end exactly at part 4, before the release.
        for (var part = 1; part <= 4; part++)
            _loop.RunFrame(() => Input.PointerMoved(Vector2.Lerp(from, to, part / 4f), Vector2.Zero));
        _loop.RunFrame(() => Input.KeyUp(Key.Mouse1));
    }

    public void TurnWheel(Vector2 at, float steps)
    {
        _loop.RunFrame(() => Input.PointerMoved(at, Vector2.Zero));
        _loop.RunFrame(() => Input.WheelTurned(new Vector2(0, steps)));
    }

    /// <summary>
    /// The whole text arrives in one frame, as a single event.
    /// </summary>
    public void Type(string text) => _loop.RunFrame(() => Input.Typed(text));

    /// <summary>Presses several keys one after the other while another is held.</summary>
    public void Press(Key held, params Key[] keys)
    {
        if (held != Key.None)
            _loop.RunFrame(() => Input.KeyDown(held));
        foreach (var key in keys)
        {
            // Each key goes down and up in frames of its own, while the held key stays down until
            // all are done. Ctrl with A and X thus takes six frames.
            _loop.RunFrame(() => Input.KeyDown(key));
            _loop.RunFrame(() => Input.KeyUp(key));
        }
        _loop.RunFrame(() => Input.KeyUp(held));
    }

    /// <summary>Presses a key together with another one, and releases both before the next frame.</summary>
    public void PressBriefly(Key held, Key key) => _loop.RunFrame(() =>
    {
        // The held key goes down first, so the other is pressed while it is down, and it is also
        // released first.
        Input.KeyDown(held);
        Input.KeyDown(key);
        Input.KeyUp(held);
        Input.KeyUp(key);
    });

    public void Dispose()
    {
        // Focus.Current is static and would otherwise still point to a field of this screen when
        // the next test starts.
        Focus.Set(null);
        _loop.Dispose();
    }

    private static GameObject Child(Transform parent) => new("Child", parent) { Layer = Layer };
}
