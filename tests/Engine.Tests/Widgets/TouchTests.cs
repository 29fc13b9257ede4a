/*
 * Tests which widget receives a touch or a shortcut when several compete, and what Button and
 * TouchBox make of it. Box places its boxes on the same square around the origin, so only layer,
 * panel, depth, opacity and clipping decide who is hit. Clicks are written into _clicked by name,
 * and most tests compare that list with the expected order. Input comes from WidgetScreen, which
 * has run the frames by the time its calls return.
 */
using System.Numerics;

namespace Quorvanel.Engine.Tests;

public sealed class TouchTests : IDisposable
{
    private static readonly Rect _place = new(-50, -50, 100, 100);

    private readonly WidgetScreen _screen = new();
    private readonly List<string> _clicked = [];

    public void Dispose() => _screen.Dispose();

    [Fact]
    public void ATouchGoesToTheHighestLayerThenPanelThenDepth()
    {
        Box("lower", _screen.Panel, 5);
        _screen.Click(Vector2.Zero);
        // Depth 4 lies below the first box at 5, so the second click goes to "lower" again; the
        // box at 6 then takes over.
        Box("deeper", _screen.Panel, 4);
        _screen.Click(Vector2.Zero);
        Box("higher", _screen.Panel, 6);
        _screen.Click(Vector2.Zero);
        // Depth 0 on a higher panel beats depth 6 on the lower one, since panels are compared
        // before the widgets on them.
        Box("on a panel", WidgetScreen.AddPanel(_screen.Panel.Transform, 1), 0);
        _screen.Click(Vector2.Zero);
        var layer = WidgetRoot.Create("Upper", WidgetScreen.Layer + 1, 2);
        var box = Box("on a layer", WidgetScreen.AddPanel(layer.Transform, 0), 0);
        // WidgetScreen creates its objects on its own layer whatever their parent, so the box is
        // moved to the layer of its root.
        box.GameObject.SetLayerBelow(WidgetScreen.Layer + 1);
        _screen.Click(Vector2.Zero);

        Assert.Equal(["lower", "lower", "higher", "on a panel", "on a layer"], _clicked);
    }

    [Fact]
    public void TheScreenShownLastIsTouchedFirstWhateverStandsOnTheOthers()
    {
        // Both panels have depth 1, so the one shown last wins. The list's own panel has depth 2,
        // but that counts only within the first screen and does not lift it above the second.
        var first = WidgetScreen.AddPanel(_screen.Panel.Transform, 1);
        var second = WidgetScreen.AddPanel(_screen.Panel.Transform, 1);
        Box("second", second, 0);
        Box("list of the first", WidgetScreen.AddPanel(first.Transform, 2), 0);
        _screen.Click(Vector2.Zero);
        // Hiding and showing the first screen makes it the one shown last, together with its list.
        first.GameObject.IsActive = false;
        first.GameObject.IsActive = true;
        _screen.Click(Vector2.Zero);

        Assert.Equal(["second", "list of the first"], _clicked);
    }

    [Fact]
    public void TransparentOrClippedWidgetsTakeNoTouches()
    {
        Box("behind", _screen.Panel, 0);
        // The clip leaves only x and y from 0 to 50 of the veil. The point (20, 20) lies inside
        // it; (-20, 20) is on the veil's box but outside the clip, so that click passes through.
        var veil = WidgetScreen.AddPanel(_screen.Panel.Transform, 1, new Rect(0, 0, 50, 50));
        Box("veil", veil, 0);

        veil.Opacity = 0;
        _screen.Click(new Vector2(20, 20));
        // Even an opacity of 0.01 is enough to take touches; only the step down to 0 lets them
        // through.
        veil.Opacity = 0.01f;
        _screen.Click(new Vector2(20, 20));
        _screen.Click(new Vector2(-20, 20));

        Assert.Equal(["behind", "veil", "behind"], _clicked);
    }

