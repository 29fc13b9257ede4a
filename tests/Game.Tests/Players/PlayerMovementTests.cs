/*
 * Drives the local player through a small world with held inputs, teleports and placed blocks,
 * then checks pace, height, health and position. xUnit makes a new instance, and so a new
 * Playground, for each case, and Dispose ends it. A test sets up blocks and inputs first and then
 * lets time pass with Step or Scene.Run, since their effect on the player shows only after that.
 * Cells passed to Put are counted from Start, while the cell it returns is in world coordinates.
 * The shared collection keeps these classes from running in parallel, as they use static managers.
 */
using System.Numerics;
using static Quorvanel.Game.Tests.Playground;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class PlayerMovementTests : IDisposable
{
    private static readonly DataBlock _stone = new(BlockId.Stone);

    private readonly Playground _ground = new();

    private LocalPlayer Player => _ground.Player;

    public void Dispose() => _ground.Dispose();

    /// <summary>
    /// Half a push gives half of the walking pace, 1.7 instead of 3.4. Dashing raises it to 5 only
    /// when going ahead: backwards it stays at 3.4, and with sneaking held as well the pace is 1.3.
    /// </summary>
    [Theory]
    [InlineData(0.5f, false, false, 1.7f)]
    [InlineData(1, false, false, 3.4f)]
    [InlineData(1, true, false, 5)]
    [InlineData(-1, true, false, 3.4f)]
    [InlineData(1, true, true, 1.3f)]
    public void PadAndButtonsSetThePace(float ahead, bool dashes, bool sneaks, float speed)
    {
        Push(ahead);
        Hold<ButtonDash>(dashes);
        Hold<ButtonSneak>(sneaks);
        // Half a second lets the pace settle, so that the 30 frames after it must all show the
        // final value within 0.01.
        _ground.Scene.Run(0.5);
        for (var frame = 0; frame < 30; frame++)
        {
            _ground.Step();
            Assert.Equal(speed, Player.velocity, 0.01f);
            Assert.Equal(speed == 5, Player.isRunning);
        }
    }

    /// <summary>
    /// With air under the feet the player jumps from the plain ground and rises 0.7. With a spring
    /// in the same cell the same jump rises 5.
    /// </summary>
    [Theory]
    [InlineData(BlockId.Air, 0.7f)]
    [InlineData(BlockId.Spring, 5)]
    public void ASpringThrowsThePlayerHigher(byte underFeet, float height)
    {
        _ground.Put(0, 0, 0, new DataBlock(underFeet));
        // The player is lifted out of the cell that has just been filled and gets 0.6 seconds to
        // land, because the floor height must be read at rest.
        Player.Teleport(Player.position + Vector3.UnitY);
        _ground.Scene.Run(0.6);
        var (floor, top) = (Player.position.Y, 0f);
        Hold<ButtonJump>();
        for (var frame = 0; frame < 60; frame++)
        {
            _ground.Step();
            // The highest point is kept over all frames, since the player may be on the way down,
            // or on the ground again, when the loop ends.
            top = MathF.Max(top, Player.position.Y);
        }
        Assert.Equal(height, top - floor, 0.15f);
    }

    /// <summary>
    /// A fall of 5.9 costs nothing, 7 costs 16 points, 10 costs 24 and 25 costs 82. The last row
    /// repeats the deepest fall with a parachute, which must cost nothing.
    /// </summary>
    [Theory]
    [InlineData(5.9f, false, 100)]
    [InlineData(7, false, 84)]
    [InlineData(10, false, 76)]
    [InlineData(25, false, 18)]
    [InlineData(25, true, 100)]
    public void FallsHurtWhereTheGameSaysSo(float height, bool hasParachute, float hp)
    {
        Play(GameIds.CopsAndRobbers);
        Player.Teleport(Player.position + new Vector3(0, height, 0));
        _ground.Step();
        Player.isOnParachute = hasParachute;
        _ground.Scene.Run(4);
        // Landing is checked before the health, because a player still in the air would have full
        // health for the wrong reason.
        Assert.True(Player.isGrounding);
        Assert.Equal(hp, Player.hp, 0.2f);
    }

    [Fact]
    public void EveryHomesSpawnHasRoomBehindThePlayer() => Assert.All(MapLayouts.Homes.Select(home => home.Name), home =>
    {
        // Each home is visited in turn, with the player looking along the spawn direction and the
        // camera behind. A camera closer than 2 to the head means that the spawn has too little
        // room at its back.
        _ground.Visit(home);
        Player.headDirection = _ground.Map.spawnForward;
        Player.SetAngleOfView(AngleOfView.FromBack, refreshModel: true);
        Assert.InRange(Player.mcController.DistanceFromHead, 2, 5);
    });

    [Fact]
    public void LavaKillsAllButBuildersAndRevivalBringsTheViewBack()
    {
        _ground.Put(0, 1, 0, new DataBlock(11));
        Player.canCraft = true;
        _ground.Scene.Run(1);
        Assert.Equal(100, Player.hp);

        Player.canCraft = false;
        // As a builder the player lost nothing in a whole second. Now 1.04 seconds cost exactly
        // 50, and the two seconds after that take the rest and name the player as the own killer.
        _ground.Scene.Run(1.04);
        Assert.Equal(50, Player.hp);
        _ground.Scene.Run(2);
        Assert.Equal((0, VEPlayerData.Identify), (Player.hp, Player.killedBy));

        Player.OnDead();
        // The view is changed while dead so that the check for first person after OnRevive proves
        // a reset and not merely an untouched view.
        Player.SwitchAngleOfView();
        Assert.Equal(AngleOfView.FromBack, Player.Aov);
        Player.OnRevive();
        Assert.Equal((100, AngleOfView.FirstPerson, true), (Player.hp, Player.Aov, Player.IsAlive));
    }

    /// <summary>
    /// The wall stands one cell ahead of the chair. Without it the player gets off at floor level,
    /// with one block on top of that block, and with two blocks there is no room, so the player
    /// stays seated in the middle of the chair's cell.
    /// </summary>
    [Theory]
    [InlineData(0, 0f)]
    [InlineData(1, 1f)]
    [InlineData(2, null)]
    public void ThePlayerLeavesAChairWhereThereIsRoom(int wall, float? height)
    {
        for (var y = 0; y < wall; y++)
            _ground.Put(0, y, 1, _stone);
        _ground.Put(0, 0, 0, new DataBlock(237));
        Player.IsSitDown = true;
        Push(1);
        _ground.Step();
        Assert.Equal(height == null, Player.IsSitDown);
        Assert.Equal(Start + (height is { } y1 ? new Vector3(0.5f, y1 + 0.1f, 1.5f) : new(0.5f, 0, 0.5f)), Player.position);
    }

    [Fact]
    public void ThePlayerDoesNotStaySeatedWithoutAChair()
    {
        _ground.Put(0, 0, 0, new DataBlock(237));
        Player.IsSitDown = true;
        // This step with the chair in place shows that sitting lasts by itself, so the change
        // after the next step comes from the chair being gone.
        _ground.Step();
        Assert.True(Player.IsSitDown);

        _ground.Put(0, 0, 0, DataBlock.empty);
        _ground.Step();
        Assert.Equal((false, Start + new Vector3(0.5f, 0, 0.5f)), (Player.IsSitDown, Player.position));
    }

    [Fact]
    public void ACartFollowsACurveAndStopsBeforeAWall()
    {
        const int Rail = 66, Curve = 250;
        _ground.Put(0, 0, 0, new DataBlock(Rail));
        // The track leads one cell forward, turns right in the curve and ends on the next rail,
        // with stone behind it.
        _ground.Put(0, 0, 1, new DataBlock(Curve) { direction = BlockDirection.Backward });
        var last = _ground.Put(1, 0, 1, new DataBlock(Rail) { direction = BlockDirection.Right });
        _ground.Put(2, 0, 1, _stone);

        Player.PutOnRailCart("no such cart", Start, BlockDirection.Forward);
        Assert.False(Player.isOnRail);
        Player.PutOnRailCart(ItemCartsManager.Carts[0].id, Start, BlockDirection.Forward);
        var eyes = Player.mcController.mcTransform;
        // The limit of 300 frames ends the loop even if the cart never stops. The position check
        // after it then decides, as it holds only in the middle of the last rail.
        for (var frame = 0; frame < 300 && Player.isOnRail; frame++)
        {
            Assert.Equal(Player.position.Z, eyes.Position.Z, 0.001f);
            _ground.Step();
        }
        Assert.Equal(last + new Vector3(0.5f, 0.0625f, 0.5f), Player.position);
    }

    [Fact]
    public void SteppingOnAPlatePressesIt()
    {
        var plate = _ground.Put(0, 0, 0, new DataBlock(BlockId.Pressure));
        _ground.Scene.Run(0.2);
        Assert.True(_ground.Map.GetBlock(plate).upsideDown);
    }

    [Fact]
    public void APlateIsPressedByWhoHoversInItsCellButNotByWhoJumpsOverIt()
    {
        var plate = _ground.Put(0, 0, 4, new DataBlock(BlockId.Pressure));
        Push(1);
        Hold<ButtonDash>();
        while (Player.FeetCell.z <= plate.z)
        {
            // The jump is held from half a block before the near edge of the plate, so the feet
            // cross its cell in the air. The plate is checked after each frame, not just at the
            // end.
            Hold<ButtonJump>(Player.position.Z > plate.z - 0.5f);
            _ground.Step();
            Assert.False(_ground.Map.GetBlock(plate).upsideDown);
        }

        // A member who joins now has not seen whether the other one has landed there.
        var other = new FarPlayer(_ground, "other");
        other.State.bool_values = 0;
        // The other player hovers 0.3 above the bottom of the plate's cell with all flags cleared,
        // so the press has to come from the position and not from a flag.
        other.State.position = plate + new Vector3(0.5f, 0.3f, 0.5f);
        other.Do();
        other.Do();
        _ground.Scene.Run(1);
        Assert.True(_ground.Map.GetBlock(plate).upsideDown);
    }

    /// <summary>
    /// The player stands between the laser and a stone. The beam stops at a usual player and takes
    /// 200 points, stops at a builder without harm, and passes a shielded player to end just before
    /// the stone, 3.9 further on.
    /// </summary>
    [Theory]
    [InlineData(false, false, 20, -100)]
    [InlineData(true, false, 20, 100)]
    [InlineData(false, true, 23.9f, 100)]
    public void ALaserEndsAtThePlayerAndKillsVisitors(bool canCraft, bool isShielded, float end, float hp)
    {
        Player.canCraft = canCraft;
        Player.isUntouchable = isShielded;
        var cell = _ground.Put(-4, 0, 0, new DataBlock(BlockId.Laser) { direction = BlockDirection.Right });
        _ground.Put(4, 0, 0, _stone);
        var laser = new RuntimeLaserBlock(_ground.Map, cell, Vector3i.right);
        laser.UpdateLaser(VEPersistent.instance);
        Assert.Equal(end, laser.End.X, 0.001f);
        Assert.Equal(hp, Player.hp);

        // The first update has already made whatever is made once, so the second one must not
        // allocate a single byte on this thread.
        var before = GC.GetAllocatedBytesForCurrentThread();
        laser.UpdateLaser(VEPersistent.instance);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
