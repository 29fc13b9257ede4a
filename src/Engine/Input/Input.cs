using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>The state of keyboard, mouse and touch screen in this frame.</summary>
public static class Input
{
    private static readonly (Key Left, Key Right) _shift = (Key.LeftShift, Key.RightShift);
    private static readonly (Key Left, Key Right) _command =
        OperatingSystem.IsMacOS() ? (Key.LeftGui, Key.RightGui) : (Key.LeftCtrl, Key.RightCtrl);

    private static readonly bool[] _down = new bool[Enum.GetValues<Key>().Length];
    private static readonly bool[] _pressed = new bool[_down.Length];
    private static readonly bool[] _released = new bool[_down.Length];
    private static readonly List<Touch> _touches = [];
    private static readonly List<KeyPress> _presses = [];

    /// <summary>The mouse pointer's position on the virtual screen.</summary>
    public static Vector2 Pointer { get; private set; }

    /// <summary>The mouse's movement in this frame in pixels, y up; also while the pointer is captured.</summary>
    public static Vector2 PointerMovement { get; private set; }

    /// <summary>The steps by which the mouse wheel turned in this frame; positive y is away from the player.</summary>
    public static Vector2 Wheel { get; private set; }

    /// <summary>Fingers and held mouse buttons, in the order in which they were pressed.</summary>
    public static IReadOnlyList<Touch> Touches => _touches;

    /// <summary>Key presses and typed texts of this frame in their order, key repeats included.</summary>
    public static IReadOnlyList<KeyPress> Presses => _presses;

    /// <summary>Whether a key is held now, or was pressed briefly within this frame.</summary>
    public static bool IsDown(Key key) => _down[(int)key] || _pressed[(int)key];

    public static bool WasPressed(Key key) => _pressed[(int)key];

    /// <summary>Whether the player released a key in this frame. Releases caused by a change of windows do not count.</summary>
    public static bool WasReleased(Key key) => _released[(int)key];

    /// <summary>Hides a key press from all code that asks for it later in this frame.</summary>
    public static void TakePress(Key key) => _pressed[(int)key] = false;

    /// <summary>Returns 1 while only the first key is held, -1 while only the second is, and otherwise 0.</summary>
    public static int Axis(Key more, Key less) => (IsDown(more) ? 1 : 0) - (IsDown(less) ? 1 : 0);

    public static bool IsShiftDown => IsHeld(_shift);

    internal static void BeginFrame()
    {
        Array.Clear(_pressed);
        Array.Clear(_released);
        _presses.Clear();
        PointerMovement = Wheel = Vector2.Zero;
        _touches.RemoveAll(static touch => touch.HasEnded);
        for (var i = 0; i < _touches.Count; i++)
            _touches[i] = _touches[i] with { HasBegun = false, Movement = Vector2.Zero };
    }

    /// <param name="letter">The letter printed on the key in the player's keyboard layout, if it is one from A to Z.</param>
    internal static void KeyDown(Key key, bool isRepeat = false, Key? letter = null)
    {
        _presses.Add(new KeyPress(letter ?? key, "", IsHeld(_shift), IsHeld(_command)));
        if (isRepeat)
            return;
        if (key >= Key.Mouse1 && !_down[(int)key])
            TouchBegan(IdOf(key), Pointer);
        _down[(int)key] = _pressed[(int)key] = true;
    }

    internal static void KeyUp(Key key)
    {
        _released[(int)key] |= _down[(int)key];
        Cancel(key);
    }

    /// <summary>Marks a key as no longer held, without reporting a release.</summary>
    internal static void Cancel(Key key)
    {
        if (!_down[(int)key])
            return;
        _down[(int)key] = false;
        if (key >= Key.Mouse1)
            TouchEnded(IdOf(key), Pointer);
    }

    /// <summary>Marks all keys and touches as no longer held, as when another window comes to the front.</summary>
    internal static void ReleaseAll()
    {
        for (var key = 0; key < _down.Length; key++)
            Cancel((Key)key);
        // The system releases the keys itself, just before it reports the other window.
        Array.Clear(_released);
        foreach (var touch in _touches.ToArray())
            TouchEnded(touch.Id, touch.Position);
    }

    internal static void Typed(string text) => _presses.Add(new KeyPress(Key.None, text));

    internal static void PointerMoved(Vector2 position, Vector2 movement)
    {
        Pointer = position;
        PointerMovement += movement;
        for (var i = 0; i < _touches.Count; i++)
        {
            if (_touches[i].Id < 0)
                Move(i, position);
        }
    }

    internal static void WheelTurned(Vector2 steps) => Wheel += steps;

    internal static void TouchBegan(int id, Vector2 position) =>
        _touches.Add(new Touch(id, position, Vector2.Zero, HasBegun: true, HasEnded: false));

    internal static void TouchMoved(int id, Vector2 position)
    {
        var index = _touches.FindIndex(touch => touch.Id == id && !touch.HasEnded);
        if (index >= 0)
            Move(index, position);
    }

    internal static void TouchEnded(int id, Vector2 position)
    {
        var index = _touches.FindIndex(touch => touch.Id == id && !touch.HasEnded);
        if (index < 0)
            return;
        Move(index, position);
        _touches[index] = _touches[index] with { HasEnded = true };
    }

    /// <summary>Returns the mouse button that a touch id stands for.</summary>
    internal static Key ButtonOf(int id) => Key.Mouse1 - id - 1;

    private static bool IsHeld((Key Left, Key Right) pair) => _down[(int)pair.Left] || _down[(int)pair.Right];

    private static void Move(int index, Vector2 position)
    {
        var touch = _touches[index];
        _touches[index] = touch with { Position = position, Movement = touch.Movement + position - touch.Position };
    }

    private static int IdOf(Key mouseButton) => Key.Mouse1 - mouseButton - 1;
}
