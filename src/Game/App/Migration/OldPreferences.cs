namespace Quorvanel;

/// <summary>
/// Early versions stored what the player owned in the preferences, some of it under names that have changed since. Later ones had
/// the same session on all servers.
/// </summary>
public static class OldPreferences
{
    private const string Migrated = "MIGRATED_5_0";
    private const string Separated = "SESSION_FOR_EACH_SERVER";
    private const string Creature = "EquipedMobOther";

    /// <summary>The entries without the identity of a server.</summary>
    private static readonly KnownServer _shared = new(null);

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

    /// <summary>
    /// Gives each server that the player has met entries of its own, with the same session and folder as before. All changes are
    /// saved at once, so that this happens either completely or not at all.
    /// </summary>
    public static void SeparateServers()
    {
        if (Preferences.Has(Separated))
            return;
        var sessions = new[] { Authentication.SESSION_ID_AUTH, Authentication.SESSION_ID_GUEST };
        var servers = Preferences.Names.Where(name => name.StartsWith(Backend.DeviceKeyPreference, StringComparison.Ordinal))
            .Select(name => new KnownServer(name[Backend.DeviceKeyPreference.Length..])).Prepend(_shared).ToArray();
        // The game was stopped while a guest's folder was moved to a new session.
        var moving = _shared["moving_from"];
        foreach (var server in servers)
        {
            foreach (var entry in sessions.Append(Authentication.SESSION_IGNORE).Where(Preferences.Has))
                server[entry] = _shared[entry];
            foreach (var session in sessions.Select(entry => _shared[entry]).OfType<string>())
            {
                if (VEPlayerData.HasRecord(session))
                    server.SetFolder(session, session);
                else if (moving != null && session == _shared[Authentication.SESSION_ID_GUEST])
                    server.SetFolder(session, moving);
            }
        }
        Preferences.Set(Separated, 1);
        Preferences.SaveNow();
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
