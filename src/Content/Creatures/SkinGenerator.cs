using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// A skin that comes with the game. The default skin of a creature is the one whose name comes first in the alphabet.
/// </summary>
/// <param name="Fineness">The number of texels for each pixel of the layout, in each direction. Small faces need two.</param>
internal sealed record CreatureSkin(CreatureShape Shape, string Name, Action<SkinArea> Paint, int Fineness = 2)
{
    public Pixels ToPixels()
    {
        var canvas = new SkinCanvas(Shape, Fineness);
        Paint(new SkinArea(canvas));
        return canvas.Finish();
    }
}

/// <summary>Generates a family of skins with their icons, and sheets that show them to the people who work on them.</summary>
internal static class SkinGenerator
{
    private const int IconSize = 96;
    private const int ViewSize = 170;

    private static readonly Vector3 _halfFront = new(-0.6f, 0.3f, -1), _halfSide = new(-1, 0.25f, -0.5f);

    private static readonly (string Name, Vector3 Viewer)[] _views =
        [("front", new(0, 0.12f, -1)), ("side", new(-1, 0.12f, 0)), ("back", new(0.6f, 0.4f, 1))];

    public static void Make(AssetFolder assets, string family, IReadOnlyList<CreatureSkin> skins)
    {
        var painted = skins.SelectParallel(skin => new Painted(skin, skin.ToPixels()));
        foreach (var one in painted)
            assets.Write($"MobSkins/{one.Path}.png", one.Image.ToPng());

        // The game cuts the icons of players and capes from their skins.
        var withIcons = painted.Where(one => one.Skin.Shape.Name is not ("Player" or "Cape")).ToList();
        foreach (var (one, icon) in withIcons.Zip(withIcons.SelectParallel(Icon)))
            assets.Write($"MobSkinIcons/{one.Path}.png", icon);

        var firstOfKinds = painted.DistinctBy(one => one.Skin.Shape.Name).ToList();
        WriteSheet(assets, $"{family}-skins", painted.SelectParallel(one => one.Show(one.Skin.Name, _halfFront)));
        WriteSheet(assets, family, firstOfKinds.SelectParallel(AllRound).SelectMany(views => views));
        if (firstOfKinds.TrueForAll(one => one.Skin.Shape is DogBreed))
            WriteSheet(assets, $"{family}-poses", firstOfKinds.SelectParallel(DogPoses).SelectMany(views => views));
    }

    private static byte[] Icon(Painted one) => Portrait(one.Faces(), _halfFront, IconSize).ToPng();

    private static List<SpriteArt> AllRound(Painted one) =>
    [
        one.Show("", _halfFront),
        .. _views.Select(view => one.Show(view.Name, view.Viewer)),
    ];

    private static List<SpriteArt> DogPoses(Painted one)
    {
        var breed = (DogBreed)one.Skin.Shape;
        return [one.Show("sitting", _halfSide, breed.Sitting), one.Show("lying", _halfSide, breed.Prone)];
    }

    /// <summary>Renders a creature, lit from the front whichever side is seen.</summary>
    private static Pixels Portrait(List<TexturedFace> faces, Vector3 viewer, int size)
    {
        var toSun = viewer with { X = viewer.X * 0.5f, Y = 0.9f };
        var light = new Lighting(toSun, Sun: new(0.3f, 0.28f, 0.23f), Sky: new(0.8f, 0.81f, 0.86f));
        return Rasteriser.Render(faces, light, Views.Orthographic(faces, viewer, size, size, margin: 2), size, size);
    }

    private static void WriteSheet(AssetFolder assets, string name, IEnumerable<SpriteArt> views) =>
        assets.Write($"../sheets/creatures-{name}.png", SpriteSheet.Draw(views, Tones.Steel));

    private sealed record Painted(CreatureSkin Skin, Pixels Image)
    {
        public string Path => $"{Skin.Shape.Name}/{Skin.Name}";

        public List<TexturedFace> Faces(IReadOnlyDictionary<string, PartPlacement>? pose = null)
        {
            var texture = new FaceTexture(Image);
            return [.. CreatureFace.AllOf(Skin.Shape, pose).SelectMany(face => face.Wearing(texture, Skin.Shape))];
        }

        public SpriteArt Show(string caption, Vector3 viewer, IReadOnlyDictionary<string, PartPlacement>? pose = null) =>
            SpriteArt.Of($"{Skin.Shape.Name} {caption}", Portrait(Faces(pose), viewer, ViewSize), ViewSize, ViewSize);
    }
}
