namespace VoxelEngine;

/// <summary>
/// A piston, which pushes a plate into the free cell in front of it. The upper four bits of its data are the direction,
/// plus 8 while it is extended.
/// </summary>
public sealed class PistonBlock : Block, IBlockWithStatus
{
    public const int HeadId = 34;

    private const int Extended = 8;

    /// <summary>The direction of a piston by its number in saved maps.</summary>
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

    /// <summary>The wooden strip at the upper edge of the side texture.</summary>
    public Face Stick { get; }

    public Face Inside { get; } = new("piston_inner");

    /// <summary>
    /// Returns the step from a piston to its plate, for the cell of either; zero if the data is no valid direction.
    /// </summary>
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

/// <summary>A collider that always fills the piston's cell. Its plate and stick do not stop players.</summary>
public sealed class PistonBlockCollider(PistonBlock block) : BlockCollider(block)
{
    private static readonly Box _body = Box.Pixels(0, 0, 0, 16, 16, 12);

    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result) =>
        result.Add(Box.MinSize(pos, Vector3.One));

    /// <summary>While the piston is extended, shadows only fall on its body.</summary>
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
