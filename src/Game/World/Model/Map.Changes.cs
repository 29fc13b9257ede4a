using Quorvanel;

namespace VoxelEngine;

/// <content>
/// Changes with visible effects. The blocks have no say in them; players build through <see cref="MapManager"/>,
/// which asks the blocks first.
/// </content>
public sealed partial class Map
{
    /// <summary>
    /// Writes a cell, updates the power of its surroundings, and marks all chunks that have to be built again.
    /// </summary>
    public void ChangeBlock(Vector3i pos, DataBlock value)
    {
        var oldConductor = Circuit.GetCell(this, pos);
        SetAndMarkBlock(pos, value);
        if (actived_electric_switches.Count > 0)
            circuit.OnCellChanged(pos, oldConductor);
    }

    /// <summary>Notifies the neighbouring blocks that a cell has changed.</summary>
    public void NotifyNeighbours(Vector3i pos)
    {
        foreach (var direction in Vector3i.directions)
        {
            var neighbour = pos + direction;
            GetBlock(neighbour).block?.controller.OnAdjacentBlockChanged(this, neighbour, pos);
        }
    }

    /// <summary>Whether the door, gate or piston at a position is open or extended. False for all other blocks.</summary>
    public bool GetBlockStatus(Vector3i pos)
    {
        var cell = GetBlock(pos);
        return cell.block is IBlockWithStatus block && block.GetStatus(block.GetMainPart(this, cell, ref pos));
    }

    /// <summary>
    /// Opens or closes the block at a position after another player has done so. The sound is played, but
    /// permissions are not checked.
    /// </summary>
    public void SwitchBlockStatus(Vector3i pos, bool to_status)
    {
        var cell = GetBlock(pos);
        if (cell.block is not IBlockWithStatus block)
            return;
        cell = block.GetMainPart(this, cell, ref pos);
        // The main part may be missing, because a region block can hide half of a door.
        if (cell.block != block || block.GetStatus(cell) == to_status)
            return;

        VEAudioPlayer.instance?.Play3DSound(to_status ? "door_open" : "door_close", pos, 1);
        ChangeBlock(pos, block.SetStatus(cell, to_status));
        usedSwitches.Add(pos);
    }

    /// <summary>Opens or closes the block at a position for the local player, and reports it to the other players.</summary>
    public void SwitchBlockStatusByHand(Vector3i pos, IBlockUser? user)
    {
        var isOpen = !GetBlockStatus(pos);
        SwitchBlockStatus(pos, isOpen);
        if (GetBlock(pos) is { block: IBlockWithStatus block } cell)
            block.GetMainPart(this, cell, ref pos);
        user?.Report(BlockOperations.SwitchStatus, pos, BlockOperations.ToContent(isOpen));
    }

    private void SetAndMarkBlock(Vector3i pos, DataBlock value)
    {
        var old = GetBlock(pos);
        var oldRay = GetSunRayHeight(pos.x, pos.z);
        SetBlock(pos, value);
        if (old.alpha != value.alpha || old.glow != value.glow)
        {
            LightRecomputer.Recompute(this, pos, oldRay, GetSunRayHeight(pos.x, pos.z));
            return;
        }
        MapUtils.MarkBlockAsDirty(this, pos);
        foreach (var direction in Vector3i.directions)
            MapUtils.MarkBlockAsDirty(this, pos + direction);
    }

    /// <summary>
    /// Returns the lowest height that direct sunlight reaches in a column, just above the highest cell that absorbs light.
    /// </summary>
    private int GetSunRayHeight(int x, int z)
    {
        if (!WorldPosition.Check(x, 0, z))
            return 0;
        var top = WorldPosition.ToChunkAndBlockIndex(x, MaskY, z);
        for (var cy = Chunk.MaxY; cy >= 0; cy--)
        {
            if (chunks[top.chunk - Chunk.MaxY + cy] is not { } chunk)
                continue;
            for (var y = Chunk.MaxY; y >= 0; y--)
            {
                if (chunk.blocks[top.block - Chunk.MaxY + y].alpha != 0)
                    return WorldPosition.ToWorldY(cy, y) + 1;
            }
        }
        return 0;
    }
}
