namespace Quorvanel;

/// <summary>Creates the record of a new player.</summary>
public static partial class VEPlayerDataGenerator
{
    /// <summary>Creates the record of a new player with a new id and no items. It shares no objects with other records.</summary>
    public static VEData Blank() => new()
    {
        identify = Guid.NewGuid().ToString(),
        name = $"Player {GameRandom.Shared.Next(1000, 10000)}",
        paintings = 25,
        atlas = "sf",
        weapon = 256,
        weapon_enabled = true,
        reserved_10 = [],
        maps = [],
        pings = [],
        friends = [],
        mobs = [],
        profile = BlankProfile(),
        items = BlankItems(),
        settings = BlankSettings(),
        followings = [],
    };

    /// <summary>Creates the default settings, for new players and for resetting.</summary>
    public static VEDataSettings BlankSettings() => new()
    {
        shortcut_guns = ["P1", "R2", "R6", "O1", ""],
        shortcut_materials = new VEDataMaterial?[VEPlayerData.Settings.SHORTCUT_MATERIALS_COUNT],
        distance = 72,
        fov = 70,
        seneitivity = 0.5f,
        transparent = 0.3f,
        color_single = "FFFF55",
        color_start = "FFFF55",
        color_end = "FFAA55",
        controls = [],
        rooms = [],
    };

    private static VEDataProfile BlankProfile() => new()
    {
        modern = "Biker",
        other = "Villager",
        mount = "Horse",
        pet_rare = "Rooster",
        pet_dog = "Husky",
        pet_other = "Spider",
        pet = "Rooster",
        tail = 30,
        tails_3rd = [],
    };

    private static VEDataItems BlankItems() => new()
    {
        atlas = [], albums = [], armors = [], blocks = [], furnitures = [], guns = [], timers = [],
        humans = [], pets = [], weapons = [], weapons_3rd = [], others_bool = [], others_int = [], skins_3rd = [],
    };
}
