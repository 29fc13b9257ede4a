using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A round body, such as a bottle or a chess piece. It stands around (0, 0, 0) of its site.</summary>
/// <param name="Radii">The radii of the body at even steps, from row 0 up to the row of its height.</param>
internal sealed record Lathe(int Height, params float[] Radii)
{
    public const int StoreyHeight = 6;

    private const float WallThickness = 1.5f;

    /// <summary>The material of a second wall inside, for rooms whose walls need another colour than the body.</summary>
    public Mix? Lining { get; init; }

    private float RadiusAt(int y)
    {
        var step = Math.Clamp(y / (float)Height, 0, 1) * (Radii.Length - 1);
        var below = Math.Min((int)step, Radii.Length - 2);
        return float.Lerp(Radii[below], Radii[below + 1], step - below);
    }

    public Lathe Build(Site site, Mix mix)
    {
        for (var y = 0; y <= Height; y++)
            site.Disc(0, 0, y, y, RadiusAt(y), mix);
        return this;
    }

    /// <summary>
    /// Carves lit rooms into the built body. They lie one above the other around winding stairs, with a doorway at the front
    /// and at the back. Row 0 is the lowest floor.
    /// </summary>
    /// <param name="storeys">The things that lie around in each room.</param>
    public void Inhabit(Site site, Mix floor, BlockSet stairs, params Piece[][] storeys)
    {
        for (var y = 0; y < storeys.Length * StoreyHeight; y++)
        {
            var row = y % StoreyHeight;
            if (Lining != null)
                site.At(0, y - row, 0).Disc(0, 0, row, row, InnerRadiusAt(y) + 1, Lining);
            site.Disc(0, 0, y, y, InnerRadiusAt(y), row == 0 ? floor : Cell.Air);
        }
        var reach = (int)Enumerable.Range(1, 3).Max(RadiusAt) + 1;
        site.Clear(-1, 1, -reach, 1, 3, reach);
        if (storeys.Length > 1)
            site.WindingStairs((storeys.Length - 1) * StoreyHeight, stairs);
        foreach (var (index, things) in storeys.Index())
            FitOut(site, index * StoreyHeight, things);
    }

    private float InnerRadiusAt(int y) => Enumerable.Range(y - 1, 3).Min(RadiusAt) - WallThickness - (Lining == null ? 0 : 1);

    private void FitOut(Site site, int y, Piece[] things)
    {
        var radius = InnerRadiusAt(y + 3);
        foreach (var (x, z) in Plot.Around(0, 0, (int)RadiusAt(y + 3) + 1).Cells)
        {
            var isInside = float.Hypot(x, z) <= radius;
            if (isInside && x % 3 == 0 && z % 3 == 0 && site[x, y + 4, z].IsAir)
                site[x, y + 4, z] = Torch;
            if (isInside && Math.Abs(x) % 8 == 4 && Math.Abs(z) % 8 == 4)
                site[x, y + StoreyHeight - 1, z] = SeaLantern;
            if (!isInside && Math.Abs(z) <= 1 && !site[x, y + 3, z].IsAir)
                site.Column(x, z, y + 2, y + 3, Glass);
        }
        site.Scatter(Plot.Around(0, 0, (int)radius), y, (int)(radius * radius / 3), things);
    }
}
