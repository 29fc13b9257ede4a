/*
 * Lets the local player place, break and use blocks on a simulated playground and checks the map
 * together with the messages sent. The constructor grants the right to build and selects planks;
 * tests that need other rights or materials change them afterwards. A typical test puts blocks in
 * front of the player, runs a step so that the aim takes them in, and then acts, either by a
 * direct call or by holding a button. Positions given to the ground are offsets, and Put returns
 * the cell on the map.
 */
using System.Numerics;
using static Quorvanel.Game.Tests.Playground;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class PlayerBuildingTests : IDisposable
{
    /// <summary>The id of a tool that breaks a block in half the time.</summary>
    private const int Stamp = 913;

    private static readonly DataBlock _stone = new(BlockId.Stone);

    private readonly Playground _ground = new();

    public PlayerBuildingTests()
    {
        WatchedGame.Craft();
        Player.canCraft = true;
        _ground.MaterialSelected = ItemBlocksManager.GetBlock(BlockId.Planks, 0);
    }

    private LocalPlayer Player => _ground.Player;

    public void Dispose() => _ground.Dispose();

    [Theory]
    [InlineData(3.4f, true)]
    [InlineData(3.7f, false)]
    public void APlayerReachesThreeAndAHalfBlocks(float distance, bool isAimed)
    {
        var cell = _ground.Put(0, 1, 5, _stone);
        // The player is set back from the near face of the block, which lies at cell.z. The two
        // cases put the limit somewhere between 3.4 and 3.7 without fixing the exact value.
        Player.Teleport(Player.position with { Z = cell.z - distance });
        _ground.Step();
        Assert.Equal(isAimed, Player.Aim.Block.hasValue);
    }

    [Fact]
    public void EveryBlockOfTheMaterialsCanBePlaced()
    {
        const int Water = 9, Sand = 12;
        var cell = Start + new Vector3i(0, 0, 3);
        Player.Teleport(Player.position + new Vector3(0, 0, 0.4f));
        Assert.All(ItemBlocksManager.Blocks, item =>
        {
            _ground.MaterialSelected = item;
            // One suitable place is enough. The tries stop at the first success, so the wall is
            // used only for what none of the three floors will take.
            var isPlaced = PlacesOnFloor(BlockId.Grass) || PlacesOnFloor(Sand) || PlacesOnFloor(Water) || PlacesOnWall();
            Assert.True(isPlaced, item.DisplayName);
        });

        bool PlacesOnFloor(int floor)
        {
            // The previous try may have left blocks behind, so the space is reset first; only then
            // is the cell of the floor exchanged.
            Clear();
            _ground.Put(0, -1, 3, new DataBlock(floor));
            return PlacesAt(cell, pitch: 31);
        }

        // The block is placed beside the upper half of a door, as a code lock requires.
        bool PlacesOnWall()
        {
            Clear();
            _ground.Put(0, 1, 4, _stone);
            MapsManager.activedMapManager!.SetBlockAndRebuild(
                Start + new Vector3i(1, 0, 4), BlocksManager.GetBlock(BlockId.OakDoor, 0)!, 0, BlockDirection.Backward);
            // The view is level here, so it meets the stone at height 1, and the new block belongs
            // in the cell in front of that stone.
            return PlacesAt(cell + Vector3i.up, pitch: 0);
        }

        bool PlacesAt(Vector3i place, float pitch)
        {
            Player.headDirection = new Vector2(pitch, 0);
            // The step comes between turning the head and building so that the aim follows the new
            // direction.
            _ground.Step();
            Player.Build();
            // Both halves are needed: the message tells the others of the block, and the map shows
            // that it was placed here too. A block in a neighbouring cell does not count.
            return _ground.ReturnSent().OfType<NetworkMsgPlayerCraft>().Any(craft => craft.position == place)
                && _ground.Map.GetBlock(place).block == ((ItemBlock)_ground.MaterialSelected!).block;
        }

        // Everything below height 0 becomes stone again and the rest empty, which also removes
        // doors and walls of an earlier try.
        void Clear() => Map.ExecuteForBlocks(new Vector3i(-3, -1, 1), new Vector3i(3, 4, 6), (x, y, z) =>
            _ground.Put(x, y, z, y < 0 ? _stone : DataBlock.empty));
    }

    [Fact]
    public void AHardBlockTakesAToolAndUnbrokenTime()
    {
        var hard = new DataBlock(ItemBlocksManager.Blocks.First(item => item.block.hardness >= 2).block);
        var cell = _ground.Put(0, 1, 2, hard);
        // This is the time with the tool, half of the hardness. For a hardness of 2 it is 1
        // second, so the bare hand first tries for 3 seconds and must still fail.
        var seconds = hard.block!.hardness / 2;
        Player.canHardness = true;
        Hold<ButtonAttack>();
        _ground.Scene.Run(seconds * 3);
        Assert.NotEmpty(_ground.TakeSent<NetworkMsgPlayerActionBlockDust>());
        Assert.True(_ground.HasAskedForTool);

        _ground.Take(Stamp);
        _ground.Scene.Run(seconds - 0.05);
        // Letting go must discard the progress. For a hardness of 2 the two holds last 0.95
        // seconds each, 1.9 together, which would be enough if they added up, yet the block still
        // stands. The further 0.9 seconds without a break then finish it.
        Hold<ButtonAttack>(false);
        _ground.Step();
        Hold<ButtonAttack>();
        _ground.Scene.Run(seconds - 0.05);
        Assert.Equal(hard, _ground.Map.GetBlock(cell));
        _ground.Scene.Run(0.9);
        Assert.True(_ground.Map.GetBlock(cell).isEmpty);
        Assert.Equal(cell, Assert.Single(_ground.TakeSent<NetworkMsgPlayerCraft>()).position);
    }

    /// <summary>A hider's model has no arm, so there is no arm movement to send.</summary>
    [Theory]
    [InlineData(AngleOfView.FirstPerson, false)]
    [InlineData(AngleOfView.FromBack, false)]
    [InlineData(AngleOfView.FromBack, true)]
    public void WithoutPermissionToBuildDoorsStillOpen(AngleOfView view, bool isHider)
    {
        Player.canCraft = false;
        if (isHider)
            Player.appearance = new NetworkMsgPlayerAppearanceMovingBlock { id = BlockId.Planks };
        Player.SetAngleOfView(view, refreshModel: true);
        var cell = _ground.Put(0, 1, 2, _stone);
        PressBuild();
        // A press that can neither build nor open anything must not move the arm either.
        Assert.Empty(_ground.TakeSent<NetworkMsgPlayerActionAnimation>());

        _ground.Put(0, 1, 2, DataBlock.empty);
        // The door stands on the floor, one cell below the stone just removed, so the level view
        // meets its upper half.
        cell += Vector3i.down;
        MapsManager.activedMapManager!.SetBlockAndRebuild(
            cell, BlocksManager.GetBlock(BlockId.OakDoor, 0)!, 0, BlockDirection.Backward);
        var closed = _ground.Map.GetBlock(cell);
        PressBuild();
        Assert.NotEqual(closed, _ground.Map.GetBlock(cell));
        Assert.Equal(isHider ? 0 : 1, _ground.TakeSent<NetworkMsgPlayerActionAnimation>().Count);

        void PressBuild()
        {
            // The first step lets the aim notice the blocks that were just changed, before the
            // button goes down.
            _ground.Step();
            Hold<ButtonBuild>();
            _ground.Step();
            Hold<ButtonBuild>(false);
            _ground.Step();
        }
    }

    [Fact]
    public void LookingDownThePlayerBuildsABridgeOrAPillar()
    {
        var gap = _ground.Put(0, -1, 1, DataBlock.empty);
        Player.headDirection = new Vector2(80, 0);
        _ground.Step();
        Player.Build();
        Assert.Equal(BlockId.Planks, _ground.Map.GetBlock(gap).blockID);
        // The gap is filled, so this call could only fill the cell in which the player stands, and
        // that must be refused.
        Player.Build();
        Assert.True(_ground.Map.GetBlock(Start).isEmpty);

        Hold<ButtonJump>();
        _ground.Scene.Run(0.25);
        Hold<ButtonJump>(false);
        // In mid-jump the cell below is free, so the block goes there and the player lands on it,
        // exactly one higher than at the start.
        Player.Build();
        _ground.Scene.Run(1);
        Assert.Equal(Start + new Vector3(0.5f, 1, 0.5f), Player.position);
    }

    /// <summary>In a build battle every player builds on a map alone, so no master assigns indices to decorations there.</summary>
    [Fact]
    public void APaintingOnAMapOfOnesOwnCanBeRemoved()
    {
        Player.standOnMap = StandOnMapCategory.Game;
        _ground.Put(0, 1, 2, _stone);
        _ground.MaterialSelected = ItemAlbumsManager.GetItemPainting(0, 0);
        VEPlayerData.Paintings = 1;
        _ground.Step();
        Player.Build();
        Assert.Single(_ground.Map.decorations);

        // The painting did not exist when the aim was last worked out, so a step is needed before
        // the attack can find it.
        _ground.Step();
        Player.Attack();
        Assert.Empty(_ground.Map.decorations);
    }

    [Fact]
    public void NothingCanBePlacedWhereARegionBlockHidesSomething()
    {
        _ground.Put(0, 1, 2, _stone);
        // The cell in front of the wall holds stone but is shown as empty. Put runs first, as its
        // result is the cell to cover.
        _ground.Map.Cover(_ground.Put(0, 1, 1, _stone), DataBlock.empty);
        VEPlayerData.Paintings = 1;
        var furniture = ItemArtifactsManager.CreateArtifact(1, 1, 1);
        // The furniture gets one block, is saved and is bought, and a painting is in stock, so
        // that the hidden stone remains as the reason for a refusal.
        furniture.Artifact.data.AddBlock(furniture.Artifact.data.min_block, Color.White);
        furniture.Artifact.SaveData();
        furniture.Purchase();
        VEItem?[] materials = [ItemBlocksManager.GetBlock(BlockId.Planks, 0), ItemAlbumsManager.GetItemPainting(0, 0), furniture];
        foreach (var (refusals, material) in materials.Index())
        {
            _ground.MaterialSelected = material;
            _ground.Step();
            Player.Build();
            // Index counts from 0, so the refusals must read 1, 2 and 3: one for each material,
            // with none passed over in silence.
            Assert.Equal(refusals + 1, _ground.Refusals);
        }
    }

    [Fact]
    public void WhoMayNotBuildHangsUpAPaintingByAnAttackOnly()
    {
        Player.canCraft = false;
        _ground.Put(0, 1, 2, _stone);
        VEPlayerData.Paintings = 1;
        Player.RefreshPlayerModelItem(ItemAlbumsManager.GetItemPainting(0, 0));
        _ground.Step();
        // Plain stone offers nothing to use, so this way must not hang the painting; the attack
        // that follows sends the one message.
        Assert.False(Player.UseSeenBlock());
        Player.Attack();
        Assert.Single(_ground.TakeSent<NetworkMsgPlayerActionPutPainting>());
    }
}
