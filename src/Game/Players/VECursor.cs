using System.Runtime.InteropServices;

namespace Quorvanel;

/// <summary>Outlines what the player aims at.</summary>
public static class VECursor
{
    private static readonly Material _ink = new(Shaders.Line) { Color = new Color32(12, 16, 22, 200) };

    private static readonly List<Box> _boxes = [], _outlined = [];
    private static readonly List<Vector3> _edges = [];
    private static LineRenderer _cursor = null!;

    public static void InitVECursor()
    {
        _cursor = VEPersistent.instance.CreateChild<LineRenderer>("Cursor");
        _cursor.Width = 2;
        _cursor.Material = _ink;
        _outlined.Clear();
        ResetCursor();
    }

    public static void ResetCursor() => _cursor.IsVisible = false;

    /// <summary>Shows the edges of a block as it stands there.</summary>
    public static void ShowCursor(Map map, DataBlock block, Vector3i pos)
    {
        if (block.block is not { } type)
            return;
        _boxes.Clear();
        type.collider.GetColliders(map, block, pos, _boxes);
        if (_boxes.Count == 0)
        {
            var bounds = type.collider.GetBounds(map, block, pos);
            _boxes.Add(Box.MinMax(bounds.Min, bounds.Max));
        }
        _cursor.IsVisible = true;
        if (_boxes.SequenceEqual(_outlined))
            return;
        _outlined.Clear();
        _outlined.AddRange(_boxes);
        _edges.Clear();
        BoxOutline.AddEdges(_boxes, _edges);
        _cursor.SetLines(CollectionsMarshal.AsSpan(_edges));
    }
}
