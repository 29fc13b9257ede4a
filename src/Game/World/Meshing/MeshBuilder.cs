namespace VoxelEngine;

/// <summary>
/// Gathers one mesh: block builders append quads, the light baker a colour for every vertex. Four vertices follow each
/// other for every entry of <see cref="quads"/>. A builder is cleared and used again; its storage stays.
/// </summary>
public sealed partial class MeshBuilder
{
    public const int MaxMaterialCount = 30;

    private const int VertexCapacity = 8192;

    /// <summary>Serves the meshes that are made outside the building of chunks, one at a time.</summary>
    public static readonly MeshBuilder instance = new();

    /// <summary>The map and chunk being built; none for a lone mesh.</summary>
    public Map? map;
    public Chunk? chunk;

    public readonly FastList<Vector3> vertices = new(VertexCapacity);
    public readonly FastList<Vector3> normals = new(VertexCapacity);
    public readonly FastList<Vector2> texCoords = new(VertexCapacity);
    public readonly FastList<Color32> colors = new(VertexCapacity);

    /// <summary>The material of every quad.</summary>
    public readonly FastList<int> quads = new(VertexCapacity / 4);

    public readonly FastList<BlockTopology> topology = new(VertexCapacity / 4);

    /// <summary>Six cells for each of a chunk.</summary>
    private readonly DataBlock[] _neighbours = new DataBlock[Chunk.ArraySize * 6];

    /// <summary>The chunk being built, for <see cref="ChunkBuilder"/>.</summary>
    internal ChunkCells Cells { get; } = new();

    public bool isEmpty => vertices.count == 0;

    /// <summary>
    /// The cells beside one, in the order of <see cref="BoxSide"/>. Here a block builder that has to know them all keeps
    /// those of one sweep for the next; nobody clears them.
    /// </summary>
    public Span<DataBlock> GetNeighbours(BlockPosition pos) => _neighbours.AsSpan(pos.ToIndex() * 6, 6);

    /// <summary>Whether a cell of the chunk is under power; never for a lone mesh.</summary>
    public bool HasPower(BlockPosition pos) => chunk?.electricStatus[pos.ToIndex()] == true;

    public void AddVertices(ReadOnlySpan<Vector3> newVertices, Vector3 pos)
    {
        var target = vertices.Append(newVertices.Length);
        for (var i = 0; i < target.Length; i++)
            target[i] = newVertices[i] + pos;
    }

    /// <summary>The vertices are turned about the centre of the cell before they are moved to it.</summary>
    public void AddVertices(ReadOnlySpan<Vector3> newVertices, Vector3 pos, BlockDirection dir) =>
        AddVertices(newVertices, pos, (BoxSide)dir);

    public void AddVertices(ReadOnlySpan<Vector3> newVertices, Vector3 pos, BoxSide dir)
    {
        var target = vertices.Append(newVertices.Length);
        for (var i = 0; i < target.Length; i++)
            target[i] = BoxSideUtils.TransformBlockVertex(dir, newVertices[i]) + pos;
    }

    public void AddNormals(ReadOnlySpan<Vector3> newNormals) => newNormals.CopyTo(normals.Append(newNormals.Length));

    public void AddNormals(ReadOnlySpan<Vector3> newNormals, BoxSide dir)
    {
        var target = normals.Append(newNormals.Length);
        for (var i = 0; i < target.Length; i++)
            target[i] = BoxSideUtils.TransformVector(dir, newNormals[i]);
    }

    public void AddFaceNormals(Vector3 normal) => normals.Append(4).Fill(normal);

    public void AddFaceNormals(Vector3 normal, BlockDirection dir) =>
        AddFaceNormals(BlockDirectionUtils.TransformVector(dir, normal));

    public void AddTexCoord(Vector2 uv, Rect rect) => texCoords.Add(Map01(uv, rect));

    public void AddTexCoords(ReadOnlySpan<Vector2> uvs) => uvs.CopyTo(texCoords.Append(uvs.Length));

    public void AddTexCoords(ReadOnlySpan<Vector2> uvs, Rect rect)
    {
        var target = texCoords.Append(uvs.Length);
        for (var i = 0; i < target.Length; i++)
            target[i] = Map01(uvs[i], rect);
    }

    /// <summary>Begins with the corner <paramref name="offset"/>: the picture turns that many quarters to the left.</summary>
    public void AddTexCoords(ReadOnlySpan<Vector2> uvs, int offset)
    {
        var target = texCoords.Append(uvs.Length);
        for (var i = 0; i < target.Length; i++)
            target[i] = uvs[(offset + i) & (target.Length - 1)];
    }

    /// <summary>Mirrored top to bottom (1), left to right (2), or both (3).</summary>
    public void AddTexCoordsFlips(ReadOnlySpan<Vector2> uvs, int offset)
    {
        ReadOnlySpan<byte> corners = offset switch
        {
            1 => [1, 0, 3, 2],
            2 => [3, 2, 1, 0],
            3 => [2, 3, 0, 1],
            _ => [0, 1, 2, 3],
        };
        var target = texCoords.Append(4);
        for (var i = 0; i < target.Length; i++)
            target[i] = uvs[corners[i]];
    }

    public void AddColors(Color32 color, int count) => colors.Append(count).Fill(color);

    public void AddFaceColor(Color32 c0, Color32 c1, Color32 c2, Color32 c3)
    {
        var target = colors.Append(4);
        target[0] = c0;
        target[1] = c1;
        target[2] = c2;
        target[3] = c3;
    }

    public void AddFace(int materialID) => quads.Add(materialID);

    public void AddFaces(int materialID, int count) => quads.Append(count).Fill(materialID);

    /// <summary>One side of a whole cell, complete but for its colours.</summary>
    internal void AddCubeFace(BoxSide side, BlockPosition pos, in CubeSide look)
    {
        quads.Add(look.Material);
        topology.Add(new BlockTopology(pos, (BlockTopologyType)side, (ushort)4));

        var offset = (Vector3)pos;
        var shape = BoxFaceBuilder.standard.vertices[(int)side].AsSpan(0, 4);
        var corners = vertices.Append(4);
        corners[3] = shape[3] + offset;
        corners[2] = shape[2] + offset;
        corners[1] = shape[1] + offset;
        corners[0] = shape[0] + offset;

        var normal = BoxFaceBuilder.normals[(int)side];
        var directions = normals.Append(4);
        directions[3] = directions[2] = directions[1] = directions[0] = normal;

        var uvs = texCoords.Append(4);
        uvs[3] = look.LowerRight;
        uvs[2] = look.UpperRight;
        uvs[1] = look.UpperLeft;
        uvs[0] = look.LowerLeft;
    }

    private static Vector2 Map01(Vector2 uv, Rect rect) => new(rect.X + rect.Width * uv.X, rect.Y + rect.Height * uv.Y);
}
