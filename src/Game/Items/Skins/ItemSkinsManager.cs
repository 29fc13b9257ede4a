namespace Quorvanel;

/// <summary>All skins: those of the game, those of the player, and those of the others in his room.</summary>
public static class ItemSkinsManager
{
    /// <summary>Of those that another player in the room has sent, the latest are kept.</summary>
    private const int MaxSkinsOfPlayer = 32;

    /// <summary>Of a picture from a file or another player. One of a few kilobytes can claim any size.</summary>
    private const int MaxSide = 1024;

    private static readonly Dictionary<string, List<ItemSkinSystem>> _skinsSystem = new(StringComparer.OrdinalIgnoreCase);
    private static readonly List<ItemSkinCustomized> _skinsCustomized = [];
    private static readonly Dictionary<string, List<ItemSkinRemote>> _skinsRemote = [];

    /// <summary>A new material each time, with holes where the skin is clear.</summary>
    public static Material SkinMaterial => new(Shaders.LitCutOutOneSided);

    /// <summary>A new material each time, whose colour can make it see-through.</summary>
    public static Material SkinMaterialOpacity => new(Shaders.LitSeeThrough);

    public static Material SkinMaterialWithTexture(Texture? texture) => WithTexture(SkinMaterial, texture);

    /// <param name="bytes">A PNG or JPEG file.</param>
    public static Material SkinMaterialWithTexture(byte[] bytes) =>
        SkinMaterialWithTexture(Images.Decode(bytes, maxSide: MaxSide));

    public static Material SkinMaterialOpacityWithTexture(Texture? texture) => WithTexture(SkinMaterialOpacity, texture);

    /// <summary>Reads the game's own skins, and forgets all others.</summary>
    public static void LoadSkinsSystem()
    {
        ForgetSkins();
        var kinds = ItemMobsManager.Metas.Select(meta => meta.mobName);
        foreach (var (mob, skins) in kinds.AsParallel().Select(mob => (mob, ReadSystemSkins(mob))))
            _skinsSystem[mob] = skins;
    }

    /// <summary>Reads the player's skins from his folder. He is told of a file that is no skin of its kind.</summary>
    public static void LoadSkinsCustomized()
    {
        _skinsCustomized.Clear();
        foreach (var meta in ItemMobsManager.Metas)
        {
            var folder = ItemSkinCustomized.GetPathSkins(meta.mobName);
            if (!Directory.Exists(folder))
                continue;
            foreach (var file in Directory.GetFiles(folder, "*.png").Order(StringComparer.Ordinal))
                LoadSkinCustomized(meta.mobName, file);
        }
    }

    /// <summary>The picture in a file, if it is a skin of the kind. Its size is checked before its pixels are read.</summary>
    public static Texture? DecodeSkin(string? mob, byte[]? bytes) =>
        ItemMobsManager.GetMeta(mob) is { } meta && bytes is { Length: > 0 }
        && Images.SizeOf(bytes) is var (width, height) && meta.IsValidSkin(width, height)
            ? Images.Decode(bytes, maxSide: MaxSide)
            : null;

    /// <summary>Keeps a copy of a picture as a skin of the player; null if it is no skin of that kind.</summary>
    /// <param name="mob">The name of the kind.</param>
    /// <param name="texture">The picture.</param>
    /// <param name="name">Replaces his skin of that name. One is made up in place of what can't name a file.</param>
    public static ItemSkinCustomized? AddSkinCustomized(string mob, Texture texture, string? name = null)
    {
        if (ItemMobsManager.GetMeta(mob)?.IsValidSkin(texture) != true || Math.Max(texture.Width, texture.Height) > MaxSide)
            return null;
        var copy = new Texture(texture.Width, texture.Height, texture.Pixels.ToArray())
        {
            Name = VEPath.IsPlainName(name) ? name : Guid.NewGuid().ToString(),
        };
        var skin = new ItemSkinCustomized(mob, copy);
        if (_skinsCustomized.RemoveAll(old => old.mob == mob && old.name == skin.name) > 0)
            skin.SaveSkinToDisk();
        else
            skin.WriteFile();
        _skinsCustomized.Add(skin);
        VEPlayerData.Items.SetSkinUpdatedTimeIfNotExist(skin.name);
        VEPlayerData.SavePlayerData(force_update: false);
        return skin;
    }

    /// <summary>Deletes a skin with its files, if it is one of the player's own.</summary>
    public static void DeleteSkinCustomized(ItemSkin skin)
    {
        if (skin is not ItemSkinCustomized own || !_skinsCustomized.Remove(own))
            return;
        own.DeleteFiles();
        if (own.mob != ItemSkin.PlayerKind)
            return;
        VEPlayerData.Items.RemoveSkinUpdatedTime(own.name);
        VEPlayerData.SavePlayerData(force_update: false);
    }

