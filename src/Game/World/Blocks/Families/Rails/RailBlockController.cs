using Quorvanel;

namespace VoxelEngine;

public sealed class RailBlockController(TrackBlock block) : BlockController(block)
{
    /// <summary>
    /// A new rail continues a neighbouring rail of the same kind. Curves always have the same
    /// direction, and are turned with clicks.
    /// </summary>
    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir)
    {
        if (_block is RailTurnedBlock)
            return new DataBlock(_block);
        if (IsSame(Vector3i.right) || IsSame(Vector3i.left))
            return new DataBlock(_block, BlockDirection.Left);
        return new DataBlock(_block, IsSame(Vector3i.forward) || IsSame(Vector3i.back) ? BlockDirection.Forward : dir);

        bool IsSame(Vector3i step) => map.GetBlock(pos + step).block == _block;
    }

    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) => map.GetBlock(pos + Vector3i.up).isEmpty;

    /// <summary>Starts a ride on an activator rail. Other rails are turned by 90 degrees.</summary>
    public override bool OnClick(Map map, Vector3i pos, IBlockUser? user)
    {
        if (user is not { IsRiding: false })
            return false;
        if (ItemCartsManager.CanPutCart(map, pos, out var direction))
            user.Ride(pos, direction);
        else if (user.CanBuild)
            Turn(map, pos, user);
        else
            return false;
        return true;
    }

    private static void Turn(Map map, Vector3i pos, IBlockUser user)
    {
        var cell = map.GetBlock(pos);
        VEAudioPlayer.instance?.Play3DSound("door_close", pos);
        user.Turn(pos, cell with { direction = cell.direction.Rotate(1) });
    }
}
