namespace Quorvanel;

/// <summary>A skin of the player's own, kept as a file in his folder.</summary>
public sealed class ItemSkinCustomized : ItemSkin
{
    /// <summary>How many changes the editor may make without the file being written.</summary>
    private const int MaxUnsavedChanges = 10;

    public ItemSkinCustomized(string mob, Texture skin)
        : base(mob, skin.Name, skin) =>
        icon = CutIcon() ?? VETexture.TextureFromFile(IconPath, limitSize: true) ?? CreateIconFile();

    /// <summary>The editor's changes since the file was last written.</summary>
    public int changes_count { get; private set; }

    private string SkinPath => Path.Combine(GetPathSkins(mob), $"{name}.png");
    private string IconPath => Path.Combine(GetPathSkinIcons(mob), $"{name}.png");

    public static string GetPathSkins(string mob) => Path.Combine(VEPlayerData.SessionPath, "skins", mob.ToLowerInvariant());

    public static string GetPathSkinIcons(string mob) =>
        Path.Combine(VEPlayerData.SessionPath, "skins_icons", mob.ToLowerInvariant());

    /// <summary>Shows what the editor has just painted, and writes the file now and then.</summary>
    public void ApplyChanging()
    {
        skin.Apply();
        if (++changes_count > MaxUnsavedChanges)
            WriteChanges();
    }

    /// <summary>Writes the file at once, and makes the icon anew.</summary>
    public void SaveSkinToDisk()
    {
        WriteChanges();
        icon = CutIcon() ?? CreateIconFile();
    }

    internal void WriteFile() => PlayerFile.TryWriteBytes(SkinPath, Images.EncodePng(skin));

    internal void DeleteFiles()
    {
        PlayerFile.TryDelete(SkinPath);
        PlayerFile.TryDelete(IconPath);
    }

    private void WriteChanges()
    {
        changes_count = 0;
        if (mob == PlayerKind)
            VEPlayerData.Items.SetSkinUpdatedTime(name);
        WriteFile();
    }

    private Texture? CreateIconFile()
    {
        var image = CreateSkinIconFromModel();
        if (image == null)
            VELogger.Log("Create skin icon failed. {0}, {1}", mob, name);
        else
            PlayerFile.TryWriteBytes(IconPath, Images.EncodePng(image));
        return image;
    }
}
