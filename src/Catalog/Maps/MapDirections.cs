namespace Quorvanel.Catalog;

/// <summary>The four directions, numbered as in the data of a map's cells.</summary>
public static class MapDirections
{
    public const int Forward = 0, Backward = 1, Right = 2, Left = 3;

    public static readonly int[] All = [Forward, Backward, Right, Left];

    /// <summary>Returns the direction after a quarter turn clockwise, seen from above.</summary>
    public static int Clockwise(int direction) => direction switch
    {
        Forward => Right,
        Right => Backward,
        Backward => Left,
        _ => Forward,
    };

    public static MapCell Moved(this MapCell cell, int direction, int steps) => direction switch
    {
        Forward => cell with { Z = cell.Z + steps },
        Backward => cell with { Z = cell.Z - steps },
        Right => cell with { X = cell.X + steps },
        _ => cell with { X = cell.X - steps },
    };
}
