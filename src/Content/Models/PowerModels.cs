/*
 * Builds the models of levers, a sprung cushion and a projector once, when the class is first
 * used, and keeps them by name in two dictionaries. The two states of a lever or projector come
 * from one method that takes only what differs, so the rest of the shape stays the same in both.
 * Ranges are given as x, y and z with 16 units to a cell, and a call to On or Turn changes the box
 * added just before it.
 */
using System.Numerics;
using static Quorvanel.Content.BoxFace;
using static Quorvanel.Content.Paints;

namespace Quorvanel.Content;

/// <summary>Models of switches, springs and lights. Each state of a block has a model of its own.</summary>
internal static class PowerModels
{
    private const int On = 0x57D64F;
    private const int Off = 0xB23A2E;
    private const int Beam = 0x57C8F2;

    public static readonly Dictionary<string, BoxModel> Levers = new()
    {
        ["lever"] = Lever(-38, On),
        ["lever_off"] = Lever(38, Off),
    };

    /// <summary>
    /// Four bars at rising heights form one coil, and each copy sits 2.6 higher. The top bar of the
    /// third copy ends at 3.8 + 5.2 = 9, just under the plate at 9.2.
    /// </summary>
    public static readonly Dictionary<string, BoxModel> Gadgets = new()
    {
        ["carpet_orange"] = new BoxModel()
            .Box(DarkSteel, (1, 15), (0, 1.6f), (1, 15))
            .Repeat(3, new Vector3(0, 2.6f, 0), spring => spring
                .Box(Steel, (3.6f, 12.4f), (1.6f, 2.8f), (3.6f, 5.2f))
                .Box(Steel, (3.6f, 12.4f), (2.2f, 3.4f), (10.8f, 12.4f))
                .Box(Steel, (3.6f, 5.2f), (2, 3.2f), (5.2f, 10.8f))
                .Box(Steel, (10.8f, 12.4f), (2.6f, 3.8f), (5.2f, 10.8f)))
            .Box(Dark, (1.6f, 14.4f), (9.2f, 10), (1.6f, 14.4f))
            .Cushion(Cloth(0xF08A2C), (1, 15), (10, 12), (1, 15)),

        ["region_visible"] = Projector(Lamp(Beam), Glass(Beam, 0.45f)),
        ["region_visible_off"] = Projector(Plain(0x3A5163), Glass(0x7F97A8, 0.4f)),
    };

    /// <summary>A large lever on the floor. Its arm leans to the front or back, and a lamp shows its state.</summary>
    private static BoxModel Lever(float degrees, int lamp)
    {
        // The centre of the brass box. Arm and knob turn about this same point by the same angle,
        // or the knob would come off the arm.
        var axle = new Vector3(8, 4, 8);
        return new BoxModel()
            .Box(DarkSteel, (2, 14), (0, 1.4f), (1, 15))
            .Box(Iron, (3, 6), (1.4f, 5), (3, 13))
            .Box(Iron, (10, 13), (1.4f, 5), (3, 13))
            .Box(Lamp(lamp), (3.6f, 5.4f), (5, 5.8f), (9, 12))
            .Box(Lamp(lamp), (10.6f, 12.4f), (5, 5.8f), (9, 12))
            .Box(Paints.Brass, (6, 10), (3.2f, 4.8f), (7.2f, 8.8f))
            .Box(Oak, (7.1f, 8.9f), (3, 12), (7.1f, 8.9f)).Turn(Vector3.UnitX, degrees, axle)
            .Box(Red, (6.3f, 9.7f), (12, 14.6f), (6.3f, 9.7f)).Turn(Vector3.UnitX, degrees, axle);
    }

    /// <summary>
    /// The glass starts at 2.6, just clear of the posts that end at 2.5. On must follow the glass
    /// box directly, since it paints that box's underside with the lamp.
    /// </summary>
    private static BoxModel Projector(Paint lamp, Paint glass) => new BoxModel()
        .Box(DarkSteel, (0, 16), (0, 3), (0, 16))
        .Box(Iron, (1.5f, 14.5f), (3, 5), (1.5f, 14.5f))
        .Repeat(2, new Vector3(13, 0, 0), box => box
            .Box(Steel, (0.5f, 2.5f), (5, 14), (0.5f, 2.5f))
            .Box(Steel, (0.5f, 2.5f), (5, 14), (13.5f, 15.5f)))
        .Box(Steel, (0, 16), (14, 16), (0, 3))
        .Box(Steel, (0, 16), (14, 16), (13, 16))
        .Box(Steel, (0, 3), (14, 16), (3, 13))
        .Box(Steel, (13, 16), (14, 16), (3, 13))
        .Box(lamp, (5.5f, 10.5f), (5, 11), (5.5f, 10.5f))
        .Box(glass, (2.6f, 13.4f), (5, 14), (2.6f, 13.4f)).On(Bottom, lamp);
}
