namespace Quorvanel.Content;

/// <summary>What covers the side of a box: a colour and a way to put it on a patch of any size.</summary>
/// <param name="Color">The base colour, 0xRRGGBB.</param>
/// <param name="Draw">Draws over a patch that is already filled with the base colour.</param>
/// <param name="Opacity">Below 1 for glass.</param>
internal sealed record Paint(int Color, Action<Patch> Draw, float Opacity = 1);
