/*
 * Collects the furnishings that storeys are fitted out with, and maps the letters of floor plans
 * to them. Most entries are built here from Pieces and from single blocks, which Piece converts to
 * pieces of one cell; the shops come from Trades. House lowers a letter before its lookup, so a
 * key must be a small letter or a symbol to be found. HouseStorey also tests the letters for
 * halls, stairs and galleries directly, so moving a furnishing to another key doesn't move that
 * behaviour. The table comes after the fields it reads, because static fields are set in textual
 * order and would still be null.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Pieces;

namespace Quorvanel.Content;

/// <summary>
/// The furniture of the rooms that most buildings have. Change one for a single house with <c>with</c> and
/// <see cref="House.With"/>.
/// </summary>
internal static class Furnishings
{
    public static readonly Furnishing
        Bare = new(),
        Hall = new() { Walls = [Shrub, Bench, FernStand, FlowerTable, Vase, Bookshelf, Topiary], Density = 0.3f, HasRug = true },
        Staircase = new() { Walls = [Shrub, FlowerTable, Bookshelf], Density = 0.25f, HasRug = true },
        Terrace = new()
        {
            Walls = [Bench, OakLeaves, Deckchair, FlowerBed, Grill, Topiary], Middle = [CafeTable], Aisle = 4, Density = 0.35f,
        },
        Living = new()
        {
            Once = [Fireplace, Television, Sofa], Middle = [CoffeeTable, Lounge, BlueArmchairs], Aisle = 4, HasRug = true,
            Walls = [Bookcase, Armchairs, FloorLamp, Shrub, JukeBox, LowBookcase, Piano, FernStand],
        },
        Kitchen = new()
        {
            Once = [KitchenUnit, Stove, Fridge], Middle = [CakeCounter], Aisle = 3, Density = 0.8f,
            Walls = [Counter, CakeCounter, Barrel, Melon, Pumpkin, Cauldron, Furnace, Cabinet],
            Floor = Mix.Checker(Quartz, PolishedAndesite),
        },
        Dining = new()
        {
            Middle = [DiningTable], Walls = [Cabinet, FernStand, Shrub, FloorLamp, CakeCounter, LowBookcase], Density = 0.45f,
        },
        Bedroom = new()
        {
            Once = [DoubleBed, SingleBed, Wardrobe],
            Walls = [Chest, FloorLamp, Bookshelf, BlueChair, Desk, Shrub, Wool.Pink, FernStand],
            Density = 0.5f, HasRug = true, IsPrivate = true,
        },
        Washroom = new()
        {
            Once = [Toilet, Sink], Walls = [Basin, Toilet, Washer, Sponge, Cauldron], IsPrivate = true,
            Floor = Mix.Checker(Quartz, Plaster.LightBlue),
        },
        Study = new()
        {
            Once = [Desk, CopyCorner], Middle = [Workplaces], Walls = [Files, Desk, Shrub, Bookcase, WaterCooler, Bookshelf],
        },
        Library = new()
        {
            Middle = [Bookcase, Bookcase, CafeTable],
            Walls = [TallBookcase, Bookcase, LowBookcase, BlueArmchairs, Globe, FloorLamp],
            Density = 0.95f,
        },
        Classroom = new()
        {
            Once = [Blackboard, Desk], Middle = [SchoolDesk], Aisle = 1,
            Walls = [Bookcase, Globe, LowBookcase, Shrub, NoteBlock, Cabinet],
            Density = 0.4f,
        },
        Shop = new()
        {
            Once = [Till], Middle = [FruitStand, ClothStand, GoodsShelf],
            Walls = [GoodsShelf, ClothStand, FruitStand, Fridge, Barrels, Bookcase], Density = 0.8f,
        },
        Cafe = new()
        {
            Once = [Bar], Middle = [CafeTable], Walls = [Armchairs, Shrub, JukeBox, CakeCounter, Barrels, FloorLamp],
            Density = 0.5f,
        },
        Storeroom = new()
        {
            Middle = [CrateStack, Hay, Barrels],
            Walls = [Crates, CrateStack, Barrels, Chest, HayBlock, Logs, Pumpkin, Explosives], Density = 0.8f,
        },
        Workroom = new()
        {
            Once = [Workbench], Middle = [Workbench, Logs],
            Walls = [Workbench, Ores, Crates, Cauldron, Furnace, IronBlock, Chest], Aisle = 3,
        },
        Machines = new()
        {
            Middle = [Machine, Servers], Walls = [Machine, Consoles, Servers, RedstoneBlock, Explosives, Cauldron],
            Floor = PolishedAndesite,
        },
        Ward = new()
        {
            Once = [SickBed, Sink], Walls = [SickBed, SickBed, LabBench, Files, BlueChair, Shrub], Density = 0.8f,
            Floor = PolishedDiorite,
        },
        Exhibition = new()
        {
            Middle = [Showcase, Vase, Globe], Aisle = 3, Walls = [Treasure, Vase, Bench, Topiary, FancyChair], Density = 0.4f,
            HasRug = true,
        };

    /// <summary>The furniture that each letter of a floor plan stands for.</summary>
    public static readonly IReadOnlyDictionary<char, Furnishing> ByLetter = new Dictionary<char, Furnishing>
    {
        ['a'] = Trades.Apparel,
        ['b'] = Bedroom,
        ['c'] = Classroom,
        ['d'] = Dining,
        ['e'] = Exhibition,
        ['f'] = Cafe,
        ['g'] = Workroom,
        ['h'] = Hall,
        ['i'] = Trades.Sweets,
        ['j'] = Trades.Jeweller,
        ['k'] = Kitchen,
        ['l'] = Living,
        ['m'] = Machines,
        ['n'] = Trades.Florist,
        ['o'] = Study,
        ['p'] = Ward,
        ['q'] = Trades.Bakery,
        ['r'] = Trades.Records,
        ['s'] = Shop,
        ['t'] = Storeroom,
        ['u'] = Trades.Grocer,
        ['v'] = Trades.Electronics,
        ['w'] = Washroom,
        ['x'] = Bare,
        ['y'] = Library,
        ['z'] = Trades.Toys,
        [PlannedRoom.Stairs] = Staircase,
        [PlannedRoom.Terrace] = Terrace,
        [PlannedRoom.Gallery] = Bare,
    };
}
