/*
 * Builds the church from the back forward: a solid nave, its roof and windows, then the tower,
 * which overwrites the part of both that it overlaps, and last the porch. The tower has its own
 * site, shifted by one cell to stand in the middle of the nave's width. FaceOf turns that site to
 * each side, so that BuildFace can build all four alike.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A small church of stone with a tower over its door. It looks backward; its nave runs along z.</summary>
internal static class Chapel
{
    private const int Width = 9, Depth = 19, Tower = 7, WallHeight = 8, TowerHeight = 19;

    private static readonly Mix _stone = new((StoneBricks, 8), (Andesite, 2), (MossyStoneBricks, 1), (CrackedStoneBricks, 1));

    public static Site BuildChapel(this Site site, MapBlock roof)
    {
        site.Fill(0, 0, 4, Width - 1, WallHeight, Depth - 1, _stone);
        new Roof(new RoofStyle(roof, roof, DarkOakPlanks, StoneBrickStairs, _stone))
            .Gable(0, 5, Width - 1, Depth - 1, WallHeight + 1, alongX: false).Build(site);
        // Windows come at z = 9, 13 and 17, behind the tower, which ends at z = 6. Each pane
        // replaces a wall block, and yellow terracotta goes one cell further in.
        for (var z = 9; z < Depth - 1; z += 4)
        {
            foreach (var x in new[] { 0, Width - 1 })
                site.Column(x, z, 3, 6, StainedPane.Yellow).Column(x == 0 ? 1 : x - 1, z, 3, 6, Terracotta.Yellow);
        }

        var tower = site.At(1, 0, 0);
        tower.Fill(0, 0, 0, Tower - 1, TowerHeight, Tower - 1, _stone);
        foreach (var (x, z) in new[] { (0, 0), (Tower - 1, 0), (0, Tower - 1), (Tower - 1, Tower - 1) })
            tower.Column(x, z, 0, TowerHeight, PolishedAndesite);
        foreach (var side in Compass.All)
            BuildFace(FaceOf(tower, side));
        // The cone's 16 rows run from 20 to 35, so the gold column, from 35 to 37, must come later
        // to replace the tip.
        tower.Cone(Tower / 2, Tower / 2, TowerHeight + 1, 16, 4.5f, DarkPrismarine);
        tower.Column(Tower / 2, Tower / 2, TowerHeight + 16, TowerHeight + 18, GoldBlock);

        // The stone goes first, because the door and the lamp above it replace parts of it.
        tower.Fill(2, 1, -1, 4, 4, -1, StoneBricks).Door(3, 1, -1, DarkOakDoor, Backward)[3, 3, -1] = Lamp;
        tower.Fill(2, 5, -1, 4, 5, -1, StoneBrickStairs.Facing(Backward)).Fill(2, 0, -1, 4, 0, -1, StoneBricks);
        tower.Fill(2, 0, -2, 4, 0, -2, StoneBrickStairs.Facing(Backward));
        return site;
    }

    /// <summary>Builds one side of the tower: a bell opening, a clock and a slit.</summary>
    private static void BuildFace(Site face)
    {
        face.Fill(2, TowerHeight - 3, 0, 4, TowerHeight - 1, 0, DarkOakFence);
        // The tower is filled solid, so the cells behind the fence are cleared to give the opening
        // depth.
        face.Clear(2, TowerHeight - 3, 1, 4, TowerHeight - 1, 1);
        face.Fill(2, TowerHeight - 8, 0, 4, TowerHeight - 6, 0, Quartz)[3, TowerHeight - 7, 0] = GoldBlock;
        face.Column(3, 0, 7, 8, StainedPane.Yellow).Column(3, 1, 7, 8, Terracotta.Yellow);
    }

    /// <summary>Returns a site for one side of the tower, with its face at z = 0.</summary>
    private static Site FaceOf(Site tower, Side side) => side switch
    {
        Backward => tower,
        Forward => tower.At(Tower - 1, 0, Tower - 1, Backward),
        Left => tower.At(0, 0, Tower - 1, Right),
        _ => tower.At(Tower - 1, 0, 0, Left),
    };
}
