/*
 * Holds a second table of models by name, for appliances and seats, built by the same chains of
 * BoxModel calls as the furniture. On and Turn act on the box just before them, so moving a line
 * between a box and its On or Turn paints or tilts the wrong part. Models with the default cells
 * must stay within 0 to 16 on each axis, while the bench and the grand chair declare Tall to rise
 * above 16. These limits are tested only when BoxModel.Faces is called.
 */
using System.Numerics;
using static Quorvanel.Content.BoxFace;
using static Quorvanel.Content.Paints;
using static Quorvanel.Content.ModelTextures;

namespace Quorvanel.Content;

/// <summary>Models of household appliances, and of seats for the garden and the hall.</summary>
internal static class HouseModels
{
    /// <summary>
    /// Must stay above All, whose initializer reads it for the grand chair's cushion and back;
    /// static fields are set in written order.
    /// </summary>
    private static readonly Paint _velvet = Cloth(0xB8323A);

    /// <summary>
    /// The steps of Repeat are chosen to fit their surroundings. The grill's five bars start at x
    /// 2.9 and move by 2, so the last spans 10.9 to 11.5, inside walls that end at 12.3. The
    /// bench's seat boards are 2.4 deep and move by 2.8, which leaves gaps of 0.4. The printer's
    /// upright sheet turns about its lower edge at y 9, so it stays on the lid while its top leans
    /// back by 5 * sin 18° = 1.5. The computer fills x 0 to 14 only, which passes, since just
    /// models reaching to both sides of their cell must be centred.
    /// </summary>
    public static readonly Dictionary<string, BoxModel> All = new()
    {
        ["computer"] = new BoxModel()
            .Box(Dark, (3, 11), (0, 0.8f), (4, 8))
            .Box(Dark, (6, 8), (0.8f, 4), (4.6f, 6))
            .Box(Black, (0, 14), (3.4f, 13), (6, 7.4f)).On(Front, Text)
            .Box(Grey, (2, 12), (4.4f, 11.6f), (5, 6)).On(Back, Vent)
            .Box(Dark, (1.5f, 11), (0, 0.8f), (10, 14)).On(Top, Keys)
            .Box(White, (12.2f, 14), (0, 0.9f), (10.8f, 13.6f))
            .Box(Red, (12.9f, 13.3f), (0.9f, 1.1f), (12.4f, 13.2f)),

        ["grill"] = new BoxModel()
            .Legs(DarkSteel, (1.5f, 13), (3, 14), 8, 1.4f)
            .Box(Oak, (1.8f, 12.7f), (2.4f, 3.2f), (4.4f, 12.6f))
            .Box(Red, (1, 13.5f), (8, 9.4f), (2.5f, 14.5f))
            .Box(Red, (1, 13.5f), (9.4f, 13), (2.5f, 3.7f))
            .Box(Red, (1, 13.5f), (9.4f, 13), (13.3f, 14.5f))
            .Box(Red, (1, 2.2f), (9.4f, 13), (3.7f, 13.3f))
            .Box(Red, (12.3f, 13.5f), (9.4f, 13), (3.7f, 13.3f))
            .Box(Embers, (2.2f, 12.3f), (9.4f, 11.4f), (3.7f, 13.3f))
            .Repeat(5, new Vector3(2, 0, 0), grill => grill.Box(Steel, (2.9f, 3.5f), (12.4f, 13), (3.7f, 13.3f)))
            .Box(Plain(0x9A4526), (3.2f, 8.2f), (13, 14.4f), (4.6f, 6.2f))
            .Box(Plain(0x9A4526), (3.2f, 8.2f), (13, 14.4f), (7.2f, 8.8f))
            .Box(Plain(0x6E3019), (6.6f, 11.4f), (13, 14), (9.8f, 12.8f))
            .Box(Oak, (13.5f, 16), (11.6f, 12.4f), (3.4f, 13.6f))
            .Box(Steel, (4, 10.5f), (10.4f, 11.2f), (14.5f, 15.4f)),

        ["printer"] = new BoxModel()
            .Box(Dark, (1.5f, 14.5f), (0, 1), (2.5f, 12.5f))
            .Box(White, (1, 15), (1, 8), (2, 13))
            .Box(Grey, (2, 14), (8, 9), (3, 12)).On(Top, Vent)
            .Box(Black, (3, 13), (3, 4.6f), (13, 13.2f))
            .Box(Paper, (4, 12), (3.2f, 3.5f), (13.2f, 16))
            .Box(Paper, (4, 12), (9, 14), (3.4f, 3.8f)).Turn(Vector3.UnitX, -18, new Vector3(8, 9, 3.6f))
            .Box(Dark, (1.6f, 5), (5.6f, 7.4f), (13, 13.4f)).On(Front, Switches)
            .Box(Lamp(0x4FB94A), (13, 14), (6.2f, 7.2f), (13, 13.3f)),

        ["park_bench_single"] = new BoxModel { Cells = BoxModel.Tall }
            .Box(DarkSteel, (0.8f, 2.2f), (0, 9.8f), (12, 13.6f))
            .Box(DarkSteel, (13.8f, 15.2f), (0, 9.8f), (12, 13.6f))
            .Box(DarkSteel, (0.8f, 2.2f), (0, 20), (2, 3.4f))
            .Box(DarkSteel, (13.8f, 15.2f), (0, 20), (2, 3.4f))
            .Box(DarkSteel, (0.8f, 2.2f), (8.4f, 9.8f), (3.4f, 12))
            .Box(DarkSteel, (13.8f, 15.2f), (8.4f, 9.8f), (3.4f, 12))
            .Repeat(4, new Vector3(0, 0, 2.8f), bench => bench.Box(Oak, (0, 16), (9.8f, 10.88f), (3.6f, 6)))
            .Repeat(3, new Vector3(0, 2.9f, 0), bench => bench.Box(Oak, (0, 16), (12.2f, 14.6f), (3.4f, 4.4f)))
            .Box(DarkSteel, (0.6f, 2), (14, 15), (4.4f, 14))
            .Box(DarkSteel, (14, 15.4f), (14, 15), (4.4f, 14))
            .Box(DarkSteel, (0.7f, 1.9f), (10.88f, 14), (12.6f, 13.6f))
            .Box(DarkSteel, (14.1f, 15.3f), (10.88f, 14), (12.6f, 13.6f)),

        ["grand_chair"] = new BoxModel { Cells = BoxModel.Tall }
            .Box(Brass, (0.5f, 15.5f), (0, 1.6f), (0.5f, 15.5f))
            .Box(DarkOak, (1.2f, 14.8f), (1.6f, 7), (1.2f, 14.8f))
            .Cushion(_velvet, (3, 13), (7, 9.6f), (4, 14.6f))
            .Box(DarkOak, (1.2f, 3), (7, 13), (4, 13.6f))
            .Box(DarkOak, (13, 14.8f), (7, 13), (4, 13.6f))
            .Box(Brass, (0.9f, 3.3f), (13, 14.2f), (4, 14.6f))
            .Box(Brass, (12.7f, 15.1f), (13, 14.2f), (4, 14.6f))
            .Box(DarkOak, (1.2f, 14.8f), (7, 26), (1.2f, 4))
            .Box(_velvet, (3.4f, 12.6f), (10.6f, 24), (4, 4.8f))
            .Box(Brass, (0.8f, 15.2f), (26, 27.4f), (0.9f, 4.3f))
            .Box(Brass, (5.4f, 10.6f), (27.4f, 29), (1.4f, 3.8f))
            .Box(Red, (7, 9), (27.6f, 28.8f), (3.8f, 4.4f))
            .Box(Brass, (1, 3), (27.4f, 29.6f), (1.4f, 3.6f))
            .Box(Brass, (13, 15), (27.4f, 29.6f), (1.4f, 3.6f)),
    };
}
