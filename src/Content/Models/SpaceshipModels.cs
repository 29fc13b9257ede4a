/*
 * Builds the ship's machines, panels and seats from boxes and round columns while the static
 * fields of the class are set, and offers them by name in All. Each entry starts from one of three
 * bases: a plain BoxModel, Machine for shapes that spread over several cells, or Panel for devices
 * on a wall plate. The chain of calls after it adds the parts to that base. Coordinates run 16 to
 * a cell, with x across, y up and z towards the front, so a machine three cells wide spans -16 to
 * 32 and its middle is still 8. Entries share the private paints, so a change to one paint
 * recolours several models.
 */
using System.Numerics;
using static Quorvanel.Content.BoxFace;
using static Quorvanel.Content.Paints;
using static Quorvanel.Content.ModelTextures;

namespace Quorvanel.Content;

/// <summary>
/// Models of the machines, panels and seats of the spaceship. The large ones stand around the middle of three cells.
/// </summary>
internal static class SpaceshipModels
{
    /// <summary>
    /// Both _light and the glass sleeve of lit_redstone_torch take this number, so the glowing
    /// column of radius 8 and the glass of radius 14 around it keep one hue. Both run from y 8 to
    /// 40, and the hull ring of radius 16 between 21 and 26 stands out beyond the glass. As a
    /// constant it has its value before any static field is set, so its place in the class does not
    /// matter, unlike that of the paints below.
    /// </summary>
    private const int Glow = 0x57C8F2;

    /// <summary>
    /// These fields must stay above All. C# runs static field initializers from top to bottom, and
    /// the one of All reads these paints, both directly and through Panel. Moved below it, they
    /// would still hold their default values while the models are built. Each paint is made once
    /// and shared by the entries. _floor and _pad take the same number, 0x4A5565, but one goes
    /// through Metal and the other through Cloth, so each can get a new shade without touching the
    /// other.
    /// </summary>
    private static readonly Paint
        _hull = Metal(0xDDE4EA),
        _floor = Metal(0x4A5565),
        _light = Lamp(Glow),
        _alarm = Lamp(0xE8503C),
        _ready = Lamp(0x57D64F),
        _pad = Cloth(0x4A5565);

