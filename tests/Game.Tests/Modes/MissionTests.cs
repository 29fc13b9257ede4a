/*
 * Plays each mini-game through simulated mouse input and checks that it reports one win and
 * closes. Play fetches the window just opened into _panel, which the search helpers Shown,
 * SpritesOf and ImageOf read, so a mini-game must be opened before its method runs. PlaceOf turns
 * a found widget into the screen position to click or drag, so the tests follow the random
 * layouts. The callbacks given to Open count wins in _wins.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

/// <summary>Wins the mini-games with the mouse, at the positions where their pieces are drawn.</summary>
[Collection(GameScene.Name)]
public sealed class MissionTests : IDisposable
{
    private readonly GameScene _scene = new();
    private PanelAIMission _panel = null!;
    private int _wins;

    public MissionTests()
    {
        VELocalization.LoadTexts();
        PanelsManager.instance.InitOtherPanels();
    }

    public void Dispose() => _scene.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void EveryMiniGameIsWon(int seed)
    {
        // A fixed seed makes each layout repeatable, and four seeds give different ones.
        GameRandom.Shared = new Random(seed);
        // The position in this array is the task number passed to Open, so the order must match
        // that of the mini-games. The first one is won by waiting.
        Action[] games =
            [() => _scene.Run(12), PressNumbers, HoldButton, TurnSwitchesOn, ConnectWires, AimCrosshair, ShootStones, PutItems,
                RepeatSequence, SetSliders];
        foreach (var (task, play) in games.Index())
        {
            PanelAIMission.Open(task, () => _wins++);
            Play(play, $"mini-game {task}");
        }
        PanelAIMission.Open<PanelAIMissionO2>(() => _wins++);
        Play(FitPipes, "the pipes");
    }

    [Fact]
    public void AWindowThatWasHiddenStartsAnewAndForgetsWhoOpenedIt()
    {
        PanelAIMission.Open(3, () => _wins++);
        _panel = PanelsManager.GetShownPanel<PanelAIMission>()!;
        _scene.Run(0.5);
        _scene.Click(PlaceOf(SpritesOf("BtnWin2")[0]));
        // One switch is on before the window is hidden. After reopening, all seven must be off
        // again.
        Assert.Single(SpritesOf("BtnWin1"));
        PanelsManager.HideAllUIPanels();

        PanelAIMission.Open(3, () => _wins += 100);
        Assert.Equal(7, SpritesOf("BtnWin2").Count);
        TurnSwitchesOn();
        // Exactly 100 shows that only the second callback ran. A call of the first would add 1.
        Assert.Equal(100, _wins);
    }

    private void Play(Action play, string name)
    {
        _panel = PanelsManager.GetShownPanel<PanelAIMission>()!;
        _wins = 0;
        // Gives the window a moment to settle before any input.
        _scene.Run(0.3);
        play();
        Assert.True(_wins == 1 && !_panel.active, $"{name} was won {_wins} times");
    }

    private void PressNumbers()
    {
        // Clicks in ascending order and looks up each label anew, just before its click.
        for (var number = 1; number <= 10; number++)
            _scene.Click(PlaceOf(Shown<Label>().Single(label => label.Text == $"{number}")));
    }

    private void HoldButton()
    {
        var button = PlaceOf(SpritesOf("BtnGas")[0]);
        // Moving, pressing and releasing take separate frames, so the pointer is already over the
        // button when the key goes down.
        _scene.RunFrame(() => Input.PointerMoved(button, Vector2.Zero));
        _scene.RunFrame(() => Input.KeyDown(Key.Mouse1));
        _scene.Run(6.3);
        _scene.RunFrame(() => Input.KeyUp(Key.Mouse1));
    }

    /// <summary>
    /// SpritesOf returns a finished list, so a switch that changes its sprite when clicked does not
    /// disturb the loop.
    /// </summary>
    private void TurnSwitchesOn() => SpritesOf("BtnWin2").ForEach(button => _scene.Click(PlaceOf(button)));

    private void ConnectWires()
    {
        foreach (var end in SpritesOf("wire_1").GroupBy(wire => wire.Color))
        {
            var (left, right) = (end.MinBy(wire => PlaceOf(wire).X)!, end.MaxBy(wire => PlaceOf(wire).X)!);
            // Matching ends must lie at different heights, or the puzzle would be solved by
            // straight lines.
            Assert.NotEqual(PlaceOf(left).Y, PlaceOf(right).Y);
            // A wire can't be connected to an end of another colour.
            var other = SpritesOf("wire_1").Find(wire => wire.Pivot == Pivot.Right && wire.Color != left.Color)!;
            _scene.Drag(Key.Mouse1, PlaceOf(left), PlaceOf(other));
            // The correct connection must still work after the refused one.
            _scene.Drag(Key.Mouse1, PlaceOf(left), PlaceOf(right));
        }
    }

    private void AimCrosshair()
    {
        var lines = SpritesOf("Panel0").FindAll(line => line.Shape == SpriteShape.Simple);
        // The tallest line gives the X of the crossing and the widest its Y.
        var crossing = new Vector2(PlaceOf(lines.MaxBy(line => line.Height)!).X, PlaceOf(lines.MaxBy(line => line.Width)!).Y);
        _scene.Drag(Key.Mouse1, crossing, PlaceOf(Shown<Image>().Single()));
    }

    private void ShootStones()
    {
        // Allows up to 60 seconds of game time. The panel is checked again before each click,
        // because the last hit closes it in the middle of the inner loop.
        for (var time = 0; time < 600 && _panel.active; time++)
        {
            _scene.Run(0.1);
            foreach (var stone in Shown<Sprite>().Where(sprite => sprite.SpriteName.StartsWith("Stone", StringComparison.Ordinal)))
            {
                if (_panel.active && Vector2.Distance(PlaceOf(stone), default) < 180)
                    _scene.Click(PlaceOf(stone));
            }
        }
    }

    private void PutItems()
    {
        for (var item = 0; item < 3; item++)
            _scene.Drag(Key.Mouse1, PlaceOf(ImageOf($"item_{item}")), PlaceOf(ImageOf($"item_{item}_gray")));
    }

    private void RepeatSequence()
    {
        var sequence = new List<Sprite>();
        for (var time = 0; time < 85; time++)
        {
            _scene.Run(0.1);
            // Matches only while exactly one cell is lit. Sampling every 0.1 seconds sees a cell
            // several times, so it is added once; this relies on a sequence without repeated
            // cells.
            if (SpritesOf("ScifiCell2") is [var lit] && !sequence.Contains(lit))
                sequence.Add(lit);
        }
        Assert.Equal(4, sequence.Count);
        sequence.ForEach(cell => _scene.Click(PlaceOf(cell)));
    }

    private void SetSliders()
    {
        var labels = Shown<Label>().Where(label => int.TryParse(label.Text, out _)).OrderBy(label => PlaceOf(label).X);
        var tracks = SpritesOf("gas_inner_gray").OrderBy(track => PlaceOf(track).X);
        // Labels and tracks are paired from left to right, and the list fixes the pairs before the
        // first drag.
        foreach (var (label, track) in labels.Zip(tracks).ToList())
        {
            var bottom = PlaceOf(track) - new Vector2(0, track.Height / 2f);
            // The label is a percentage of the track's height: 75 means dragging to three quarters
            // above the bottom.
            _scene.Drag(Key.Mouse1, bottom + new Vector2(0, 4), bottom + new Vector2(0, track.Height * int.Parse(label.Text) / 100f));
        }
    }

    private void FitPipes()
    {
        // Target places relative to the middle of the area that holds the pipes.
        Vector2[] targets = [new(127, -16), new(-153, 121), new(33, 120)];
        foreach (var (pipe, target) in targets.Index())
        {
            var image = ImageOf($"pipe_{pipe}");
            var area = image.Transform.Parent!.GameObject.GetComponent<Widget>()!;
            // Drops each pipe about 3.6 units beside its target, so the game has to accept a small
            // error.
            _scene.Drag(Key.Mouse1, PlaceOf(image), PlaceOf(area) + target + new Vector2(3, -2));
        }
        // The window stays open at first after the last pipe. The win comes within the next 1.1
        // seconds.
        Assert.True(_panel.active);
        _scene.Run(1.1);
    }

    private IEnumerable<T> Shown<T>() where T : Widget => Below(_panel.Transform).Where(node => node.GameObject.IsActive)
        .Select(node => node.GameObject.GetComponent<T>()).OfType<T>();

    /// <summary>
    /// Leaves out inactive nodes with everything below them and returns parents before their
    /// children. ImageOf relies on this order when it takes the last match as the topmost.
    /// </summary>
    private static IEnumerable<Transform> Below(Transform node) => node.GameObject.IsActive
        ? node.Children.SelectMany(Below).Prepend(node)
        : [];

    private List<Sprite> SpritesOf(string name) => [.. Shown<Sprite>().Where(sprite => sprite.SpriteName == name)];

    /// <summary>Returns the topmost widget with a texture: of a pipe, the piece and not its shadow.</summary>
    private Image ImageOf(string name) =>
        Shown<Image>().Last(image => image.Texture == Resources.Texture($"ZivuvIdaziviriAssets/{name}"));

    /// <summary>Returns the middle of a widget on the virtual screen.</summary>
    private static Vector2 PlaceOf(Widget widget)
    {
        var root = widget.GameObject.GetComponentInParents<WidgetRoot>()!.Transform;
        // Uses the middle of the rectangle because a widget's own origin depends on its pivot, as
        // with wires anchored at one end.
        return root.ToLocal(widget.Transform.ToWorld(new Vector3(widget.LocalRect.Center, 0))).AsVector2();
    }
}
