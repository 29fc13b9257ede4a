namespace Quorvanel.Catalog;

public enum ItemGunCategory { Pistol, Rifle, Heavy, Others }

public enum GunQuality { OneStar, TwoStars, ThreeStars }

public enum MuzzleFlashCategory { None, Heavy, Pistols, Rifles, Shotguns }

/// <summary>Whether a weapon of the shooter modes is fired, swung or thrown.</summary>
public enum GunKind { Firearm, Melee, Grenade }

/// <summary>A gun, grenade or melee weapon: a row of <see cref="GunTable"/>.</summary>
public sealed record GunEntry(
    string Id, GunFamily Family, string Model, ItemGunCategory Category, int Price, GunQuality Quality,
    MuzzleFlashCategory Flash, commonSettings Common, accuracySettings Accuracy, kickbackSettings Kickback)
{
    public GunKind Kind => Family switch
    {
        GunFamily.Melee => GunKind.Melee,
        GunFamily.Grenade => GunKind.Grenade,
        _ => GunKind.Firearm,
    };

    /// <summary>The name of the model's part that is the loaded projectile, if one is visible.</summary>
    public string? ProjectilePath { get; init; }

    /// <summary>The key of the gun's name among the game's texts.</summary>
    public string NameKey => $"gun_{Id}";

    /// <summary>The path of the gun's <see cref="GunModel"/> and its texture among the game's files.</summary>
    public string ModelPath => $"{GunTable.Folder}/prefabs/tpv/{Id}";

    /// <summary>The name of the gun's first-person model.</summary>
    public string FpvPrefabName => $"{Model} - FPSController";

    /// <summary>Returns the path of a <see cref="GunFpvModel"/> and its texture among the game's files.</summary>
    public static string FpvPathOf(string fpvPrefabName) => $"{GunTable.Folder}/prefabs/fpv/{fpvPrefabName}";
}
