namespace Quorvanel;

/// <summary>A map that is kept in files. It was cut out of a larger world, so that its own corner lies near the origin.</summary>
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

    /// <summary>Its bounds in the world it was cut from.</summary>
    public readonly Vector3i rawMinBlock;
    public readonly Vector3i rawMaxBlock;

    /// <summary>How far it was moved; always by whole chunks.</summary>
    public readonly Vector3i deltaBlockPos;

    /// <summary>The picture of the map, once it is loaded.</summary>
    public Texture? icon;

    public Vector3i Dimension => rawMaxBlock - rawMinBlock + Vector3i.one;

    public virtual string IconPath => Path.Combine(Folders.Assets, "Maps", gameId, mapName, "Icon.jpg");

    public virtual string DataPath => Path.Combine(Folders.Assets, "Maps", gameId, mapName, "data.bin");

    /// <summary>The cell that a raw position of a game stands for.</summary>
    public Vector3i FromRaw(Vector3i raw) => raw - Vector3i.up * MapCell.RawRows - deltaBlockPos;

    /// <summary>Loads <see cref="icon"/> while the game goes on. It stays null if the picture can't be read.</summary>
    public virtual IEnumerator<Wait> DoLoadIcon() => DoLoadIcon(() => VETexture.TextureFromFile(IconPath));

    /// <param name="read">Runs on another thread.</param>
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
                Log.Warning($"The picture of the map {mapName} can't be read: {failure.Message}");
                return null;
            }
        });
        yield return Wait.For(reading);
        // Photographs are shown smaller than they are.
        reading.Result?.Filter = TextureFilter.Smooth;
        icon ??= reading.Result;
    }
}
