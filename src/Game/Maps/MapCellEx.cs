/*
 * Converts a map cell to a Vector3i, coordinate by coordinate.
 */
namespace Quorvanel;

public static class MapCellEx
{
    public static Vector3i ToVector3i(this MapCell cell) => new(cell.X, cell.Y, cell.Z);
}
