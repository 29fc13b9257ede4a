namespace Quorvanel;

/// <summary>Loads skins from the player's own image files, and saves them as such. Errors are shown to the player.</summary>
public static class VEGallery
{
    /// <summary>The maximum width and height of a loaded image, in pixels, unless the caller allows more.</summary>
    public const int DefaultMaxSide = 128;

    private const int MaxFileBytes = 32 << 20;

    private static readonly string[] _endings = ["png"];

    /// <summary>Whether a file dialog is open: the blocking panel is shown exactly that long.</summary>
    private static bool IsBusy => PanelsManager.GetUIPanel<PanelBlocking>().active;

    /// <summary>Asks the player where to save an image, and saves it there as a PNG file.</summary>
    /// <param name="texture">The image to save.</param>
    /// <param name="saved">The callback for when the file is saved.</param>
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

    /// <summary>Asks the player for an image file, and loads it.</summary>
    /// <param name="onTexture">The callback that receives the image, if it can be read and is not too large.</param>
    public static void LoadTexture(Action<Texture> onTexture, int maxSide = DefaultMaxSide)
    {
        if (IsBusy)
            return;
        PanelsManager.ShowUIPanel<PanelBlocking>();
        Window.Main.ChooseFile(VELocalization.Get("choose_skin"), _endings, path =>
        {
            PanelsManager.HideUIPanel<PanelBlocking>();
            if (path != null)
                Load(path, maxSide, onTexture);
            else if (!ExplainMissingDialog())
                Refuse("picture_no_path");
        });
    }

    /// <summary>Returns whether the system has no file dialog. The player is then told why nothing happens.</summary>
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

    /// <summary>Reads a file; returns nothing if it can't be read, or is too long to be an image for the game.</summary>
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
