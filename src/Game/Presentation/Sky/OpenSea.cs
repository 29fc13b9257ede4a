namespace Quorvanel;

/// <summary>The water around a map that lies in the sea. It extends from the edges of the map to the horizon.</summary>
public sealed class OpenSea : VEComponent, IUpdate
{
    /// <summary>
    /// The distances from the map at which a new row of faces starts. The haze is calculated per
    /// vertex, so near rows are narrow.
    /// </summary>
    private static readonly int[] _rows = [8, 16, 24, 32, 48, 64, 96, 128, 192, 384];

    private const int Step = 8;

    private static readonly Vector3i _lastCell = new(Map.MaskX, Map.MaskY, Map.MaskZ);

    private VERenderer _water = null!;
    private Material _material = null!;

    protected override void InitVEComponent()
    {
        _material = new Material(Resources.Shader("AtlasMaterials/Sea")!);
        _water = CreateChild<VERenderer>("Water");
        _water.sharedMaterial = _material;
    }

    /// <summary>Creates the sea around a map, or hides it if the map has none.</summary>
    public void Surround(MapMeta meta)
    {
        active = meta.Sea != null;
        if (meta.Sea is not { } row)
            return;
        UseAtlas();
        // The outermost cells of the map are invisible barriers.
        var inside = new Vector3i(1, 0, 1);
        _water.mesh = Build(meta.minBlock + inside, Vector3i.Min(meta.maxBlock, _lastCell) + Vector3i.one - inside, row + 1);
    }

    /// <summary>Follows the player's choice of a texture pack.</summary>
    public void Update() => UseAtlas();

    private void UseAtlas()
    {
        if (_material.Texture == BlocksManager.atlasTexture)
            return;
        _material.Texture = BlocksManager.atlasTexture;
        var tile = AtlasesManager.GetTile("water_flow");
        _material.Values.Set("Tile", new Vector4(tile.X, tile.Y, tile.Width, tile.Height));
    }

    private static Mesh Build(Vector3i min, Vector3i max, int height)
    {
        var corners = new List<Vertex>();
        var (xs, zs) = (LinesOf(min.x, max.x), LinesOf(min.z, max.z));
        for (var i = 1; i < xs.Count; i++)
        {
            for (var j = 1; j < zs.Count; j++)
            {
                var isMap = xs[i] > min.x && xs[i] <= max.x && zs[j] > min.z && zs[j] <= max.z;
                if (!isMap)
                    AddSide(new(xs[i - 1], 0, zs[j - 1]), new(xs[i], height, zs[j]), VEBoxSide.Top);
            }
        }
        // The inner sides of the sea, which are visible through the map's own water at its edges.
        foreach (var side in new[] { VEBoxSide.Front, VEBoxSide.Back, VEBoxSide.Left, VEBoxSide.Right })
            AddSide(min with { y = 0 }, max with { y = height }, side);

        var mesh = new Mesh { Name = "Sea" };
        mesh.SetVertices([.. corners]);
        mesh.AddQuads(0, corners.Count / 4);
        return mesh;

        void AddSide(Vector3 from, Vector3 to, VEBoxSide side)
        {
            var quad = BoxQuad.Of(from, to, side);
            foreach (var corner in new[] { quad.LowerLeft, quad.UpperLeft, quad.UpperRight, quad.LowerRight })
                corners.Add(new Vertex(corner, BoxQuad.NormalOf(side), Vector2.Zero, new Color32(255, 0, 0)));
        }
    }

    /// <summary>Returns the coordinates between the rows of faces along one axis, including the edges of the map.</summary>
    private static List<int> LinesOf(int min, int max)
    {
        List<int> lines = [.. _rows.Reverse().Select(row => min - row)];
        for (var line = min; line < max; line += Step)
            lines.Add(line);
        return [.. lines, max, .. _rows.Select(row => max + row)];
    }
}
