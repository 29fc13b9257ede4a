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
        using var edit = BeginEdit();
        var old = GetBlock(pos);
        if (old.blockID != value.blockID)
            _covers.Remove(pos);
        SetAndMarkBlock(pos, value);
        RefreshLook(pos);
        circuit.OnCellChanged(pos, old);
    }

    /// <summary>Sets the text of the sign at a position, which is displayed when the chunk is built again.</summary>
    public void SetSignText(Vector3i pos, string? text)
    {
        if (GetChunk(WorldPosition.ToChunkPosition(pos)) is not { } chunk)
            return;
        if (string.IsNullOrEmpty(text))
            chunk.signTexts.Remove(WorldPosition.ToBlockIndex(pos));
        else
            chunk.signTexts[WorldPosition.ToBlockIndex(pos)] = text;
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

    /// <summary>Opens or closes the block at a position, with its sound.</summary>
    /// <returns>Whether the state has changed.</returns>
    public bool SwitchBlockStatus(Vector3i pos, bool to_status)
    {
        using var edit = BeginEdit();
        var cell = GetBlock(pos);
        if (cell.block is not IBlockWithStatus block)
            return false;
        cell = block.GetMainPart(this, cell, ref pos);
        // A door that the local player has opened with its code is only covered by an open one.
        var hadOtherLook = _covers.TryGetValue(pos, out var cover) && cover.block == block && Uncover(pos);
        var isSwitched = cell.block == block && block.GetStatus(cell) != to_status;
        if (isSwitched)
        {
            ChangeBlock(pos, block.SetStatus(cell, to_status));
            usedSwitches.Add(pos);
        }
        if (!isSwitched && !hadOtherLook)
            return false;
        if (!isSilent)
            VEAudioPlayer.instance?.Play3DSound(to_status ? "door_open" : "door_close", pos, 1);
        return true;
    }

    /// <summary>Opens a guarded door for the local player alone, who has entered its code.</summary>
    public void OpenForPlayer(Vector3i pos)
    {
        if (GetBlock(pos) is not { block: DoorBlock door } cell || GetBlockStatus(pos))
            return;
        cell = DoorBlock.GetMainPart(this, cell, ref pos);
        VEAudioPlayer.instance?.Play3DSound("door_open", pos, 1);
        Cover(pos, door.SetStatus(cell, true));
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
        for (var cy = Chunk.MaxY; cy >= 0; cy--)
        {
            if (GetChunk(x >> 4, cy, z >> 4) is not { } chunk)
                continue;
            for (var y = Chunk.MaxY; y >= 0; y--)
            {
                var height = WorldPosition.ToWorldY(cy, y);
                if (chunk.GetBlock(x & 15, y, z & 15).alpha != 0 && GetLook(new Vector3i(x, height, z)).alpha != 0)
                    return height + 1;
            }
        }
        return 0;
    }
}
