namespace Quorvanel.Catalog;

/// <summary>
/// The net of a box in the texture of a skin, in texels. The lower band reads left side, back, right side, front; top and
/// bottom stand above the back.
/// </summary>
public readonly record struct UnfoldedBox(int Width, int Height, int Depth)
{
    /// <summary>
    /// Returns the rectangle of a side, counted from the lower left corner of the net. Mirroring swaps left and right.
    /// </summary>
    public (int X, int Y, int Width, int Height) PlaceOf(VEBoxSide side, bool mirror = false) => side switch
    {
        VEBoxSide.Front => (2 * Depth + Width, 0, Width, Height),
        VEBoxSide.Back => (Depth, 0, Width, Height),
        VEBoxSide.Left => (mirror ? Depth + Width : 0, 0, Depth, Height),
        VEBoxSide.Right => (mirror ? 0 : Depth + Width, 0, Depth, Height),
        VEBoxSide.Top => (Depth, Height, Width, Depth),
        VEBoxSide.Bottom => (Depth + Width, Height, Width, Depth),
        _ => throw new ArgumentOutOfRangeException(nameof(side)),
    };
}
