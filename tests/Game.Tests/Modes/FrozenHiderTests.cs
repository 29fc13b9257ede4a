/*
 * Compares a player disguised as a block with the real block, as seen by a seeker two cells away.
 * The constructor starts a disguise round, puts the hider into the cell and arms the local player.
 * PitchesAtWhich sweeps the view and reports the angles at which a condition holds, so aiming at a
 * block and striking a hider can be compared as text. Three tests make the local player the hider
 * instead, or send a ray without a strike.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

/// <summary>A seeker aims at a hider, strikes and shoots.</summary>
[Collection(GameScene.Name)]
public sealed class FrozenHiderTests : IDisposable
{
    private static readonly Vector3i _cell = Playground.Start + new Vector3i(0, 0, 2);

    private readonly Playground _ground = new();
    private readonly FarPlayer _hider;

    public FrozenHiderTests()
    {
        Playground.PlayDisguise();
        _hider = new FarPlayer(_ground, "Ann");
        _hider.State.position = _cell + new Vector3(0.5f, 0, 0.5f);
        // The hider is to be in the cell at once and not on the way to it.
        _hider.State.bool_values2 = NetworkMsgPlayerRegularData.InstantMove;
        _ground.Take(WeaponId.DiamondSword);
    }

    /// <summary>
    /// Both cells are needed, as a double plant also fills the upper one.
    /// </summary>
    private (DataBlock Lower, DataBlock Upper) Cells => (_ground.Map.GetBlock(_cell), _ground.Map.GetBlock(_cell + Vector3i.up));

    public void Dispose() => _ground.Dispose();

    [Fact]
    public void EveryDisguiseIsHitExactlyWhereItsBlockIsAimedAtAndLeavesNothingBehind()
    {
        // One item for each block id is enough, so variants that differ only in the sub id are
        // passed over.
        foreach (var item in ItemBlocksManager.BlocksAppearance.DistinctBy(item => item.id))
        {
            // The hider leaves the round while the real block is measured, so as not to stand in
            // the way.
            _hider.StandOn(StandOnMapCategory.WaitingRoom);
            _ground.Map.ChangeBlock(_cell, new DataBlock(item.block) { subId = item.subId });
            // The block alone is just the lower half. OnCreate completes the plant, as a disguise
            // is expected to do.
            if (item.block is DoublePlantBlock)
                item.block.controller.OnCreate(_ground.Map, _cell);
            var real = Cells;
            // Blocks below the cell do not count, or the floor in front of it would be taken for a
            // hit.
            var aimed = PitchesAtWhich(() => _ground.Player.Aim is { Block.hasValue: true } seen && seen.Pos.y >= _cell.y);
            _ground.Map.ChangeBlock(_cell + Vector3i.up, DataBlock.empty);
            _ground.Map.ChangeBlock(_cell, DataBlock.empty);

            _hider.StandOn(StandOnMapCategory.Game);
            _hider.Wear(new NetworkMsgPlayerAppearanceMovingBlock { id = item.id, subId = item.subId });
            _hider.Wear(new NetworkMsgPlayerAppearanceStaticBlock { id = item.id, subId = item.subId, blockPos = _cell });
            // The real block must be hit at some angle, or the comparison below would prove
            // nothing. The name is in both tuples only to tell which block failed.
            Assert.NotEqual((item.block.name, ""), (item.block.name, aimed));
            Assert.Equal((item.block.name, real, aimed), (item.block.name, Cells, PitchesAtWhich(StrikeHits)));

            // A hider with a killer is out, and both cells have to be empty again.
            _hider.State.game_data = new NetworkMsgPlayerRegularDataGame { killedBy = _ground.Player.identify };
            _hider.Do();
            Assert.Equal((DataBlock.empty, DataBlock.empty), Cells);
            // Brings the hider back to life as a normal player for the next block.
            _hider.State.game_data = null;
            _hider.State.appearance = new NetworkMsgPlayerAppearancePlayer();
        }
    }

    [Fact]
    public void NobodyIsStruckThroughAWall()
    {
        _hider.Wear(new NetworkMsgPlayerAppearanceMovingBlock { id = BlockId.Planks });
        // Shows first that the strikes hit without a wall, so that the empty result below is due
        // to the stones.
        Assert.NotEmpty(PitchesAtWhich(StrikeHits));

        _ground.Put(0, 0, 1, new DataBlock(BlockId.Stone));
        // The wall is two blocks high and stands halfway to the hider, which closes the view at
        // each of the angles.
        _ground.Put(0, 1, 1, new DataBlock(BlockId.Stone));
        Assert.Empty(PitchesAtWhich(StrikeHits));
    }

    [Theory]
    [InlineData(0.2f, true)]
    [InlineData(0.9f, true)]
    [InlineData(1.4f, false)]
    public void AShotHitsTheHiderAndNeitherTheBlockNorTheAirAbove(float height, bool isHit)
    {
        _hider.Wear(new NetworkMsgPlayerAppearanceStaticBlock { id = BlockId.Planks, blockPos = _cell });
        var eyes = _ground.Player.position + new Vector3(0, 1.54f, 0);
        // The ray aims at the front side of the cell. A block ends at a height of 1, so the ray
        // towards 1.4 passes above it.
        var ray = new Ray(eyes, Vector3.Normalize(_cell + new Vector3(0.3f, height, 0) - eyes));

        Assert.Equal(isHit, VERaycastPlayer.Raycast(_ground.Player, _ground.Map, ray, 10).Player != null);
    }

    [Fact]
    public void IfOneOfTwoHidersLeavesACellTheOtherIsStillABlock()
    {
        var second = new FarPlayer(_ground, "Bob");
        foreach (var hider in (FarPlayer[])[_hider, second])
            hider.Wear(new NetworkMsgPlayerAppearanceStaticBlock { id = BlockId.Planks, blockPos = _cell });
        _hider.Wear(new NetworkMsgPlayerAppearanceMovingBlock { id = BlockId.Planks });

        // The cell belongs to both hiders. The one who moves gives it up, but the block has to
        // stay for the other.
        Assert.Equal((null, _cell), (_hider.Shown.FilledCell, second.Shown.FilledCell));
        Assert.Equal(BlockId.Planks, Cells.Lower.blockID);
    }

    [Fact]
    public void AHiderIsSeenInAHiddenRegionAndInFrontOfAPainting()
    {
        var manager = MapsManager.activedMapManager!;
        var region = new DataBlock(BlockId.RegionVisible) { direction = BlockDirection.Left };
        manager.SetBlockAndRebuild(_cell + Vector3i.right, region);
        manager.SetBlockAndRebuild(_cell + Vector3i.right * 2, new DataBlock(BlockId.ElectricStation));
        // Makes sure that the region really hides the cell before the hider enters it.
        Assert.True(_ground.Map.IsHidden(_cell));

        _hider.Wear(new NetworkMsgPlayerAppearanceStaticBlock { id = BlockId.Planks, blockPos = _cell });
        // The painting is put where the hider stands, and must not replace the block that the
        // others see.
        _hider.Do(RemoteActionTests.Painting(_cell, _cell));
        _hider.Shown.RefreshPlayerModel();
        Assert.Equal(BlockId.Planks, Cells.Lower.blockID);

        // From now on, nobody else can become a block there.
        _hider.Wear(new NetworkMsgPlayerAppearanceMovingBlock { id = BlockId.Planks });
        // With the hider gone, the cell holds a placeholder and is not empty.
        Assert.Equal(BlockId.Placehold, Cells.Lower.blockID);
    }

    [Fact]
    public void APistonEndsTheDisguiseOfWhomItReaches()
    {
        var (block, stillness) = (ItemBlocksManager.GetBlock(BlockId.Planks, 0)!, new Stillness());
        _ground.Player.SetAppearanceMovingBlock(block);
        // With 0 seconds to wait, the first update already freezes the player.
        stillness.Update(_ground.Player, _ground.Map, block, seconds: 0);
        Assert.Equal(Appearance.StaticBlock, _ground.Player.appearanceType);

        // The head of a piston now takes the player's own cell, so the next update has to undo the
        // freezing.
        _ground.Put(0, 0, 0, new DataBlock(PistonBlock.HeadId));
        stillness.Update(_ground.Player, _ground.Map, block, seconds: 0);
        Assert.Equal(Appearance.MovingBlock, _ground.Player.appearanceType);
    }

    /// <summary>
    /// The smaller id in ordinal order keeps the cell. "!" comes before letters and digits, so the
    /// local player has to move, and "~" comes after them, so the local player stays.
    /// </summary>
    [Theory]
    [InlineData("!", Appearance.MovingBlock)]
    [InlineData("~", Appearance.StaticBlock)]
    public void OfTwoHidersWhoFreezeInOneCellOneHasToMove(string otherId, Appearance afterwards)
    {
        var (block, stillness) = (ItemBlocksManager.GetBlock(BlockId.Planks, 0)!, new Stillness());
        _ground.Player.SetAppearanceMovingBlock(block);
        stillness.Update(_ground.Player, _ground.Map, block, seconds: 0);
        Assert.Equal(Appearance.StaticBlock, _ground.Player.appearanceType);

        // The other hider freezes in the cell where the local player already stands still, and the
        // next update settles who keeps it.
        new FarPlayer(_ground, otherId).Wear(
            new NetworkMsgPlayerAppearanceStaticBlock { id = BlockId.Planks, blockPos = Playground.Start });
        stillness.Update(_ground.Player, _ground.Map, block, seconds: 0);
        Assert.Equal(afterwards, _ground.Player.appearanceType);
    }

    /// <summary>
    /// A strike counts as a hit if it makes the local player send an attack.
    /// </summary>
    private bool StrikeHits()
    {
        _ground.Player.Attack();
        return _ground.TakeSent<NetworkMsgPlayerActionAttack>().Count > 0;
    }

    /// <summary>
    /// Lowers the player's view in steps, from above the cell to the floor in front of it, and returns the angles at which a
    /// condition holds.
    /// </summary>
    private string PitchesAtWhich(Func<bool> holds)
    {
        List<int> pitches = [];
        foreach (var pitch in (int[])[3, 18, 27, 36, 52])
        {
            _ground.Player.headDirection = new Vector2(pitch, 0);
            // The aim follows the head only after a step.
            _ground.Step();
            if (holds())
                pitches.Add(pitch);
        }
        // A text is compared by its content inside a tuple, unlike a list. Hits at 18 and 27 give
        // "18 27", and no hit gives an empty text.
        return string.Join(' ', pitches);
    }
}