    public static ItemSkin? GetDefaultSkin(string mob) => _skinsSystem.GetValueOrDefault(mob)?.FirstOrDefault();

    /// <summary>Empty for an unknown kind.</summary>
    public static string GetDefaultSkinName(string mob) => GetDefaultSkin(mob)?.name ?? "";

    /// <summary>The game's skins of a kind, then the player's.</summary>
    public static List<ItemSkin> GetAllLocalSkins(string mob) =>
        [.. _skinsSystem.GetValueOrDefault(mob) ?? [], .. _skinsCustomized.Where(skin => skin.mob == mob)];

    public static ItemSkin? GetSkinFromLocal(string mob, string? name) => Find(GetAllLocalSkins(mob), mob, name);

    /// <summary>A skin of the game or of the player, or else one that anybody in the room has sent.</summary>
    public static ItemSkin? GetSkinFromAllAvailable(string mob, string? name) =>
        GetSkinFromLocal(mob, name) ?? Find(_skinsRemote.Values.SelectMany(skins => skins), mob, name);

    /// <summary>The skin that the player chose for a kind. If that is gone, the default one becomes his choice.</summary>
    public static ItemSkin? GetLocalSkin(string mob)
    {
        var chosen = VEPlayerData.GetMobSkin(mob);
        if (GetSkinFromLocal(mob, chosen) is { } skin)
            return skin;
        var wearsCraftedCape = mob == ItemSkin.CapeKind && chosen.StartsWith(ItemCraftedCapesManager.NamePrefix);
        if (!wearsCraftedCape)
            VEPlayerData.SetMobSkin(mob, GetDefaultSkinName(mob));
        return GetDefaultSkin(mob);
    }

    public static ItemSkin? GetRemoteSkin(string player_id, string mob, string name) =>
        Find(_skinsRemote.GetValueOrDefault(player_id) ?? [], mob, name);

    /// <summary>Keeps a skin that a player sent, unless he has sent one of that name before.</summary>
    public static void AddRemoteSkin(string player_id, NetworkMsgSkin skin)
    {
        if (GetRemoteSkin(player_id, skin.mob, skin.name) == null)
            AddOrUpdateRemoteSkin(player_id, skin);
    }

    /// <summary>Keeps a skin that a player sent. Whoever wears an earlier one of that name changes with it.</summary>
    public static void AddOrUpdateRemoteSkin(string player_id, NetworkMsgSkin skin)
    {
        if (string.IsNullOrEmpty(skin.name) || DecodeSkin(skin.mob, skin.bytes) is not { } image)
        {
            VELogger.Log("A skin that {0} sent does not fit its kind.", player_id);
            return;
        }
        if (GetRemoteSkin(player_id, skin.mob, skin.name) is { } held)
        {
            held.skin.Replace(image.Width, image.Height, image.Pixels.ToArray());
            return;
        }
        _skinsRemote.TryAdd(player_id, []);
        if (_skinsRemote[player_id].Count == MaxSkinsOfPlayer)
            _skinsRemote[player_id].RemoveAt(0);
        _skinsRemote[player_id].Add(new ItemSkinRemote(skin.mob, skin.name, image));
    }

    public static void CleanRemoteSkins() => _skinsRemote.Clear();

    public static void CleanRemoteSkinsForPlayer(string? player_id) => _skinsRemote.Remove(player_id ?? "");

    internal static void ForgetSkins()
    {
        _skinsSystem.Clear();
        _skinsCustomized.Clear();
        _skinsRemote.Clear();
    }

    private static ItemSkin? Find(IEnumerable<ItemSkin> skins, string mob, string? name) =>
        skins.FirstOrDefault(skin => skin.mob == mob && skin.name == name);

    private static Material WithTexture(Material material, Texture? texture)
    {
        material.Texture = texture;
        return material;
    }

    private static List<ItemSkinSystem> ReadSystemSkins(string mob) =>
    [
        .. Resources.AllIn($"MobSkins/{mob}", ".png").Select(Resources.Texture).OfType<Texture>()
            .Select(texture => new ItemSkinSystem(mob, texture)),
    ];

    private static void LoadSkinCustomized(string mob, string file)
    {
        var bytes = PlayerFile.TryReadBytes(file);
        if (DecodeSkin(mob, bytes) is not { } texture)
        {
            if (bytes != null)
                RecordFile.PutAside(file);
            PlayerFile.TellUnread(file);
            return;
        }
        texture.Name = Path.GetFileNameWithoutExtension(file);
        var skin = new ItemSkinCustomized(mob, texture);
        if (mob == ItemSkin.PlayerKind)
        {
            PanelCraftSkinUtils.ConvertLegencySkin(skin);
            VEPlayerData.Items.SetSkinUpdatedTimeIfNotExist(skin.name);
        }
        _skinsCustomized.Add(skin);
    }
}
