using System.Numerics;
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>The icon of the game's window: a few blocks on a patch of grass.</summary>
internal static class WindowIcon
{
    private const int Size = 128;

    public static Pixels Draw()
    {
        var site = new Site(2, 2, 2).Fill(0, 0, 0, 1, 0, 1, Grass);
        site[0, 1, 0] = Bricks;
        site[1, 1, 0] = OakPlanks;
        site[0, 1, 1] = OakLeaves;
        return Rasteriser.Portrait(SiteFaces.Plain.Of(site), new Vector3(1, 0.8f, 1), Size, Size, margin: 2);
    }
}
