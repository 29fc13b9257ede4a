namespace Quorvanel;

/// <summary>Outlines what the player aims at.</summary>
public static class VECursor
{
    private static readonly Color32 _ink = new(12, 16, 22, 200);

    private static readonly List<Box> _boxes = [], _outlined = [];
    private static LineRenderer _cursor = null!;

    public static void InitVECursor()
    {
        _cursor = VEPersistent.instance.CreateChild<LineRenderer>("Cursor");
        _cursor.Width = 2;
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
        Show();
    }

    private static void Show()
    {
        _cursor.IsVisible = true;
        if (_boxes.SequenceEqual(_outlined))
            return;
        _outlined.Clear();
        _outlined.AddRange(_boxes);
        var ends = new List<Vector3>();
        BoxOutline.AddEdges(_boxes, ends);
        _cursor.SetLines([.. ends], [.. Enumerable.Repeat(_ink, ends.Count / 2)]);
    }
}
