/*
 * Holds a table of furniture models by name, each put together from boxes in sixteenths of a
 * block. An entry is a chain of BoxModel calls that add to one model and return it, so On must
 * directly follow the box it paints, and Repeat moves just the boxes its step adds. The chair
 * variants come from WingChair, which differs by colour alone. Nothing is checked while the table
 * is built: clashing sides and parts outside the declared cells make BoxModel.Faces throw later.
 * The models stay mutable, so chaining another call onto an entry changes it for every reader.
 */
using System.Numerics;
using static Quorvanel.Content.BoxFace;
using static Quorvanel.Content.Paints;

namespace Quorvanel.Content;

/// <summary>
/// Models of wooden furniture. Table tops are level with the top of their block, so that things can stand on them.
/// </summary>
internal static class FurnitureModels
{
    /// <summary>
    /// Static fields are set in the order they are written, so this paint and the next must stay
    /// above All; below it, the models would be built with unset paints.
    /// </summary>
    private static readonly Paint _marble = Plain(0xD9DEE4);
    /// <summary>
    /// Covers only the top side of the desk's first box, through On; the other five sides keep the
    /// dark oak.
    /// </summary>
    private static readonly Paint _leather = Cloth(0x3F7A55);

    /// <summary>
    /// A key written twice here does not throw: the later model replaces the earlier. Cells must
    /// fit the parts: TwoWide allows x from -16 to 16, as the desk and bed need, and Tall allows y
    /// up to 32, as the sink's tap at 21.4 needs. Repeat's step gives the lowest copy, which is
    /// moved by zero. The desk's drawers thus span y 1.6 to 5.2, 5.8 to 9.4 and 10 to 13.6, just
    /// below the top at 14; a larger distance would push the third into it. Handles end 1.1 beyond
    /// a drawer's z, so 14 gives 15.1, still under a top that reaches 16.
    /// </summary>
    public static readonly Dictionary<string, BoxModel> All = new()
    {
        ["fancy_desk"] = new BoxModel { Cells = BoxModel.TwoWide }
            .Box(DarkOak, (-16, 16), (14, 16), (0, 16)).On(Top, _leather)
            .Box(Oak, (-15, -5), (1, 14), (1, 14))
            .Box(Oak, (5, 15), (1, 14), (1, 14))
            .Box(DarkOak, (-15.5f, -4.5f), (0, 1), (0.5f, 14.5f))
            .Box(DarkOak, (4.5f, 15.5f), (0, 1), (0.5f, 14.5f))
            .Box(Oak, (-5, 5), (10, 14), (1, 13))
            .Drawer(Birch, Brass, (-4, 4), (10.7f, 13.4f), 13)
            .Repeat(3, new Vector3(0, 4.2f, 0), desk => desk
                .Drawer(Birch, Brass, (-14, -6), (1.6f, 5.2f), 14)
                .Drawer(Birch, Brass, (6, 14), (1.6f, 5.2f), 14)),

        ["simple_table_inventory"] = new BoxModel()
            .Legs(DarkOak, (1, 15), (1, 15), 14, 2)
            .Box(Oak, (0, 16), (14, 16), (0, 16))
            .Box(DarkOak, (3, 13), (11.5f, 14), (1.5f, 2.5f))
            .Box(DarkOak, (3, 13), (11.5f, 14), (13.5f, 14.5f))
            .Box(DarkOak, (1.5f, 2.5f), (11.5f, 14), (3, 13))
            .Box(DarkOak, (13.5f, 14.5f), (11.5f, 14), (3, 13))
            .Drawer(Birch, Brass, (4.5f, 11.5f), (11.7f, 13.8f), 14.5f),

        ["counter"] = new BoxModel()
            .Box(Dark, (0, 16), (0, 2), (0, 13))
            .Box(White, (0, 16), (2, 14), (0, 14))
            .Box(_marble, (0, 16), (14, 16), (0, 16))
            .Drawer(White, Steel, (0.8f, 15.2f), (10.6f, 13.5f), 14)
            .Drawer(White, Steel, (0.8f, 7.7f), (2.6f, 10), 14)
            .Drawer(White, Steel, (8.3f, 15.2f), (2.6f, 10), 14),

        ["cabinet_small"] = new BoxModel()
            .Legs(DarkOak, (1, 15), (1, 14), 2, 2)
            .Box(Oak, (0.5f, 15.5f), (2, 15), (0.5f, 14))
            .Box(DarkOak, (0, 16), (15, 16), (0, 15))
            .Box(Birch, (1.5f, 7.7f), (3, 14), (14, 14.5f))
            .Box(Birch, (8.3f, 14.5f), (3, 14), (14, 14.5f))
            .Box(Brass, (6, 7), (7.5f, 10), (14.5f, 15.2f))
            .Box(Brass, (9, 10), (7.5f, 10), (14.5f, 15.2f)),

        ["barrel"] = new BoxModel()
            .Round(Oak, 8, 8, 6.2f, (0, 3))
            .Round(Iron, 8, 8, 7, (3, 4.5f))
            .Round(Oak, 8, 8, 7.4f, (4.5f, 11.5f))
            .Round(Iron, 8, 8, 7, (11.5f, 13))
            .Round(Oak, 8, 8, 6.2f, (13, 15))
            .Round(DarkOak, 8, 8, 5.2f, (15, 15.4f))
            .Box(Brass, (7.2f, 8.8f), (5.5f, 7), (15.4f, 16)),

        ["sink"] = new BoxModel { Cells = BoxModel.Tall }
            .Box(Dark, (0, 16), (0, 2), (0, 13))
            .Box(White, (0, 16), (2, 11), (0, 14))
            .Box(_marble, (0, 16), (11, 16), (0, 4))
            .Box(_marble, (0, 16), (11, 16), (13, 16))
            .Box(_marble, (0, 2.5f), (11, 16), (4, 13))
            .Box(_marble, (13.5f, 16), (11, 16), (4, 13))
            .Box(Plain(0x5FA8E8), (2.5f, 13.5f), (11, 13), (4, 13))
            .Box(Steel, (7.2f, 8.8f), (16, 20), (1.5f, 3.1f))
            .Box(Steel, (7.2f, 8.8f), (20, 21.4f), (1.5f, 7))
            .Box(Steel, (7.4f, 8.6f), (18.6f, 20), (5.6f, 6.8f))
            .Box(Red, (4.2f, 5.8f), (16, 17.4f), (1.6f, 3.2f))
            .Box(Blue, (10.2f, 11.8f), (16, 17.4f), (1.6f, 3.2f))
            .Box(White, (0.8f, 7.7f), (2.6f, 10.4f), (14, 14.5f))
            .Box(White, (8.3f, 15.2f), (2.6f, 10.4f), (14, 14.5f))
            .Box(Steel, (6, 6.9f), (6.5f, 9), (14.5f, 15.2f))
            .Box(Steel, (9.1f, 10), (6.5f, 9), (14.5f, 15.2f)),

        ["commode"] = new BoxModel()
            .Legs(DarkOak, (1, 15), (1.5f, 14), 1.6f, 2)
            .Box(Oak, (0.7f, 15.3f), (1.6f, 14.8f), (1, 14))
            .Box(DarkOak, (0, 16), (14.8f, 16), (0, 15))
            .Repeat(3, new Vector3(0, 4.3f, 0), commode => commode
                .Box(Birch, (1.5f, 14.5f), (2.2f, 6), (14, 14.6f))
                .Box(Brass, (3.6f, 5.6f), (4, 4.8f), (14.6f, 15.2f))
                .Box(Brass, (10.4f, 12.4f), (4, 4.8f), (14.6f, 15.2f))),

        ["bed"] = new BoxModel { Cells = BoxModel.TwoWide }
            .Legs(DarkOak, (-16, 16), (0, 16), 2.5f, 2)
            .Box(Oak, (-16, 16), (2.5f, 5), (0, 16))
            .Box(DarkOak, (14.5f, 16), (5, 15), (0, 16))
            .Box(DarkOak, (-16, -14.5f), (5, 10), (0, 16))
            .Box(White, (-14.5f, 14.5f), (5, 8.4f), (0.6f, 15.4f))
            .Cushion(Cloth(0xF7FAFC), (8.4f, 14), (8.4f, 10.8f), (2.4f, 13.6f))
            .Box(Cloth(0xD2503F), (-14.5f, 4), (8.4f, 9.4f), (0.2f, 15.8f))
            .Box(Cloth(0xF4CE46), (4, 6.5f), (8.4f, 9.8f), (0.2f, 15.8f)),

        ["whing_chair"] = WingChair(0xC9A06A),
        ["whing_chair_blue"] = WingChair(0x3C7BD0),
        ["whing_chair_green"] = WingChair(0x4FB94A),
        ["whing_chair_red"] = WingChair(0xD2503F),

        ["chair_fancy"] = new BoxModel { Cells = BoxModel.Tall }
            .Legs(Brass, (2, 14), (2, 14), 8, 1.6f)
            .Box(White, (1.5f, 14.5f), (8, 9.4f), (1.5f, 14.5f))
            .Cushion(Cloth(0x8E59C9), (2.2f, 13.8f), (9.4f, 10.88f), (3.4f, 14))
            .Box(White, (2, 3.6f), (9.4f, 22), (1.5f, 3.2f))
            .Box(White, (12.4f, 14), (9.4f, 22), (1.5f, 3.2f))
            .Box(White, (3.6f, 12.4f), (20, 22), (1.5f, 3.2f))
            .Box(Cloth(0x8E59C9), (4.4f, 11.6f), (12.5f, 19.2f), (1.7f, 3))
            .Box(White, (3.6f, 12.4f), (11, 12.5f), (1.5f, 3.2f))
            .Box(Brass, (6.5f, 9.5f), (22, 23.4f), (1.6f, 3.1f))
            .Box(Brass, (1.8f, 3.8f), (22, 23), (1.3f, 3.4f))
            .Box(Brass, (12.2f, 14.2f), (22, 23), (1.3f, 3.4f)),
    };

