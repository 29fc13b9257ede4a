namespace VoxelEngine;

/// <summary>
/// The shapes of plants: two sheets that cross along the diagonals of the cell. Their normals point up a little, which makes
/// them brighter and tells the shader how far the wind moves each vertex.
/// </summary>
public static class CrossShapes
{
    public static readonly SheetBuilder Plant = Make(0, 1, 0, 0.4f);
    public static readonly SheetBuilder LowerHalf = Make(0, 1, 0, 0.3f);
    public static readonly SheetBuilder UpperHalf = Make(0, 1, 0.3f, 0.9f);

    /// <summary>Plants that are stacked move as a whole, or gaps would appear between the cells.</summary>
    public static readonly SheetBuilder
        Reeds = Make(0, 1, 0.2f, 0.2f),
        Kelp = Make(0.1f, 0.9f, 0.8f, 0.8f);

    /// <summary>The shape of a plant in a pot.</summary>
    public static readonly SheetBuilder Potted = Make(BlockBuilder._3P, BlockBuilder._13P, 0, 0.2f, BlockBuilder._6P);

    /// <summary>The height of plants. It is slightly below the top of the cell, where shadows and cracks are drawn.</summary>
    private const float Top = 0.999f;

    private static SheetBuilder Make(float min, float max, float lowerSway, float upperSway, float bottom = 0)
    {
        Vector3[] vertices =
        [
            new(max, bottom, max), new(max, Top, max), new(min, Top, min), new(min, bottom, min),
            new(max, bottom, min), new(max, Top, min), new(min, Top, max), new(min, bottom, max),
        ];
        var normals = Array.ConvertAll(vertices, vertex => new Vector3(0.7f, vertex.Y == bottom ? lowerSway : upperSway, 0.7f));
        for (var i = 0; i < 4; i++)
            normals[i].X = -normals[i].X;
        return new SheetBuilder(vertices, normals);
    }
}
