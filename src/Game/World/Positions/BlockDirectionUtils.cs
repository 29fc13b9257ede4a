namespace VoxelEngine;

/// <summary>
/// Rotations between the four directions of a block. They are counted in clockwise quarter turns seen from above, which is not
/// the order of the directions' numbers.
/// </summary>
public static class BlockDirectionUtils
{
    private static readonly BlockDirection[] _byAngle =
        [BlockDirection.Forward, BlockDirection.Right, BlockDirection.Backward, BlockDirection.Left];

    /// <summary>Returns the number of clockwise quarter turns from <see cref="BlockDirection.Forward"/>.</summary>
    public static int ToAngle(this BlockDirection dir) => dir switch
    {
        BlockDirection.Right => 1,
        BlockDirection.Backward => 2,
        BlockDirection.Left => 3,
        _ => 0,
    };

    /// <summary>Returns the direction that is nearest to a vector.</summary>
    public static BlockDirection ToBlockDirection(Vector3 vector) => MathF.Abs(vector.Z) >= MathF.Abs(vector.X)
        ? vector.Z >= 0 ? BlockDirection.Forward : BlockDirection.Backward
        : vector.X >= 0 ? BlockDirection.Right : BlockDirection.Left;

    /// <summary>
    /// Turns a direction clockwise by a number of quarter turns, or counter-clockwise if the number is negative.
    /// </summary>
    public static BlockDirection Rotate(this BlockDirection dir, int delta) => _byAngle[(ToAngle(dir) + delta) & 3];

    /// <summary>
    /// Converts a direction in the world, <paramref name="dir2"/>, to one relative to a block that faces <paramref name="dir"/>.
    /// </summary>
    public static BlockDirection InverseTransformBlockDirection(BlockDirection dir, BlockDirection dir2) =>
        Rotate(dir2, -ToAngle(dir));

    public static BlockDirection GetNextDirection(this BlockDirection dir) =>
        IsValid(dir) ? Rotate(dir, 1) : BlockDirection.Forward;

    public static BlockDirection Invert(this BlockDirection dir) => IsValid(dir) ? Rotate(dir, 2) : BlockDirection.Forward;

    public static Vector3i ToVector3i(this BlockDirection dir) => IsValid(dir) ? Vector3i.directions[(int)dir] : Vector3i.zero;

    public static bool IsAxisX(this BlockDirection dir) => dir is BlockDirection.Right or BlockDirection.Left;

    public static bool IsAxisZ(this BlockDirection dir) => dir is BlockDirection.Forward or BlockDirection.Backward;

    public static bool IsAxisTheSame(BlockDirection dir, BlockDirection other) =>
        (IsAxisX(dir) && IsAxisX(other)) || (IsAxisZ(dir) && IsAxisZ(other));

    /// <summary>Rotates a point of a cell that faces forward, so that the cell faces <paramref name="dir"/>.</summary>
    public static Vector3 TransformBlockVertex(BlockDirection dir, Vector3 vertex) =>
        BoxSideUtils.TransformBlockVertex((BoxSide)dir, vertex);

    public static Vector3[] TransformBlockVertices(BlockDirection dir, Vector3[] vertices) =>
        BoxSideUtils.TransformBlockVertices((BoxSide)dir, vertices);

    public static Vector3 TransformVector(BlockDirection dir, Vector3 vector) =>
        BoxSideUtils.TransformVector((BoxSide)dir, vector);

    public static Vector3i TransformVector(BlockDirection dir, Vector3i vector) =>
        BoxSideUtils.TransformVector((BoxSide)dir, vector);

    /// <summary>
    /// Converts a side relative to a block to one in the world, where the block faces <paramref name="dir"/>.
    /// </summary>
    public static BoxSide TransformBoxSide(BlockDirection dir, BoxSide side) =>
        side is BoxSide.Top or BoxSide.Bottom ? side : BoxSideUtils.Rotate(side, ToAngle(dir));

    /// <summary>
    /// Converts a side in the world to one relative to a block. The reverse of <see cref="TransformBoxSide"/>.
    /// </summary>
    public static BoxSide InverseTransformBoxSide(BlockDirection dir, BoxSide side) =>
        side is BoxSide.Top or BoxSide.Bottom ? side : BoxSideUtils.Rotate(side, -ToAngle(dir));

    private static bool IsValid(BlockDirection dir) => (uint)dir < 4;
}
