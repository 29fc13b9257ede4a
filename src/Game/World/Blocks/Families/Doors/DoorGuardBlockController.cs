namespace VoxelEngine;

/// <summary>
/// Attaches a guard beside the upper half of a door. The map stores which guard belongs to which door. Each door has at most
/// one guard, and each guard one door.
/// </summary>
public sealed class DoorGuardBlockController(DoorGuardBlock block) : BlockController(block)
{
    private const int MaxCode = 9999;

    /// <summary>Makes the guard the only one of the door, with the code 0.</summary>
    public static void RegistDoorGuard(Map map, Vector3i door_upper_pos, Vector3i guard_pos)
    {
        RemoveDoorGuard(map, door_upper_pos, guard_pos);
        map.actived_doorguards.Add(new DoorGuardData { DoorUpperPos = door_upper_pos, GuardPos = guard_pos });
    }

    public static DoorGuardData? GetDoorGuardByDoorUpper(Map map, Vector3i door_upper_pos) =>
        map.actived_doorguards.Find(guard => guard.DoorUpperPos == door_upper_pos);

    public static DoorGuardData? GetDoorGuardByGuard(Map map, Vector3i guard_pos) =>
        map.actived_doorguards.Find(guard => guard.GuardPos == guard_pos);

    /// <summary>Removes the guard of a door and the guard at a position from the map's list.</summary>
    public static void RemoveDoorGuard(Map map, Vector3i? door_upper_pos, Vector3i? guard_pos) =>
        map.actived_doorguards.RemoveAll(guard => guard.DoorUpperPos == door_upper_pos || guard.GuardPos == guard_pos);

    /// <summary>Closes the guarded doors of a map that is being saved, without animation or sound.</summary>
    public static void CloseAllDoorsWithGuard(Map map)
    {
        foreach (var guard in map.actived_doorguards)
        {
            var pos = guard.DoorUpperPos + Vector3i.down;
            if (map.GetBlock(pos) is { block: DoorBlock door } cell && door.GetStatus(cell))
                map.SetBlock(pos, door.SetStatus(cell, false));
        }
    }

    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) => map.actived_doorguards.Count < Map.MaxOfOneKind
        && map.GetBlock(pos - cell.direction.ToVector3i()).isSolid && FindDoor(map, pos, cell.direction) != null;

    public override void OnCreate(Map map, Vector3i pos)
    {
        if (FindDoor(map, pos, map.GetBlock(pos).direction) is not { } upper)
            return;
        RegistDoorGuard(map, upper, pos);
        map.SwitchBlockStatus(upper, false);
    }

    public override void OnRemove(Map map, Vector3i pos) => RemoveDoorGuard(map, null, pos);

    /// <summary>Removes the guard when the wall behind it is gone.</summary>
    public override void OnAdjacentBlockChanged(Map map, Vector3i pos, Vector3i adjacentPos)
    {
        if (pos - adjacentPos != map.GetBlock(pos).direction.ToVector3i())
            return;
        RemoveDoorGuard(map, null, pos);
        RemoveBlock(map, pos);
    }

    /// <summary>Opens a dialog, in which builders set the code and other players enter it.</summary>
    public override bool OnClick(Map map, Vector3i pos, IBlockUser? user)
    {
        if (GetDoorGuardByGuard(map, pos) is { } guard)
            user?.AskForCode(guard);
        return true;
    }

    /// <summary>Sets the code.</summary>
    public override bool Operate(Map map, Vector3i pos, string operation, string? content)
    {
        if (operation != BlockOperations.SetCode || !int.TryParse(content, out var code) || code is < 0 or > MaxCode
            || GetDoorGuardByGuard(map, pos) is not { } guard)
        {
            return false;
        }
        guard.Password = code;
        return true;
    }

    /// <summary>Returns the upper cell of an unguarded door to the right of the guard, or else to the left, or null.</summary>
    private static Vector3i? FindDoor(Map map, Vector3i pos, BlockDirection facing)
    {
        var wall = pos - facing.ToVector3i();
        var right = BlockDirectionUtils.TransformVector(facing, Vector3i.right);
        return IsFreeDoor(map, wall + right, facing) ? wall + right : IsFreeDoor(map, wall - right, facing) ? wall - right : null;
    }

    private static bool IsFreeDoor(Map map, Vector3i upper, BlockDirection facing) =>
        map.GetBlock(upper) is { block: DoorBlock } cell && !cell.GetBit(DoorBlock.MainPartMask)
        && map.GetBlock(upper + Vector3i.down).direction == facing && GetDoorGuardByDoorUpper(map, upper) == null;
}
