using Quorvanel;

namespace VoxelEngine;

/// <content>What a single place is like.</content>
public sealed partial class Map
{
    private const int BarrierId = 166;

    /// <summary>Whether the door, gate or piston there is open or out; false for everything else.</summary>
    public bool GetBlockStatus(Vector3i pos)
    {
        var cell = GetBlock(pos);
        return cell.block is IBlockWithStatus block && block.GetStatus(block.GetMainPart(this, cell, ref pos));
    }

    /// <summary>Opens or shuts what stands there, as another player has done it: with its sound, but without asking.</summary>
    public void SwitchBlockStatus(Vector3i pos, bool to_status)
    {
        var cell = GetBlock(pos);
        if (cell.block is not IBlockWithStatus block)
            return;
        cell = block.GetMainPart(this, cell, ref pos);
        if (block.GetStatus(cell) == to_status)
            return;

        VEAudioPlayer.instance?.Play3DSound(to_status ? "door_open" : "door_close", pos, 1);
        SetBlock(pos, block.SetStatus(cell, to_status));
        MapUtils.MarkBlockAsDirty(this, pos);
    }

    /// <summary>Fireworks need firm ground and an open sky.</summary>
    public bool CanPutFireworks(Vector3i pos)
    {
        if (!GetBlock(pos + Vector3i.down).isSolid)
            return false;
        for (var y = pos.y; y < SizeY; y++)
            if (GetBlock(pos.x, y, pos.z).blockID is not (0 or BarrierId))
                return false;
        return true;
    }

    /// <summary>Whether nothing above takes the sunlight away.</summary>
    public bool IsPosYInSunRay(in Vector3i pos)
    {
        for (var y = pos.y; y < SizeY; y++)
            if (GetBlock(pos.x, y, pos.z).alpha != 0)
                return false;
        return true;
    }
}
