namespace Quorvanel.Content;

/// <summary>Everything the build makes, longest work first.</summary>
internal static class Products
{
    public static readonly IReadOnlyList<Product> All =
    [
        new("interface pictures", ["Interface/Pictures/PictureFiles.cs"], PictureFiles.Make),
        new("block atlases", ["Tiles/BlockAtlases.cs"], BlockAtlases.Make),
        new("main menu music", ["Music/Songs.cs"], Songs.MakeMainMenu),
        new("xmas title music", ["Music/Songs.cs"], Songs.MakeXmasTitle),
        .. MapPlans.All.Select(plan => new Product(
            $"map {plan.Folder.Replace('/', ' ')}", ["Maps/MapMaker.cs", plan.Source],
            assets => MapMaker.Make(assets, plan))),
        new("interface atlas", ["Interface/InterfaceAtlas.cs"], InterfaceAtlas.Make),
        new("extra block atlases", ["Tiles/ExtraAtlases.cs"], ExtraAtlases.Make),
        new("models", ["Models/ModelMaker.cs"], ModelMaker.Make),
        new("solid weapons", ["Weapons/Solid/SolidWeaponMaker.cs"], SolidWeaponMaker.Make),
        new("guns", ["Weapons/Guns/GunMaker.cs"], GunMaker.Make),
        new("shots", ["Weapons/Guns/Shots/ShotMaker.cs"], ShotMaker.Make),
        new("flat weapons", ["Weapons/Flat/FlatWeaponMaker.cs"], FlatWeaponMaker.Make),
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
        new("humans", ["Figures/HumanMaker.cs"], HumanMaker.Make),
        new("pets", ["Figures/PetMaker.cs"], PetMaker.Make),
        new("motion sheets", ["Figures/MotionSheets.cs"], MotionSheets.Make),
        new("armor", ["Items/Armor/ArmorMaker.cs"], ArmorMaker.Make),
        new("albums", ["Items/Paintings/AlbumMaker.cs"], AlbumMaker.Make),
        new("carts", ["Items/CartMaker.cs"], CartMaker.Make),
        new("dance floors", ["BlockParty/FloorMaker.cs"], FloorMaker.Make),
        new("tail icon", ["Items/TailIcon.cs"], TailIcon.Make),
        new("sounds", ["Sounds/SoundMaker.cs"], SoundMaker.Make),
        new("effect pictures", ["Effects/EffectPictures.cs"], EffectPictures.Make),
        new("shaders", ["Shaders"], ShaderMaker.Make),
        new("texts", ["Texts"], TextBook.Make),
        new("fonts", ["Fonts.cs"], Fonts.Make),
    ];
}
