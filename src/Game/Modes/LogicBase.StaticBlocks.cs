namespace Quorvanel;

/// <content>
/// Players who stand still as blocks. Each fills a cell of the game's map, so that others bump into him and aim at him, but
/// he is drawn by his own model.
/// </content>
public abstract partial class LogicBase
{
    private readonly Dictionary<RemotePlayer, BlockInformation> _remoteStaticPositions = [];

    /// <summary>Frees the cell that a player filled, and fills his new one, if he has one and it is empty.</summary>
    public void AddBlockChangingAction(RemotePlayer player, BlockInformation? information)
    {
        var manager = GetMap(StandOnMapCategory.Game);
        if (_remoteStaticPositions.Remove(player, out var old) && manager != null)
        {
            manager.ignoredBlocks.Remove(old);
            if (manager.map.GetBlock(old.blockPos).blockID == old.block.id)
                manager.map.SetBlock(old.blockPos, DataBlock.empty);
        }
        if (manager == null || information is not { } standing || manager.map.GetBlock(standing.blockPos).hasValue)
            return;
        manager.map.SetBlock(standing.blockPos, standing.block);
        manager.ignoredBlocks.Add(standing);
        _remoteStaticPositions.Add(player, standing);
    }

    /// <summary>Builds all faces of such a block, lit like a block in that cell.</summary>
    public void BuildBlockAsStaticStatus(MeshBuilder builder, Vector3i blockPos, Block block)
    {
        if (GetMap(StandOnMapCategory.Game)?.map is not { } map)
            return;
        var cell = new DataBlock(block) { subId = block.subId };
        var inChunk = WorldPosition.ToBlockPosition(blockPos);
        block.builder.BuildY(builder, cell, inChunk, DataBlock.empty, DataBlock.empty);
        block.builder.BuildX(builder, cell, inChunk, DataBlock.empty, DataBlock.empty);
        block.builder.BuildZ(builder, cell, inChunk, DataBlock.empty, DataBlock.empty);
        BlockLightBuilder.Build(builder, map, blockPos);
    }
}
