namespace VoxelEngine;

/// <summary>
/// Builds the mesh of a chunk. Three passes, along y, x and z, look at each cell together with its two neighbours on that
/// axis. Most cells are plain cubes between air and other solid cells: for these, bits say which faces are visible, and a
/// table contains the faces. Only other cells are drawn by their block's builder.
/// </summary>
public static class ChunkBuilder
{
    /// <summary>Fills the builder with a lit chunk. The light has to be calculated for the chunk's column before.</summary>
    public static void Build(MeshBuilder builder, Chunk chunk, Map map, Lightmap lightmap)
    {
        builder.Clear();
        builder.map = map;
        builder.chunk = chunk;
        if (ChunkMasks.Of(chunk).IsEmpty)
            return;

        builder.Cells.Load(chunk, map);
        Sweep(builder, BoxSide.Bottom, BoxSide.Top, ChunkCells.StepY, columnStep: 0);
        Sweep(builder, BoxSide.Left, BoxSide.Right, ChunkCells.StepX, ChunkCells.ColumnStepX);
        Sweep(builder, BoxSide.Back, BoxSide.Front, ChunkCells.StepZ, ChunkCells.ColumnStepZ);
        FileModels(builder);
        ChunkLightBuilder.Build(builder, chunk, lightmap);
    }

    private static void Sweep(MeshBuilder builder, BoxSide before, BoxSide after, int step, int columnStep)
    {
        var cells = builder.Cells;
        for (var z = 0; z < Chunk.SizeZ; z++)
        {
            for (var x = 0; x < Chunk.SizeX; x++)
            {
                var column = ChunkCells.ToColumn(x, z);
                var filled = cells.Filled[column] & ChunkCells.Inside;
                if (filled == 0)
                    continue;

                // For the pass along y, the neighbours are the adjacent bits of the same column.
                var solidBefore = columnStep == 0 ? cells.Solid[column] << 1 : cells.Solid[column - columnStep];
                var solidAfter = columnStep == 0 ? cells.Solid[column] >> 1 : cells.Solid[column + columnStep];
                var filledBefore = columnStep == 0 ? cells.Filled[column] << 1 : cells.Filled[column - columnStep];
                var filledAfter = columnStep == 0 ? cells.Filled[column] >> 1 : cells.Filled[column + columnStep];

                // Cubes beside slabs, stairs and similar blocks are left to their builder, because these can cover a face.
                var cubes = cells.Cubes[column] & ~(filledBefore & ~solidBefore | filledAfter & ~solidAfter);
                var seenBefore = cubes & ~solidBefore;
                var seenAfter = cubes & ~solidAfter;
                var others = filled & ~cubes;
                for (var rest = seenBefore | seenAfter | others; rest != 0; rest &= rest - 1)
                {
                    var y = BitOperations.TrailingZeroCount(rest);
                    var pos = new BlockPosition(x, y - 1, z);
                    var at = column * ChunkCells.StepX + y;
                    var cell = cells.Blocks[at];
                    if ((others >> y & 1) != 0)
                    {
                        BuildBlock(builder, after, cell, pos, cells.Blocks[at - step], cells.Blocks[at + step]);
                        continue;
                    }
                    if ((seenBefore >> y & 1) != 0)
                        builder.AddCubeFace(before, pos, CellTable.SideOf(cell, before));
                    if ((seenAfter >> y & 1) != 0)
                        builder.AddCubeFace(after, pos, CellTable.SideOf(cell, after));
                }
            }
        }
    }

    private static void BuildBlock(
        MeshBuilder builder, BoxSide along, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        var block = CellTable.BuilderOf(cell);
        if (along == BoxSide.Top)
            block.BuildY(builder, cell, pos, prev, next);
        else if (along == BoxSide.Right)
            block.BuildX(builder, cell, pos, prev, next);
        else
            block.BuildZ(builder, cell, pos, prev, next);
    }

    private static void FileModels(MeshBuilder builder)
    {
        builder.ValidateThirdPartyModels();
        foreach (var instance in builder.third_party_models)
            builder.topology.Add(new BlockTopology(instance.LocalPos, BlockTopologyType.Vertex, instance.Data!.Vertices.Length));
    }
}
