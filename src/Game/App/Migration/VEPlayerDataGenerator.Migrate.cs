using static Quorvanel.ModelType;

namespace Quorvanel;

/// <content>
/// Creates the record of a player of an early version, whose data was stored in the preferences and in a few folders beside them.
/// These are only read. Damaged entries are skipped; the rest is still migrated.
/// </content>
public static partial class VEPlayerDataGenerator
{
    private const string CoinsPreference = "PlayerCoins";

    /// <summary>Creates a player's record from the data of an early version, or that of a new player if there is none.</summary>
    /// <param name="path">The folder of the player's own files.</param>
    /// <param name="files">Collects the files that the player has created, which are to be copied to that folder.</param>
    public static VEData Migrate(string path, OlderFiles files)
    {
        var data = Blank();
        // The server rejects players whose id is not a GUID.
        if (Guid.TryParse(Preferences.Get("identify", ""), out _))
            data.identify = Preferences.Get("identify", "");
        data.name = Preferences.Get("NickName", data.name);
        data.points = Preferences.Get("PlayerScore", 0);
        data.coins = Preferences.Get(CoinsPreference, 0);
        data.paintings = Preferences.Get("BlankPaintings", data.paintings);
        data.atlas = Preferences.Get("Atlas", data.atlas);
        data.weapon = Preferences.Get("EquipedWeapon", data.weapon);
        data.weapon_enabled = IsOn("EnableWeapon", fallback: 1);
        data.maps = MigrateAllMaps(files);
        foreach (var region in PanelServers.regions)
            data.pings![region.region] = Preferences.Get($"Ping_{region.region}", VEPlayerData.NoPing);
        MigrateFriends(path, files, data.friends!);
        MigrateMobs(path, files, data.mobs!);
        MigrateProfile(data.profile);
        MigrateTails(files, data.profile.tails_3rd!);
        MigrateItems(data.items);
        MigrateCraftedWeapons(path, files, data.items.weapons!);
        MigrateSettings(data.settings);
        return data;
    }

    private static bool IsOn(string key, int fallback = 0) => Preferences.Get(key, fallback) > 0;

    private static void MigrateProfile(VEDataProfile profile)
    {
        profile.type = Preferences.Get("EquipedMob", "Modern") switch
        {
            "Modern" => Modern,
            "Other" => Creature,
            _ => Classic,
        };
        profile.modern = Preferences.Get("EquipedMobModern", profile.modern!);
        profile.other = Preferences.Get("EquipedMobOther", profile.other!);
        profile.cape = IsOn("EnableCape");
        profile.banner = IsOn("EnableBanner");
        profile.helmet = Preferences.Get("EquipedH", 0);
        profile.chestplate = Preferences.Get("EquipedC", 0);
        profile.legs = Preferences.Get("EquipedL", 0);
        profile.boots = Preferences.Get("EquipedB", 0);
        var scales = Preferences.Get("MobPlayerScales", "");
        profile.scales = VEPlayerData.Profile.GetScalesAsArray(scales) == null ? null : scales;
        profile.mount_enabled = IsOn("EnableMount");
        profile.mount = Preferences.Get("EquipedMount", profile.mount!);
        profile.pet_enabled = IsOn("EnablePet");
        profile.pet = Preferences.Get("EquipedPet", profile.pet!);
        profile.pet_rare = Preferences.Get("EquipedPetRare", profile.pet_rare!);
        profile.pet_dog = Preferences.Get("EquipedPetDog", profile.pet_dog!);
        profile.pet_other = Preferences.Get("EquipedPetOther", profile.pet_other!);
        profile.tail_enabled = IsOn("EnableTail");
        profile.tail = Preferences.Get("EquipedTail", profile.tail);
    }

    private static void MigrateItems(VEDataItems items)
    {
        ForOwned(AtlasesManager.AtlasMetas, pack => $"Bought_{pack.name.Replace(' ', '_')}",
            (pack, _) => items.atlas![pack.id.ToLowerInvariant()] = true);
        ForOwned(ItemAlbumsManager.Albums, album => $"Art-painting{album.id + 1}", (album, _) => items.albums![album.id] = true);
        ForOwned(ItemDefaultArmorsManager.Pieces, piece => CountKey(piece.id), (piece, _) => items.armors![piece.id] = true);
        ForOwned(ItemBlocksManager.Blocks, block => CountKey(block.id, block.subId),
            (block, count) => items.blocks![$"{block.id}_{block.subId}"] = count);
        ForOwned(ItemGunsManager.GunsById.Values, gun => $"GN_{gun.id}", (gun, _) => items.guns![gun.id] = true);
        ForOwned(ItemQuorvanelTimersManager.Timers.Where(timer => !timer.IsFree), timer => CountKey(timer.id),
            (timer, count) => items.timers![timer.id] = count);
        foreach (var human in ItemHumansManager.GetItemHumans())
        {
            if (IsOn($"HM_{human.name}") || IsOn($"Available_Citizen{human.name}"))
                items.humans![human.name.ToLowerInvariant()] = true;
        }
        ForOwned(ItemPetAnimatorsManager.GetItemPets(), pet => $"PA_{pet.name}",
            (pet, _) => items.pets![pet.name.ToLowerInvariant()] = true);
        ForOwned(ItemWeaponsManager.Weapons2D.Concat<ItemWeapon>(ItemWeaponsManager.Weapons3D), weapon => CountKey(weapon.id),
            (weapon, count) => items.weapons![weapon.id] = count);
    }

    private static string CountKey(int id, int subId = 0) => $"ItemCount_{id}_{subId}";

    /// <summary>Calls an action for each item of a catalogue of which the player owns at least one.</summary>
    private static void ForOwned<T>(IEnumerable<T> catalogue, Func<T, string> keyOf, Action<T, int> add)
    {
        foreach (var item in catalogue)
        {
            if (Preferences.Get(keyOf(item), 0) is > 0 and var count)
                add(item, count);
        }
    }
}