    /// <summary>
    /// On changes only the box before it, so a box put between the two would take the paint
    /// instead. Repeat counts the first copy: in tnt two nested repeats of 3 with a step of 15.5
    /// give nine sticks, centred on -7.5, 8 and 23.5 along x and z. With a radius of 7.4 they keep
    /// 0.7 between them and reach 30.9, just inside the hazard band that starts at 31. Devices on a
    /// Panel start at about z = 3, the front of its plate. A key written twice throws nothing here:
    /// the later entry replaces the earlier one.
    /// </summary>
    public static readonly Dictionary<string, BoxModel> All = new()
    {
        ["tnt"] = Machine("tnt")
            .Box(_floor, (-16, 32), (0, 3), (-16, 32))
            .Repeat(3, new Vector3(15.5f, 0, 0), bomb => bomb
                .Repeat(3, new Vector3(0, 0, 15.5f), stick => stick
                    .Round(Red, -7.5f, -7.5f, 7.4f, (3, 27))
                    .Box(Dark, (-8.5f, -6.5f), (27, 29), (-8.5f, -6.5f))))
            .Box(Hazard, (-15.8f, 31.8f), (11, 17), (31, 31.8f))
            .Box(Hazard, (-15.8f, 31.8f), (11, 17), (-15.8f, -15))
            .Box(Hazard, (-15.8f, -15), (11, 17), (-15, 31))
            .Box(Hazard, (31, 31.8f), (11, 17), (-15, 31))
            .Box(Dark, (0, 16), (28, 30), (2, 14)).On(Top, Switches)
            .Box(_alarm, (6, 10), (30, 32), (6, 10)),

        ["window"] = new BoxModel()
            .Box(_hull, (0, 16), (0, 2.5f), (4, 12))
            .Box(_hull, (0, 16), (13.5f, 16), (4, 12))
            .Box(_hull, (0, 2.5f), (2.5f, 13.5f), (4, 12))
            .Box(_hull, (13.5f, 16), (2.5f, 13.5f), (4, 12))
            .Box(Glass(0x8FD3F5, 0.35f), (2.5f, 13.5f), (2.5f, 13.5f), (7.4f, 8.6f))
            .Repeat(2, new Vector3(9.4f, 0, 0), window => window
                .Box(DarkSteel, (2.5f, 4.1f), (2.5f, 4.1f), (6, 10))
                .Box(DarkSteel, (2.5f, 4.1f), (11.9f, 13.5f), (6, 10))),

        ["lit_redstone_torch"] = Machine("lit_redstone_torch")
            .Round(_floor, 8, 8, 24, (0, 5))
            .Round(Hazard, 8, 8, 21, (5, 8))
            .Round(_light, 8, 8, 8, (8, 40))
            .Round(Glass(Glow, 0.4f), 8, 8, 14, (8, 40))
            .Round(_hull, 8, 8, 16, (21, 26))
            .Repeat(2, new Vector3(32, 0, 0), reactor => reactor
                .Box(_hull, (-12, -4), (8, 40), (4, 12)).On(Front, Vent)
                .Box(_alarm, (-13, -12), (28, 34), (6, 10))
                .Box(_alarm, (-4, -3), (28, 34), (6, 10)))
            .Round(_hull, 8, 8, 21, (40, 44))
            .Round(_floor, 8, 8, 24, (44, 48)),

        ["lit_furnace"] = Machine("lit_furnace")
            .Box(_floor, (-16, 32), (0, 4), (-16, 32))
            .Box(DarkSteel, (-13, 29), (4, 34), (-13, 27))
            .Box(Hazard, (-13.5f, 29.5f), (30, 34.5f), (-13.5f, 27.5f)).On(Top, Iron)
            .Box(Iron, (-5, 21), (7, 27), (27, 30)).On(Front, Embers)
            .Repeat(5, new Vector3(5, 0, 0), grate => grate.Box(Dark, (-3, -1.4f), (7, 27), (30, 30.8f)))
            .Box(Iron, (-7, 23), (27, 29), (27, 31))
            .Box(Iron, (-7, 23), (5, 7), (27, 31))
            .Box(_hull, (-12, -7.6f), (12, 24), (27, 28)).On(Front, Switches)
            .Box(_alarm, (24, 27), (20, 23), (27, 28))
            .Box(_ready, (24, 27), (14, 17), (27, 28))
            .Round(Copper, -3, 2, 6, (34.5f, 48))
            .Round(Copper, 19, 2, 6, (34.5f, 44))
            .Box(Copper, (3, 19), (38, 42), (0, 4)),

        ["crafting_table"] = Machine("crafting_table")
            .Box(_floor, (-16, 32), (0, 2), (-16, 32))
            .Box(_hull, (-2, 18), (2, 11), (3, 17))
            .Box(White, (-14, 30), (11, 14), (0, 20))
            .Cushion(Cloth(0x57B9C9), (-13, 20), (14, 16.6f), (1, 19))
            .Cushion(Cloth(0xF7FAFC), (21, 29), (14, 17.4f), (3, 17))
            .Box(_hull, (4, 12), (2, 44), (-14, -8))
            .Box(_hull, (5, 11), (44, 48), (-14, 12))
            .Round(White, 8, 10, 8, (40, 44))
            .Round(Lamp(0xFFF3C4), 8, 10, 6.4f, (39, 40))
            .Box(Dark, (16, 30), (26, 38), (-12, -10)).On(Front, Curve)
            .Box(_hull, (12, 16), (30, 33), (-12, -10))
            .Box(Steel, (-14, 0), (22, 23.4f), (-13, -3))
            .Box(_hull, (0, 4), (22, 23.4f), (-12, -10))
            .Box(Red, (-12, -9), (23.4f, 27), (-10, -7))
            .Box(Green, (-7, -4), (23.4f, 26), (-10, -7)),

        ["enchanting_table_base"] = new BoxModel { Cells = BoxModel.Tall }
            .Box(_floor, (1, 15), (0, 1.4f), (1, 14))
            .Box(_hull, (3, 13), (1.4f, 9), (2, 9)).On(Front, Vent)
            .Box(_hull, (0.6f, 15.4f), (9, 10.6f), (1, 14.6f)).On(Top, Keys)
            .Box(Dark, (0.6f, 15.4f), (10.6f, 21), (1, 2.6f)).On(Front, Text)
            .Box(_light, (0.6f, 15.4f), (21, 21.8f), (1, 2.6f))
            .Box(Red, (12, 14), (10.6f, 11.4f), (11.6f, 13.6f))
            .Box(_ready, (2, 4), (10.6f, 11.4f), (11.6f, 13.6f)),

        ["anvil"] = Machine("anvil")
            .Box(_floor, (-16, 32), (0, 3), (-16, 32))
            .Box(_hull, (-13, 29), (3, 13), (-10, 26)).On(Front, Vent)
            .Box(Hazard, (-14, 30), (13, 15), (-11, 27)).On(Top, Iron)
            .Box(_hull, (-14, -8), (15, 44), (4, 12))
            .Box(_hull, (24, 30), (15, 44), (4, 12))
            .Box(Orange, (-16, 32), (44, 48), (2, 14))
            .Box(Steel, (-8, 24), (34, 37), (6, 10))
            .Box(Orange, (3, 13), (31, 40), (3, 13))
            .Box(DarkSteel, (5.5f, 10.5f), (27, 31), (5.5f, 10.5f))
            .Box(_light, (7, 9), (24.6f, 27), (7, 9))
            .Box(Cyan, (2, 14), (15, 20), (2, 14))
            .Box(Yellow, (4, 12), (20, 24), (4, 12))
            .Box(Dark, (18, 28), (16, 24), (22, 24)).On(Front, Chart)
            .Box(Dark, (21, 25), (15, 16), (21.5f, 24.5f)),

        ["bookshelf"] = new BoxModel()
            .Box(_hull, (0, 1.2f), (0, 16), (1, 15))
            .Box(_hull, (14.8f, 16), (0, 16), (1, 15))
            .Box(_hull, (1.2f, 14.8f), (0, 1.2f), (1, 15))
            .Box(_hull, (1.2f, 14.8f), (7.4f, 8.6f), (1, 15))
            .Box(_hull, (1.2f, 14.8f), (14.8f, 16), (1, 15))
            .Box(DarkSteel, (1.2f, 14.8f), (1.2f, 7.4f), (1, 2))
            .Box(DarkSteel, (1.2f, 14.8f), (8.6f, 14.8f), (1, 2))
            .Box(Books, (1.2f, 14.8f), (1.2f, 6.6f), (2, 13)).On(Top, Paper)
            .Box(Books, (1.2f, 14.8f), (8.6f, 13.9f), (2, 13)).On(Top, Paper),

        ["carpet_brown"] = new BoxModel()
            .Box(_floor, (1, 15), (0, 1), (1, 15))
            .Box(Dark, (2, 14), (1, 15), (2, 14)).On(Back, Vent).On(BoxFace.Right, Vent).On(BoxFace.Left, Vent)
            .Box(_floor, (1, 15), (15, 16), (1, 15))
            .Repeat(2, new Vector3(12.8f, 0, 0), tower => tower
                .Box(_hull, (1, 2.2f), (1, 15), (13.8f, 15))
                .Box(_hull, (1, 2.2f), (1, 15), (1, 2.2f)))
            .Repeat(4, new Vector3(0, 3.4f, 0), tower => tower
                .Box(DarkSteel, (2.8f, 13.2f), (1.6f, 4.4f), (14, 14.5f))
                .Box(_ready, (3.6f, 4.8f), (2.4f, 3.6f), (14.5f, 14.8f))
                .Box(_light, (5.4f, 6.6f), (2.4f, 3.6f), (14.5f, 14.8f))
                .Box(Black, (8, 12.4f), (2.6f, 3.4f), (14.5f, 14.7f))),

        ["emergencybutton"] = new BoxModel()
            .Box(_floor, (1, 15), (0, 1), (1, 15))
            .Box(Hazard, (2, 14), (1, 4), (2, 14)).On(Top, Iron)
            .Round(Dark, 8, 8, 5, (4, 5))
            .Round(Red, 8, 8, 4.2f, (5, 8))
            .Round(_alarm, 8, 8, 3, (8, 8.8f))
            .Repeat(2, new Vector3(9.6f, 0, 0), corner => corner
                .Box(_light, (2.4f, 4), (4, 5), (2.4f, 4))
                .Box(_light, (2.4f, 4), (4, 5), (12, 13.6f))),

        ["gold_block"] = Panel()
            .Box(Dark, (1.6f, 14.4f), (7, 14.6f), (3, 3.8f)).On(Front, Curve)
            .Box(Dark, (1.6f, 10), (1.6f, 5.8f), (3, 4.4f)).On(Front, Keys)
            .Box(_alarm, (11.4f, 14), (3.8f, 5.6f), (3, 4))
            .Box(_ready, (11.4f, 14), (1.6f, 3.2f), (3, 4)),

        ["iron_block"] = new BoxModel()
            .Box(_floor, (0, 16), (0, 1.4f), (0, 15.2f))
            .Box(_hull, (0.4f, 15.6f), (1.4f, 14), (0.4f, 14)).On(Back, Vent).On(BoxFace.Right, Vent).On(BoxFace.Left, Vent)
            .Box(_floor, (0, 16), (14, 16), (0, 16)).On(Top, Iron)
            .Box(Dark, (1.4f, 14.6f), (2, 13.4f), (14, 14.6f))
            .Repeat(3, new Vector3(4, 0, 0), breaker => breaker
                .Box(_hull, (2.4f, 5.4f), (2.6f, 9.4f), (14.6f, 15.2f))
                .Box(Red, (3, 4.8f), (5.6f, 8), (15.2f, 16))
                .Box(_ready, (3.2f, 4.6f), (10.6f, 12), (14.6f, 15.2f))),

        ["utilitypanel_02c"] = Panel()
            .Box(Copper, (2, 4.4f), (0, 16), (3, 5.4f))
            .Box(Orange, (1.6f, 4.8f), (10, 12), (2.9f, 5.8f))
            .Box(Copper, (4.4f, 14), (4, 6.4f), (3, 5.4f))
            .Box(Copper, (11.6f, 14), (6.4f, 16), (3, 5.4f))
            .Box(Red, (6, 10.4f), (7.8f, 12.2f), (5, 5.8f)).On(Front, Plain(0xE8503C))
            .Box(Steel, (7.4f, 9), (9.2f, 10.8f), (3, 5))
            .Box(Steel, (7.4f, 9), (9.2f, 10.8f), (5.8f, 6.4f)),

        ["utilitypanel_03a"] = Machine("utilitypanel_03a")
            .Box(_floor, (-16, 32), (-16, -14), (0, 16))
            .Box(_hull, (-15, 31), (-14, -3), (0, 13)).On(Front, Vent)
            .Box(_hull, (-16, 32), (-3, -1), (0, 16)).On(Top, Keys)
            .Box(_hull, (-16, 32), (-1, 16), (0, 4))
            .Box(Dark, (-14, -1), (1, 14), (4, 5)).On(Front, Chart)
            .Box(Dark, (1, 15), (1, 14), (4, 5)).On(Front, Radar)
            .Box(Dark, (17, 30), (1, 14), (4, 5)).On(Front, Text)
            .Box(Red, (-13, -10), (-1, 0), (11, 14))
            .Box(Yellow, (-8, -5), (-1, 0), (11, 14))
            .Box(_ready, (26, 29), (-1, 0), (11, 14)),

        ["utilitypanel_04a"] = Machine("utilitypanel_04a")
            .Box(_floor, (-16, 32), (-16, -13), (0, 16))
            .Box(_hull, (-16, 32), (-13, 32), (0, 4))
            .Box(Dark, (-9, 25), (0, 28), (4, 5.4f)).On(Front, Stars)
            .Box(_light, (-9, 25), (28, 29), (4, 6))
            .Box(Orange, (4, 12), (11, 17), (5.4f, 6)).On(Front, Radar)
            .Box(_hull, (-14, 30), (-13, -4), (4, 12)).On(Front, Vent)
            .Box(Dark, (-14, 30), (-4, -2.6f), (4, 14)).On(Top, Switches)
            .Repeat(2, new Vector3(40.4f, 0, 0), side => side
                .Box(DarkSteel, (-15, -9.4f), (0, 30), (4, 8)).On(Front, Vent)
                .Box(_ready, (-13.2f, -11.2f), (24, 26), (8, 9))
                .Box(_light, (-13.2f, -11.2f), (19, 21), (8, 9))
                .Box(_alarm, (-13.2f, -11.2f), (14, 16), (8, 9))),

        ["utilitypanel_05a"] = Machine("utilitypanel_05a")
            .Box(_floor, (-16, 32), (-16, -13), (0, 16))
            .Box(DarkSteel, (-16, 32), (-13, 32), (0, 3))
            .Repeat(3, new Vector3(15, 0, 0), tank => tank
                .Round(_hull, -7, 9, 6, (-13, 14))
                .Round(Orange, -7, 9, 6.4f, (-2, 1))
                .Round(DarkSteel, -7, 9, 4, (14, 17))
                .Box(Copper, (-8.4f, -5.6f), (17, 24), (7.6f, 10.4f))
                .Box(_light, (-8, -6), (3, 11), (15, 15.6f)))
            .Box(Copper, (-14, 30), (24, 28), (7, 11))
            .Box(Hazard, (-16, 32), (29, 32), (3, 6)),

        ["carpet_gray"] = new BoxModel { Cells = BoxModel.Tall }
            .Round(_floor, 8, 8, 6, (0, 1.2f))
            .Box(DarkSteel, (6.4f, 9.6f), (1.2f, 5), (6.4f, 9.6f))
            .Box(_hull, (1.6f, 14.4f), (5, 7), (1.6f, 14.6f))
            .Cushion(_pad, (3.4f, 12.6f), (7, 9.28f), (4, 14.4f))
            .Box(_hull, (1.6f, 14.4f), (7, 20), (1.6f, 3.4f))
            .Box(_pad, (3.4f, 12.6f), (10, 19), (3.4f, 4.4f))
            .Box(_hull, (4, 12), (20, 25), (1.6f, 3.4f))
            .Box(_pad, (4.8f, 11.2f), (20.6f, 24.2f), (3.4f, 4.4f))
            .Box(_light, (1.6f, 3), (8, 19), (3.4f, 3.8f))
            .Box(_light, (13, 14.4f), (8, 19), (3.4f, 3.8f))
            .Box(_hull, (0.6f, 2.8f), (11.4f, 12.6f), (3.8f, 13)).On(Top, Switches)
            .Box(_hull, (13.2f, 15.4f), (11.4f, 12.6f), (3.8f, 13)).On(Top, Switches)
            .Box(DarkSteel, (1.8f, 2.8f), (7, 11.4f), (7, 9))
            .Box(DarkSteel, (13.2f, 14.2f), (7, 11.4f), (7, 9)),

        ["carpet_orange"] = new BoxModel()
            .Round(_floor, 8, 8, 5, (0, 1))
            .Box(Steel, (7, 9), (1, 6), (7, 9))
            .Round(_hull, 8, 8, 6.6f, (6, 7.4f))
            .Round(Cloth(0xF08A2C), 8, 8, 6, (7.4f, 9.28f))
            .Box(_hull, (3.4f, 12.6f), (7.4f, 15), (1, 2))
            .Box(Cloth(0xF08A2C), (4, 12), (10, 14.6f), (2, 2.9f)),
    };

