namespace Quorvanel;

/// <summary>
/// A map that is stored in files. It was cut out of a larger world and moved, so that its lowest corner is near the origin.
/// </summary>
public class MapMetaLocal : MapMeta
{
    public MapMetaLocal(string gameId, string mapName, Vector3i rawMinBlock, Vector3i rawMaxBlock) : base(gameId, mapName)
    {
        this.rawMinBlock = rawMinBlock;
        this.rawMaxBlock = rawMaxBlock;
        deltaBlockPos = new Vector3i(rawMinBlock.x & ~Chunk.MaskX, 0, rawMinBlock.z & ~Chunk.MaskZ);
        minBlock = rawMinBlock - deltaBlockPos;
        maxBlock = rawMaxBlock - deltaBlockPos;
    }

    /// <summary>The map's bounds in the world it was cut out of.</summary>
    public readonly Vector3i rawMinBlock;
    public readonly Vector3i rawMaxBlock;

    /// <summary>The distance by which the map was moved. It is always a multiple of the chunk size.</summary>
    public readonly Vector3i deltaBlockPos;

    /// <summary>The map's icon; null until it is loaded.</summary>
    public Texture? icon;

    /// <summary>The size that lists show: on maps where players build, that of the area for it, without the walls around.</summary>
    public virtual Vector3i Dimension => rawMaxBlock - rawMinBlock + Vector3i.one;

    public override bool IsBuiltIn => true;

    public virtual string IconPath => Path.Combine(Folders.Assets, "Maps", gameId, mapName, "Icon.jpg");

    public virtual string DataPath => Path.Combine(Folders.Assets, "Maps", gameId, mapName, "data.bin");

    /// <summary>Converts a raw position, as game data has it, to the map's actual cell.</summary>
    public Vector3i FromRaw(Vector3i raw) => raw - Vector3i.up * MapCell.RawRows - deltaBlockPos;

    /// <summary>Loads <see cref="icon"/> in the background. It stays null if the file can't be read.</summary>
    public virtual IEnumerator<Wait> DoLoadIcon() => DoLoadIcon(() => VETexture.TextureFromFile(IconPath));

    /// <param name="read">Reads the icon. It runs on another thread.</param>
    protected IEnumerator<Wait> DoLoadIcon(Func<Texture?> read)
    {
        if (icon != null)
            yield break;
        var reading = Task.Run(() =>
        {
            try
            {
                return read();
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"The icon of the map {mapName} can't be read: {failure.Message}");
                return null;
            }
        });
        yield return Wait.For(reading);
        // Screenshots are shown smaller than they are.
        reading.Result?.Filter = TextureFilter.Smooth;
        icon ??= reading.Result;
    }
}
