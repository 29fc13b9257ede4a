using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// Generates the model and texture of each gun and of its projectiles, the atlas of their icons, and a sheet of them.
/// </summary>
internal static class GunGenerator
{
    private const int IconWidth = 256, IconHeight = 128;

    /// <summary>The size of a pixel in metres.</summary>
    public const float PixelSize = 1 / 72f;

    /// <summary>
    /// The angle between the drawing of a gun, which points to the right, and its model, which points forward.
    /// </summary>
    public const float Forward = -90;

    /// <summary>The point on the right side of the gun at which casings are ejected.</summary>
    public static readonly Vector3 Ejector = new Vector3(3, 8, 6) * PixelSize;

    public static void Make(AssetFolder assets)
    {
        var drawings = WeaponChecks.Match(
            GunTable.All.Select(gun => gun.Id), [.. Handguns.All, .. LongGuns.All, .. HeavyArms.All]);
        var baked = GunTable.All.SelectParallel(gun => Bake(gun, drawings[gun.Id]));
        foreach (var (gun, each) in GunTable.All.Zip(baked))
        {
            Write(assets, gun.ModelPath, each.Model, each.Texture);
            Write(assets, GunEntry.FpvPathOf(gun.FpvPrefabName), each.Held.Model, each.Held.Texture);
        }
        FpvSheet.Make(assets, [.. GunTable.All.Zip(baked, (gun, each) => (gun.Id, each.Held.Model, each.Held.Texture))]);
        var icons = GunTable.All.Zip(baked, (gun, each) => (gun.Id, each.Icon)).ToList();
        IconAtlas.Write(assets, GunTable.Folder, icons);
        var shown = icons.Select(each => SpriteArt.Of(each.Id, each.Icon, IconWidth, IconHeight));
        assets.Write("../sheets/guns.png", SpriteSheet.Draw(shown));
        ShotGenerator.Make(assets);
    }

    public static Model3D Build(Relief relief, GunEntry gun) =>
        new ReliefModel(relief, PixelSize) { Yaw = Forward }.Build(GunTable.Folder, gun.Id);

    private static void Write<T>(AssetFolder assets, string path, T model, Pixels texture)
    {
        assets.Write(path, CompressedRecord.Encode(model));
        assets.Write($"{path}.png", texture.ToPng());
    }

    private static (GunModel Model, Pixels Texture, Pixels Icon, (GunFpvModel Model, Pixels Texture) Held) Bake(
        GunEntry gun, PixelDrawing drawing)
    {
        var body = WeaponChecks.Rasterise(gun.Id, drawing, PixelGrid.Gun, grip: (32, 23));
        var model = new GunModel { body = Build(body, gun), muzzle = FindMuzzle(body), ejector = Ejector };
        var loaded = body;
        if (gun.ProjectilePath != null)
        {
            model.projectile = Build(new Relief(HeavyArms.Rocket, PixelGrid.Gun), gun);
            loaded = new Relief(LoadedDrawing(gun, drawing), PixelGrid.Gun);
        }

        var texture = loaded.Paint();
        texture.SpreadColors();
        var parts = new[] { model.body, model.projectile }.OfType<Model3D>();
        var faces = parts.SelectMany(part => ReliefModel.FacesOf(part, texture, Quaternion.Identity)).ToList();
        var icon = WeaponIcon.Draw(faces, new Vector3(1, 0.22f, 0.3f), IconWidth, IconHeight);
        return (model, texture, icon, FpvGenerator.Make(new GunSketch(gun, LoadedDrawing(gun, drawing)), model.muzzle));
    }

    /// <summary>Returns the drawing of a gun with the projectile that sticks out of it, if there is one.</summary>
    private static PixelDrawing LoadedDrawing(GunEntry gun, PixelDrawing drawing) => gun.ProjectilePath == null
        ? drawing
        : new PixelDrawing().With(drawing).With(new PixelDrawing().Part(GunFpvPart.Projectile).With(HeavyArms.Rocket));

    /// <summary>Returns the middle of the foremost column of pixels.</summary>
    private static Vector3 FindMuzzle(Relief body)
    {
        for (var x = body.Grid.Width - 1; ; x--)
        {
            var rows = Enumerable.Range(0, body.Grid.Height).Where(y => body.ThicknessAt(x, y) > 0).ToList();
            if (rows.Count == 0)
                continue;
            var middle = (body.Grid.PointAt(x, rows[0]) + body.Grid.PointAt(x, rows[^1])) / 2;
            return new Vector3(0, middle.Y, middle.X + 0.5f) * PixelSize;
        }
    }
}
