namespace Quorvanel;

/// <summary>Brings skins in from the player's own picture files, and out to them. It tells him what goes wrong.</summary>
public static class VEGallery
{
    /// <summary>Of a picture that is loaded, unless the caller allows more.</summary>
    public const int UsualMaxSide = 128;

    private const int MaxFileBytes = 32 << 20;

    private static readonly string[] _endings = ["png"];

    /// <summary>The overlay stands for as long as a file dialog is open.</summary>
    private static bool IsBusy => PanelsManager.GetUIPanel<PanelBlocking>().active;

    /// <summary>Asks where to put a picture, and writes it there as a PNG file.</summary>
    /// <param name="texture">The picture.</param>
    /// <param name="saved">Is called once the file is written.</param>
    public static void SaveTexture(Texture texture, Action? saved = null)
    {
        if (IsBusy)
            return;
        var png = Images.EncodePng(texture);
        PanelsManager.ShowUIPanel<PanelBlocking>();
        Window.Main.ChooseNewFile($"{Guid.NewGuid()}.png", "PNG", _endings, path =>
        {
            PanelsManager.HideUIPanel<PanelBlocking>();
            if (path == null)
                ExplainMissingDialog();
            else if (TryWrite(path, png))
                saved?.Invoke();
        });
    }

    /// <param name="onTexture">Gets the chosen picture, if it can be read and is not too large.</param>
    public static void LoadTexture(Action<Texture> onTexture, int maxSide = UsualMaxSide)
    {
        if (IsBusy)
            return;
        PanelsManager.ShowUIPanel<PanelBlocking>();
        Window.Main.ChooseFile(VELocalization.Get("choose_skin"), _endings, path =>
        {
            PanelsManager.HideUIPanel<PanelBlocking>();
            if (path == null && !ExplainMissingDialog())
                Refuse("picture_no_path");
            else if (path == null)
                return;
            else
                Load(path, maxSide, onTexture);
        });
    }

    /// <summary>Without a dialog the player has chosen nothing, and must know why.</summary>
    private static bool ExplainMissingDialog()
    {
        if (Window.Main.LacksFileDialogs)
            Refuse("no_file_dialog");
        return Window.Main.LacksFileDialogs;
    }

    private static bool TryWrite(string path, byte[] png)
    {
        try
        {
            VEPath.WriteBytes(path, png);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Refuse("picture_not_saved");
            return false;
        }
    }

    private static void Load(string path, int maxSide, Action<Texture> onTexture)
    {
        var bytes = Read(path);
        if (Images.SizeOf(bytes) is var (width, height) && Math.Max(width, height) > maxSide)
            PanelPopupOk.Refuse(VELocalization.Get("picture_too_large", maxSide));
        else if (VETexture.TextureFromBytes(bytes) is not { } texture)
            Refuse("picture_not_loaded");
        else
            onTexture(texture);
    }

    /// <summary>Nothing if the file can't be read, or is too long to be meant.</summary>
    private static byte[] Read(string path)
    {
        try
        {
            return new FileInfo(path).Length is > 0 and <= MaxFileBytes ? File.ReadAllBytes(path) : [];
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return [];
        }
    }

    private static void Refuse(string key) => PanelPopupOk.Refuse(VELocalization.Get(key));
}
