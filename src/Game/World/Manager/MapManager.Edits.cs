namespace VoxelEngine;

/// <content>
/// Edits of the map. When an edit returns, the cells are written and the blocks have been notified. The meshes are
/// updated at the end of the frame.
/// </content>
public sealed partial class MapManager
{
    /// <summary>Places a block as if a player stood on the side that <paramref name="dir"/> points to.</summary>
    /// <returns>False if the block can't be placed there, or if the position is outside the world.</returns>
    public bool SetBlockAndRebuild(Vector3i pos, Block block, int subId, BlockDirection dir)
    {
        if (!WorldPosition.Check(pos))
            return false;
        var value = block.controller.Create(map, pos, dir);
        value.subId = subId;
        return SetBlockAndRebuild(pos, value);
    }

    /// <summary>Writes a cell. An empty one removes the block at that position.</summary>
    /// <returns>False if the block can't be placed there or is unknown, or if the position is outside the world.</returns>
    public bool SetBlockAndRebuild(Vector3i pos, DataBlock value)
    {
        if (!WorldPosition.Check(pos))
            return false;
        using var edit = map.BeginEdit();
        if (value.hasValue && value.block?.controller.CanCreate(map, value, pos) != true)
            return false;
        Edit(pos, value);
        return true;
    }

    /// <summary>Moves a team's banner on a map whose game has them.</summary>
    public void PlaceBanner(string name, Vector3i pos)
    {
        meta?.PlaceBanner(name, pos);
        hasBlocksChanged = true;
    }

    /// <summary>Places an artifact and fills its box, replacing all blocks there.</summary>
    public void SetArtifactAndRebuild(ChunkDecorationArtifact artifact)
    {
        var glow = map.artifacts_mesh.GetValueOrDefault(artifact.id)?.yaw ?? 0;
        if (map.AddDecoration(artifact))
            EditBox(artifact, _ => new DataBlock(BlockId.Artifact) { upperValue = glow });
    }

    public void DestroyArtifactAndRebuild(ChunkDecorationArtifact artifact)
    {
        EditBox(artifact, cell => cell.blockID == BlockId.Artifact ? DataBlock.empty : cell);
        artifact.DestroyModels();
        map.RemoveDecoration(artifact);
    }

    /// <summary>Places a painting. The free cells of its box count how many decorations cover them.</summary>
    public void SetDecorationAndRebuild(ChunkDecoration decoration)
    {
        if (map.AddDecoration(decoration))
            EditBox(decoration, cell => cell.isEmpty || cell.blockID == BlockId.Decoration ? CountDecorations(cell, 1) : cell);
    }

    public void DestroyDecorationAndRebuild(ChunkDecoration decoration)
    {
        EditBox(decoration, cell => cell.blockID == BlockId.Decoration ? CountDecorations(cell, -1) : cell);
        decoration.DestroyModels();
        map.RemoveDecoration(decoration);
    }

    /// <summary>Takes back all changes since a copy of the map was made. The copy must not be used afterwards.</summary>
    public void Restore(Map copy)
    {
        using var edit = map.BeginEdit();
        foreach (var added in map.decorations.Values.Except(copy.decorations.Values).ToArray())
        {
            added.DestroyModels();
            map.RemoveDecoration(added);
        }
        foreach (var removed in copy.decorations.Values.Except(map.decorations.Values).ToArray())
            map.AddDecoration(removed);
        foreach (var pos in map.FindChanges(copy))
            RestoreBlock(pos, copy.GetBlock(pos));
        map.TakeRecords(copy);
    }

    private void RestoreBlock(Vector3i pos, DataBlock old)
    {
        (map.GetBlock(pos).block as IElectricConsumer)?.OnElectricOff(map, pos);
        MapElectrics.SetBlockElectricStatus(map, pos, false);
        map.ChangeBlock(pos, old);
        map.circuit.RefreshAround([pos]);
        if (MapElectrics.IsOnByItself(old))
            MapElectrics.SetElectricOn(map, pos);
    }

    private static DataBlock CountDecorations(DataBlock cell, int change)
    {
        var count = cell.isEmpty ? change : cell.upperValue + change;
        return count < 1 ? DataBlock.empty : new DataBlock(BlockId.Decoration) { upperValue = count };
    }

    private void EditBox(ChunkDecoration decoration, Func<DataBlock, DataBlock> change)
    {
        using var edit = map.BeginEdit();
        // Other players send decorations, so a box may have any size.
        var min = Vector3i.Max(decoration.blockMin, Vector3i.zero);
        var max = Vector3i.Min(decoration.blockMax, new Vector3i(Map.MaskX, Map.MaskY, Map.MaskZ));
        Map.ExecuteForBlocks(min, max, (x, y, z) =>
        {
            var cell = map.GetBlock(x, y, z);
            var value = change(cell);
            if (value != cell)
                Edit(new Vector3i(x, y, z), value);
        });
    }

    /// <summary>Writes a cell and notifies the old block, the new one and the neighbours, in this order.</summary>
    private void Edit(Vector3i pos, DataBlock value)
    {
        map.GetBlock(pos).block?.controller.OnRemove(map, pos);
        map.ChangeBlock(pos, value);
        value.block?.controller.OnCreate(map, pos);
        map.NotifyNeighbours(pos);
    }
}
