namespace Quorvanel;

/// <summary>
/// A simplified mesh of the city for the view from high above, where rooms and furniture would cost a million vertices. It
/// contains only the surface of the map, in the colours of its image from above.
/// </summary>
public sealed class SkyrendRoofs : VEComponent
{
    private const byte WallShade = 170;

    private readonly List<Vertex> _corners = [];
    private MapManager _city = null!;
    private Vector3i _min, _size;

    /// <summary>The height of the highest block in each column, row by row.</summary>
    private int[] _heights = [];

    /// <summary>Whether the simplified mesh is shown in place of the map's blocks.</summary>
    public bool IsShown
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            foreach (var chunk in _city.renderers.Values)
                chunk.isVisible = !value;
        }
    }

    /// <param name="meta">The description of the city's map.</param>
    public void Build(MapManager city, MapMeta meta)
    {
        _city = city;
        _min = meta.minBlock;
        _size = meta.maxBlock - _min + new Vector3i(1, 1, 1);
        _heights = new int[_size.x * _size.z];
        for (var at = 0; at < _heights.Length; at++)
            _heights[at] = MapUtils.GetMaxSeenY(city.map, _min.x + at % _size.x, _min.z + at / _size.x);
        AddRoofs();
        AddWalls(_size.x, _size.z, (line, along) => line + along * _size.x, (line, along) => new Vector2(line, along));
        AddWalls(_size.z, _size.x, (line, along) => along + line * _size.x, (line, along) => new Vector2(along, line));

        var renderer = CreateChild<VERenderer>("Roofs");
        var mesh = new Mesh { Name = "Roofs" };
        mesh.SetVertices([.. _corners]);
        mesh.AddQuads(0, _corners.Count / 4);
        renderer.mesh = mesh;
        renderer.sharedMaterial = new Material(Shaders.UnlitTwoSided) { Texture = Resources.Texture("Skyrend/MiniMap") };
        _corners.Clear();
        active = false;
    }

    /// <summary>Adds the horizontal faces, one for each rectangle of columns with the same height.</summary>
    private void AddRoofs()
    {
        var isCovered = new bool[_heights.Length];
        for (var at = 0; at < _heights.Length; at++)
        {
            if (isCovered[at] || _heights[at] < 0)
                continue;
            var (x, z) = (at % _size.x, at / _size.x);
            var (width, depth) = (1, 1);
            while (x + width < _size.x && IsLike(at + width))
                width++;
            while (z + depth < _size.z && Enumerable.Range(at + depth * _size.x, width).All(IsLike))
                depth++;
            for (var row = 0; row < depth; row++)
                Array.Fill(isCovered, true, at + row * _size.x, width);
            var y = _heights[at] + 1;
            Add(x, y, z, 255);
            Add(x, y, z + depth, 255);
            Add(x + width, y, z + depth, 255);
            Add(x + width, y, z, 255);

            bool IsLike(int other) => !isCovered[other] && _heights[other] == _heights[at];
        }
    }

    /// <summary>
    /// Adds the vertical faces between neighbouring lines of columns, each as long as both heights stay the same.
    /// </summary>
    private void AddWalls(int lines, int length, Func<int, int, int> cellAt, Func<int, int, Vector2> placeOf)
    {
        for (var line = 1; line < lines; line++)
        {
            for (var start = 0; start < length;)
            {
                var (one, other) = HeightsAt(start);
                var end = start + 1;
                while (end < length && HeightsAt(end) == (one, other))
                    end++;
                if (one != other)
                    AddWall(placeOf(line, start), placeOf(line, end), one + 1, other + 1);
                start = end;
            }

            (int, int) HeightsAt(int along) => (_heights[cellAt(line - 1, along)], _heights[cellAt(line, along)]);
        }
    }

    private void AddWall(Vector2 from, Vector2 to, int low, int high)
    {
        Add(from.X, low, from.Y, WallShade);
        Add(from.X, high, from.Y, WallShade);
        Add(to.X, high, to.Y, WallShade);
        Add(to.X, low, to.Y, WallShade);
    }

    private void Add(float x, float y, float z, byte light) => _corners.Add(new Vertex(
        new Vector3(_min.x + x, y, _min.z + z), Vector3.UnitY, new Vector2(x / _size.x, z / _size.z), new Color32(light, light, light)));
}
