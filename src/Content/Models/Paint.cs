namespace Quorvanel.Content;

/// <summary>The material on a side of a box: a colour, and a function that draws its details on a patch of any size.</summary>
/// <param name="Color">The base colour, 0xRRGGBB.</param>
/// <param name="Draw">Draws the details onto a patch that is already filled with the base colour.</param>
/// <param name="Opacity">The opacity, which is below 1 for glass.</param>
internal sealed record Paint(int Color, Action<Patch> Draw, float Opacity = 1);
