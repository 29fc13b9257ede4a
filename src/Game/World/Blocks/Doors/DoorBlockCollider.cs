namespace VoxelEngine;

/// <summary>Both cells of a door are touched as the whole leaf.</summary>
public sealed class DoorBlockCollider(DoorBlock block) : BoxCollider(block)
{
    /// <summary>A little thinner than it is drawn, or nobody would fit past an open door in a narrow corridor.</summary>
    private static readonly Box _leaf = Box.MinMax(new Vector3(0, 0, BlockBuilder._14P), new Vector3(1, 2, 1));

    protected override Box GetBox(Map map, DataBlock cell, Vector3i pos)
    {
        var upperPos = pos;
        var upper = DoorBlock.GetUpperPart(map, cell, ref upperPos);
        var lower = DoorBlock.GetMainPart(map, cell, ref pos);
        return _leaf.TransformBox(pos, DoorBlock.GetFinalBlockDirection(lower, upper));
    }
}
