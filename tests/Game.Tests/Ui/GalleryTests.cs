/*
 * Opens the interface in several languages and screen sizes and lets the query "text-problems"
 * look for texts that do not fit. The single test goes through the gallery's tabs, then the steps,
 * then the popups, and calls Check after each change.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class GalleryTests : IDisposable
{
    private readonly GameScene _scene = new();

    public void Dispose()
    {
        // Language and screen are static and outlive the scene, so they are put back for the tests
        // that follow.
        VELocalization.Language = VELocalization.Languages[0];
        Screen.Start(1366, 768);
        _scene.Dispose();
    }

    /// <summary>Opens all pages, steps and popups, and searches each for texts that do not fit.</summary>
    [Theory]
    [InlineData("en", 1366, 768)]
    [InlineData("de", 1366, 768)]
    [InlineData("de", 1024, 768)]
    [InlineData("jp", 1366, 768)]
    [InlineData("ko", 1366, 768)]
    [InlineData("ru", 1366, 768)]
    [InlineData("ru", 1024, 768)]
    [InlineData("po", 1366, 768)]
    [InlineData("cn", 2560, 1080)]
    [InlineData("fr", 1024, 768)]
    [InlineData("sp", 1366, 768)]
    public void EveryTextHasRoomInEveryLanguage(string language, int width, int height)
    {
        // Size and language are set before the interface is built, so that it is laid out with
        // them from the start.
        Screen.Start(width, height);
        VELocalization.Language = VELocalization.Languages.Single(one => one.name == language);
        Startup.Run();
        InterfaceGallery.Build();
        var gallery = PanelsManager.GetUIPanel<PanelGallery>().GameObject;
        foreach (var tab in gallery.GetComponentsBelow<PanelTabBtn>())
        {
            tab.GameObject.GetComponent<TouchBox>()!.Click();
            Check();
            // Texts further down come into view only after scrolling, so the same tab is checked a
            // second time.
            foreach (var view in gallery.GetComponentsBelow<ScrollView>())
                view.ShowEnd();
            Check();
        }

        var steps = PanelsManager.ShowUIPanel<PanelGallerySteps>();
        var next = steps.GameObject.GetComponentsBelow<Button>().ElementAt(1);
        // The third click leaves the last step and has to close the panel.
        for (var step = 0; step < 3; step++)
        {
            Check();
            next.Click();
        }
        Assert.False(steps.active);

        string[] messages =
            [VELocalization.Get("role_play_warning"), VELocalization.Get("day_time_1"), VELocalization.Get("day_time_3")];
        string[] popups =
        [
            "PanelPopupOk", "PanelPopupYesNo", "PanelPopupOptions", "PanelPopupLanguage",
            "PanelProgress", "PanelProgressSimple", "PanelPopupBasic", "PanelLogin", "PanelSignup",
            "PanelEmailOperations", "PanelEditAccount", "PanelPrivacy", "PanelAgreements",
        ];
        foreach (var popup in popups)
        {
            // Hiding the others first means that a problem belongs to the popup just opened.
            PanelsManager.HideAllUIPanels();
            PanelsManager.ShowUIPanel(popup, messages);
            Check();
        }
    }

    private void Check()
    {
        // The scene runs for a moment so that the new view is laid out before its texts are
        // measured.
        _scene.Run(0.4);
        Assert.Equal("", Script.Queries["text-problems"]([]));
    }
}
