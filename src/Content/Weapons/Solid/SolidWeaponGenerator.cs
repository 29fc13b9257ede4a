using System.Numerics;

namespace Quorvanel.Content;

/// <summary>Generates the model, texture and icon of each solid weapon, and a sheet of them.</summary>
internal static class SolidWeaponGenerator
{
    private const int IconSize = 128;
    private const int Frames = 8;
    private const string Animation = """{ "animation": { "frametime": 2 } }""";

    /// <summary>
    /// The size of a drawing's pixel in blocks. Its 62 units are as long as the diagonal of a flat weapon, which is one block
    /// wide.
    /// </summary>
    private static readonly float _pixelSize = MathF.Sqrt(2) / 64;

    /// <summary>
    /// Tilts the upright model to the diagonal, like the image of a flat weapon, so that both kinds are held alike.
    /// </summary>
    private static readonly Model3DTransform _alongDiagonal =
        new() { position = new(-31 / 64f, -31 / 64f, 0), rotation = new(0, 0, -45), scale = Vector3.One };

    public static void Make(AssetFolder assets)
    {
        var drawings = WeaponChecks.Match(
            SolidWeapons.All.Select(KeyOf), [.. SolidSwords.All, .. SolidTools.All, .. SolidOddities.All]);
        var baked = SolidWeapons.All.SelectParallel(weapon => Bake(weapon, drawings[KeyOf(weapon)]));
        foreach (var (weapon, (model, texture, icon)) in SolidWeapons.All.Zip(baked))
        {
            assets.Write(weapon.ModelPath, CompressedRecord.Encode(model));
            assets.Write($"{model.textures[0].ResourcePath}.png", texture.ToPng());
            assets.Write($"{weapon.IconPath}.png", icon.ToPng());
        }
        var shown = SolidWeapons.All.Zip(
            baked, (weapon, each) => SpriteArt.Of($"{weapon.Id} {weapon.SubName}", each.Icon, IconSize, IconSize));
        assets.Write("../sheets/weapons-solid.png", SpriteSheet.Draw(shown, Tones.Rim));
    }

    private static string KeyOf(SolidWeapon weapon) => $"{weapon.Pack}/{weapon.SubName}";

    private static (Model3D Model, Pixels Texture, Pixels Icon) Bake(SolidWeapon weapon, PixelDrawing drawing)
    {
        var relief = WeaponChecks.Rasterise(weapon.Id, drawing, PixelGrid.Solid, grip: (32, 51));
        var model = new ReliefModel(relief, _pixelSize).Build(weapon.PackFolder, weapon.SubName);
        model.transforms = new() { [Model3DDisplay.thirdperson_righthand] = _alongDiagonal };
        if (drawing.Moves)
        {
            var animation = model.textures[0].animation = new Model3DTextureAnimation();
            animation.Parse(Animation);
        }
        return (model, PaintStrip(relief, drawing.Moves ? Frames : 1), DrawIcon(model, relief.Paint()));
    }

    private static Pixels PaintStrip(Relief relief, int frames)
    {
        var strip = new Pixels(relief.Grid.Width, relief.Grid.Height * frames);
        for (var frame = 0; frame < frames; frame++)
            strip.Put(relief.Paint((float)frame / frames), 0, frame * relief.Grid.Height);
        strip.SpreadColors();
        return strip;
    }

    private static Pixels DrawIcon(Model3D model, Pixels image)
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -MathF.PI / 4);
        var faces = ReliefModel.FacesOf(model, image, turn).ToList();
        return WeaponIcon.Draw(faces, new Vector3(-0.22f, 0.22f, -1), IconSize, IconSize);
    }
}
