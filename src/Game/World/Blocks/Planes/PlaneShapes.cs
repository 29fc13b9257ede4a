namespace VoxelEngine;

/// <summary>Thin sheets a pixel away from the block that carries them.</summary>
public static class PlaneShapes
{
    private const float Depth = BlockBuilder._1P;

    /// <summary>The room that a sheet takes on the back of the cell, facing forward.</summary>
    public static readonly Box Wall = Box.MinMax(Vector3.Zero, new Vector3(1, 1, Depth));

    /// <summary>The room that it takes on the ground.</summary>
    public static readonly Box Floor = Box.MinMax(Vector3.Zero, new Vector3(1, Depth, 1));

    public static readonly SheetBuilder FloorSheet = Make(
        new(1, Depth, 1), new(1, Depth, 0), new(0, Depth, 0), new(0, Depth, 1), Vector3.UnitY);

    private static readonly SheetBuilder[] _walls = TurnAround(Make(
        new(1, 0, Depth), new(1, 1, Depth), new(0, 1, Depth), new(0, 0, Depth), Vector3.UnitZ));

    private static readonly SheetBuilder[] _slopes = TurnAround(Make(
        new(0, Depth, 0), new(0, 1 + Depth, 1), new(1, 1 + Depth, 1), new(1, Depth, 0), new(0, 0.5f, -0.5f)));

    /// <summary>Hangs on the wall behind it and looks towards a direction.</summary>
    public static SheetBuilder GetWall(BlockDirection dir) => _walls[(int)dir];

    /// <summary>Rises towards a direction, up to the block beside it.</summary>
    public static SheetBuilder GetSlope(BlockDirection dir) => _slopes[(int)dir];

    private static SheetBuilder Make(Vector3 lowerLeft, Vector3 upperLeft, Vector3 upperRight, Vector3 lowerRight, Vector3 normal) =>
        new([lowerLeft, upperLeft, upperRight, lowerRight], [normal, normal, normal, normal]);

    private static SheetBuilder[] TurnAround(SheetBuilder sheet) => Array.ConvertAll(Enum.GetValues<BlockDirection>(), sheet.Turn);
}
