namespace VoxelEngine;

/// <summary>
/// Collects the data of a mesh. Block builders add quads, and the lighting adds a colour for every vertex. Each entry of <see
/// cref="quads"/> belongs to four consecutive vertices. A builder is cleared and used again, to keep its buffers.
/// </summary>
public sealed partial class MeshBuilder
{
    public const int MaxMaterialCount = 30;

    private const int VertexCapacity = 8192;

    /// <summary>A shared builder for single meshes outside of chunks. Only the main thread may use it.</summary>
    public static readonly MeshBuilder instance = new();

    /// <summary>The map and the chunk being built, or null for a single mesh.</summary>
    public Map? map;
    public Chunk? chunk;

    public readonly FastList<Vector3> vertices = new(VertexCapacity);
    public readonly FastList<Vector3> normals = new(VertexCapacity);
    public readonly FastList<Vector2> texCoords = new(VertexCapacity);
    public readonly FastList<Color32> colors = new(VertexCapacity);

    /// <summary>The material index of every quad.</summary>
    public readonly FastList<int> quads = new(VertexCapacity / 4);

    public readonly FastList<BlockTopology> topology = new(VertexCapacity / 4);

    /// <summary>Six neighbours for each cell of a chunk.</summary>
    private readonly DataBlock[] _neighbours = new DataBlock[Chunk.ArraySize * 6];

    /// <summary>The cells of the chunk being built, which <see cref="ChunkBuilder"/> loads.</summary>
    internal ChunkCells Cells { get; } = new();

    public bool isEmpty => vertices.count == 0;

    /// <summary>
    /// Returns the storage for the six neighbours of a cell, in the order of <see cref="BoxSide"/>. A block builder that needs
    /// them all stores those of each pass here for the next one. The storage is never cleared.
    /// </summary>
    public Span<DataBlock> GetNeighbours(BlockPosition pos) => _neighbours.AsSpan(pos.ToIndex() * 6, 6);

    /// <summary>Whether a cell of the chunk has power. Always false for a single mesh.</summary>
    public bool HasPower(BlockPosition pos) => chunk?.electricStatus?[pos.ToIndex()] == true;

    public void AddVertices(ReadOnlySpan<Vector3> newVertices, Vector3 pos)
    {
        var target = vertices.Append(newVertices.Length);
        for (var i = 0; i < target.Length; i++)
            target[i] = newVertices[i] + pos;
    }

    /// <summary>Adds vertices, rotated around the centre of the cell and then moved to its position.</summary>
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

    /// <summary>
    /// Adds texture coordinates, starting with the corner <paramref name="offset"/>. This turns the texture to the
    /// left by that many quarter turns.
    /// </summary>
    public void AddTexCoords(ReadOnlySpan<Vector2> uvs, int offset)
    {
        var target = texCoords.Append(uvs.Length);
        for (var i = 0; i < target.Length; i++)
            target[i] = uvs[(offset + i) & (target.Length - 1)];
    }

    /// <summary>Adds texture coordinates, mirrored vertically (1), horizontally (2) or in both directions (3).</summary>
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

    public void AddFace(int materialID) => quads.Add(materialID);

    public void AddFaces(int materialID, int count) => quads.Append(count).Fill(materialID);

    /// <summary>Adds a side of a whole cell, without its colours.</summary>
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
