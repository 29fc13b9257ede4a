namespace VoxelEngine;

/// <summary>Gives every vertex of a built chunk its colour: the light that falls on it.</summary>
public static class ChunkLightBuilder
{
    private static readonly int[][] _cellsInFront = Array.ConvertAll(Enum.GetValues<BoxSide>(), side =>
        Array.ConvertAll(FaceLight.GetCellsInFront(side), step => step.x * LitCells.StepX + step.y * LitCells.StepY + step.z * LitCells.StepZ));

    private static readonly Vector3i[][] _stepsInFront = Array.ConvertAll(Enum.GetValues<BoxSide>(), FaceLight.GetCellsInFront);

    public static void Build(MeshBuilder builder, Chunk chunk, Lightmap lightmap)
    {
        if (builder.topology.count == 0)
            return;
        var cells = lightmap.ReadChunk(chunk.position.y);
        Span<ushort> inFront = stackalloc ushort[9];
        var vertex = 0;
        foreach (ref readonly var part in builder.topology.buffer.AsSpan(0, builder.topology.count))
        {
            builder.colors.CheckCapacity(part.vertexCount);
            var colors = builder.colors.buffer.AsSpan(vertex, part.vertexCount);
            var cell = LitCells.ToIndex(part.pos);
            if (part.type == BlockTopologyType.Vertex)
            {
                colors.Fill(LitCells.ToColor(cells[cell]));
            }
            else
            {
                var isPartial = part.type > BlockTopologyType.Vertex;
                var side = isPartial ? part.type - BlockTopologyType.FrontFacePartial : (int)part.type;
                var steps = _cellsInFront[side];
                for (var i = 0; i < inFront.Length; i++)
                    inFront[i] = cells[cell + steps[i]];
                var light = new FaceLight(inFront);
                if (isPartial)
                    light.CopyTo(colors, (BoxSide)side, part.pos, builder.vertices.buffer.AsSpan(vertex, 4));
                else
                    light.CopyTo(colors);
            }
            vertex += part.vertexCount;
            builder.colors.count = vertex;
        }
    }

    /// <summary>Lights a full face whose surroundings the caller knows.</summary>
    public static void BuildFaceLight(MeshBuilder builder, Func<Vector3i, Lightmap.Values> lightFunc, Vector3i pos, BoxSide side)
    {
        builder.AddColors(default, 4);
        GetFaceLight(lightFunc, pos, side).CopyTo(builder.colors.buffer.AsSpan(builder.colors.count - 4, 4));
    }

    /// <summary>The colour of a corner between four cells: the one in front, two beside it and the one across.</summary>
    public static Color32 Average(Lightmap.Values l0, Lightmap.Values l1, Lightmap.Values l2, Lightmap.Values l3) =>
        LitCells.Average(LitCells.Pack(l0), LitCells.Pack(l1), LitCells.Pack(l2), LitCells.Pack(l3));

    public static Color32 ToColor(Lightmap.Values light) => ToColor(light.sunLight, light.artificialLight);

    public static Color32 ToColor(int sunLight, int artificialLight) => LitCells.ToColor(sunLight, artificialLight);

    internal static FaceLight GetFaceLight(Func<Vector3i, Lightmap.Values> lightFunc, Vector3i pos, BoxSide side)
    {
        Span<ushort> inFront = stackalloc ushort[9];
        for (var i = 0; i < inFront.Length; i++)
            inFront[i] = LitCells.Pack(lightFunc(pos + _stepsInFront[(int)side][i]));
        return new FaceLight(inFront);
    }
}