    /// <summary>A deep armchair with side wings, whose seat is 0.58 blocks high.</summary>
    private static BoxModel WingChair(int color)
    {
        // The pad colour is derived from the cloth colour, so a new variant needs only one number.
        // Seat cushion and back pad share it and stand out from the frame.
        var (cloth, pad) = (Cloth(color), Cloth(Lighter(color)));
        // Tall cells are needed because the back rises to 21. The cushion spans x 3.6 to 12.4,
        // exactly the gap between the arms, so a change to one means a change to the other. Its
        // height of 2.78 gives a rim of min(0.8, 0.93) = 0.8: the lower slab ends at 8.48 and the
        // upper at 9.28, which is 0.58 * 16. The back pad starts at 10 to clear it, and the wings
        // start at 12, where the arms end.
        return new BoxModel { Cells = BoxModel.Tall }
            .Legs(DarkOak, (1.5f, 14.5f), (1.5f, 14.5f), 2, 2)
            .Box(cloth, (1, 15), (2, 6.5f), (1, 15))
            .Cushion(pad, (3.6f, 12.4f), (6.5f, 9.28f), (4, 15.4f))
            .Box(cloth, (1, 3.6f), (6.5f, 12), (4, 15))
            .Box(cloth, (12.4f, 15), (6.5f, 12), (4, 15))
            .Box(cloth, (1, 15), (6.5f, 21), (1, 4))
            .Box(pad, (3.8f, 12.2f), (10, 19.6f), (4, 5))
            .Box(cloth, (1, 2.8f), (12, 19), (4, 8))
            .Box(cloth, (13.2f, 15), (12, 19), (4, 8));
    }
}
