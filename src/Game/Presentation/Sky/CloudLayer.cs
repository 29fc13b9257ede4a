namespace Quorvanel;

/// <summary>
/// Four by four tiles of clouds that drift east over a map. A tile that has passed the map starts again in the west.
/// </summary>
public sealed class CloudLayer : VEComponent, IUpdate
{
    /// <summary>The length of a tile's edge, in blocks.</summary>
    public const float TileSize = 1056;

    private const int TilesASide = 4;
    private const float HeightAboveMap = 125;
    private const float Thickness = 7;

    private readonly List<Transform> _tiles = [];
    private float _wrapDistanceX;
    private float _cloudsMoveSpeed = 2;

    /// <summary>All tiles, row by row.</summary>
    public IReadOnlyList<Transform> Tiles => _tiles;

    protected override void InitVEComponent()
    {
        var image = Resources.Texture("Clouds/Clouds")!;
        // Undersides are drawn after edges: seen from below, they are always in front.
        var edges = new Material(Resources.Shader("SkyBoxes/Clouds")!);
        var undersides = new Material(edges.Shader) { Queue = edges.Queue + 1 };
        for (var i = 0; i < TilesASide * TilesASide; i++)
        {
            var tile = CreateChild<VERenderer>($"Clouds_{i:00}");
            tile.mesh = new TileBuilder(image, i % TilesASide, i / TilesASide).Build();
            tile.sharedMaterials = [edges, undersides];
            _tiles.Add(tile);
        }
    }

    public void LayOver(Vector3i minBlock, Vector3i maxBlock)
    {
        _cloudsMoveSpeed = GameRandom.Shared.Between(2, 2.8f);
        var first = (Vector3)(minBlock + maxBlock) / 2 - new Vector3(TileSize * (TilesASide - 1) / 2);
        first.Y = maxBlock.y + HeightAboveMap;
        for (var i = 0; i < _tiles.Count; i++)
            _tiles[i].Position = first + new Vector3(i % TilesASide, 0, i / TilesASide) * TileSize;
        _wrapDistanceX = first.X + TileSize * TilesASide;
    }

    public void Update()
    {
        foreach (var tile in _tiles)
        {
            var place = tile.Position;
            place.X += _cloudsMoveSpeed * Time.Delta;
            if (place.X >= _wrapDistanceX)
                place.X -= TileSize * TilesASide;
            tile.Position = place;
        }
    }

    /// <summary>
    /// Builds the mesh of a tile from its part of the cloud texture. The red channel of a vertex is the sunlight on its face.
    /// </summary>
    private sealed class TileBuilder(Texture image, int column, int row)
    {
        private static readonly (VEBoxSide Side, int X, int Z, byte Sun)[] _sides =
        [
            (VEBoxSide.Front, 0, 1, 235),
            (VEBoxSide.Back, 0, -1, 255),
            (VEBoxSide.Right, 1, 0, 250),
            (VEBoxSide.Left, -1, 0, 250),
        ];

        private readonly int _cells = image.Width / TilesASide;
        private readonly List<Vertex> _corners = [];

        public Mesh Build()
        {
            foreach (var (side, x, z, sun) in _sides)
                AddFaces(side, sun, (atX, atZ) => IsCloud(atX, atZ) && !IsCloud(atX + x, atZ + z));
            var edges = _corners.Count / 4;
            AddFaces(VEBoxSide.Bottom, 218, IsCloud);

            var mesh = new Mesh { Name = "Clouds", KeepsData = true };
            mesh.SetVertices([.. _corners]);
            mesh.AddQuads(0, edges);
            mesh.AddQuads(edges * 4, _corners.Count / 4 - edges);
            return mesh;
        }

        private bool IsCloud(int x, int z) => image[Wrap(column * _cells + x), Wrap(row * _cells + z)].A > 0;

        private int Wrap(int pixel) => (pixel + image.Width) % image.Width;

        /// <summary>Adds all faces of one side. Adjacent faces in a line are merged into one.</summary>
        private void AddFaces(VEBoxSide side, byte sun, Func<int, int, bool> hasFace)
        {
            var isAlongZ = side is VEBoxSide.Left or VEBoxSide.Right;
            for (var line = 0; line < _cells; line++)
            {
                for (var start = 0; start < _cells; start++)
                {
                    var end = start;
                    while (end < _cells && (isAlongZ ? hasFace(line, end) : hasFace(end, line)))
                        end++;
                    if (end == start)
                        continue;
                    var min = isAlongZ ? Corner(line, start) : Corner(start, line);
                    var max = isAlongZ ? Corner(line + 1, end) : Corner(end, line + 1);
                    AddQuad(BoxQuad.Of(min, max with { Y = Thickness }, side), sun);
                    start = end;
                }
            }
        }

        private Vector3 Corner(int x, int z) => new Vector3(x - _cells / 2f, 0, z - _cells / 2f) * TileSize / _cells;

        private void AddQuad(in BoxQuad quad, byte sun)
        {
            foreach (var corner in new[] { quad.LowerLeft, quad.UpperLeft, quad.UpperRight, quad.LowerRight })
                _corners.Add(new Vertex(corner, Vector3.Zero, Vector2.Zero, new Color32(sun, 0, 0)));
        }
    }
}
