using Quorvanel;

namespace VoxelEngine;

/// <content>What a single place is like.</content>
public sealed partial class Map
{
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

    /// <summary>Opens or shuts what stands there as the player at this machine does it, and lets the others know.</summary>
    public void SwitchBlockStatusByHand(Vector3i pos)
    {
        var isOpen = !GetBlockStatus(pos);
        SwitchBlockStatus(pos, isOpen);
        if (GetBlock(pos) is { block: IBlockWithStatus block } cell)
            block.GetMainPart(this, cell, ref pos);
        PlayersManager.localPlayer?.AddNetworkMsgAction(new NetworkMsgPlayerAdvancedOperation
        {
            position = pos,
            action_id = "switch_status",
            action_content = isOpen ? "1" : "0",
        });
    }

    /// <summary>Fireworks need firm ground and an open sky.</summary>
    public bool CanPutFireworks(Vector3i pos)
    {
        if (!GetBlock(pos + Vector3i.down).isSolid)
            return false;
        for (var y = pos.y; y < SizeY; y++)
            if (GetBlock(pos.x, y, pos.z).blockID is not (BlockId.Air or BlockId.Barrier))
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

    /// <summary>
    /// How far a body of some height, with its feet at a position, is under water: from 0 to 1. The surface lies a
    /// little below the top of the fluid, of at most three cells, and moves in waves.
    /// </summary>
    public float GetWaterLevel(Vector3 position, float height)
    {
        var foot = Vector3i.Floor(position + new Vector3(0, 0.01f, 0));
        var depth = 0;
        while (depth < 3 && GetBlock(foot.x, foot.y + depth, foot.z).block is { isFluid: true })
            depth++;
        if (depth == 0)
            return 0;

        var phase = 2 * (float)(Time.Game % 3600);
        var waves = (MathF.Cos(position.X + phase) + MathF.Cos(position.Z + phase)) * 0.09f;
        return Math.Clamp((foot.y + depth - 0.1f + waves - position.Y) / height, 0, 1);
    }

    /// <summary>Whether somebody there swims; on firm ground the water has to be deeper for it.</summary>
    public bool IsSwimming(Vector3 position, float height)
    {
        var ground = GetBlock(Vector3i.Floor(position - new Vector3(0, 0.1f, 0)));
        return GetWaterLevel(position, height) > (ground.isSolid ? 0.6f : 0.2f);
    }
}