    /// <summary>Returns an empty model that may fill the cells which the game reserves for the machine.</summary>
    private static BoxModel Machine(string name)
    {
        // The name must equal the key of the entry, as in ["tnt"] = Machine("tnt"). It is written
        // twice and nothing compares the two, so a wrong name that CellsOf accepts would give the
        // model the cells of another machine. The call runs while the static fields of this class
        // are being set: All is still null at that moment, so code reached from CellsOf cannot use
        // it, and an exception thrown here would surface as a TypeInitializationException at the
        // first use of the class. Call this only for models that have an entry in ShipModels; the
        // others set Cells themselves or keep the default.
        var cells = ShipModels.CellsOf(name);
        // Cells is set before the caller adds its first box, and it holds the lowest cell first
        // and the highest second. These are cell numbers and not box units: the cell with number n
        // covers 16n to 16n + 16, so cells -1 to 1 span -16 to 32, the width of most floors here.
        // A machine may also reach below its own cell, as utilitypanel_03a does with a floor at y
        // -16. When a machine is made larger, its boxes and the cells in ShipModels have to change
        // together. Each call makes a new model, so parts added to one machine never end up in
        // another.
        return new BoxModel { Cells = (ToVector(cells.Min), ToVector(cells.Max)) };

        // Copies the three coordinates as they are, because Cells wants vectors while ShipModels
        // counts in MapCell. Nothing is multiplied by 16 here: a corner at cell (-1, 0, -1)
        // becomes the vector (-1, 0, -1) and not (-16, 0, -16). Both corners go through the same
        // conversion, so their order is kept. The function is static and captures nothing from
        // Machine, so its result depends on the given cell alone.
        static Vector3 ToVector(MapCell cell) => new(cell.X, cell.Y, cell.Z);
    }

    /// <summary>Returns a plate on the wall behind the block, on which devices are mounted.</summary>
    private static BoxModel Panel() => new BoxModel()
        .Box(DarkSteel, (0, 16), (0, 16), (0, 1.4f))
        .Box(_hull, (0.6f, 15.4f), (0.6f, 15.4f), (1.4f, 3));
}
