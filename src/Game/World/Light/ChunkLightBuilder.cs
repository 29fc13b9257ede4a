namespace VoxelEngine;

/// <summary>Sets the vertex colours of a built chunk to the light that falls on each vertex.</summary>
public static class ChunkLightBuilder
{
    /// <summary>For each <see cref="BoxSide"/>, the offsets to the three by three cells in front of it, row by row.</summary>
    public static readonly Vector3i[][] adjacentBlockCoords = Array.ConvertAll(Enum.GetValues<BoxSide>(), side =>
        BoxSideUtils.TransformVectors(side, [.. Enumerable.Range(0, 9).Select(i => new Vector3i(i % 3 - 1, i / 3 - 1, 1))]));

    private static readonly int[][] _stepsInFront = Array.ConvertAll(adjacentBlockCoords, cells =>
        Array.ConvertAll(cells, cell => cell.x * LitCells.StepX + cell.y * LitCells.StepY + cell.z * LitCells.StepZ));

    private static readonly int[] _inOrder = [0, 1, 2, 3, 4, 5, 6, 7, 8];

    public static void Build(MeshBuilder builder, Chunk chunk, Lightmap lightmap)
    {
        if (builder.topology.count == 0)
            return;
        var cells = lightmap.ReadChunk(chunk.position.y);
        var vertex = 0;
        foreach (ref readonly var part in builder.topology.Items)
        {
            var colors = builder.colors.Append(part.vertexCount);
            var cell = LitCells.ToIndex(part.pos);
            if (part.type < BlockTopologyType.Vertex)
            {
                new FaceLight(cells, cell, _stepsInFront[(int)part.type]).CopyTo(colors);
            }
            else if (part.type == BlockTopologyType.Vertex)
            {
                colors.Fill(LitCells.ToColor(cells[cell]));
            }
            else
            {
                var side = part.type - BlockTopologyType.FrontFacePartial;
                new FaceLight(cells, cell, _stepsInFront[side])
                    .CopyTo(colors, (BoxSide)side, part.pos, builder.vertices.Items.Slice(vertex, 4));
            }
            vertex += part.vertexCount;
        }
        if (!ChunkMasks.Of(chunk).Glowing.IsEmpty)
            MarkGlowing(builder, chunk);
    }

    /// <summary>Lights a whole face from a function that returns the light of the surrounding cells.</summary>
    public static void BuildFaceLight(
        MeshBuilder builder, Func<Vector3i, Lightmap.Values> lightFunc, Vector3i pos, BoxSide side) =>
        GetFaceLight(lightFunc, pos, side).CopyTo(builder.colors.Append(4));

    public static Color32 ToColor(Lightmap.Values light) => ToColor(light.sunLight, light.artificialLight);

    public static Color32 ToColor(int sunLight, int artificialLight) => LitCells.ToColor(sunLight, artificialLight);

    /// <summary>
    /// Stores the light that a block emits in the blue channel of its vertices, so that the shader
    /// draws glowing blocks bright.
    /// </summary>
    private static void MarkGlowing(MeshBuilder builder, Chunk chunk)
    {
        var vertex = 0;
        foreach (ref readonly var part in builder.topology.Items)
        {
            if (chunk.blocks[part.pos.ToIndex()].glow is > 0 and var glow)
            {
                foreach (ref var color in builder.colors.buffer.AsSpan(vertex, part.vertexCount))
                    color = color with { B = (byte)(glow * byte.MaxValue / Lightmap.MaxLight) };
            }
            vertex += part.vertexCount;
        }
    }

    internal static FaceLight GetFaceLight(Func<Vector3i, Lightmap.Values> lightFunc, Vector3i pos, BoxSide side)
    {
        Span<ushort> cells = stackalloc ushort[9];
        for (var i = 0; i < cells.Length; i++)
            cells[i] = LitCells.Pack(lightFunc(pos + adjacentBlockCoords[(int)side][i]));
        return new FaceLight(cells, 0, _inOrder);
    }
}
