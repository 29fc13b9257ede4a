namespace VoxelEngine;

/// <summary>
/// A door of two cells. The lower one, the main part, knows where the door faces and whether it is open, the upper one on
/// which side the hinge is.
/// </summary>
public sealed class DoorBlock : Block, IBlockWithStatus
{
    public const int MainPartMask = DataBlock._bitAdditional;

    /// <summary>Set in the main part while the door is open.</summary>
    public const int DoorStateMask = DataBlock._bitUpdownSide;

    /// <summary>Set in the upper cell when the door swings the other way.</summary>
    public const int RightHandMask = DataBlock._bitUpdownSide;

    public DoorBlock(string upperTile, string lowerTile) =>
        faces = [new Face(BlockMaterial.Standard_Alpha, upperTile), new Face(BlockMaterial.Standard_Alpha, lowerTile)];

    public override bool HasFlatTop(DataBlock cell) => false;

    public override void Init()
    {
        builder = new DoorBlockBuilder(this);
        collider = new DoorBlockCollider(this);
        controller = new DoorBlockController(this);
    }

    /// <summary>The main part of the door that a cell belongs to; <paramref name="pos"/> moves there.</summary>
    public static DataBlock GetMainPart(Map map, DataBlock cell, ref Vector3i pos)
    {
        if (cell.GetBit(MainPartMask))
            return cell;
        pos += Vector3i.down;
        return map.GetBlock(pos);
    }

    /// <summary>The upper cell of the door that a cell belongs to; <paramref name="pos"/> moves there.</summary>
    public static DataBlock GetUpperPart(Map map, DataBlock cell, ref Vector3i pos)
    {
        if (!cell.GetBit(MainPartMask))
            return cell;
        pos += Vector3i.up;
        return map.GetBlock(pos);
    }

    /// <summary>Where the leaf of the door stands: a quarter further when it is open.</summary>
    public static BlockDirection GetFinalBlockDirection(DataBlock cell, DataBlock upper)
    {
        if (!cell.GetBit(DoorStateMask))
            return cell.direction;
        return cell.direction.Rotate(upper.GetBit(RightHandMask) ? -1 : 1);
    }

    DataBlock IBlockWithStatus.GetMainPart(Map map, DataBlock cell, ref Vector3i pos) => GetMainPart(map, cell, ref pos);

    public bool GetStatus(DataBlock mainPart) => mainPart.GetBit(DoorStateMask);

    public DataBlock SetStatus(DataBlock mainPart, bool status)
    {
        mainPart.SetBit(DoorStateMask, status);
        return mainPart;
    }
}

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
