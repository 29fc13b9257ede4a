using System.Numerics;

namespace Quorvanel.Game.Tests;

/// <summary>A <see cref="Playground"/> with the real HUD, which tests operate by keys and touches.</summary>
internal sealed class HudGround : IDisposable
{
    public Playground Ground { get; } = new();
    public LocalPlayer Player => Ground.Player;
    public static PanelHUD Hud => PanelHUD.Instance;

    /// <summary>Returns the visible texts below a component, without their markup.</summary>
    public static List<string> TextsOf(Component owner) => owner.GameObject.GetComponentsBelow<Label>()
        .Where(label => label.IsRunning).Select(label => Markup.Strip(label.Text)).ToList();

    public static List<Sprite> SpritesOf(Component owner, string name) =>
        [.. owner.GameObject.GetComponentsBelow<Sprite>().Where(sprite => sprite.IsRunning && sprite.SpriteName == name)];

    public static void AssertTextsFit()
    {
        var problems = Script.Queries["text-problems"]([]);
        Assert.True(problems == "", problems);
    }

    public void Show(HUDLayout layout)
    {
        HudGallery.Show(layout);
        Run(0.1);
    }

    public void Run(double seconds) => Ground.Scene.Run(seconds);

    /// <summary>Runs one update, in which an event happens first.</summary>
    public void Frame(Action happens) => Ground.Scene.RunFrame(happens);

    public void Press(Key key)
    {
        Frame(() => Input.KeyDown(key));
        Frame(() => Input.KeyUp(key));
    }

    public void Swipe(Vector2 from, Vector2 to)
    {
        Frame(() => Input.TouchBegan(0, from));
        Frame(() => Input.TouchEnded(0, to));
    }

    /// <summary>Taps the widget with a caption, object name or sprite name.</summary>
    public void Tap(string text)
    {
        Run(0.1);
        var place = ScreenReader.Find(text, 1) ?? throw new InvalidOperationException($"'{text}' can't be tapped.");
        Swipe(place, place);
    }

    public void Dispose()
    {
        Input.ReleaseAll();
        VELocalization.Language = VELocalization.Languages[0];
        Ground.Dispose();
        Window.Main.CapturesPointer = false;
    }
}
