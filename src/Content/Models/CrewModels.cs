/*
 * Builds one lying body for each suit in SpaceshipCrew.Suits; the shape is the same and just the
 * suit's cloth differs. The table is filled once, before its first use, and a colour listed twice
 * would make ToDictionary throw there. Fallen adds trunk, limbs, head and eyes as a chain in which
 * Turn follows its box at once, since it reaches only the last one.
 */
using System.Numerics;
using static Quorvanel.Content.Paints;

namespace Quorvanel.Content;

/// <summary>Models of the spaceship's crew who were killed. They lie on their backs, with the head towards the back.</summary>
internal static class CrewModels
{
    public static readonly Dictionary<string, BoxModel> All =
        SpaceshipCrew.Suits.ToDictionary(suit => $"CrewBody_color_{suit.Color}", suit => Fallen(Cloth(suit.Paint)));

    private static BoxModel Fallen(Paint suit)
    {
        var (leftHip, rightHip) = (new Vector3(6.2f, 2, 4.4f), new Vector3(9.8f, 2, 4.4f));
        var (leftShoulder, rightShoulder) = (new Vector3(4.4f, 2, 14), new Vector3(11.6f, 2, 14));
        // Null cells skip the extent check in Faces, which a body from about z -6 to 23 would
        // fail. Both boxes of a limb turn by the same angle about the same joint, so they stay
        // joined: the left arm ends 9.8 from its shoulder and swings 9.8 * sin 52° = 7.7 towards
        // lower x.
        var body = new BoxModel { Cells = null }
            .Box(DarkSteel, (5.4f, 10.6f), (0.1f, 1.2f), (6, 14))
            .Box(suit, (4.4f, 11.6f), (1.2f, 4.8f), (4.4f, 15.2f))
            .Box(Grey, (4.2f, 11.8f), (1.1f, 5), (4.6f, 6))
            .Box(White, (5.4f, 8), (4.8f, 5.1f), (10.4f, 12.6f))
            .Box(Red, (8.6f, 9.8f), (4.8f, 5.2f), (11, 12.2f))
            .Box(suit, (4.6f, 8.1f), (0.3f, 3.7f), (-4.2f, 4.3f)).Turn(Vector3.UnitY, 12, leftHip)
            .Box(Grey, (4.5f, 8.2f), (0.2f, 4.6f), (-6.6f, -4.2f)).Turn(Vector3.UnitY, 12, leftHip)
            .Box(suit, (8, 11.5f), (0.35f, 3.75f), (-4.2f, 4.2f)).Turn(Vector3.UnitY, -20, rightHip)
            .Box(Grey, (7.9f, 11.6f), (0.25f, 4.65f), (-6.6f, -4.2f)).Turn(Vector3.UnitY, -20, rightHip)
            .Box(suit, (1.2f, 4.3f), (0.4f, 3.6f), (6.4f, 15)).Turn(Vector3.UnitY, 52, leftShoulder)
            .Box(White, (1.1f, 4.4f), (0.3f, 3.7f), (4.2f, 6.4f)).Turn(Vector3.UnitY, 52, leftShoulder)
            .Box(suit, (11.7f, 14.8f), (0.45f, 3.65f), (6.4f, 15)).Turn(Vector3.UnitY, -118, rightShoulder)
            .Box(White, (11.6f, 14.9f), (0.35f, 3.75f), (4.2f, 6.4f)).Turn(Vector3.UnitY, -118, rightShoulder)
            .Box(suit, (4.2f, 11.8f), (0, 7), (15.3f, 23))
            .Box(Steel, (4.8f, 11.2f), (7, 7.5f), (16.6f, 21.6f))
            .Box(Plain(0x9FE3F5), (5.3f, 10.7f), (7.5f, 7.8f), (17.1f, 21.1f));
        foreach (var x in new[] { 6.7f, 9.3f })
        {
            var eye = new Vector3(x, 8, 19.4f);
            // The first bar must be turned before the second is added. Tops 0.05 apart keep the
            // crossing bars from flickering.
            body.Box(Black, (x - 0.3f, x + 0.3f), (7.8f, 8), (18.3f, 20.5f)).Turn(Vector3.UnitY, 45, eye)
                .Box(Black, (x - 0.3f, x + 0.3f), (7.8f, 8.05f), (18.3f, 20.5f)).Turn(Vector3.UnitY, -45, eye);
        }
        return body;
    }
}
