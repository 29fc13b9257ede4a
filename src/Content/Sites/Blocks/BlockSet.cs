/*
 * Groups the shapes of one material, so that building code can take a set and use its parts
 * without knowing the material. The fence slot may hold a wall, bars or a pane, and Whole puts one
 * block in all four slots, so callers can't rely on the form of a part.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>The shapes in which a material is available.</summary>
internal sealed record BlockSet(MapBlock Block, MapBlock Stairs, MapBlock Slab, MapBlock Fence)
{
    /// <summary>
    /// Sandstone, Quartz, Diorite and Purpur need the prefix Blocks, because inside this record the
    /// bare names mean the sets defined here.
    /// </summary>
    public static readonly BlockSet
        Oak = new(OakPlanks, OakStairs, OakSlab, OakFence),
        Spruce = new(SprucePlanks, SpruceStairs, SpruceSlab, SpruceFence),
        Birch = new(BirchPlanks, BirchStairs, BirchSlab, BirchFence),
        Jungle = new(JunglePlanks, JungleStairs, JungleSlab, JungleFence),
        Acacia = new(AcaciaPlanks, AcaciaStairs, AcaciaSlab, AcaciaFence),
        DarkOak = new(DarkOakPlanks, DarkOakStairs, DarkOakSlab, DarkOakFence),
        Cobble = new(Cobblestone, CobblestoneStairs, CobblestoneSlab, CobblestoneWall),
        StoneBrick = new(StoneBricks, StoneBrickStairs, StoneBrickSlab, CobblestoneWall),
        Brick = new(Bricks, BrickStairs, BrickSlab, IronBars),
        NetherBrick = new(NetherBricks, NetherBrickStairs, NetherBrickSlab, NetherBrickFence),
        Sandstone = new(Blocks.Sandstone, SandstoneStairs, SandstoneSlab, SandstoneWall),
        Quartz = new(Blocks.Quartz, QuartzStairs, QuartzSlab, GlassPane),
        Diorite = new(Blocks.Diorite, DioriteStairs, DioriteSlab, DioriteWall),
        Purpur = new(Blocks.Purpur, PurpurStairs, PurpurSlab, IronBars),
        Prismarine = new(PrismarineBricks, PrismarineStairs, PrismarineSlab, PrismarineWall);

    /// <summary>Returns a set for a material that only comes as whole blocks. Its roofs rise in steps.</summary>
    public static BlockSet Whole(MapBlock block) => new(block, block, block, block);
}
