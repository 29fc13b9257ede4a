namespace VoxelEngine;

public sealed class DoorBlockController(DoorBlock block) : BlockController(block)
{
    /// <summary>
    /// Returns the main part for a new door. Until <see cref="OnCreate"/> it also stores the side of the hinge.
    /// </summary>
    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir)
    {
        var right = BlockDirectionUtils.TransformVector(dir, Vector3i.right);
        var (toLeft, toRight) = (map.GetBlock(pos - right), map.GetBlock(pos + right));
        var cell = new DataBlock(_block, dir);
        cell.SetBit(DoorBlock.MainPartMask, true);
        cell.SetBit(DoorBlock.RightHandMask, !toLeft.isTransparent && toRight.isTransparent || toRight.block is DoorBlock);
        return cell;
    }

    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) => IsFree(map, pos + Vector3i.up);

    public override (Vector3i Min, Vector3i Max) GetCells(DataBlock cell, Vector3i pos) => (pos, pos + Vector3i.up);

    public override void OnCreate(Map map, Vector3i pos)
    {
        var cell = map.GetBlock(pos);
        if (!cell.GetBit(DoorBlock.MainPartMask))
            return;
        var upper = new DataBlock(_block);
        upper.SetBit(DoorBlock.RightHandMask, cell.GetBit(DoorBlock.RightHandMask));
        cell.SetBit(DoorBlock.DoorStateMask, false);
        map.SetBlock(pos, cell);
        map.ChangeBlock(pos + Vector3i.up, upper);
    }

    public override void OnRemove(Map map, Vector3i pos)
    {
        var isLower = map.GetBlock(pos).GetBit(DoorBlock.MainPartMask);
        var other = pos + (isLower ? Vector3i.up : Vector3i.down);
        if (map.GetBlock(other).blockID == _block.id)
            RemoveBlock(map, other);

        var upper = isLower ? other : pos;
        if (DoorGuardBlockController.GetDoorGuardByDoorUpper(map, upper) is not { } guard)
            return;
        DoorGuardBlockController.RemoveDoorGuard(map, upper, null);
        RemoveBlock(map, guard.GuardPos);
    }

    /// <summary>
    /// Opens or closes the door. Players who may not build and stand outside a guarded door are asked for the code.
    /// </summary>
    public override bool OnClick(Map map, Vector3i pos, IBlockUser? user)
    {
        if (user is { CanBuild: false } && FindGuardAgainst(map, pos, user.position) is { } guard)
            user.AskForCode(guard);
        else
            base.OnClick(map, pos, user);
        return true;
    }

    /// <summary>
    /// Returns the guard of the closed door at a position, or null if there is none or the visitor is known to be inside.
    /// </summary>
    public static DoorGuardData? FindGuardAgainst(Map map, Vector3i pos, Vector3? visitor)
    {
        if (map.GetBlock(pos) is not { block: DoorBlock door } cell)
            return null;
        var main = DoorBlock.GetMainPart(map, cell, ref pos);
        var isFree = door.GetStatus(main) || visitor is { } place && !IsOutside(place, pos, main.direction);
        return isFree ? null : DoorGuardBlockController.GetDoorGuardByDoorUpper(map, pos + Vector3i.up);
    }

    /// <summary>Whether a player is on the outer side of the closed door, from which it was placed.</summary>
    private static bool IsOutside(Vector3 player, Vector3i door, BlockDirection facing) => facing switch
    {
        BlockDirection.Forward => player.Z >= door.z + 1,
        BlockDirection.Backward => player.Z <= door.z,
        BlockDirection.Right => player.X >= door.x + 1,
        _ => player.X <= door.x,
    };
}
