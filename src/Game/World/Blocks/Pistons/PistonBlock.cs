namespace VoxelEngine;

/// <summary>
/// Pushes a plate out into the free cell in front of it, and draws it back. The upper half of its data is the way it faces,
/// and 8 more while it is out.
/// </summary>
public sealed class PistonBlock : Block, IBlockWithStatus
{
    public const int HeadId = 34;

    private const int Extended = 8;

    /// <summary>By the number with which maps keep the way a piston faces.</summary>
    public static readonly BoxSide[] Facings =
        [BoxSide.Bottom, BoxSide.Top, BoxSide.Back, BoxSide.Front, BoxSide.Left, BoxSide.Right];

    public PistonBlock(string plateTile)
    {
        Plate = new Face(plateTile);
        faces = [Side];
        var tile = AtlasesManager.GetTile("piston_side");
        Stick = new Face(BlockMaterial.Standard, tile with { Y = tile.Y + tile.Height * 3 / 4, Height = tile.Height / 4 });
    }

    public Face Plate { get; }
    public Face Side { get; } = new("piston_side");
    public Face Back { get; } = new("piston_bottom");

    /// <summary>The wood at the upper edge of a side.</summary>
    public Face Stick { get; }

    public Face Inside { get; } = new("piston_inner");

    /// <summary>The step from a piston to its plate, told by the cell of either; none for numbers that no piston has.</summary>
    public static Vector3i GetStep(DataBlock cell) =>
        GetFacing(cell) is { } facing ? Vector3i.directions[(int)facing] : Vector3i.zero;

    public static BoxSide? GetFacing(DataBlock cell)
    {
        var code = cell.upperValue & ~Extended;
        return code < Facings.Length ? Facings[code] : null;
    }

    public override void Init()
    {
        builder = new PistonBlockBuilder(this);
        collider = new PistonBlockCollider(this);
        controller = new PistonBlockController(this);
    }

    public bool GetStatus(DataBlock mainPart) => mainPart.upperValue >= Extended;

    public DataBlock SetStatus(DataBlock mainPart, bool status)
    {
        mainPart.upperValue = mainPart.upperValue & ~Extended | (status ? Extended : 0);
        return mainPart;
    }
}

/// <summary>The cell of the piston is always solid; the plate and its stick stop nobody.</summary>
public sealed class PistonBlockCollider(PistonBlock block) : BlockCollider(block)
{
    private static readonly Box _body = Box.Pixels(0, 0, 0, 16, 16, 12);

    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result) =>
        result.Add(Box.MinSize(pos, Vector3.One));

    /// <summary>While the plate is out, shadows fall on the body alone.</summary>
    public override void GetShadows(Map map, DataBlock cell, Vector3i pos, in Rect square, List<VEShadowRect> result)
    {
        if (!block.GetStatus(cell) || PistonBlock.GetFacing(cell) is not { } facing)
        {
            base.GetShadows(map, cell, pos, square, result);
            return;
        }
        var body = _body.TransformBox(pos, facing);
        AddShadow(body.max.Y, body.GetRect(BoxSide.Top), square, result);
    }
}
