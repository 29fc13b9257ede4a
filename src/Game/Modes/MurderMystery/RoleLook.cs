namespace Quorvanel;

/// <summary>The texts, the colour and the weapon with which a role is shown.</summary>
/// <param name="Key">The role's name within localization keys.</param>
/// <param name="Color">The colour of the role's texts, as six hexadecimal digits.</param>
/// <param name="WeaponNumber">The id of the role's weapon; null for none.</param>
internal sealed record RoleLook(string Key, string Color, int? WeaponNumber)
{
    /// <summary>The entries for each <see cref="MurderMysteryRole"/>, in the same order.</summary>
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
