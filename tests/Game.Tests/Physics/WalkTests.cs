/*
 * Moves a player's body through small worlds of blocks and checks where it ends and what happens
 * on the way. TestWorld holds the map and the motor: a test fills boxes of cells, puts the body
 * somewhere with Stand and lets time pass with Walk, whose callback looks at the body while it
 * moves. Inputs such as inputJump and Climb stay set until a test changes them. The tests cover
 * steps, stairs, gaps, falls, water, ladders and bodies of other sizes, and one sends the body
 * through random heaps to meet combinations that no other test names.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class WalkTests : IDisposable
{
    /// <summary>
    /// The height of the feet on the ground; blocks filled at this y stand on the ground, and those
    /// at Floor - 1 replace its top layer.
    /// </summary>
    private const int Floor = TestWorld.Floor;

    private static readonly DataBlock _stone = new(1), _water = new(9), _slab = new(44), _stair = new(53), _light = new(50);

    private readonly TestWorld _world = new();

    private Vector3 Position => _world.Motor.position;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void HalfStepsAreClimbedAndWholeOnesStop()
    {
        // Both corners belong to the box. The way up is 0, 0.5 and 1, and then a wall one whole
        // block higher.
        _world.Fill(10, Floor, 5, 12, Floor, 8, _slab);
        _world.Fill(13, Floor, 5, 13, Floor, 8, _stone);
        _world.Fill(14, Floor, 5, 14, Floor + 1, 8, _stone);
        _world.Stand(8, Floor, 6.5f);
        _world.Walk(Vector3.UnitX, 3);
        Assert.Equal(Floor + 1, Position.Y, 0.001);
        // The body stops with its side at the wall, so its middle is one radius, 0.32, before it.
        Assert.Equal(14 - 0.32f, Position.X, 0.001);
    }

    [Theory]
    [InlineData(false, 9.68f)]
    [InlineData(true, 20)]
    public void AJumpClearsOneBlock(bool jumps, float reached)
    {
        _world.Fill(10, Floor, 5, 40, Floor, 8, _stone);
        // This wall stops the jumper at 20 - 0.32 = 19.68, so the end does not depend on how many
        // jumps were made.
        _world.Fill(20, Floor + 1, 5, 20, Floor + 3, 8, _stone);
        _world.Stand(8, Floor, 6.5f);
        _world.Motor.inputJump = jumps;
        _world.Walk(Vector3.UnitX, 5);
        Assert.InRange(Position.X, reached - 0.4f, reached);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1.5f)]
    public void StairsAreClimbedAsFastAsTheFloorIsWalked(float towardsTheWall)
    {
        var direction = Vector3.Normalize(new Vector3(1, 0, towardsTheWall));
        _world.Fill(5, Floor, 5, 20, Floor + 9, 5, _stone);
        for (var i = 0; i < 6; i++)
            _world.Fill(10 + i, Floor + i, 0, 10 + i, Floor + i, 9, _stair with { direction = BlockDirection.Left });
        _world.Stand(8, Floor, 4.5f);
        // A run-up to full speed, which is not measured. Dividing by direction.X gives the slanted
        // walk more time, so that both cases cover the same way along X.
        _world.Walk(direction, 0.5 / direction.X);
        var start = Position.X;
        _world.Walk(direction, 2 / direction.X);
        // Pushing against the wall beside the stairs may cost only the part of the speed that
        // points into it: 2 seconds' worth along X remains in both cases.
        Assert.Equal(2 * VEConfiguration.moveSpeed, Position.X - start, 0.04);
        Assert.InRange(Position.Y, Floor + 5, Floor + 6);
    }

    [Theory]
    [InlineData(VEConfiguration.sneakSpeed)]
    [InlineData(VEConfiguration.moveSpeed)]
    [InlineData(VEConfiguration.runSpeed)]
    public void WalkingDownStairsStaysGroundedWithASmoothView(float speed)
    {
        for (var i = 0; i < 6; i++)
        {
            // The stairs go down along X, from a top at Floor + 6 to the ground, with stone under
            // the steps.
            _world.Fill(10 + i, Floor, 0, 10 + i, Floor + 4 - i, 9, _stone);
            _world.Fill(10 + i, Floor + 5 - i, 0, 10 + i, Floor + 5 - i, 9, _stair with { direction = BlockDirection.Right });
        }
        _world.Stand(10.3f, Floor + 6, 4.5f);
        _world.Walk(Vector3.Zero, 0.1);
        // Created only when the body has settled, so the landing is not taken for a jolt of the
        // view.
        var feet = new SmoothFeet(_world.Motor.collider);
        var seen = feet.Position.Y;
        // Six blocks of stairs at the given speed, and a second more for starting and reaching the
        // ground.
        _world.Walk(Vector3.UnitX, 1 + 6 / speed, speed, () =>
        {
            Assert.True(_world.Motor.isGrounded, $"falls at {Position}");
            feet.Update();
            // The body may drop by half a block in a frame, but the view sinks by at most 0.13 and
            // does not rise.
            Assert.InRange(seen - feet.Position.Y, -0.001f, 0.13f);
            seen = feet.Position.Y;
        });
        Assert.Equal(Floor, Position.Y, 0.001);
    }

    /// <summary>
    /// On a wall and a floor of many cells, the edges between the cells must neither slow down nor lift a walking body.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(0.3f)]
    [InlineData(3)]
    public void CornersOfCellsDoNotCatch(float towardsTheWall)
    {
        _world.Fill(10, Floor, 0, 10, Floor + 3, 40, _stone);
        // With a radius of 0.32 the body touches the wall at x = 10 from the start.
        _world.Stand(9.68f, Floor, 2);
        var direction = Vector3.Normalize(new Vector3(towardsTheWall, 0, 1));
        _world.Walk(direction, 1);
        var last = Position;
        _world.Walk(direction, 6 / direction.Z / VEConfiguration.moveSpeed, seen: () =>
        {
            // Checked in every frame, because a short catch at one edge would hardly show in the
            // whole distance. Only the part of the speed towards the wall is lost.
            Assert.Equal(direction.Z * VEConfiguration.moveSpeed * Time.RealDelta, Position.Z - last.Z, 0.001);
            Assert.Equal(9.68f, Position.X, 0.001);
            Assert.Equal(Floor, Position.Y, 0.001);
            last = Position;
        });
    }

    /// <summary>The ceiling begins in front of the step, or right above it.</summary>
    [Theory]
    [InlineData(8)]
    [InlineData(10)]
    public void NobodySqueezesIntoAGapThatIsTooLow(int ceiling)
    {
        _world.Fill(10, Floor, 5, 20, Floor, 8, _slab);
        // Between the slab's top at 0.5 and this ceiling at 2 there are 1.5 blocks, too few for
        // the body, while the floor before the slab leaves two.
        _world.Fill(ceiling, Floor + 2, 5, 20, Floor + 2, 8, _stone);
        _world.Stand(9, Floor, 6.5f);
        _world.Walk(Vector3.UnitX, 2, seen: () => Assert.Equal(Floor, Position.Y, 0.001));
        // The body is stopped by the slab's side, at about 10 - 0.32 = 9.68.
        Assert.InRange(Position.X, 9.5f, 10);
    }

    [Fact]
    public void UnseenLightsAreNeitherCeilingNorFloor()
    {
        _world.Fill(10, Floor, 5, 12, Floor, 8, _slab);
        _world.Fill(10, Floor + 1, 5, 12, Floor + 1, 8, _light);
        // The lights fill a pit three blocks deep, through which the body must fall to the ground
        // beneath.
        _world.Fill(13, Floor - 3, 5, 20, Floor - 1, 8, _light);
        _world.Stand(8, Floor, 6.5f);
        // The body may stand on the slabs' edge until its middle is 0.32 beyond x = 13, so only
        // positions past 13.4 count as standing on a light.
        _world.Walk(Vector3.UnitX, 3, seen: () =>
            Assert.False(_world.Motor.isGrounded && Position is { X: > 13.4f, Y: > Floor - 2.9f }, $"stands at {Position}"));
        Assert.Equal(Floor - 3, Position.Y, 0.001);
    }

    /// <summary>A swimmer who climbs out of the water is lifted by more than the height of the head.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(171)]
    public void NoStepLiftsAHeadIntoTheCeiling(int ceiling)
    {
        _world.Fill(5, Floor - 4, 5, 12, Floor - 1, 8, _water);
        // The ceiling leaves one block of air above the water, too little for the body to climb
        // out under it.
        _world.Fill(5, Floor + 1, 5, 12, Floor + 1, 8, new DataBlock(ceiling));
        _world.Stand(11, Floor - 2, 6.5f);
        _world.Motor.swimmingMotor.inputEmersion = true;
        // The top of the head is 1.65 above the feet and must stay under the ceiling at Floor + 1
        // in every frame.
        _world.Walk(Vector3.UnitX, 5, seen: () => Assert.InRange(Position.Y + 1.65f, 0, Floor + 1.01f));
    }

    [Theory]
    [InlineData(0.45f, 0.2f)]
    [InlineData(1, 0.4f)]
    public void SmallBodiesLandOnThinFloorsAndClimbNoWalls(float height, float radius)
    {
        _world.Motor.UpdateCollider(height, radius, false);
        _world.Fill(5, Floor + 5, 5, 9, Floor + 5, 8, new DataBlock(171));
        _world.Fill(10, Floor, 5, 10, Floor + 9, 8, _stone);
        // Slightly different heights change how far above the floor the last frame of the fall
        // begins, so a floor of 1/16 block is met in different ways.
        for (var drop = 20f; drop < 20.25f; drop += 0.05f)
        {
            _world.Stand(8, Floor + drop, 6.5f);
            _world.Walk(Vector3.Zero, 2);
            // The top of the thin floor is 5 + 0.0625. The body walks into the wall at x = 10
            // meanwhile and must not rise along it.
            _world.Walk(Vector3.UnitX, 1, seen: () => Assert.Equal(Floor + 5.0625f, Position.Y, 0.001));
        }
    }

    [Fact]
    public void AJumpBesideABlockComesDownAgain()
    {
        _world.Fill(10, Floor, 5, 12, Floor, 8, _stone);
        _world.Stand(9, Floor, 6.5f);
        _world.Walk(Vector3.UnitX, 1);
        _world.Motor.inputJump = true;
        _world.Walk(Vector3.Zero, 0.1);
        _world.Motor.inputJump = false;
        // The jump is let go below the block's top at Floor + 1. The body is then beside the
        // block, and a step up from the air would wrongly put it on top.
        Assert.InRange(Position.Y, Floor + 0.3f, Floor + 0.7f);
        _world.Walk(Vector3.Zero, 1);
        Assert.Equal(Floor, Position.Y, 0.001);
    }

    /// <summary>
    /// Walks in random directions through heaps of blocks, so that the body sooner or later stands between any two shapes.
    /// </summary>
    [Fact]
    public void AmongBlocksOfAllShapesNobodyHangsInTheAirOrReachesIntoOne()
    {
        var random = new Random(2);
        DataBlock[] shapes = [_stone, _slab, _stair, new(171), new(102), new(85), new(96), new(118), new(139)];
        for (var heap = 0; heap < 60; heap++)
        {
            // Filling everything and then emptying the inside removes the last heap and leaves a
            // wall around the new one, so that nobody walks out of it.
            _world.Fill(0, Floor, 0, 13, Floor + 12, 13, _stone);
            _world.Fill(1, Floor, 1, 12, Floor + 12, 12, DataBlock.empty);
            for (var i = 0; i < 90; i++)
            {
                _world.Map.SetBlock(random.Next(1, 13), Floor + random.Next(5), random.Next(1, 13),
                    shapes[random.Next(shapes.Length)] with { direction = (BlockDirection)random.Next(4) });
            }
            // The heap's cells end at Floor + 4, so the body starts above them and drops onto
            // whatever lies there.
            _world.Stand(random.Next(2, 12) + 0.5f, Floor + 7, random.Next(2, 12) + 0.5f);
            for (var way = 0; way < 10; way++)
            {
                _world.Motor.inputJump = random.Next(3) == 0;
                _world.Walk(new Vector3(random.Next(-9, 10), 0, random.Next(-9, 10)), 1);
                _world.Motor.inputJump = false;
                // A second without input lets a jump or fall end, so a body that is still not
                // grounded is stuck in the air.
                _world.Walk(Vector3.Zero, 1);
                Assert.True(_world.Motor.isGrounded, $"heap {heap}: hangs at {Position}");
                // No contact counts as depth 0. Touching is allowed up to 0.02, as a body at rest
                // lies against the blocks.
                Assert.All(GetBoxesAround(Position), box =>
                    Assert.InRange(_world.Motor.GetContactWithBlockPosition(box.min, box.max)?.delta.Length() ?? 0, 0, 0.02f));
            }
        }
    }

    /// <summary>Encloses the player in blocks, as by a trapdoor that closes at the player's own position.</summary>
    [Theory]
    [InlineData(96, 1, 1)]
    [InlineData(102, 0, 1)]
    [InlineData(1, 1, 1)]
    [InlineData(1, 0, 1)]
    public void AnEnclosedPlayerStaysOnTheFloorAndGetsOut(int block, int lowest, int highest)
    {
        _world.Stand(6.5f, Floor, 6.5f);
        // The player has to be on the ground first, so that the blocks close around a body at
        // rest.
        _world.Walk(Vector3.Zero, 0.1);
        _world.Fill(6, Floor + lowest, 6, 6, Floor + highest, 6, new DataBlock(block));
        _world.Walk(Vector3.Zero, 1);
        // The usual way out of an overlap would be a push upwards, which must not happen here.
        Assert.Equal(Floor, Position.Y, 0.001);
        _world.Walk(Vector3.UnitX, 1);
        Assert.Equal(Floor, Position.Y, 0.001);
        Assert.InRange(Position.X, 8, 11);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(15, 171)]
    [InlineData(100, 102)]
    [InlineData(12_000, 1)]
    [InlineData(12_000, 171)]
    public void NoFallPassesThroughAFloor(float speed, int floor)
    {
        // The ground below is removed, so a body that slips through the single layer is not caught
        // by the next one.
        _world.Fill(0, Floor - 6, 0, 20, Floor - 1, 20, DataBlock.empty);
        _world.Fill(0, Floor, 0, 20, Floor, 20, new DataBlock(floor));
        var body = _world.Motor.collider;
        _world.Stand(6.5f, 200, 6.5f);
        // The whole way is about the same for each speed, as fewer steps go with longer ones. At
        // 12,000 there are just two, each far longer than the floor is thick.
        for (var step = 0; step < 13_000 / speed && !body.isGrounded; step++)
            body.Move(_world.Map, new Vector3(0, -speed * Time.RealDelta, 0), 0.64f);
        Assert.True(body.isGrounded);
        // The lower limit is just under the top of the thinnest floor, 0.0625, and the upper one
        // is the top of a whole block.
        Assert.InRange(Position.Y, Floor + 0.05f, Floor + 1.001f);
    }

    [Fact]
    public void FallsAndWalksHaveTheirSpeed()
    {
        _world.Stand(6, 200, 6);
        _world.Walk(Vector3.Zero, 1.5);
        // The fall gains 10 blocks per second in each second, so it has reached 15 after 1.5.
        Assert.Equal(-15, _world.Motor.velocityDirection.Y, 0.01);
        _world.Stand(6, Floor, 6);
        _world.Walk(Vector3.UnitX, 0.5, VEConfiguration.runSpeed);
        Assert.Equal(VEConfiguration.runSpeed, _world.Motor.velocityDirection.X, 0.01);
        _world.Walk(Vector3.Zero, 0.3);
        Assert.Equal(0, _world.Motor.velocityDirection.Length(), 0.01);
    }

    [Fact]
    public void AHitThrowsBack()
    {
        _world.Stand(6, Floor, 6);
        // The body must stand on the ground before the hit, as a fall would add to the measured
        // speed.
        _world.Run(0.1);
        _world.Motor.InputHitBack(new Vector3(3, 9, 0));
        _world.Run(Time.RealDelta);
        // The hit of (3, 9, 0) is not used as it is: it gives 5 sideways and 4 upwards.
        Assert.Equal(new Vector3(5, 4, 0), _world.Motor.velocityDirection, (a, b) => Vector3.Distance(a, b) < 0.01f);
        _world.Run(1);
        Assert.InRange(Position.X, 6.3f, 9);
        Assert.Equal(Floor, Position.Y, 0.001);
    }

    [Theory]
    [InlineData(1.65f)]
    [InlineData(0.98f)]
    [InlineData(0.45f)]
    public void WaterCarriesAndLetsGoAtTheBank(float height)
    {
        _world.Motor.UpdateCollider(height, 0.32f, false);
        _world.Fill(5, Floor - 4, 5, 12, Floor - 1, 8, _water);
        _world.Stand(6, Floor, 6.5f);
        _world.Walk(Vector3.Zero, 3);
        Assert.True(_world.Motor.isSwimming);
        // Without inputEmersion a body sinks to the bottom, four blocks down.
        Assert.Equal(Floor - 4, Position.Y, 0.001);

        _world.Motor.swimmingMotor.inputEmersion = true;
        _world.Walk(Vector3.Zero, 6);
        // At rest the surface is at about two thirds of the height: a body of 1.65 has its feet
        // near Floor - 1.09.
        Assert.InRange(Position.Y + height * 0.66f, Floor - 0.5f, Floor + 0.5f);

        // inputEmersion is still set, which helps the swimmer over the bank at x = 13.
        _world.Walk(Vector3.UnitX, 5);
        Assert.False(_world.Motor.isSwimming);
        Assert.Equal(Floor, Position.Y, 0.001);
    }

    [Fact]
    public void WavesLiftNobodyOffTheGroundInShallowWater()
    {
        _world.Fill(5, Floor - 1, 5, 30, Floor - 1, 8, _water);
        _world.Stand(6, Floor - 1, 6.5f);
        // The water is one block deep, and the body must count as walking in every frame, however
        // high the surface stands.
        _world.Walk(Vector3.UnitX, 6, seen: () => Assert.False(_world.Motor.isSwimming));
    }

    [Theory]
    [InlineData(65, BlockDirection.Left)]
    [InlineData(65, BlockDirection.Right)]
    [InlineData(65, BlockDirection.Forward)]
    [InlineData(199, BlockDirection.Backward)]
    public void LaddersLeadUpAndDownAndOffAtBothEnds(int ladder, BlockDirection facing)
    {
        Vector3 outward = facing.ToVector3i();
        var top = Floor + 4;
        _world.Fill(18, Floor, 18, 22, top - 1, 22, _stone);
        // The stone reaches two cells from its middle at 20, so three cells out is the cell right
        // in front of its wall, whichever way the ladder faces.
        var foot = new Vector3i(20, Floor, 20) + facing.ToVector3i() * 3;
        _world.Fill(foot.x, Floor, foot.z, foot.x, top - 1, foot.z, new DataBlock(ladder) { direction = facing });

        var start = foot + new Vector3(0.5f, 0, 0.5f) + outward * 2;
        _world.Stand(start.X, start.Y, start.Z);
        // The same walk goes to the ladder, up its four blocks and onto the stone.
        _world.Climb = 1;
        _world.Walk(-outward, 5);
        Assert.False(_world.Motor.isLaddering);
        Assert.Equal(top, Position.Y, 0.001);

        // Now the body starts on top, two cells behind the ladder, and walks out over its upper
        // end.
        _world.Stand(foot.x + 0.5f - outward.X * 2, top, foot.z + 0.5f - outward.Z * 2);
        _world.Climb = -1;
        var lowest = 0f;
        _world.Walk(outward, 5, seen: () => lowest = MathF.Min(lowest, _world.Motor.velocityDirection.Y));
        // A free fall of four blocks would reach almost 9, so a lowest speed between -3 and -1
        // shows that the ladder was climbed down.
        Assert.InRange(lowest, -3, -1);
        Assert.Equal(Floor, Position.Y, 0.001);
    }

    [Theory]
    [InlineData(20.4f, Floor)]
    [InlineData(19.9f, Floor + 3)]
    public void LookingAwayFromALadderWalksOffItAtBothEnds(float x, int y)
    {
        _world.Fill(18, Floor, 18, 19, Floor + 2, 22, _stone);
        _world.Fill(20, Floor, 20, 20, Floor + 2, 20, new DataBlock(65) { direction = BlockDirection.Right });
        _world.Stand(x, y, 20.5f);
        _world.Walk(Vector3.Zero, 0.3);
        // Climbing up is asked for all the time, but walking away from the wall must win at the
        // foot and at the top.
        _world.Climb = 1;
        _world.Walk(Vector3.UnitX, 2);
        Assert.InRange(Position.X, 22, 30);
        Assert.Equal(Floor, Position.Y, 0.001);
    }

    [Theory]
    [InlineData(0.5f, 0.4f, false, 0.15f, 0.25f)]
    [InlineData(1.8f, 0.4f, false, 0.4f, 0.64f)]
    [InlineData(0.98f, 0.32f, true, 0.32f, 0.64f)]
    public void SmallBodiesAreThinnerAndTakeLowerSteps(
        float height, float radius, bool ignoreHeight, float expectedRadius, float step)
    {
        // A height of 0.5 narrows the radius from 0.4 to 0.15 and lowers the step; with
        // ignoreHeight the given radius is kept.
        _world.Motor.UpdateCollider(height, radius, ignoreHeight);
        Assert.Equal(expectedRadius, _world.Motor.collider.radius, 0.0001);
        Assert.Equal(step, _world.Motor.stepOverHeight, 0.0001);
    }

    private List<Box> GetBoxesAround(Vector3 feet)
    {
        var boxes = new List<Box>();
        var cell = Vector3i.Floor(feet);
        // One cell to each side and below, and two above, cover the body and the neighbours that
        // it can touch.
        Map.ExecuteForBlocks(cell - Vector3i.one, cell + new Vector3i(1, 2, 1), (x, y, z) =>
        {
            if (_world.Map.GetBlock(x, y, z) is { isSolid: true } block)
                block.block!.collider.GetColliders(_world.Map, block, new Vector3i(x, y, z), boxes);
        });
        return boxes;
    }
}
