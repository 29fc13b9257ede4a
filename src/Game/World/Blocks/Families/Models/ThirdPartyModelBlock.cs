namespace VoxelEngine;

/// <summary>
/// A block that is drawn as a model. It can occupy several cells: the one where it was placed is the anchor, which draws the
/// model, and the others only reserve its space and stop players.
/// </summary>
public class ThirdPartyModelBlock(string pack, string model) : Block, IModelBlock
{
    private VEThirdPartyModel _model = new();

    public string PackName => pack;

    /// <summary>The first and the last cell of the model relative to its anchor, when it faces forward.</summary>
    public (Vector3i Min, Vector3i Max) Cells { get; init; }

    /// <summary>
    /// Sets <see cref="Cells"/> from the model's size in cells, with the anchor as the first cell on the right.
    /// </summary>
    public Vector3i Dimension
    {
        init => Cells = (new Vector3i(1 - value.x, 0, 0), new Vector3i(0, value.y - 1, value.z - 1));
    }

    public bool HasManyCells => Cells.Min != Cells.Max;

    /// <summary>The bounding box of the model, facing forward.</summary>
    public Box Extent { get; private set; }

    /// <summary>Whether the model is in one cell, but higher, like the back of a chair.</summary>
    public bool RisesAboveCell => !HasManyCells && Extent.max.Y > 1;

    public override bool isDirected => true;

    public override void Init()
    {
        _model = ModelPacks.Load(pack, model);
        Extent = Box.Around(_model.Vertices);
        builder = new ThirdPartyModelBlockBuilder(this);
        collider = new ThirdPartyModelBlockCollider(this);
        controller = new ThirdPartyModelBlockController(this);
    }

    /// <summary>Returns the model to draw, which can depend on the state of a cell.</summary>
    public virtual VEThirdPartyModel? GetModelData(Map? map, Vector3i pos) => _model;

    public Material? GetMaterial(string texture) => ModelPacks.GetMaterial(pack, texture);

    /// <summary>Returns the first and the last cell of a model whose anchor is at a position.</summary>
    public void GetBlocksRegion(Vector3i pos, BlockDirection dir, out Vector3i min, out Vector3i max)
    {
        var (a, b) = (BlockDirectionUtils.TransformVector(dir, Cells.Min), BlockDirectionUtils.TransformVector(dir, Cells.Max));
        min = pos + Vector3i.Min(a, b);
        max = pos + Vector3i.Max(a, b);
    }

    /// <summary>Returns the anchor's position for any cell of a model, or null if the anchor is missing.</summary>
    public Vector3i? FindAnchor(Map map, DataBlock cell, Vector3i pos)
    {
        if (!HasManyCells || IsAnchor(cell))
            return pos;
        // The cell lies within the region around its anchor, so the anchor lies within the negated region around the cell.
        GetBlocksRegion(Vector3i.zero, cell.direction, out var min, out var max);
        for (var y = -max.y; y <= -min.y; y++)
        {
            for (var z = -max.z; z <= -min.z; z++)
            {
                for (var x = -max.x; x <= -min.x; x++)
                {
                    var other = map.GetBlock(pos + new Vector3i(x, y, z));
                    if (IsAnchor(other) && IsSameModel(other, cell))
                        return pos + new Vector3i(x, y, z);
                }
            }
        }
        return null;
    }

    public static bool IsAnchor(DataBlock cell) => cell is { upsideDown: true, additional: true };

    /// <summary>Whether two cells could belong to the same model.</summary>
    public static bool IsSameModel(DataBlock a, DataBlock b) =>
        a.blockID == b.blockID && a.subId == b.subId && a.direction == b.direction;
}

/// <summary>A collider whose box is the whole model, for each of its cells.</summary>
public sealed class ThirdPartyModelBlockCollider(ThirdPartyModelBlock block) : BoxCollider(block)
{
    public override Bounds GetBounds(Map map, DataBlock cell, Vector3i pos) => ToBounds(GetWholeBox(map, cell, pos));

    /// <summary>The box of a model in a single cell ends at the top of that cell, even if the model is higher.</summary>
    protected override Box GetBox(Map map, DataBlock cell, Vector3i pos)
    {
        var box = GetWholeBox(map, cell, pos);
        if (!block.HasManyCells)
            box.max.Y = MathF.Min(box.max.Y, pos.y + 1);
        return box;
    }

    private Box GetWholeBox(Map map, DataBlock cell, Vector3i pos) => block.FindAnchor(map, cell, pos) is { } anchor
        ? block.Extent.TransformBox(anchor, cell.direction)
        : Box.MinSize(pos, Vector3.One);
}
