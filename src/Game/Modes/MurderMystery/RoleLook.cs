namespace Quorvanel;

/// <summary>How a role is shown: its texts, in its colour, and its weapon.</summary>
/// <param name="Key">The part of the keys of its texts that names it.</param>
/// <param name="Color">Six hex digits.</param>
/// <param name="WeaponNumber">Null for one who has none.</param>
internal sealed record RoleLook(string Key, string Color, int? WeaponNumber)
{
    /// <summary>By <see cref="MurderMysteryRole"/>.</summary>
    private static readonly RoleLook[] _table =
    [
        new("inno", "55FF55", null),
        new("murder", "FF5555", WeaponId.DiamondSword),
        new("detective", "55FFFF", WeaponId.Bow),
    ];

    public string Title => VEColors.SingleColorText(VELocalization.Get($"you_are_{Key}_1"), Color);

    public string Reminder => VEColors.SingleColorText(VELocalization.Get($"you_are_{Key}"), Color);

    public string Tips => VELocalization.Get($"{Key}_tips");

    public ItemWeapon? Weapon => WeaponNumber is { } number ? ItemWeaponsManager.GetWeapon(number) : null;

    public static RoleLook Of(MurderMysteryRole role) => _table[(int)role];
}
