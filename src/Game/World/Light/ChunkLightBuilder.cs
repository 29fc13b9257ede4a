using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>Gives every vertex of a built chunk its colour: the light that falls on it.</summary>
public static class ChunkLightBuilder
{
    /// <summary>For each <see cref="BoxSide"/>, the steps to the three by three cells that it looks at, row by row.</summary>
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

    /// <summary>Lights a full face whose surroundings the caller knows.</summary>
    public static void BuildFaceLight(
        MeshBuilder builder, Func<Vector3i, Lightmap.Values> lightFunc, Vector3i pos, BoxSide side) =>
        GetFaceLight(lightFunc, pos, side).CopyTo(builder.colors.Append(4));

    /// <summary>The colour of a corner between four cells: the one in front, two beside it and the one across.</summary>
    public static Color32 Average(Lightmap.Values l0, Lightmap.Values l1, Lightmap.Values l2, Lightmap.Values l3) =>
        Unsafe.BitCast<uint, Color32>(LitCells.Average(LitCells.Pack(l0), ToVector(l1), ToVector(l2), ToVector(l3))[0]);

    public static Color32 ToColor(Lightmap.Values light) => ToColor(light.sunLight, light.artificialLight);

    public static Color32 ToColor(int sunLight, int artificialLight) => LitCells.ToColor(sunLight, artificialLight);

    /// <summary>What gives light is drawn bright whatever falls on it: blue carries how much it gives.</summary>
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

    private static Vector128<uint> ToVector(Lightmap.Values light) => Vector128.Create((uint)LitCells.Pack(light));

    internal static FaceLight GetFaceLight(Func<Vector3i, Lightmap.Values> lightFunc, Vector3i pos, BoxSide side)
    {
        Span<ushort> cells = stackalloc ushort[9];
        for (var i = 0; i < cells.Length; i++)
            cells[i] = LitCells.Pack(lightFunc(pos + adjacentBlockCoords[(int)side][i]));
        return new FaceLight(cells, 0, _inOrder);
    }
}
