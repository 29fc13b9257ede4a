using Quorvanel;

namespace VoxelEngine;

/// <content>
/// Saving the map. The game continues meanwhile, and the file contains the map as it was when saving started. If the file
/// could not be written, the map counts as changed again.
/// </content>
public sealed partial class MapManager
{
    private const int IconWidth = 320, IconHeight = 180;

    /// <summary>The player's own map that this one is saved as, or null.</summary>
    private ThirdPartyMapMeta? PlayerMap => meta as ThirdPartyMapMeta ?? (meta as MapMetaRemoteCraftable)?.original;

    /// <summary>Saves the player's own map if it has changed.</summary>
    /// <returns>Whether the file is up to date afterwards.</returns>
    public Task<bool> SaveMapDataQuickly()
    {
        if (!hasBlocksChanged || PlayerMap is not { } playerMap)
            return Task.FromResult(true);
        return Write(playerMap, CopyToSave());
    }

    /// <summary>Saves the player's own map, even if it has not changed.</summary>
    public Task<bool> SaveMapDataQuicklyForce()
    {
        hasBlocksChanged = true;
        return SaveMapDataQuickly();
    }

    /// <summary>
    /// Saves the player's own map with a new icon, and the player's other data. Guarded doors are closed in the file.
    /// </summary>
    /// <returns>Whether the file is up to date afterwards.</returns>
    public Task<bool> SaveMapDataFully()
    {
        if (PlayerMap is not { } playerMap)
            return Task.FromResult(true);
        if (Map.Players?.TakeScreenshot(IconWidth, IconHeight) is { } image)
            WriteIcon(playerMap, image);

        var copy = CopyToSave();
        DoorGuardBlockController.CloseAllDoorsWithGuard(copy);
        var written = Write(playerMap, copy);
        playerMap.data.updated = DateTime.Now;
        VEPlayerData.SavePlayerData(force_update: true);
        return written;
    }

    /// <summary>
    /// Serializes the map for a game to send, and compresses it on another thread. Returns null when nothing has changed.
    /// </summary>
    public Task<byte[]>? SaveMapDataQuicklyToBytes()
    {
        if (!hasBlocksChanged)
            return null;
        var copy = CopyToSave();
        return Task.Run(() => Records.EncodeLZMA(copy));
    }

    /// <summary>Copies the current map. The player's position becomes the spawn point, unless it is outside the map.</summary>
    private Map CopyToSave()
    {
        if (Map.Players?.Local is var (place, view)
            && (PlayerMap ?? meta as MapMetaCraftable)?.IsValidPosition(place) != false)
        {
            map.spawnPosition = place;
            map.spawnForward = view;
        }
        var copy = map.Copy();
        copy.DropUnplacedArtifacts();
        return copy;
    }

    private async Task<bool> Write(ThirdPartyMapMeta playerMap, Map copy)
    {
        hasBlocksChanged = false;
        // The places of the banners belong to the player's record, which this saves.
        if (meta is MapMetaRemoteCraftable shared && shared.LogicText != playerMap.LogicText)
            playerMap.LogicText = shared.LogicText;
        var written = RecordFile.WriteLater(playerMap.DataPath, copy);
        VEPersistent.instance.StartTask(PlayerFile.ReportIfUnwritten(written));
        if (await written)
            return true;
        hasBlocksChanged = true;
        return false;
    }

    private static void WriteIcon(ThirdPartyMapMeta playerMap, Texture image)
    {
        playerMap.icon = image;
        AtomicFile.WriteLater(playerMap.EncodedIconPath, () => playerMap.EncodeIcon(Images.EncodeJpeg(image)));
    }
}