    [Fact]
    public void APressThatEndsElsewhereIsNoClick()
    {
        var box = Box("box", _screen.Panel, 0);
        var wasReleased = false;
        box.Released += _ => wasReleased = true;

        // The press starts on the box and ends at y = 200, beyond its edge at 50. The box still
        // hears of the release, but not of a click.
        _screen.Drag(Vector2.Zero, new Vector2(0, 200));

        Assert.True(wasReleased);
        Assert.Empty(_clicked);
    }

    [Fact]
    public void ADisabledButtonDoesNothing()
    {
        var button = WidgetScreen.Add<Widget>(_screen.Panel, _place).GameObject.AddComponent<Button>();
        button.Shortcuts = [Key.Escape];
        button.Clicks.Add(() => _clicked.Add("button"));
        button.IsUsable = false;

        _screen.Click(Vector2.Zero);
        _screen.Press(Key.None, Key.Escape);
        Assert.Empty(_clicked);

        button.IsUsable = true;
        _screen.Click(Vector2.Zero);
        _screen.Press(Key.None, Key.Escape);
        // One click and one shortcut give 2 entries, which also shows that the presses made while
        // it was disabled were not kept.
        Assert.Equal(2, _clicked.Count);
    }

    [Fact]
    public void AButtonKeepsTheSpriteThatItsClickGaveIt()
    {
        var sprite = WidgetScreen.Add<Sprite>(_screen.Panel, new Rect(-50, -50, 100, 100));
        sprite.SpriteName = "Panel4A";
        var button = sprite.GameObject.AddComponent<Button>();
        // The pressed sprite is shown only during the press, and afterwards the former one
        // returns. If the click itself sets a sprite, restoring the former one must not overwrite
        // it.
        button.PressedSprite = "Panel3A";
        _screen.Click(Vector2.Zero);
        Assert.Equal("Panel4A", sprite.SpriteName);

        button.Clicks.Add(() => sprite.SpriteName = "PanelGreen");
        _screen.Click(Vector2.Zero);
        Assert.Equal("PanelGreen", sprite.SpriteName);
    }

    [Fact]
    public void AShortcutBelongsToTheHighestButton()
    {
        // Each screen closes when it is clicked. The later it was created, the later it handles keys.
        foreach (var (name, depth) in new[] { ("popup", 2), ("screen", 1), ("message", 3) })
        {
            // The order of creation differs from the order of depth, so the test fails if keys are
            // given out by age.
            var button = WidgetScreen.Add<Widget>(_screen.Panel, _place, depth).GameObject.AddComponent<Button>();
            button.Shortcuts = [Key.Escape];
            button.Clicks.Add(() => _clicked.Add(name));
            button.Clicks.Add(() => button.GameObject.IsActive = false);
        }

        foreach (var closed in new[] { "message", "popup", "screen" })
        {
            _screen.Press(Key.None, Key.Escape);
            Assert.Equal(closed, _clicked[^1]);
        }
        // Three presses gave three clicks: the press that closes one screen must not also close
        // the next.
        Assert.Equal(3, _clicked.Count);
    }

    [Fact]
    public void AQuickTapIsSeenByAWidgetOrElseByTheWorldBehind()
    {
        Box("button", _screen.Panel, 0);
        _screen.Tap(Vector2.Zero);
        Assert.Equal(["button"], _clicked);
        // The widget has used the tap, so the world behind must not see the mouse button.
        Assert.False(Input.IsDown(Key.Mouse1));

        _screen.Tap(new Vector2(300, 0));
        // Nothing lies at x = 300. The button counts as down for this frame although it was
        // released within it, and is up after the next.
        Assert.True(Input.IsDown(Key.Mouse1));
        _screen.Run(Time.RealDelta);
        Assert.False(Input.IsDown(Key.Mouse1));
    }

    private TouchBox Box(string name, WidgetPanel panel, int depth)
    {
        var box = WidgetScreen.AddBox(panel, _place, depth);
        box.Clicked += () => _clicked.Add(name);
        return box;
    }
}
