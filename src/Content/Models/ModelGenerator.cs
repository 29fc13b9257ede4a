using System.Numerics;

namespace Quorvanel.Content;

/// <summary>Generates all block models, and a sheet that shows each with its name to the people who work on them.</summary>
internal static class ModelGenerator
{
    private static readonly ModelPack[] _packs =
    [
        new("Furniture-1.10.2", FurnitureModels.All),
        new("Furniture-6.3.1", HouseModels.All),
        new("ZivuvIdaziviri", SpaceshipModels.All),
        new("Common", PowerModels.Levers),
        new("Furture", PowerModels.Gadgets),
        new("Things", ThingModels.All),
        new("SpaceshipCrew", CrewModels.All),
        new(PlaneShape.ModelPack, PlaneModels.All),
    ];

    public static void Make(AssetFolder assets)
    {
        var portraits = _packs.SelectMany(pack => pack.Make(assets)).Concat(TileModels.Make(assets)).ToList();
        assets.Write("../sheets/models.png", SpriteSheet.Draw(portraits, Tones.Rim));
    }

    /// <summary>Draws a model from above its front corner.</summary>
    public static SpriteArt Show(string name, IEnumerable<TexturedFace> faces)
    {
        const int Size = 200;
        return SpriteArt.Of(name, Rasteriser.Portrait([.. faces], new Vector3(-0.6f, 0.5f, 1), Size, Size), Size, Size);
    }
}
