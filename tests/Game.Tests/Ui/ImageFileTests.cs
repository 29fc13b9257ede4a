/*
 * Tests saving and loading a picture through VEGallery, with a window whose file dialogs answer at
 * once with one fixed path. Because of that, the result and the message in PanelPopupOk can be
 * read right after each call, without running the scene.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class ImageFileTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly string _path = Path.Combine(Folders.Data, "skin.png");

    public ImageFileTests()
    {
        VELocalization.LoadTexts();
        PanelsManager.instance.InitOtherPanels();
        Window.Main = new DialogWindow(_path);
    }

    private static string? Message => PanelsManager.GetUIPanel<PanelPopupOk>().parameters?[0];

    public void Dispose() => _scene.Dispose();

    [Theory]
    [InlineData(64, 64, null)]
    [InlineData(128, 128, null)]
    [InlineData(129, 64, "picture_too_large")]
    [InlineData(64, 129, "picture_too_large")]
    public void ASavedImageIsReadBackUnlessItIsTooLarge(int width, int height, string? refusal)
    {
        var image = new Texture(width, height);
        // Unequal coordinates and colour parts would reveal swapped axes or channels.
        image[3, 5] = new Color32(10, 20, 30);
        VEGallery.SaveTexture(image);
        Texture? loaded = null;
        VEGallery.LoadTexture(texture => loaded = texture);

        // A side of 128 is still accepted and 129 is not, whichever side it is. A refused picture
        // never reaches the callback, so loaded stays null.
        Assert.Equal(refusal == null ? image[3, 5] : null, loaded?[3, 5]);
        Assert.Equal(refusal == null ? null : VELocalization.Get(refusal, 128), Message);
        Assert.False(PanelsManager.GetUIPanel<PanelBlocking>().active);
    }

    [Fact]
    public void FilesThatCannotBeReadOrWrittenAreReported()
    {
        VEGallery.LoadTexture(_ => Assert.Fail("There is no file."));
        Assert.Equal(VELocalization.Get("picture_not_loaded"), Message);

        // A directory at the path of the file makes saving fail.
        Directory.CreateDirectory(_path);
        VEGallery.SaveTexture(new Texture(4, 4));
        Assert.Equal(VELocalization.Get("picture_not_saved"), Message);
    }

    private sealed class DialogWindow(string path) : NullWindow
    {
        public override void ChooseFile(string kind, string[] endings, Action<string?> chosen) => chosen(path);

        public override void ChooseNewFile(string proposedName, string kind, string[] endings, Action<string?> chosen) =>
            chosen(path);
    }
}
