namespace Quorvanel.Content;

/// <summary>
/// A house of a town in which players fight. It has doors on three sides, and most have a terrace to shoot from.
/// </summary>
internal sealed class Dwelling(params string[] storeys)
{
    public static readonly Dwelling
        Hut = new("bll kll"), Tall = new("##k lll lll", "##w bho bho", "##_ ___ ___"),
        Store = new("t##g ssss ssss", "b##_ bhh_ bhh_"), Inn = new("w##tk fffff fffff", "b##Bw bhhBB _____"),
        Depot = new("tttgg tttgg mmttt mmttt"),
        Court = new("kk##tt dh__hw dh__ho lh__ho llhhoo", "bb##BB _h..h_ _h..h_ _h..h_ _hhhh_");

    private readonly string[] _rows = storeys[0].Split(' ');

    /// <summary>
    /// Returns the area that the house covers, if it begins at the given x and z and its front faces a side.
    /// </summary>
    public Plot PlotAt(int x, int z, Side front, HouseStyle style)
    {
        var (width, depth) = (_rows[0].Length * style.Bay, _rows.Length * style.Bay);
        return front.IsAlongX() ? (x, z, x + depth, z + width) : (x, z, x + width, z + depth);
    }

    public void Build(Site site, int x, int y, int z, Side front, HouseStyle style) => new House(style, storeys)
        .Entrance(Backward, 1).Entrance(Forward, _rows[0].Length - 1).Entrance(Right, 0)
        .Build(site.Along(PlotAt(x, z, front, style), y, front));
}
