namespace VoxelEngine;

/// <summary>Lights the mesh of a single block in a map with the light that was calculated for the map's chunks.</summary>
public static class BlockLightBuilder
{
    /// <param name="builder">The builder with the block's mesh, at the block's position within its chunk.</param>
    public static void Build(MeshBuilder builder, Map map, Vector3i blockPos)
    {
        Lightmap.Values GetLight(Vector3i pos) => GetBlockLigtValues(map, pos);

        var cell = WorldPosition.ToBlockPosition(blockPos);
        var vertex = 0;
        foreach (var part in builder.topology.Items)
        {
            var colors = builder.colors.Append(part.vertexCount);
            if (part.type < BlockTopologyType.Vertex)
            {
                ChunkLightBuilder.GetFaceLight(GetLight, blockPos, (BoxSide)part.type).CopyTo(colors);
            }
            else if (part.type == BlockTopologyType.Vertex)
            {
                colors.Fill(ChunkLightBuilder.ToColor(GetLight(blockPos)));
            }
            else
            {
                var side = (BoxSide)(part.type - BlockTopologyType.FrontFacePartial);
                var corners = builder.vertices.Items.Slice(vertex, 4);
                ChunkLightBuilder.GetFaceLight(GetLight, blockPos, side).CopyTo(colors, side, cell, corners);
            }
            vertex += part.vertexCount;
        }
    }

    /// <summary>Returns the calculated light of a cell, or full daylight if there is none.</summary>
    public static Lightmap.Values GetBlockLigtValues(Map map, Vector3i blockPos)
    {
        if (map.GetChunk(WorldPosition.ToChunkPosition(blockPos))?.lightsValues is not { } lights)
            return new Lightmap.Values(Block.AirAlpha, Lightmap.MaxLight, 0);
        var light = lights[WorldPosition.ToBlockIndex(blockPos)];
        return new Lightmap.Values(map.GetBlock(blockPos).alpha, light >> 4, light & 15);
    }
}
