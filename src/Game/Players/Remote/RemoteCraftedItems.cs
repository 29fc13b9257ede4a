namespace Quorvanel;

/// <summary>
/// The items that another player has built of voxels. Their meshes are baked on the thread pool, one profile at a time. If
/// several more arrive meanwhile, only the latest is baked.
/// </summary>
internal sealed class RemoteCraftedItems(RemotePlayer player) : ICraftedWear
{
    private NetworkMsgPlayerData? _unread;
    private Task<Baked>? _reading;
    private Baked _baked = new();

    public ItemCraftedWeaponRemote? Weapon => _baked.Weapon;

    public ItemArmor? FindHelmet(int id)
    {
        ItemArmor? builtIn = ItemArmorsManager.GetItemArmorFromSystem(ArmorPart.Helmet, id);
        return builtIn ?? (_baked.Helmet?.id == id ? _baked.Helmet : null);
    }

    public ItemCraftedCape? FindCape(string name) => _baked.Cape?.SkinName == name ? _baked.Cape : null;

    public ItemDeformation? FindBody(string? id) => _baked.Body?.DeformationData.id == id ? _baked.Body : null;

    public ItemSkin? FindSkin(string mob, string? name) =>
        ItemSkinsManager.GetRemoteSkin(player.identify, mob, name)
        ?? ItemSkinsManager.GetSkinFromAllAvailable(mob, name);

    /// <summary>Removes all items, so that the object can be reused for another player.</summary>
    public void Clear()
    {
        _unread = null;
        _reading = null;
        _baked = new Baked();
    }

    public void Receive(NetworkMsgPlayerData profile)
    {
        if (profile is { weaponCustomized: null, helmetCustomized: null, capeCustomized: null, deformationCustomized: null })
            return;
        _unread = new NetworkMsgPlayerData
        {
            weaponCustomized = profile.weaponCustomized ?? _unread?.weaponCustomized,
            helmetCustomized = profile.helmetCustomized ?? _unread?.helmetCustomized,
            capeCustomized = profile.capeCustomized ?? _unread?.capeCustomized,
            deformationCustomized = profile.deformationCustomized ?? _unread?.deformationCustomized,
        };
    }

    /// <summary>Continues the baking, and returns whether new items are ready.</summary>
    public bool Update()
    {
        if (_reading == null && _unread is { } profile)
        {
            _unread = null;
            _reading = BeginReading(_baked, profile);
        }
        if (_reading is not { } read || !read.HasEnded())
            return false;
        _reading = null;
        if (read.IsCompletedSuccessfully)
            _baked = read.Result;
        else
            Log.Error($"Another player's crafted items could not be baked: {read.Exception}");
        return true;
    }

    /// <summary>Starts baking the items of a profile. They replace the previous ones, even if they can't be read.</summary>
    private static Task<Baked> BeginReading(Baked old, NetworkMsgPlayerData profile) => Task.Run(() => new Baked
    {
        Weapon = profile.weaponCustomized is { } weapon ? CraftedItems.ReadWeapon(weapon.id, weapon.bytes) : old.Weapon,
        Helmet = profile.helmetCustomized is { } helmet ? CraftedItems.ReadHelmet(helmet.id, helmet.bytes) : old.Helmet,
        Cape = profile.capeCustomized is { } cape ? CraftedItems.ReadCape(cape.id, cape.bytes) : old.Cape,
        Body = profile.deformationCustomized is { } body ? CraftedItems.ReadBody(body.bytes) : old.Body,
    });

    private sealed class Baked
    {
        public ItemCraftedWeaponRemote? Weapon { get; init; }
        public ItemCraftedHelmetRemote? Helmet { get; init; }
        public ItemCraftedCapeRemote? Cape { get; init; }
        public ItemDeformationRemote? Body { get; init; }
    }
}
