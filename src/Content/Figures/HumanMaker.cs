/*
 * Makes the "humans" assets by handing each outfit to FigureMaker with a callback that poses it
 * standing.
 */
using System.Numerics;

namespace Quorvanel.Content;

internal static class HumanMaker
{
    public static void Make(AssetFolder assets) => FigureMaker.Make(
        assets, "humans", Outfits.All(), new Vector3(-0.4f, 0.2f, 1),
        (human, placement) => human.Posed(Stance.Stand.Feet(0.4f).Arms(ArmPose.Arm(6, 12, 18)), placement));
}
