/*
 * Checks how keys, mouse and touches turn into movement, flight, sneaking, building and a changed
 * button layout. Each test shows a layout, feeds input frame by frame through HudGround, and reads
 * the outcome from the player, the movement axes or the map. Settings and shortcut materials are
 * set before the layout is shown. Positions of buttons come from their default boundaries, so a
 * touch lands on the control itself.
 */
using System.Numerics;
using static Quorvanel.Game.Tests.HudGround;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class ControlTests : IDisposable
{
    private readonly HudGround _play = new();

    /// <summary>
    /// X is the horizontal axis, with A at -1 and D at 1; Y is the vertical axis, with W at 1.
    /// </summary>
    private static Vector2 Movement => new(
        InputsManager.GetAxisValue(InputsManager.MOVEMENT_ALIAS_H), InputsManager.GetAxisValue(InputsManager.MOVEMENT_ALIAS_V));

    public void Dispose() => _play.Dispose();

    /// <summary>
    /// The two rows sit on either side of the limit: 15 frames between the presses still begin a
    /// flight, 16 do not.
    /// </summary>
    [Theory]
    [InlineData(15, true)]
    [InlineData(16, false)]
    public void TwoQuickJumpsBeginAFlight(int framesBetween, bool flies)
    {
        _play.Show(HUDLayout.Building);
        _play.Press(Key.Space);
        // The wait is two frames shorter than framesBetween: 15 gives 13/60 of a second, 16 gives
        // 14/60.
        _play.Run((framesBetween - 2) / 60.0);
        _play.Press(Key.Space);
        _play.Run(0.1);
        Assert.Equal(flies, _play.Player.isFlying);
    }

    [Fact]
    public void HidingTheHudDoesNotCountAsAJump()
    {
        _play.Show(HUDLayout.Building);
        // One press of the space key spans the new layout: down before it, up after it. If the
        // switch were counted as a release and a second press, the player would take off as in the
        // test of two quick jumps.
        _play.Frame(() => Input.KeyDown(Key.Space));
        _play.Show(HUDLayout.Building);
        _play.Frame(() => Input.KeyUp(Key.Space));
        _play.Run(0.1);
        Assert.False(_play.Player.isFlying);
    }

    [Fact]
    public void AButtonIsHeldForAsLongAsTheMouseOrItsKeyHoldsIt()
    {
        _play.Show(HUDLayout.Building);
        var button = ControlMetasManager.GetControlMeta<ButtonSneak>()!.defBoundary.Center;
        // While the pointer is captured, the box found at the place of the sneak button is a
        // different one. Only after Alt does a mouse press there reach the button instead of
        // counting as an attack.
        Assert.NotEqual("ButtonSneak", Pointers.FindBox(button)!.GameObject.Name);

        _play.Press(Key.LeftAlt);
        _play.Frame(() => Input.PointerMoved(button, Vector2.Zero));
        _play.Frame(() => Input.KeyDown(Key.Mouse1));
        // Ctrl goes down and up while the mouse still holds the button, so its release must not
        // end the sneaking.
        _play.Press(Key.LeftCtrl);
        Assert.True(_play.Player.isSneaking);
        Assert.False(_play.Player.isInputtingAttack);

        // Now the key takes over before the mouse lets go. Sneaking goes on until the last of the
        // two holders is released.
        _play.Frame(() => Input.KeyDown(Key.LeftCtrl));
        _play.Frame(() => Input.KeyUp(Key.Mouse1));
        Assert.True(_play.Player.isSneaking);
        _play.Frame(() => Input.KeyUp(Key.LeftCtrl));
        Assert.False(_play.Player.isSneaking);

        _play.Ground.Scene.Click(Vector2.Zero);
        Assert.True(Window.Main.CapturesPointer);
    }

    [Fact]
    public void AltLeavesThePointerAloneWhenItLeadsToAnotherWindow()
    {
        _play.Show(HUDLayout.Building);
        _play.Frame(() => Input.KeyDown(Key.LeftAlt));
        // The release of Alt and ReleaseAll fall into the same frame, so Alt must not free the
        // pointer although its key came up.
        _play.Frame(() =>
        {
            Input.KeyUp(Key.LeftAlt);
            Input.ReleaseAll();
        });
        Assert.False(Hud.controls.IsPointerFree);
    }

    [Fact]
    public void ForwardAndLeftWinOverTheirOpposites()
    {
        _play.Show(HUDLayout.Building);
        _play.Frame(() => Array.ForEach([Key.W, Key.A, Key.S, Key.D], key => Input.KeyDown(key)));
        Assert.Equal(new Vector2(-1, 1), Movement);
    }

    /// <summary>
    /// With the joystick, a push of 5 is too small to count, 50 gives half speed and 200 is capped
    /// at 1. Without it, even a push of 5 gives full speed.
    /// </summary>
    [Theory]
    [InlineData(true, 5, 0)]
    [InlineData(true, 50, 0.5f)]
    [InlineData(true, 200, 1)]
    [InlineData(false, 5, 1)]
    public void ThePadCountsUnlessAKeyForWalkingIsDown(bool isJoystick, float pushed, float expected)
    {
        VEPlayerData.Settings.Joystick = isJoystick;
        _play.Show(MazeRunnerMode.Layout);
        _play.Swipe(Vector2.Zero, Vector2.Zero);
        var middle = ControlMetasManager.GetControlMeta<TouchPadDirection>()!.defBoundary.Center;
        _play.Frame(() => Input.TouchBegan(0, middle));
        _play.Frame(() => Input.TouchMoved(0, middle + new Vector2(0, pushed)));
        Assert.Equal(expected, Movement.Y, 3);

        // A walking key replaces the whole pad vector: with D down the forward part from the pad
        // is gone too. The finger stays on the pad, so its value returns when D comes up and ends
        // only with the touch.
        _play.Frame(() => Input.KeyDown(Key.D));
        Assert.Equal(Vector2.UnitX, Movement);
        _play.Frame(() => Input.KeyUp(Key.D));
        Assert.Equal(expected, Movement.Y, 3);
        _play.Frame(() => Input.TouchEnded(0, middle));
        Assert.Equal(Vector2.Zero, Movement);
    }

    [Fact]
    public void AFingerThatSlidesOffAButtonTurnsTheViewAndKeepsItHeld()
    {
        _play.Show(MazeRunnerMode.Layout);
        _play.Swipe(Vector2.Zero, Vector2.Zero);
        var button = ControlMetasManager.GetControlMeta<ButtonSneak>()!.defBoundary.Center;
        _play.Frame(() => Input.TouchBegan(0, button));
        // A slide of 30 from the middle does not turn the view yet; at 90 it does.
        _play.Frame(() => Input.TouchMoved(0, button + new Vector2(30, 0)));
        Assert.Equal(0, _play.Player.headDirection.Y);
        _play.Frame(() => Input.TouchMoved(0, button + new Vector2(90, 0)));
        var turned = _play.Player.headDirection.Y;
        // The finger now rests. The view must keep its angle during the wait, which shows that the
        // turn follows the movement of the finger and not its distance from the button.
        _play.Run(0.2);
        Assert.InRange(turned, 1, 45);
        Assert.Equal((turned, true), (_play.Player.headDirection.Y, _play.Player.isSneaking));
    }

    /// <summary>
    /// A slide of 40 is still a tap and places one block, 41 is not. Cell 5 erases, so the count
    /// falls by one. In classic mode a tap changes nothing.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 40, 1)]
    [InlineData(false, 0, 41, 0)]
    [InlineData(false, 5, 0, -1)]
    [InlineData(true, 0, 0, 0)]
    public void ATapOnTheWorldBuildsOrErases(bool isClassic, int cell, float slid, int blocksGained)
    {
        VEPlayerData.Settings.ClassicBuild = isClassic;
        VEPlayerData.Settings.AddShortcutMaterial(ItemBlocksManager.GetBlock(BlockId.Planks, 0)!);
        _play.Show(HUDLayout.Building);
        // Classic mode has one shortcut fewer. The erasing row of the theory presses the sixth
        // cell, D1 + 5, which exists only outside classic mode.
        Assert.Equal(isClassic ? 5 : 6, Hud.shortcuts.GetActivedShortcutsCount());
        var before = CountBlocks();
        _play.Press(Key.D1 + cell);
        _play.Swipe(new Vector2(0, -200), new Vector2(slid, -200));
        _play.Run(1);
        Assert.Equal(blocksGained, CountBlocks() - before);

        // Counts the filled cells in a box around the player's ground. Blocks that stood there
        // from the start cancel out, since only the difference of two counts is compared.
        int CountBlocks()
        {
            var count = 0;
            Map.ExecuteForBlocks(new Vector3i(10, 9, 10), new Vector3i(30, 11, 40), (x, y, z) =>
                count += _play.Ground.Map.GetBlock(x, y, z).hasValue ? 1 : 0);
            return count;
        }
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void TheCrosshairBuildsAsFarAsATap(bool isClassic, bool isBuilt)
    {
        VEPlayerData.Settings.ClassicBuild = isClassic;
        VEPlayerData.Settings.AddShortcutMaterial(ItemBlocksManager.GetBlock(BlockId.Planks, 0)!);
        // The stone stands eight cells ahead. The planks must appear in the cell beside it, and
        // only when classic mode is off.
        var wall = _play.Ground.Put(0, 1, 8, new DataBlock(BlockId.Stone));
        _play.Show(HUDLayout.Building);
        _play.Press(Key.D1);
        _play.Press(Key.Mouse2);
        _play.Run(0.5);
        Assert.Equal(isBuilt, _play.Ground.Map.GetBlock(wall + Vector3i.back).hasValue);
    }

    [Fact]
    public void AKeyDoesNothingWhereTheLayoutHasNoSuchButton()
    {
        _play.Show(BattleRoyaleMode.Preparing);
        _play.Frame(() => Input.KeyDown(Key.Space));
        Assert.False(_play.Player.isJumping);
    }

    [Fact]
    public void AMovedAndEnlargedButtonStaysUntilTheReset()
    {
        var jump = ControlMetasManager.GetControlMeta<ButtonJump>()!;
        _play.Show(MazeRunnerMode.Layout);
        Hud.OpenScreen<PanelControls>();
        _play.Run(0.1);
        // The swipe drags the button by its middle to (650, 50), and IconAdd then enlarges it
        // about that middle. The expected rectangle starts at (595, -5) and is 110 wide and high,
        // so its middle is 595 + 55 = 650 and -5 + 55 = 50.
        _play.Swipe(jump.defBoundary.Center, new Vector2(650, 50));
        _play.Tap("IconAdd");
        _play.Press(Key.Escape);
        var moved = new Rect(595, -5, 110, 110);
        Assert.Equal(moved, Hud.GameObject.GetComponentsBelow<ButtonJump>().Single().widget.Rect);

        Hud.OpenScreen<PanelControls>();
        _play.Tap("IconRefresh");
        Assert.Equal(jump.defBoundary, jump.Boundary);
    }
}
