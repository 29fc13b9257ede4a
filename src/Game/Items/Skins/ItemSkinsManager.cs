namespace Quorvanel;

/// <summary>All skins: those of the game, those of the local player, and those of other players in the room.</summary>
public static class ItemSkinsManager
{
    /// <summary>The maximum number of skins that are stored for another player. Older ones are removed.</summary>
    private const int MaxSkinsOfPlayer = 32;

    /// <summary>
    /// The maximum size of an image from a file or another player. A file of a few kilobytes could
    /// contain an image of any size.
    /// </summary>
    private const int MaxSide = 1024;

    private static readonly Dictionary<string, List<ItemSkinSystem>> _skinsSystem = new(StringComparer.OrdinalIgnoreCase);
    private static readonly List<ItemSkinCustomized> _skinsCustomized = [];
    private static readonly Dictionary<string, List<ItemSkinRemote>> _skinsRemote = [];

    /// <summary>Creates a material that is invisible where the skin is transparent.</summary>
    public static Material SkinMaterial => new(Shaders.LitCutOutOneSided);

    public static Material SkinMaterialWithTexture(Texture? texture) => WithTexture(SkinMaterial, texture);

    /// <summary>Loads the game's own skins, and removes all others.</summary>
    public static void LoadSkinsSystem()
    {
        ForgetSkins();
        var kinds = ItemMobsManager.Metas.Select(meta => meta.mobName);
        foreach (var (mob, skins) in kinds.AsParallel().Select(mob => (mob, ReadSystemSkins(mob))))
            _skinsSystem[mob] = skins;
    }

    /// <summary>Loads the skins in the player's folder. The player gets a message about invalid files.</summary>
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

    /// <summary>
    /// Decodes an image file, or returns null if it is not a skin for the creature. The size is validated
    /// before the pixels are decoded.
    /// </summary>
    public static Texture? DecodeSkin(string? mob, byte[]? bytes) =>
        ItemMobsManager.GetMeta(mob) is { } meta && bytes is { Length: > 0 }
        && Images.SizeOf(bytes) is var (width, height) && meta.IsValidSkin(width, height)
            ? Images.Decode(bytes, maxSide: MaxSide)
            : null;

    /// <summary>Adds a copy of an image to the player's skins. Returns null if it is not a skin for the creature.</summary>
    /// <param name="mob">The name of the creature.</param>
    /// <param name="texture">The image, which is not changed.</param>
    /// <param name="name">
    /// The name, which replaces an existing skin of the player. If it is not a valid file name, a new name is generated.
    /// </param>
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

    /// <summary>Deletes a skin and its files, if it is one of the player's own.</summary>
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

    /// <summary>Returns the name of a creature's default skin, or an empty text for an unknown creature.</summary>
    public static string GetDefaultSkinName(string mob) => GetDefaultSkin(mob)?.name ?? "";

    /// <summary>Returns the skins for a creature: first those of the game, then those of the player.</summary>
    public static List<ItemSkin> GetAllLocalSkins(string mob) =>
        [.. _skinsSystem.GetValueOrDefault(mob) ?? [], .. _skinsCustomized.Where(skin => skin.mob == mob)];

    public static ItemSkin? GetSkinFromLocal(string mob, string? name) => Find(GetAllLocalSkins(mob), mob, name);

    /// <summary>Returns a skin of the game or the player, or else one that another player in the room has sent.</summary>
    public static ItemSkin? GetSkinFromAllAvailable(string mob, string? name) =>
        GetSkinFromLocal(mob, name) ?? Find(_skinsRemote.Values.SelectMany(skins => skins), mob, name);

    /// <summary>
    /// Returns the skin that the player chose for a creature. If it no longer exists, the default skin
    /// becomes the player's choice.
    /// </summary>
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

    public static ItemSkin? GetRemoteSkin(string? player_id, string mob, string? name) =>
        Find(_skinsRemote.GetValueOrDefault(player_id ?? "") ?? [], mob, name);

    /// <summary>
    /// Stores a skin that another player has sent. An earlier one with the same name is updated for everybody who wears it.
    /// </summary>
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
                RecordFile.RenameRefused(file);
            PlayerFile.ReportUnreadable(file);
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
