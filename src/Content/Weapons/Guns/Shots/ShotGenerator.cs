using static Quorvanel.Content.PixelPaint;
using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>Generates the models of projectiles and casings, and the muzzle flashes.</summary>
internal static class ShotGenerator
{
    /// <summary>
    /// The size of a grenade in flight and in first person, relative to the one that other players see in the hand. That one
    /// is larger, or nobody would see it.
    /// </summary>
    public const float GrenadeSize = 0.7f;

    private static readonly PixelPaint _redHull = Plain(0xD8392E);

    /// <summary>
    /// The drawings of projectiles and casings around the origin. Casings are slightly larger than real ones, so that players
    /// can see them.
    /// </summary>
    private static readonly (ShotModel Shot, float PixelSize, PixelDrawing Drawing)[] _all =
    [
        (ShotModel.Rocket, GunGenerator.PixelSize, new PixelDrawing().With(HeavyArms.Rocket, x: -40, y: -9)
            .Shape(Steel, "-11,1 -14,5 -8,2", 1).Shape(Steel, "-11,-1 -14,-5 -8,-2", 1)),
        (ShotModel.Grenade, GunGenerator.PixelSize * GrenadeSize, HeavyArms.GrenadeBody),
        (ShotModel.PistolCasing, 0.0045f, new PixelDrawing().Barrel(Brass, -2, 2, 0).Trim(Copper, "-2,-1 -2,1")),
        (ShotModel.RifleCasing, 0.0045f, new PixelDrawing().Barrel(Brass, -4, 2, 0).Box(Gold, 3, 0, 4, 0, 1)
            .Trim(Copper, "-4,-1 -4,1")),
        (ShotModel.Shell, 0.007f, new PixelDrawing().Barrel(_redHull, -1, 4, 0).Box(Brass, -4, -1, -2, 1)),
    ];

    public static void Make(AssetFolder assets)
    {
        foreach (var (shot, pixelSize, drawing) in _all)
        {
            var relief = new Relief(drawing, PixelGrid.Gun);
            var texture = relief.Paint();
            texture.SpreadColors();
            var model = new ReliefModel(relief, pixelSize) { Yaw = GunGenerator.Forward }.Build(GunTable.Folder, shot.ToString());
            assets.Write(ShotModels.PathOf(shot), CompressedRecord.Encode(model));
            assets.Write($"{ShotModels.PathOf(shot)}.png", texture.ToPng());
        }
        assets.Write($"{MuzzleFlashShape.Path}.png", FlashTextures.Draw().ToPng());
    }
}
