namespace VoxelEngine;

/// <summary>
/// The shapes of flat blocks: thin sheets at a distance of one pixel from the block that they are attached to.
/// </summary>
public static class PlaneShapes
{
    private const float Depth = BlockBuilder._1P;

    private static readonly Box _wall = Box.MinMax(Vector3.Zero, new Vector3(1, 1, Depth));
    private static readonly Box _floor = Box.MinMax(Vector3.Zero, new Vector3(1, Depth, 1));

    public static readonly SheetBuilder FloorSheet = Make(
        new(1, Depth, 1), new(1, Depth, 0), new(0, Depth, 0), new(0, Depth, 1), Vector3.UnitY);

    private static readonly SheetBuilder[] _walls = TurnAround(Make(
        new(1, 0, Depth), new(1, 1, Depth), new(0, 1, Depth), new(0, 0, Depth), Vector3.UnitZ));

    private static readonly SheetBuilder[] _slopes = TurnAround(Make(
        new(0, Depth, 0), new(0, 1 + Depth, 1), new(1, 1 + Depth, 1), new(1, Depth, 0), new(0, 0.5f, -0.5f)));

    /// <summary>Returns a sheet on the wall behind it, which faces in a direction.</summary>
    public static SheetBuilder GetWall(BlockDirection dir) => _walls[(int)dir];

    /// <summary>Returns the collision box of a sheet on a wall, in world space.</summary>
    public static Box GetWallBox(BlockDirection dir, Vector3i pos) => _wall.TransformBox(pos, dir);

    public static Box GetFloorBox(Vector3i pos) => _floor.TransformBox(pos);

    /// <summary>Returns a sheet that rises in a direction, up to the top of the neighbouring block.</summary>
    public static SheetBuilder GetSlope(BlockDirection dir) => _slopes[(int)dir];

    private static SheetBuilder Make(
        Vector3 lowerLeft, Vector3 upperLeft, Vector3 upperRight, Vector3 lowerRight, Vector3 normal) =>
        new([lowerLeft, upperLeft, upperRight, lowerRight], [normal, normal, normal, normal]);

    private static SheetBuilder[] TurnAround(SheetBuilder sheet) =>
        Array.ConvertAll(Enum.GetValues<BlockDirection>(), sheet.Turn);
}
