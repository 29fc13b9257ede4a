namespace Quorvanel;

/// <summary>Functions for all kinds of crafted items: loading the player's own, and decoding those of other players.</summary>
public static class CraftedItems
{
    /// <summary>The maximum length of a decompressed record. The largest artifact without its mesh is shorter.</summary>
    public const int MaxSentBytes = 8 << 20;

    public static void LoadAll()
    {
        ItemWeaponsManager.Store.Load();
        ItemCraftedArmorsManager.Store.Load();
        ItemCraftedCapesManager.Store.Load();
        ItemArtifactsManager.Store.Load();
        ItemDeformationsManager.Store.Load();
    }

    public static void ForgetAll()
    {
        ItemWeaponsManager.Store.Forget();
        ItemCraftedArmorsManager.Store.Forget();
        ItemCraftedCapesManager.Store.Forget();
        ItemArtifactsManager.Store.Forget();
        ItemDeformationsManager.Store.Forget();
    }

    /// <summary>Renders the icons of items that were in an editor when the game was killed, one per frame.</summary>
    public static IEnumerator<Wait> DrawMissingIcons()
    {
        ItemCrafted[] items =
        [
            .. ItemWeaponsManager.Weapons3rd.Select(weapon => weapon.Weapon),
            .. ItemCraftedArmorsManager.Helmets3rd.Select(helmet => helmet.Helmet),
            .. ItemCraftedCapesManager.Capes3rd.Select(cape => cape.Cape),
            .. ItemArtifactsManager.Artifacts.Select(artifact => artifact.Artifact),
        ];
        var bodies = ItemDeformationsManager.Deformations3rd;
        Action[] missing =
        [
            .. items.Where(item => item.IsIconMissing).Select(item => (Action)item.DrawIcon),
            .. bodies.Where(body => body.IsIconMissing).Select(body => (Action)body.DrawIcon),
        ];
        foreach (var draw in missing)
        {
            draw();
            yield return Wait.Frame;
        }
    }

    // The following methods decode data from a member of the room, and may run on the thread pool. They return null if the
    // data is refused or nothing would be visible. Meshes in the data are ignored.
    public static ItemCraftedWeaponRemote? ReadWeapon(int id, byte[]? bytes) =>
        ReadMesh(bytes, ItemCraftedWeapon.Size) is { } mesh ? new ItemCraftedWeaponRemote(id, mesh) : null;

    public static ItemCraftedHelmetRemote? ReadHelmet(int id, byte[]? bytes) =>
        ReadMesh(bytes, ItemCraftedHelmet.Size) is { } mesh ? new ItemCraftedHelmetRemote(id, mesh) : null;

    public static ItemCraftedCapeRemote? ReadCape(int id, byte[]? bytes) =>
        ReadMesh(bytes, ItemCraftedCape.Size) is { } mesh ? new ItemCraftedCapeRemote(id, mesh) : null;

    public static ItemDeformationRemote? ReadBody(byte[]? bytes)
    {
        if (Read<ItemCraftedDataDeformation>(bytes, _ => true) is not { } body)
            return null;
        body.Bake();
        foreach (var part in body.body_parts.Values)
            part.mesh?.Prepared();
        return new ItemDeformationRemote(body.int_id, body);
    }

    /// <summary>
    /// Decodes an artifact. An empty one is returned too, without a mesh, so that its placed copies disappear.
    /// </summary>
    public static ItemCraftedData? ReadArtifact(byte[]? bytes)
    {
        var data = Read<ItemCraftedData>(bytes, ItemArtifact.IsArtifact);
        data?.mesh = data.CreateItemCraftedMesh(isArtifact: true)?.Prepared();
        return data;
    }

    private static ItemCraftedMesh? ReadMesh(byte[]? bytes, Vector3i size) =>
        Read<ItemCraftedData>(bytes, data => data.HasSize(size))?.CreateItemCraftedMesh()?.Prepared();

    /// <summary>Decodes a record, or returns null if it is refused.</summary>
    internal static T? Read<T>(byte[]? bytes, Func<T, bool> fits) where T : class
    {
        if (bytes is not { Length: > 0 })
            return null;
        if (Records.PlainLength(bytes) > MaxSentBytes)
            return Refuse("it is too long");
        if (!Records.TryDecode<T>(bytes, "A crafted item", out var record))
            return null;
        return fits(record) ? record : Refuse("it is not of its kind");

        static T? Refuse(string reason)
        {
            Log.Warning($"A crafted item was refused: {reason}.");
            return null;
        }
    }
}
