/*
 * Defines furniture and clutter as small arrangements of cells, composed by chaining Row, Under
 * and Behind of Piece. Each call returns a new piece and leaves the old one as it was, so one
 * piece can be shared by many rooms. Furnishings and Trades pick from these fields by name, and
 * the clutter arrays at the end group them with single blocks. Order matters twice: calls in a
 * chain continue from the last cell added, and fields must follow those they use, since static
 * fields are set in textual order.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;

namespace Quorvanel.Content;

/// <summary>Furniture and clutter. Most of it is made of blocks as which players can disguise themselves.</summary>
internal static class Pieces
{
    /// <summary>
    /// An empty cell that still belongs to its piece. In front of a block it shifts that block
    /// along x, as each row starts at x = 0: Under(_, Cake) puts the cake at x = 1. At the end of a
    /// row it keeps a cell free, because Fits demands air there and Build writes air.
    /// </summary>
    private static readonly Cell _ = Cell.Air;
    /// <summary>
    /// Both halves of a bed face the same way and differ only in the mark on the head. A bed needs
    /// the head in the back row and the foot at the same x in the next row, as in DoubleBed, where
    /// both take x = 1 and x = 2.
    /// </summary>
    private static readonly Cell _bedHead = new(Bed, Backward, IsMarked: true), _bedFoot = Bed.Facing(Backward);
    /// <summary>
    /// Upper slabs fill the top half of their cell, so their surface is level with the full blocks
    /// beside them and things placed on them don't float.
    /// </summary>
    private static readonly Cell _shelf = SpruceSlab.Upper, _top = QuartzSlab.Upper;

    /// <summary>
    /// Under goes one row above the last cell and stays at its z, while Behind returns to the floor
    /// at the next z. DiningTable thus has chairs at z = 0, tables at z = 1, a flower at x = 0, y =
    /// 1 on the first table, and turned chairs at z = 2: 2 wide, 2 high and 3 deep. A gap in height
    /// needs a row of empty cells, as in Stove, whose hood hangs at y = 2; without that row it
    /// would sit on the furnaces. Till starts with an empty row to keep standing room between wall
    /// and counter.
    /// </summary>
    public static readonly Piece
        Shrub = Row(Cauldron).Under(OakLeaves),
        Topiary = Row(OakWood).Under(BirchLeaves),
        FloorLamp = Row(DarkOakFence).Under(Lamp),
        FlowerTable = Row(Table).Under(PottedRose),
        FernStand = Row(Commode).Under(PottedFern),
        Bookcase = Row(Bookshelf, Bookshelf).Under(Bookshelf, Bookshelf),
        TallBookcase = Row(Bookshelf, Bookshelf, Bookshelf).Under(Bookshelf, Bookshelf, Bookshelf)
            .Under(Bookshelf, Bookshelf, Bookshelf),
        LowBookcase = Row(Bookshelf, Bookshelf).Under(PottedAllium),
        Wardrobe = Row(Cabinet, Cabinet).Under(Cabinet, Cabinet),
        Bench = Row(ParkBench, ParkBench),
        Sofa = Row(DarkOakStairs.Facing(Right), DarkOakStairs, DarkOakStairs, DarkOakStairs.Facing(Left)),
        Armchairs = Row(RedChair, Table, RedChair).Under(_, PottedDandelion),
        BlueArmchairs = Row(BlueChair, Bookshelf, BlueChair),
        Television = Row(NoteBlock, _shelf, _shelf, NoteBlock).Under(_, Plaster.Black, Plaster.Black),
        Fireplace = Row(Bricks, BurningFurnace, Bricks).Under(BrickStairs.Facing(Left), Bricks, BrickStairs.Facing(Right))
            .Under(_, Bricks),
        Piano = Row(Plaster.Black, Plaster.Black).Under(Plaster.Black, Plaster.Black).Behind(_top, _top),
        CoffeeTable = Row(GreenChair, GreenChair).Behind(OakSlab, OakSlab),
        Lounge = Row(BirchStairs, BirchStairs).Behind(Wool.LightBlue, Table).Under(_, PottedAllium),
        SingleBed = Row(_bedHead, Commode).Behind(_bedFoot, _),
        DoubleBed = Row(Commode, _bedHead, _bedHead, Commode).Behind(_, _bedFoot, _bedFoot, _),
        BunkBed = Row(_bedHead).Under(_shelf).Under(_bedHead).Behind(_bedFoot).Under(_shelf).Under(_bedFoot),
        SickBed = Row(_bedHead, Counter, Wool.White).Under(_, Computer, Wool.LightBlue).Behind(_bedFoot, _, _),
        KitchenUnit = Row(Counter, Sink, Counter),
        Stove = Row(Furnace, BurningFurnace).Under(_, _).Under(StoneBrickStairs.Upper, StoneBrickStairs.Upper),
        Fridge = Row(IronBlock).Under(IronBlock),
        CakeCounter = Row(Quartz, Counter).Under(Cake),
        DiningTable = Row(PlainChair, PlainChair).Behind(Table, Table).Under(PottedDandelion)
            .Behind(PlainChair.Facing(Backward), PlainChair.Facing(Backward)),
        CafeTable = Row(RedChair.Facing(Right), Table, RedChair.Facing(Left)).Under(_, PottedOrchid),
        BenchTable = Row(ParkBench, ParkBench).Behind(_shelf, _shelf)
            .Behind(ParkBench.Facing(Backward), ParkBench.Facing(Backward)),
        Bar = Row(Barrel, Bookshelf, Barrel, JukeBox).Behind(_, _, _, _).Behind(_, DarkOakPlanks, DarkOakPlanks, DarkOakPlanks)
            .Under(_, Cake),
        Toilet = Row(Quartz).Behind(Cauldron),
        Basin = Row(Sink).Under(StainedPane.LightBlue),
        Washer = Row(Dispenser, Wool.White),
        Desk = Row(Table, Commode).Under(Computer, PottedCactus).Behind(OfficeChair.Facing(Backward), _),
        Workplaces = Row(OfficeChair, OfficeChair).Behind(_top, _top).Under(Computer.Facing(Backward), Computer.Facing(Backward)),
        CopyCorner = Row(Counter, WhiteShelf).Under(Printer),
        Files = Row(WhiteShelf, WhiteShelf).Under(WhiteShelf, WhiteShelf),
        WaterCooler = Row(IronBlock).Under(StainedGlass.LightBlue),
        Blackboard = Row(Bookshelf, _shelf, _shelf, Bookshelf).Under(Wool.Green, Wool.Green, Wool.Green, Wool.Green)
            .Under(Wool.Green, Wool.Green, Wool.Green, Wool.Green),
        SchoolDesk = Row(ParkBench).Behind(Table),
        Globe = Row(OakFence).Under(LapisBlock),
        LabBench = Row(Quartz, Sink, Quartz).Under(StainedGlass.Lime, _, Beacon),
        Lockers = Row(Plaster.Blue, Plaster.Cyan, Plaster.Blue).Under(Dispenser, Dispenser, Dispenser),
        FruitStand = Row(Melon, Pumpkin, Melon).Under(_, Melon),
        ClothStand = Row(Wool.Red, Wool.Yellow, Wool.LightBlue).Under(Wool.Pink, _, Wool.Lime),
        GoodsShelf = Row(HayBlock, Wool.Cyan, Sponge).Under(_shelf, _shelf, _shelf).Under(PottedRose, Pumpkin, PottedFern),
        Till = Row(_, _, _).Behind(Counter, Quartz, _).Under(Computer.Facing(Backward), Cake),
        Crates = Row(SprucePlanks, OakPlanks).Under(_, SprucePlanks),
        CrateStack = Row(SprucePlanks, JunglePlanks).Under(OakPlanks, _).Behind(Barrel, OakPlanks),
        Barrels = Row(Barrel, Barrel).Under(Barrel),
        Hay = Row(HayBlock, HayBlock).Under(HayBlock).Behind(_, HayBlock),
        Logs = Row(OakWood, SpruceWood, OakWood).Under(_, BirchWood),
        Explosives = Row(Tnt, Tnt).Under(_, Tnt),
        Ores = Row(CoalBlock, IronOre).Under(GoldOre),
        Workbench = Row(CraftingTable, _shelf, Furnace).Under(_, Cauldron),
        Machine = Row(IronBlock, BurningFurnace, OrangeConsole).Under(Fan, IronBars, IronBlock),
        Servers = Row(ServerRack, ServerRack).Under(ServerRack, ServerRack),
        Consoles = Row(Terminal, GreenConsole, Terminal),
        Treasure = Row(GoldBlock, Chest, EmeraldBlock).Under(DiamondBlock),
        Showcase = Row(ChiseledQuartz).Under(GoldBlock),
        Vase = Row(QuartzPillar).Under(PottedOrchid),
        FlowerBed = Row(Grass, Grass).Under(RedTulip, OxeyeDaisy),
        SolarPanels = Row(SolarPanel, SolarPanel, SolarPanel),
        Deckchair = Row(BirchStairs).Behind(BirchSlab);

    /// <summary>Things that can be scattered with <see cref="Furnishers.Scatter(Site, Plot, int, int, Piece[])"/>.</summary>
    public static readonly Piece[]
        YardClutter = [Crates, CrateStack, Barrels, Logs, Cauldron, HayBlock, OakWood],
        FarmClutter = [Hay, HayBlock, Pumpkin, Melon, Logs, Barrel, Cauldron],
        StreetClutter = [Bench, Shrub, Cauldron, Topiary, Row(RedstoneBlock).Under(StoneSlab), Row(Plaster.Green, Plaster.Blue)],
        WorksClutter = [Crates, Ores, Explosives, IronBlock, CoalBlock, Cauldron, Row(Plaster.Yellow, Plaster.Blue), Furnace],
        RoofClutter = [Row(IronBlock, Fan), SolarPanels, Row(Furnace).Under(IronBars), SeaLantern],
        ParkClutter = [Bench, Shrub, Topiary, FlowerBed, OakLeaves];
}
