namespace Quorvanel;

/// <content>
/// Other players who stand still as blocks. Meanwhile each covers a cell of the game's map, with collisions, shadows and light
/// like a real block. Otherwise, players could be distinguished from other blocks.
/// </content>
public sealed partial class QuorvanelLogic
{
    private readonly Dictionary<RemotePlayer, BlockInformation> _remoteStaticPositions = [];

    public override bool AddBlockChangingAction(RemotePlayer player, BlockInformation? information)
    {
        var map = GetMap(StandOnMapCategory.Game)?.map;
        var wasStanding = _remoteStaticPositions.Remove(player, out var old);
        if (map == null)
            return false;
        if (wasStanding)
        {
            Vacate(map, old);
            GiveCellToNext(player, old.blockPos);
        }
        var mayFill = information is { } standing && MayFill(map, standing);
        if (mayFill)
        {
            Fill(map, information!.Value);
            _remoteStaticPositions.Add(player, information.Value);
        }
        if (wasStanding)
        {
            ReserveIfPainted(map, old.blockPos);
            ReserveIfPainted(map, old.blockPos + Vector3i.up);
        }
        return mayFill;
    }

    public override void BuildBlockAsStaticStatus(MeshBuilder builder, Vector3i blockPos, Block block)
    {
        if (GetMap(StandOnMapCategory.Game)?.map is not { } map)
            return;
        var cell = CellOf(block);
        var inChunk = WorldPosition.ToBlockPosition(blockPos);
        block.builder.BuildY(builder, cell, inChunk, DataBlock.empty, DataBlock.empty);
        block.builder.BuildX(builder, cell, inChunk, DataBlock.empty, DataBlock.empty);
        block.builder.BuildZ(builder, cell, inChunk, DataBlock.empty, DataBlock.empty);
        if (block is DoublePlantBlock)
        {
            inChunk.y++;
            block.builder.BuildX(builder, UpperHalfOf(block), inChunk, DataBlock.empty, DataBlock.empty);
        }
        BlockLightBuilder.Build(builder, map, blockPos);
    }

    /// <summary>
    /// Gives the cell to another player who has turned into a block in
    /// the same cell at the same moment, when the first one leaves.
    /// </summary>
    private static void GiveCellToNext(RemotePlayer leaver, Vector3i cell) =>
        PlayersManager.GetRemotePlayers(other => other != leaver
            && other.appearance is NetworkMsgPlayerAppearanceStaticBlock standing && standing.blockPos == cell)
            .ForEach(other => other.RefreshPlayerModel());

    private static DataBlock CellOf(Block block) => new(block) { subId = block.subId };

    private static DataBlock UpperHalfOf(Block plant) => CellOf(plant) with { additional = true };

    /// <summary>Shows the block in the map. A tall plant also gets its upper half, if the cell above is free.</summary>
    private static void Fill(Map map, BlockInformation standing)
    {
        map.Cover(standing.blockPos, CellOf(standing.block));
        var above = standing.blockPos + Vector3i.up;
        if (standing.block is DoublePlantBlock && WorldPosition.Check(above) && map.CanCover(above))
            map.Cover(above, UpperHalfOf(standing.block));
    }

    private static void Vacate(Map map, BlockInformation standing)
    {
        map.Uncover(standing.blockPos);
        var above = standing.blockPos + Vector3i.up;
        if (standing.block is DoublePlantBlock && map.GetBlock(above) == UpperHalfOf(standing.block))
            map.Uncover(above);
    }

    private static bool MayFill(Map map, BlockInformation standing) =>
        WorldPosition.Check(standing.blockPos) && map.CanCover(standing.blockPos)
        && ItemBlocksManager.BlocksAppearance.Any(disguise => disguise.id == standing.block.id);
}
