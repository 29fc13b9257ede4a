using System.Runtime.InteropServices;

namespace VoxelEngine;

/// <summary>
/// Builds meshes of boxes, whole or face by face. Each face has four vertices of its own. The meshes belong to the
/// caller and keep their vertex data.
/// </summary>
public sealed class VEBoxBuilder
{
    /// <summary>The brightness of a vertex with solid cells on both sides.</summary>
    public const byte OC_DARK = 110;

    private static readonly VEBoxSide[] _skinSides =
        [VEBoxSide.Front, VEBoxSide.Back, VEBoxSide.Left, VEBoxSide.Right, VEBoxSide.Top, VEBoxSide.Bottom];

    private readonly List<int> _indices = [];
    private readonly List<Vector3> _vertices = [];
    private readonly List<Vector3> _normals = [];
    private readonly List<Vector2> _uvCoords = [];
    private readonly List<Color32> _oaColors = [];

    /// <summary>A shared builder. Only the main thread may use it, for one mesh at a time.</summary>
    public static VEBoxBuilder Instance { get; } = new();

    public int[] Indices => [.. _indices];
    public Vector3[] Vertices => [.. _vertices];
    public Vector3[] Normals => [.. _normals];
    public Vector2[] Uvs => [.. _uvCoords];

    /// <summary>The ambient occlusion of the vertices, or null unless each vertex has a value.</summary>
    public Color32[]? OAColors => HasOcclusion ? [.. _oaColors] : null;

    private bool HasOcclusion => _oaColors.Count > 0 && _oaColors.Count == _vertices.Count;

    /// <summary>
    /// Converts occlusion values, which are stored in the red channel, to the grey vertex colours that are drawn.
    /// </summary>
    public static Color32[] ToGreys(Color32[] occlusions) =>
        Array.ConvertAll(occlusions, shade => new Color32(shade.R, shade.R, shade.R));

    public void Clear()
    {
        _indices.Clear();
        _vertices.Clear();
        _normals.Clear();
        _uvCoords.Clear();
        _oaColors.Clear();
    }

    /// <summary>Reserves memory for a total number of faces, so that a large mesh is not copied as it grows.</summary>
    public void Reserve(int faces)
    {
        _indices.EnsureCapacity(6 * faces);
        _vertices.EnsureCapacity(4 * faces);
        _normals.EnsureCapacity(4 * faces);
        _uvCoords.EnsureCapacity(4 * faces);
        _oaColors.EnsureCapacity(4 * faces);
    }

    /// <summary>Creates a mesh of the faces added so far. It is white unless each vertex has its occlusion.</summary>
    public Mesh CreateMesh()
    {
        var mesh = new Mesh { KeepsData = true };
        mesh.SetVertices(
            CollectionsMarshal.AsSpan(_vertices),
            CollectionsMarshal.AsSpan(_normals),
            CollectionsMarshal.AsSpan(_uvCoords),
            HasOcclusion ? ToGreys([.. _oaColors]) : []);
        mesh.AddTriangles(CollectionsMarshal.AsSpan(_indices));
        return mesh;
    }

    /// <summary>Adds one side of a box. With <paramref name="doubleFace"/> it is visible from inside too.</summary>
    public void BuildBoxFace(in Vector3 min, in Vector3 max, in Rect uv, VEBoxSide side, bool doubleFace, bool mirror)
    {
        AddFace(BoxQuad.Of(min, max, side), uv, side, mirror);
        if (doubleFace)
            CreateSecondFace();
    }

    /// <summary>
    /// Builds a box of x by y by z skin pixels. <paramref name="uv"/> is the area of its six sides, in pixels from the lower
    /// left corner of a skin of <paramref name="divX"/> by <paramref name="divY"/>.
    /// </summary>
    public Mesh BuildSkinBox(
        Vector3 min, Vector3 max, Rect uv, int x, int y, int z, float divX, float divY, bool doubleFace, bool mirror)
    {
        Clear();
        var unfolded = new UnfoldedBox(x, y, z);
        foreach (var side in _skinSides)
        {
            var place = unfolded.PlaceOf(side, mirror);
            var left = side == VEBoxSide.Front ? uv.Right - x : uv.X + place.X;
            var face = new Rect(left / divX, (uv.Y + place.Y) / divY, place.Width / divX, place.Height / divY);
            BuildBoxFace(min, max, face, side, doubleFace, mirror);
        }
        return CreateMesh();
    }

    /// <summary>Builds a horizontal rectangle around the origin that faces up.</summary>
    public Mesh BuildSimplePlane(float width, float depth)
    {
        Clear();
        var half = new Vector3(width / 2, 0, depth / 2);
        BuildBoxFace(-half, half, Rect.One, VEBoxSide.Top, doubleFace: false, mirror: false);
        return CreateMesh();
    }

    /// <summary>Builds a cube around the origin with the whole texture on each side.</summary>
    public Mesh BuildSimpleBox(float scale)
    {
        Clear();
        var half = new Vector3(scale / 2);
        for (var side = VEBoxSide.Front; side <= VEBoxSide.Bottom; side++)
            BuildBoxFace(-half, half, Rect.One, side, doubleFace: false, mirror: false);
        return CreateMesh();
    }

    /// <summary>Adds the indices of two triangles for the next four vertices.</summary>
    public void AddFaceIndices()
    {
        var first = _vertices.Count;
        _indices.AddRange(first, first + 1, first + 2, first, first + 2, first + 3);
    }

    /// <summary>Adds the back of the last face.</summary>
    public void CreateSecondFace()
    {
        AddFaceIndices();
        var last = _vertices.Count - 1;
        for (var at = last; at > last - 4; at--)
        {
            _vertices.Add(_vertices[at]);
            _normals.Add(-_normals[at]);
            _uvCoords.Add(_uvCoords[at]);
        }
    }

    /// <summary>
    /// Adds the ambient occlusion of the next vertex. The arguments say which of the three cells around it are open.
    /// </summary>
    public void AddVertexOA(bool firstSide, bool secondSide, bool corner)
    {
        var open = firstSide || secondSide ? (firstSide ? 1 : 0) + (secondSide ? 1 : 0) + (corner ? 1 : 0) : 0;
        _oaColors.Add(new Color32((byte)(OC_DARK + (byte.MaxValue - OC_DARK) * open / 3), 0, 0));
    }

    private void AddFace(in BoxQuad quad, in Rect uv, VEBoxSide side, bool mirror)
    {
        AddFaceIndices();
        _vertices.AddRange(quad.LowerLeft, quad.UpperLeft, quad.UpperRight, quad.LowerRight);
        var (left, right) = mirror ? (uv.Right, uv.X) : (uv.X, uv.Right);
        _uvCoords.AddRange(new Vector2(left, uv.Y), new(left, uv.Top), new(right, uv.Top), new(right, uv.Y));
        var normal = BoxQuad.NormalOf(side);
        _normals.AddRange(normal, normal, normal, normal);
    }
}
