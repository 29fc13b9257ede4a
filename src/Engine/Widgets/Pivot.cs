using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>The point of a widget that stands at its position.</summary>
public enum Pivot { Center, Left, Right, Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight }

public static class PivotExtensions
{
    /// <summary>Returns the pivot as fractions of width and height, from the lower left corner.</summary>
    public static Vector2 Share(this Pivot pivot) => new(
        pivot switch
        {
            Pivot.Left or Pivot.TopLeft or Pivot.BottomLeft => 0,
            Pivot.Right or Pivot.TopRight or Pivot.BottomRight => 1,
            _ => 0.5f,
        },
        pivot switch
        {
            Pivot.Bottom or Pivot.BottomLeft or Pivot.BottomRight => 0,
            Pivot.Top or Pivot.TopLeft or Pivot.TopRight => 1,
            _ => 0.5f,
        });
}
