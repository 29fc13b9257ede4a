using System.Runtime.InteropServices;

namespace Quorvanel;

/// <summary>The lines in a voxel editor: the grid for building, the limits of the item, and the cursor.</summary>
public sealed class CraftGuides
{
    private readonly LineRenderer _grid, _boldGrid, _limits, _cursor;
    private readonly List<Vector3> _cursorEdges = [];
    private (Vector3i? Cell, Vector3i? Twin) _outlined;

    /// <param name="models">The parent, whose unit is a voxel.</param>
    public CraftGuides(Transform models)
    {
        Root = models.CreateChild("Guides");
        _limits = CreateLines("Limits", 1.5f, Color.White.WithAlpha(0.2f));
        _grid = CreateLines("GridMesh", 1.5f, new Color(0.12f, 0.16f, 0.22f, 0.55f));
        _boldGrid = CreateLines("GridMeshBold", 3, new Color(0.08f, 0.1f, 0.14f));
        _cursor = CreateLines("Cursor", 3, Color.White);
    }

    /// <summary>The parent of all lines. Switching it off hides them.</summary>
    public Transform Root { get; }

    /// <summary>Returns the end points of the grid lines on some sides of a box.</summary>
    /// <param name="boldEvery">
    /// The number of voxels between two bold lines, or 0 for none. Lines at the edges are never bold.
    /// </param>
    public static (List<Vector3> Thin, List<Vector3> Bold) GridLines(Bounds box, int boldEvery, IEnumerable<VEBoxSide> sides)
    {
        List<Vector3> thin = [], bold = [];
        foreach (var side in sides)
        {
            var normal = BoxQuad.NormalOf(side);
            var inPlane = Vector3.One - Vector3.Abs(normal);
            var corner = box.Min + Vector3.Max(normal, Vector3.Zero) * box.Size;
            foreach (var across in (Vector3[])[Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ])
            {
                if (Vector3.Dot(across, normal) == 0)
                    AddFamily(corner, across, along: (inPlane - across) * box.Size);
            }
        }
        return (thin, bold);

        void AddFamily(Vector3 corner, Vector3 across, Vector3 along)
        {
            var count = (int)Vector3.Dot(across, box.Size);
            for (var i = 0; i <= count; i++)
            {
                var isBold = boldEvery > 0 && i > 0 && i < count && i % boldEvery == 0;
                (isBold ? bold : thin).AddRange(corner + across * i, corner + across * i + along);
            }
        }
    }

    /// <summary>Creates a renderer for more lines, which are drawn in front of the earlier ones.</summary>
    /// <param name="width">The width in pixels.</param>
    public LineRenderer CreateLines(string name, float width, Color color)
    {
        var lines = Root.CreateChild<LineRenderer>(name);
        lines.Width = width;
        lines.Order = Root.ChildCount;
        lines.Material = new Material(Shaders.Line) { Color = color };
        return lines;
    }

    /// <inheritdoc cref="GridLines"/>
    public void ShowGrid(Bounds box, int boldEvery, IEnumerable<VEBoxSide> sides)
    {
        var (thin, bold) = GridLines(box, boldEvery, sides);
        _grid.SetLines(CollectionsMarshal.AsSpan(thin));
        _boldGrid.SetLines(CollectionsMarshal.AsSpan(bold));
    }

    public void ShowLimits(ItemCraftedData data)
    {
        List<Vector3> edges = [];
        BoxOutline.AddEdges([Box.MinMax(data.min_block, data.max_block)], edges);
        _limits.SetLines(CollectionsMarshal.AsSpan(edges));
    }

    /// <summary>Outlines the cell that a click would change, and its mirror image.</summary>
    public void ShowCursor(Vector3i? cell, Vector3i? twin, Color color)
    {
        _cursor.Material!.Color = color;
        if (_outlined == (cell, twin))
            return;
        _outlined = (cell, twin);
        _cursorEdges.Clear();
        foreach (var outlined in new[] { cell, twin }.OfType<Vector3i>())
            BoxOutline.AddEdges([Box.MinSize(outlined, Vector3.One)], _cursorEdges);
        _cursor.SetLines(CollectionsMarshal.AsSpan(_cursorEdges));
    }
}
