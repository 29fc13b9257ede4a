/*
 * Makes the "humans" assets by handing each outfit to FigureGenerator with a callback that poses
 * it standing.
 */
using System.Numerics;

namespace Quorvanel.Content;

internal static class HumanGenerator
{
    public static void Make(AssetFolder assets) => FigureGenerator.Make(
        assets, "humans", Outfits.All(), new Vector3(-0.4f, 0.2f, 1),
        (human, placement) => human.Posed(Stance.Stand.Feet(0.4f).Arms(ArmPose.Arm(6, 12, 18)), placement));
}
