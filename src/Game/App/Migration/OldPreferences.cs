namespace Quorvanel;

/// <summary>
/// Early versions stored what the player owned in the preferences, some of it under names that have changed since.
/// </summary>
public static class OldPreferences
{
    private const string Migrated = "MIGRATED_5_0";
    private const string Creature = "EquipedMobOther";

    private static readonly (string Old, string New)[] _renamedPets =
        [("Creeper", "Ostriche"), ("Blaze", "Turtle"), ("EnderMite", "Hedgehog")];

    /// <summary>The names of creatures that became humans.</summary>
    private static readonly string[] _citizens =
    [
        "Biker", "Cheerleader", "Clown", "Emo", "Footballer", "Grandma", "Grandpa", "Hippie",
        "Luchador", "Mountie", "Nerd", "Prisoner", "Racer", "Runner", "ShopKeeper", "Tourist",
    ];

    /// <summary>Renames old entries of the preferences to their present names. A second call changes nothing.</summary>
    public static void MigrateDataTo5_0()
    {
        Replace(Creature, "Rabbit", "Villager");
        Rename("Guardian", "Peacock", Creature);
        foreach (var (old, name) in _renamedPets)
            Rename(old, name, Creature, "EquipedPet", "EquipedPetOther");

        if (Preferences.Get(Migrated, 0) != 0)
            return;
        foreach (var citizen in _citizens.Where(citizen => IsOwned($"Citizen{citizen}")))
            Preferences.Set($"HM_{citizen}", 1);
        Preferences.Set(Migrated, 1);
    }

    private static bool IsOwned(string kind) => Preferences.Get($"Available_{kind}", 0) > 0;

    private static void Rename(string old, string name, params string[] choices)
    {
        if (IsOwned(old))
            Preferences.Set($"Available_{name}", 1);
        foreach (var choice in choices)
            Replace(choice, old, name);
    }

    private static void Replace(string preference, string old, string value)
    {
        if (Preferences.Get(preference, "") == old)
            Preferences.Set(preference, value);
    }
}
