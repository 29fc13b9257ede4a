namespace Quorvanel.Catalog;

public enum ItemGunCategory { Pistol, Rifle, Heavy, Others }

public enum GunQuality { OneStar, TwoStars, ThreeStars }

public enum MuzzleFlashCategory { None, Heavy, Pistols, Rifles, Shotguns }

/// <summary>Whether a weapon of the shooter modes is fired, swung or thrown.</summary>
public enum GunKind { Firearm, Melee, Grenade }

/// <summary>One row of <see cref="GunTable"/>.</summary>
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

    /// <summary>The name of the model's child that is the loaded projectile, if one can be seen.</summary>
    public string? ProjectilePath { get; init; }

    /// <summary>The key of the name that players read.</summary>
    public string NameKey => $"gun_{Id}";

    /// <summary>Where the <see cref="GunModel"/> and its texture lie among the game's files.</summary>
    public string ModelPath => $"{GunTable.Folder}/prefabs/tpv/{Id}";

    /// <summary>What the first-person model is called.</summary>
    public string FpvPrefabName => $"{Model} - FPSController";

    /// <summary>Where the <see cref="GunFpvModel"/> of a name and its texture lie among the game's files.</summary>
    public static string FpvPathOf(string fpvPrefabName) => $"{GunTable.Folder}/prefabs/fpv/{fpvPrefabName}";
}
