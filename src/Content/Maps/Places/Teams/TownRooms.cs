/*
 * Builds three tables that tell which furniture goes into which kind of room, keyed by letter.
 * Pieces are put together from rows of cells, furnishings list the pieces by their place in a
 * room, and the tables map letters to furnishings. Desert and Vineyard go through With, which lays
 * eight furnishings over a copy of Furnishings.ByLetter, while Modern overrides four letters
 * itself. Static fields are initialised in the order of the text, so pieces have to stand above
 * the table that uses them.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;

namespace Quorvanel.Content;

/// <summary>The furniture of the houses in towns in which players fight. It differs from country to country.</summary>
internal static class TownRooms
{
    /// <summary>
    /// Stands for an empty cell in the rows below. As the name is a field here, an underscore in an
    /// expression of this class means air and not a discard.
    /// </summary>
    private static readonly Cell _ = Cell.Air;
    /// <summary>
    /// Two halves of one bed: they face the same way, and IsMarked tells the head from the foot.
    /// The pieces _mat and _cot put the foot in front of the head.
    /// </summary>
    private static readonly Cell _bedHead = new(Bed, Backward, IsMarked: true), _bedFoot = Bed.Facing(Backward);

    /// <summary>
    /// Row gives the lowest cells. The row is under the cells named by Under, so these lie on top,
    /// and behind those named by Behind, so these lie in front. Cells are matched by position: in
    /// _teaTable the air skips the first, the fern stands on the middle one, and the third stays
    /// bare.
    /// </summary>
    private static readonly Piece
        _divan = Row(Wool.Red, Wool.Orange, Wool.Red).Behind(JungleSlab, JungleSlab, JungleSlab),
        _teaTable = Row(Wool.Orange, JungleSlab, Wool.Cyan).Under(_, PottedFern),
        _jars = Row(HardenedClay, Terracotta.Orange).Under(PottedCactus),
        _waterJar = Row(Terracotta.Cyan).Under(Cauldron),
        _clayOven = Row(HardenedClay, BurningFurnace, HardenedClay).Under(SandstoneSlab, HardenedClay, SandstoneSlab),
        _sacks = Row(Wool.White, Wool.Brown).Under(_, Wool.White),
        _carpetRolls = Row(Wool.Red, Wool.Cyan, Wool.Yellow).Under(Wool.Orange, Wool.Purple),
        _spices = Row(JunglePlanks, JunglePlanks, JunglePlanks).Under(Powder.Orange, Powder.Yellow, Powder.Red),
        _melons = Row(Melon, HayBlock).Under(Melon),
        _mat = Row(_bedHead, JungleSlab).Behind(_bedFoot, _),
        _brassware = Row(SmoothSandstone, ChiseledSandstone).Under(GoldBlock, PottedCactus);

    /// <summary>The rooms of a town in the desert: divans and tea tables, jars, sacks and rolled carpets.</summary>
    public static readonly IReadOnlyDictionary<char, Furnishing> Desert = With(
        living: new()
        {
            Once = [_divan], Middle = [_teaTable], Walls = [_jars, _brassware, _carpetRolls, _divan], Aisle = 4, Density = 0.5f,
            HasRug = true,
        },
        kitchen: new() { Once = [_clayOven], Walls = [_sacks, _melons, _jars, _waterJar, Barrel], Density = 0.7f },
        bedroom: new() { Once = [_mat, Chest], Walls = [_mat, _jars, _carpetRolls, _waterJar], Density = 0.5f, HasRug = true },
        hall: new() { Walls = [_jars, _waterJar, _brassware], Density = 0.3f, HasRug = true },
        shop: new() { Middle = [_spices, _carpetRolls], Walls = [_sacks, _spices, _jars, _melons, _brassware], Density = 0.8f },
        inn: new() { Middle = [_teaTable], Walls = [_divan, _waterJar, _jars], Aisle = 3, Density = 0.5f, HasRug = true },
        store: new() { Middle = [_sacks, Pieces.Barrels], Walls = [_sacks, _jars, Pieces.Hay, Pieces.Barrels], Density = 0.7f },
        terrace: new() { Walls = [_jars, _sacks, _waterJar], Middle = [_teaTable], Aisle = 5, Density = 0.3f });

    /// <summary>
    /// A second Under adds a third layer: _hearth has the furnace at the bottom, bricks above it
    /// and bricks again on top, with air beside them. A list may be shorter than the row, as in
    /// _grapes, where the wool lies on the cauldron and the barrel stays bare.
    /// </summary>
    private static readonly Piece
        _casks = Row(Barrel, DarkOakWood, Barrel).Under(_, Barrel),
        _hearth = Row(Cobblestone, BurningFurnace, Cobblestone).Under(CobblestoneSlab, Bricks, CobblestoneSlab).Under(_, Bricks),
        _settle = Row(SpruceStairs, SpruceStairs, SpruceStairs),
        _oilJars = Row(Terracotta.Orange, HardenedClay).Under(_, PottedFern),
        _cheeses = Row(SprucePlanks, SprucePlanks).Under(Powder.Yellow, Cake),
        _dresser = Row(SprucePlanks, SprucePlanks).Under(PottedAllium, Bookshelf),
        _grapes = Row(Cauldron, Barrel).Under(Wool.Purple),
        _harvest = Row(HayBlock, Pumpkin).Under(Pumpkin),
        _cot = Row(_bedHead, SpruceSlab).Behind(_bedFoot, _);

    /// <summary>The rooms of a town among vineyards: hearths and settles, casks, cheeses and jars of oil.</summary>
    public static readonly IReadOnlyDictionary<char, Furnishing> Vineyard = With(
        living: new()
        {
            Once = [_hearth, _settle], Middle = [Pieces.BenchTable], Walls = [_dresser, _settle, _oilJars], Aisle = 4, Density = 0.5f,
            HasRug = true,
        },
        kitchen: new() { Once = [_hearth], Walls = [_cheeses, _oilJars, _harvest, _grapes], Density = 0.7f },
        bedroom: new() { Once = [_cot, Chest], Walls = [_cot, _dresser, _oilJars], Density = 0.5f, HasRug = true },
        hall: new() { Walls = [_oilJars, _settle, _dresser], Density = 0.3f, HasRug = true },
        shop: new() { Middle = [_cheeses, _grapes], Walls = [_casks, _cheeses, _harvest, _oilJars], Density = 0.8f },
        inn: new() { Middle = [Pieces.BenchTable], Walls = [_casks, _settle, _casks, _cheeses], Aisle = 3, Density = 0.6f },
        store: new() { Middle = [_casks, Pieces.Hay], Walls = [_casks, _harvest, _grapes, Pieces.Logs], Density = 0.7f },
        terrace: new() { Walls = [_oilJars, Pieces.FlowerBed, _grapes], Middle = [Pieces.BenchTable], Aisle = 5, Density = 0.3f });

    /// <summary>
    /// These serve the Modern table, which replaces the furnishings for l, b, f and h and keeps
    /// those of Furnishings.ByLetter for other letters. So l and d, which With treats alike, are
    /// set apart there.
    /// </summary>
    private static readonly Piece
        _couch = Row(Wool.Cyan, Wool.White, Wool.Cyan).Behind(QuartzSlab, QuartzSlab, QuartzSlab),
        _planter = Row(Quartz, ChiseledQuartz).Under(PottedCactus, PottedFern),
        _lowTable = Row(QuartzSlab, IronBlock, QuartzSlab).Under(_, Computer),
        _vendingMachines = Row(Plaster.Red, Plaster.Blue).Under(StainedGlass.Yellow, StainedGlass.LightBlue),
        _shelves = Row(WhiteShelf, Quartz, WhiteShelf).Under(WhiteShelf, PottedCactus, WhiteShelf);

    /// <summary>The rooms of modern houses in a hot country: low couches, screens, planters and vending machines.</summary>
    public static readonly IReadOnlyDictionary<char, Furnishing> Modern = new Dictionary<char, Furnishing>(Furnishings.ByLetter)
    {
        ['l'] = new()
        {
            Once = [Pieces.Television, _couch], Middle = [_lowTable], Walls = [_planter, _shelves, _couch], Aisle = 4,
            Density = 0.55f, HasRug = true,
        },
        ['b'] = new()
        {
            Once = [Pieces.DoubleBed, Pieces.Wardrobe], Walls = [_shelves, _planter, Chest], Density = 0.45f, HasRug = true,
            IsPrivate = true,
        },
        ['f'] = new()
        {
            Once = [Pieces.Bar], Middle = [_lowTable], Walls = [_vendingMachines, _planter, _couch], Aisle = 3, Density = 0.5f,
        },
        ['h'] = new() { Walls = [_planter, Pieces.WaterCooler, _vendingMachines], Density = 0.3f, HasRug = true },
    };

    /// <summary>
    /// Copies the shared table first, so that Furnishings.ByLetter itself stays unchanged, then
    /// sets twelve keys from eight furnishings: living serves l and d, hall serves h, o and the
    /// stairs, store serves t and g. Setting through the indexer replaces an entry that exists and
    /// adds one that does not, where Add would throw on a duplicate.
    /// </summary>
    private static Dictionary<char, Furnishing> With(
        Furnishing living, Furnishing kitchen, Furnishing bedroom, Furnishing hall, Furnishing shop, Furnishing inn, Furnishing store,
        Furnishing terrace) => new(Furnishings.ByLetter)
        {
            ['l'] = living,
            ['d'] = living,
            ['k'] = kitchen,
            ['b'] = bedroom,
            ['h'] = hall,
            ['o'] = hall,
            ['s'] = shop,
            ['f'] = inn,
            ['t'] = store,
            ['g'] = store,
            [PlannedRoom.Stairs] = hall,
            [PlannedRoom.Terrace] = terrace,
        };
}
