namespace Quorvanel;

/// <summary>A skin that the player has painted or imported. It is a file in the player's folder.</summary>
public sealed class ItemSkinCustomized : ItemSkin
{
    /// <summary>The maximum number of changes in the editor before the file is saved.</summary>
    private const int MaxUnsavedChanges = 10;

    public ItemSkinCustomized(string mob, Texture skin)
        : base(mob, skin.Name, skin) =>
        icon = CutIcon() ?? VETexture.TextureFromFile(IconPath, limitSize: true) ?? CreateIconFile();

    /// <summary>The number of changes since the file was last saved.</summary>
    public int changes_count { get; private set; }

    private string SkinPath => Path.Combine(GetPathSkins(mob), $"{name}.png");
    private string IconPath => Path.Combine(GetPathSkinIcons(mob), $"{name}.png");

    public static string GetPathSkins(string mob) => Path.Combine(VEPlayerData.SessionPath, "skins", mob.ToLowerInvariant());

    public static string GetPathSkinIcons(string mob) =>
        Path.Combine(VEPlayerData.SessionPath, "skins_icons", mob.ToLowerInvariant());

    /// <summary>Uploads the pixels that the editor has changed, and saves the file after several changes.</summary>
    public void ApplyChanging()
    {
        skin.Apply();
        if (++changes_count > MaxUnsavedChanges)
            WriteChanges();
    }

    /// <summary>Saves the file at once, and updates the icon.</summary>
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
