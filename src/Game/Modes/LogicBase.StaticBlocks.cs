namespace Quorvanel;

/// <content>
/// Other players who stand still as blocks. Each is a real block of the game's map for that time: one bumps into him, and he
/// shades and lights what is around him as any other block does, or he could be told from them.
/// </content>
public abstract partial class LogicBase
{
    private readonly Dictionary<RemotePlayer, BlockInformation> _remoteStaticPositions = [];

    /// <summary>Frees the cell that a player filled, and fills his new one, if he has one and may.</summary>
    /// <returns>Whether he fills a cell now.</returns>
    public bool AddBlockChangingAction(RemotePlayer player, BlockInformation? information)
    {
        var map = GetMap(StandOnMapCategory.Game)?.map;
        if (_remoteStaticPositions.Remove(player, out var old) && map?.GetBlock(old.blockPos).blockID == old.block.id)
            map.ChangeBlock(old.blockPos, DataBlock.empty);
        if (map == null || information is not { } standing || !MayFill(map, standing))
            return false;
        map.ChangeBlock(standing.blockPos, CellOf(standing.block));
        _remoteStaticPositions.Add(player, standing);
        return true;
    }

    /// <summary>For one who fills no cell, as the local player: builds all faces of his block, lit as that cell is.</summary>
    public void BuildBlockAsStaticStatus(MeshBuilder builder, Vector3i blockPos, Block block)
    {
        if (GetMap(StandOnMapCategory.Game)?.map is not { } map)
            return;
        var cell = CellOf(block);
        var inChunk = WorldPosition.ToBlockPosition(blockPos);
        block.builder.BuildY(builder, cell, inChunk, DataBlock.empty, DataBlock.empty);
        block.builder.BuildX(builder, cell, inChunk, DataBlock.empty, DataBlock.empty);
        block.builder.BuildZ(builder, cell, inChunk, DataBlock.empty, DataBlock.empty);
        BlockLightBuilder.Build(builder, map, blockPos);
    }

    private static DataBlock CellOf(Block block) => new(block) { subId = block.subId };

    private static bool MayFill(Map map, BlockInformation standing) =>
        NetworkRoom.room?.game == GameIds.Disguise
        && WorldPosition.Check(standing.blockPos) && map.GetBlock(standing.blockPos).isEmpty
        && ItemBlocksManager.BlocksAppearance.Any(disguise => disguise.id == standing.block.id);
}
