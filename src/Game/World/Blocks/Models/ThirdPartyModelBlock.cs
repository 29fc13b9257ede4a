namespace VoxelEngine;

/// <summary>
/// A block that is drawn as a model. It may reach over several cells: one of them, the anchor, is where it was placed and
/// the only one that draws it; the others keep its place free and stop players.
/// </summary>
public class ThirdPartyModelBlock(string pack, string model) : Block, IModelBlock
{
    private VEThirdPartyModel _model = new();

    public string PackName => pack;

    /// <summary>The first and the last cell it takes up, counted from the anchor, when it faces forward.</summary>
    public (Vector3i Min, Vector3i Max) Cells { get; init; }

    /// <summary>The size in cells. The anchor is then the first cell on the right.</summary>
    public Vector3i Dimension
    {
        init => Cells = (new Vector3i(1 - value.x, 0, 0), new Vector3i(0, value.y - 1, value.z - 1));
    }

    public bool HasManyCells => Cells.Min != Cells.Max;

    /// <summary>The box around the model as it was modelled, facing forward.</summary>
    public Box Extent { get; private set; }

    public override bool isDirected => true;

    public override void Init()
    {
        _model = ModelPacks.Load(pack, model);
        Extent = Box.Around(_model.Vertices);
        builder = new ThirdPartyModelBlockBuilder(this);
        collider = new ThirdPartyModelBlockCollider(this);
        controller = new ThirdPartyModelBlockController(this);
    }

    /// <summary>The model for the state of a cell.</summary>
    public virtual VEThirdPartyModel? GetModelData(Map? map, Vector3i pos) => _model;

    public Material? GetMaterial(string texture) => ModelPacks.GetMaterial(pack, texture);

    /// <summary>The first and the last cell of a model with its anchor at a position.</summary>
    public void GetBlocksRegion(Vector3i pos, BlockDirection dir, out Vector3i min, out Vector3i max)
    {
        var (a, b) = (BlockDirectionUtils.TransformVector(dir, Cells.Min), BlockDirectionUtils.TransformVector(dir, Cells.Max));
        min = pos + Vector3i.Min(a, b);
        max = pos + Vector3i.Max(a, b);
    }

    /// <summary>Where the anchor is of the model that a cell belongs to; null when it is lost.</summary>
    public Vector3i? FindAnchor(Map map, DataBlock cell, Vector3i pos)
    {
        if (!HasManyCells || IsAnchor(cell))
            return pos;
        // From the anchor the cell lies in the region; from the cell, the anchor lies in the region turned around.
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

    /// <summary>Whether two cells could be parts of one model.</summary>
    public static bool IsSameModel(DataBlock a, DataBlock b) =>
        a.blockID == b.blockID && a.subId == b.subId && a.direction == b.direction;
}

/// <summary>Every cell of a model is touched as the box around all of it.</summary>
public sealed class ThirdPartyModelBlockCollider(ThirdPartyModelBlock block) : BoxCollider(block)
{
    public override Bounds GetBounds(Map map, DataBlock cell, Vector3i pos) => ToBounds(GetWholeBox(map, cell, pos));

    /// <summary>A thing in a single cell is no higher than that, whatever stands out at its top.</summary>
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
