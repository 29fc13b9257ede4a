using static Quorvanel.Content.PixelPaint;
using static Quorvanel.Content.Swatches;

namespace Quorvanel.Content;

/// <summary>Writes what flies out of guns, and the flashes before their muzzles.</summary>
internal static class ShotGenerator
{
    /// <summary>Others see a grenade larger than it is in the hand, or they would not see it.</summary>
    public const float GrenadeSize = 0.7f;

    private static readonly PixelPaint _redHull = Plain(0xD8392E);

    /// <summary>Drawn around the origin. Casings are a little larger than life, or nobody would see them.</summary>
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
