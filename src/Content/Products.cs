/*
 * Lists the steps of the build as data: each entry ties a unique name and its source paths to the
 * method that makes the files. Program hands the list to an AssetBuilder and counts its entries
 * for the final message. Nothing is made while the list is created; the methods run when the
 * builder calls them, possibly at the same time. To add a step, add an entry here, placed by how
 * long it takes.
 */
namespace Quorvanel.Content;

/// <summary>Everything the build makes. The slowest products come first, so that they don't delay its end.</summary>
internal static class Products
{
    /// <summary>
    /// The maps get one product for each plan, and the lambda keeps that plan for the later call. A
    /// slash in the plan's folder becomes a space in the name, so two folders that differ in just
    /// that would clash. Each map also names its plan's own source, so editing one plan doesn't
    /// count as a change to the sources of the others. Two products may name the same file, as both
    /// pieces of music do; a change there makes both again.
    /// </summary>
    public static readonly IReadOnlyList<Product> All =
    [
        new("interface images", ["Interface/Images/ImageFiles.cs"], ImageFiles.Make),
        new("block atlases", ["Tiles/BlockAtlases.cs"], BlockAtlases.Make),
        new("main menu music", ["Music/Songs.cs"], Songs.MakeMainMenu),
        new("xmas title music", ["Music/Songs.cs"], Songs.MakeXmasTitle),
        .. MapPlans.All.Select(plan => new Product(
            $"map {plan.Folder.Replace('/', ' ')}", ["Maps/MapGenerator.cs", plan.Source],
            assets => MapGenerator.Make(assets, plan))),
        new("interface atlas", ["Interface/InterfaceAtlas.cs"], InterfaceAtlas.Make),
        new("extra block atlases", ["Tiles/ExtraAtlases.cs"], ExtraAtlases.Make),
        new("models", ["Models/ModelGenerator.cs"], ModelGenerator.Make),
        new("solid weapons", ["Weapons/Solid/SolidWeaponGenerator.cs"], SolidWeaponGenerator.Make),
        new("guns", ["Weapons/Guns/GunGenerator.cs"], GunGenerator.Make),
        new("flat weapons", ["Weapons/Flat/FlatWeaponGenerator.cs"], FlatWeaponGenerator.Make),
        new("dog skins", ["Creatures/Skins/DogSkins.cs"], DogSkins.Make),
        new("animal skins", ["Creatures/Skins/AnimalSkins.cs"], AnimalSkins.Make),
        new("bird skins", ["Creatures/Skins/BirdSkins.cs"], BirdSkins.Make),
        new("reptile skins", ["Creatures/Skins/ReptileSkins.cs"], ReptileSkins.Make),
        new("drifter skins", ["Creatures/Skins/DrifterSkins.cs"], DrifterSkins.Make),
        new("humanoid skins", ["Creatures/Skins/HumanoidSkins.cs"], HumanoidSkins.Make),
        new("festive skins", ["Creatures/Skins/FestiveSkins.cs"], FestiveSkins.Make),
        new("player skins", ["Creatures/Skins/PlayerSkins.cs"], PlayerSkins.Make),
        new("crew skins", ["Creatures/Skins/PlayerSkins.cs"], PlayerSkins.MakeCrew),
        new("capes and banners", ["Creatures/Skins/ClothSkins.cs"], ClothSkins.Make),
        new("humans", ["Figures/HumanGenerator.cs"], HumanGenerator.Make),
        new("pets", ["Figures/PetGenerator.cs"], PetGenerator.Make),
        new("motion sheets", ["Figures/MotionSheets.cs"], MotionSheets.Make),
        new("armor", ["Items/Armor/ArmorGenerator.cs"], ArmorGenerator.Make),
        new("albums", ["Items/Paintings/AlbumGenerator.cs"], AlbumGenerator.Make),
        new("carts", ["Items/CartGenerator.cs"], CartGenerator.Make),
        new("dance floors", ["BlockParty/FloorGenerator.cs"], FloorGenerator.Make),
        new("tail icon", ["Items/TailIcon.cs"], TailIcon.Make),
        new("sounds", ["Sounds/SoundGenerator.cs"], SoundGenerator.Make),
        new("effect textures", ["Effects/EffectTextures.cs"], EffectTextures.Make),
        new("shaders", ["Shaders"], ShaderGenerator.Make),
        new("texts", ["Texts"], TextBook.Make),
        new("fonts", ["Fonts.cs"], Fonts.Make),
    ];
}
