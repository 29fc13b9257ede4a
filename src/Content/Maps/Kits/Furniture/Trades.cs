/*
 * Defines the goods of shops and combines them into furnishings, which Furnishings.ByLetter
 * assigns to letters. Pieces come first, as the furnishings below read them while static fields
 * are set in textual order. Selling gives all shops a common layout, and "with" replaces single
 * lists where a shop differs. Fronts is separate: it computes a wall material cell by cell.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;
using static Quorvanel.Content.Pieces;

namespace Quorvanel.Content;

/// <summary>
/// The furniture of shops, each recognisable by its floor and its goods. Together they have most blocks as which players can
/// disguise themselves.
/// </summary>
internal static class Trades
{
    private static readonly Cell _ = Cell.Air;

    /// <summary>
    /// In ToyBricks the yellow block lies on the red one, and the empty cell moves the lime one to
    /// x = 1, in front of the blue.
    /// </summary>
    public static readonly Piece
        Teddy = Row(Wool.Brown, Wool.Orange, Wool.Brown).Under(_, Pumpkin),
        ToyBricks = Row(Plaster.Red, Plaster.Blue).Under(Plaster.Yellow).Behind(_, Plaster.Lime),
        SweetJars = Row(Plaster.White, Plaster.White, Plaster.White).Under(StainedGlass.Pink, Cake, StainedGlass.Lime),
        Speakers = Row(NoteBlock, JukeBox, NoteBlock).Under(NoteBlock, _, NoteBlock);

    /// <summary>
    /// These wares are used only by the shops below.
    /// </summary>
    private static readonly Piece
        _dummy = Row(BirchFence).Under(Wool.Magenta),
        _suits = Row(Wool.Black, Wool.Blue, Wool.Gray).Under(_, Wool.White),
        _jumpers = Row(Wool.Cyan, Wool.Purple).Under(Wool.Orange),
        _iceCream = Row(Sandstone, Sandstone).Under(Wool.Pink, SnowBlock),
        _gems = Row(DiamondBlock, GoldBlock, EmeraldBlock).Under(Glass, Glass, Glass),
        _minerals = Row(DiamondOre, EmeraldOre, GoldOre).Under(_, LapisBlock),
        _cacti = Row(Sand).Under(Cactus),
        _hedges = Row(SpruceLeaves, JungleLeaves).Under(BirchLeaves),
        _loaves = Row(BirchPlanks, HayBlock, BirchPlanks).Under(Cake, _, Cake),
        _freezer = Row(PackedIce, Ice, SnowBlock),
        _mushrooms = Row(RedMushroomBlock, BrownMushroomBlock).Under(Sponge),
        _screen = Row(IronBlock, IronBlock).Under(Plaster.Black, Plaster.Black),
        _computers = Row(Plaster.White, Plaster.White).Under(Computer, Printer),
        _lamps = Row(Glowstone, RedstoneBlock, SeaLantern);

    /// <summary>
    /// The first argument is the floor, the others are the wares. A list given in "with" replaces
    /// the one from Selling entirely, so Bakery has to name Till again. Florist offers _cacti in
    /// the middle only.
    /// </summary>
    public static readonly Furnishing
        Apparel = Selling(BirchPlanks, ClothStand, _dummy, _suits, _jumpers),
        Sweets = Selling(Mix.Checker(Plaster.Pink, Quartz), SweetJars, _iceCream, CafeTable, CakeCounter),
        Jeweller = Selling(Wool.Blue, _gems, _minerals, Showcase, Beacon),
        Florist = Selling(Bricks, FlowerBed, Shrub, _hedges, Topiary) with { Middle = [FlowerBed, _cacti, _hedges] },
        Bakery = Selling(HardenedClay, _loaves, CakeCounter, Hay) with { Once = [Till, Stove, Stove] },
        Records = Selling(Mix.Checker(Plaster.Black, Plaster.White), Speakers, JukeBox, Piano, NoteBlock),
        Grocer = Selling(PolishedDiorite, FruitStand, GoodsShelf, _freezer, _mushrooms),
        Electronics = Selling(PolishedAndesite, _screen, _computers, _lamps, OrangeConsole, Washer),
        Toys = Selling(Mix.Checker(Wool.Yellow, Wool.LightBlue, 2), Teddy, ToyBricks, Explosives, Globe, Slime);

    /// <summary>
    /// Returns a material for the inner walls of a mall: walls along x are shop windows below a band of changing colour.
    /// </summary>
    public static Mix Fronts(int bay, MapBlock wall, params MapBlock[] bands) => new((x, y, z) =>
    {
        // Walls along z lie on these lines and so stay plain; in walls along x this leaves a
        // pillar at each bay.
        if (x % bay == 0)
            return wall;
        // The colour changes every three bays along x and every bay along z. With bay 6 and three
        // bands, x = 20 and z = 12 give (1 + 2) % 3 = 0, the first band. At least one band is
        // needed, or the remainder divides by zero.
        return y is 2 or 3 ? GlassPane : bands[(x / (3 * bay) + z / bay) % bands.Length];
    });

    /// <summary>
    /// Middle and Walls share one array, so both draw from the same wares.
    /// </summary>
    private static Furnishing Selling(Mix floor, params Piece[] wares) =>
        new() { Once = [Till], Middle = wares, Walls = wares, Density = 0.75f, Floor = floor };
}
