using Quorvanel;

namespace VoxelEngine;

/// <content>
/// Saving. The game goes on meanwhile: what is saved is the map as it was when that was asked for. A map whose file could
/// not be written counts as changed again.
/// </content>
public sealed partial class MapManager
{
    private const int IconWidth = 320, IconHeight = 180;

    /// <summary>The player's own map that this one is saved as, if any.</summary>
    private ThirdPartyMapMeta? PlayerMap => meta as ThirdPartyMapMeta ?? (meta as MapMetaRemoteCraftable)?.original;

    /// <summary>Saves the player's own map if it has changed.</summary>
    /// <returns>Whether the file is up to date in the end.</returns>
    public Task<bool> SaveMapDataQuickly()
    {
        if (!hasBlocksChanged || PlayerMap is not { } playerMap)
            return Task.FromResult(true);
        return Write(playerMap, CopyToSave());
    }

    /// <summary>The same, changed or not.</summary>
    public Task<bool> SaveMapDataQuicklyForce()
    {
        hasBlocksChanged = true;
        return SaveMapDataQuickly();
    }

    /// <summary>
    /// Saves the player's own map with a new picture of it, and his other data. Guarded doors are shut in the file.
    /// </summary>
    /// <returns>Whether the file is up to date in the end.</returns>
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

    /// <summary>The map as bytes for a game to send on, packed small on another thread; null when nothing has changed.</summary>
    public Task<byte[]>? SaveMapDataQuicklyToBytes()
    {
        if (!hasBlocksChanged)
            return null;
        var copy = CopyToSave();
        return Task.Run(() => Records.EncodeLZMA(copy));
    }

    /// <summary>The map as it is now. It will begin where the player stands, unless that is outside of it.</summary>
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
        if (meta is MapMetaRemoteCraftable shared)
            playerMap.data.logic = shared.logicProperties;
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
