namespace VoxelEngine;

/// <summary>
/// A door of two cells. The lower one, the main part, stores the direction of the door and whether it is open; the upper one
/// stores the side of the hinge.
/// </summary>
public sealed class DoorBlock : Block, IBlockWithStatus
{
    public const int MainPartMask = DataBlock._bitAdditional;

    /// <summary>A bit of the main part that is set while the door is open.</summary>
    public const int DoorStateMask = DataBlock._bitUpdownSide;

    /// <summary>A bit of the upper cell that is set when the hinge is on the right.</summary>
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

    /// <summary>Returns the main part of the door at a position, and sets <paramref name="pos"/> to its position.</summary>
    public static DataBlock GetMainPart(Map map, DataBlock cell, ref Vector3i pos)
    {
        if (cell.GetBit(MainPartMask))
            return cell;
        pos += Vector3i.down;
        return map.GetBlock(pos);
    }

    /// <summary>Returns the upper cell of the door at a position, and sets <paramref name="pos"/> to its position.</summary>
    public static DataBlock GetUpperPart(Map map, DataBlock cell, ref Vector3i pos)
    {
        if (!cell.GetBit(MainPartMask))
            return cell;
        pos += Vector3i.up;
        return map.GetBlock(pos);
    }

    /// <summary>Returns the direction in which the leaf stands: a quarter turn further when the door is open.</summary>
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

/// <summary>A collider whose box is the whole leaf, for both cells of the door.</summary>
public sealed class DoorBlockCollider(DoorBlock block) : BoxCollider(block)
{
    /// <summary>
    /// The leaf, a little thinner than it is drawn, so that players fit past an open door in a narrow corridor.
    /// </summary>
    private static readonly Box _leaf = Box.MinMax(new Vector3(0, 0, BlockBuilder._14P), new Vector3(1, 2, 1));

    protected override Box GetBox(Map map, DataBlock cell, Vector3i pos)
    {
        var upperPos = pos;
        var upper = DoorBlock.GetUpperPart(map, cell, ref upperPos);
        var lower = DoorBlock.GetMainPart(map, cell, ref pos);
        return _leaf.TransformBox(pos, DoorBlock.GetFinalBlockDirection(lower, upper));
    }
}
