using System.Numerics;
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>
/// Builds what all maps of bed wars need: bases, generators, beds and spawns. Each map builds the islands below them.
/// </summary>
internal static class SkyIslands
{
    /// <summary>Returns the start of the first team, whose players look to the middle of the map.</summary>
    public static (Vector3 Place, Vector2 Look) StartOfFirstTeam(this BedWarsLayout layout) =>
        MapPlan.StartAt(layout.Bases[0].Spawn.Lowered, (layout.Max.X / 2, 0, layout.Max.Z / 2));

    /// <summary>Builds the island of each team.</summary>
    /// <param name="build">
    /// Builds one island. It gets a site that stands on the ground below the bed's first cell and looks to the middle, and the
    /// team's wool.
    /// </param>
    public static Site Bases(this Site site, BedWarsLayout layout, Action<Site, MapBlock> build)
    {
        foreach (var (team, place) in layout.Bases.Index())
        {
            var bed = place.Bed1.Lowered;
            var inward = bed.X == place.Bed2.X ? bed.Z < layout.Max.Z / 2 ? Forward : Backward : bed.X < layout.Max.X / 2 ? Right
                : Left;
            build(site.At(bed.X, bed.Y - 1, bed.Z, inward), Wool.All[team]);
        }
        return site;
    }

    /// <summary>Builds something on the ground below each of the given generators.</summary>
    public static Site AtGenerators(this Site site, MapCell[] generators, Action<Site> build)
    {
        foreach (var (x, y, z) in generators.Select(generator => BedWarsLayout.LandingOf(generator).Lowered))
            build(site.At(x, y - 1, z));
        return site;
    }

    /// <summary>
    /// Adds the beds, and a marked and free place for each spawn, shop keeper and generator. This must come last.
    /// </summary>
    public static Site Equip(this Site site, BedWarsLayout layout, Mix paving)
    {
        foreach (var (team, place) in layout.Bases.Index())
        {
            var (foot, head) = (place.Bed1.Lowered, place.Bed2.Lowered);
            site.Pad(place.Spawn.Lowered, paving, Glazed.All[team]).Pad(foot, Wool.All[team], Wool.All[team]);
            site.Pad(head, Wool.All[team], Wool.All[team]);
            site.Pad(place.ItemKeeper.Lowered, paving, Glowstone).Pad(place.UpgradeKeeper.Lowered, paving, Glowstone);
            site.Pad(BedWarsLayout.LandingOf(place.Generator).Lowered, GoldOre, IronBlock);
            site.Bed(foot.X, foot.Y, foot.Z, Compass.All.Single(side => side.Step() == (head.X - foot.X, head.Z - foot.Z)));
        }
        site.AtGenerators(layout.Diamonds, ground => ground.Pad((0, 1, 0), DiamondOre, DiamondBlock));
        return site.AtGenerators(layout.Crystals, ground => ground.Pad((0, 1, 0), EmeraldOre, EmeraldBlock));
    }

    /// <summary>Builds a pole with the flag of a team.</summary>
    public static Site Flag(this Site site, int x, int y, int z, int height, MapBlock wool) =>
        site.Column(x, z, y, y + height, BirchFence).Fill(x + 1, y + height - 1, z, x + 3, y + height, z, wool)
            .Put(x + 4, y + height, z, wool);

    /// <summary>Builds a roof with a light in it on four posts, around a cell of the ground.</summary>
    public static Site Shrine(this Site site, int reach, Mix post, BlockSet roof, RoofShape shape = RoofShape.Hipped)
    {
        var posts = Plot.Around(0, 0, reach);
        foreach (var (x, z) in posts.Corners)
            site.Column(x, z, 1, 4, post);
        return site.Floor(posts, 5, roof.Block).Roof(posts, 5, shape, roof).Put(0, 5, 0, SeaLantern);
    }

    private static Site Pad(this Site site, MapCell feet, Mix rim, Cell middle)
    {
        var (x, y, z) = feet;
        foreach (var cell in Plot.Around(x, z, 1).Cells.Where(cell => site[cell.X, y - 1, cell.Z].Block != Glowstone))
            site.Column(cell.X, cell.Z, y - 1, y - 1, rim);
        return site.Put(x, y - 1, z, middle).Clear(x, y, z, x, y + 2, z);
    }
}
