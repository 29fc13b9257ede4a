using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>Generates the atlas of the flat weapons and items, the extruded mesh of each, and a sheet of them.</summary>
internal static class FlatWeaponGenerator
{
    private const int SheetSize = 96;

    public static void Make(AssetFolder assets)
    {
        var drawings = WeaponChecks.Match(
            FlatWeapons.All.Select(KeyOf),
            [.. FlatTools.All, .. FlatSwords.All, .. FlatOddities.All, .. FlatFood.All, .. FlatGoods.All]);
        var icons = FlatWeapons.All.SelectParallel(weapon => (Key: $"{weapon.Id}", Icon: Draw(weapon, drawings[KeyOf(weapon)])));
        var (atlas, places) = IconAtlas.Write(assets, FlatWeapons.Folder, icons);

        var builder = new VEDim2Builder(atlas);
        foreach (var weapon in FlatWeapons.All)
        {
            var place = places[$"{weapon.Id}"];
            var mesh = builder.BuildItemMesh(place.Left, atlas.Height - place.Bottom, place.Width, place.Height);
            assets.Write(FlatWeapons.MeshPath(weapon.Id), VEMeshSerializer.WriteMesh(mesh));
        }
        var shown = FlatWeapons.All.Zip(icons, (weapon, each) => Enlarge($"{weapon.Id} {weapon.Name}", each.Icon));
        assets.Write("../sheets/weapons-flat.png", SpriteSheet.Draw(shown, Tones.Rim));
    }

    /// <summary>
    /// Returns the name under which a weapon is drawn. A material and a currency of bed wars are both called "Diamond".
    /// </summary>
    private static string KeyOf(FlatWeapon weapon) => weapon.Id == WeaponId.Diamond ? "Diamond Currency" : weapon.Name;

    private static Pixels Draw(FlatWeapon weapon, PixelDrawing drawing)
    {
        var (grid, grip) = weapon.Grip switch
        {
            ItemGrip.Handle => (PixelGrid.Diagonal, (6, 25)),
            ItemGrip.Bow => (PixelGrid.Diagonal, (17, 17)),
            _ => (PixelGrid.Upright, (16, 20)),
        };
        return WeaponChecks.Rasterise(weapon.Id, drawing, grid, grip).PaintWithRim();
    }

    private static SpriteArt Enlarge(string name, Pixels icon) => new(name, SheetSize, SheetSize, canvas =>
    {
        using var image = icon.ToImage();
        canvas.Scale((float)SheetSize / icon.Width);
        canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest));
    });
}
