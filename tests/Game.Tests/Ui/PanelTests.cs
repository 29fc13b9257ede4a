/*
 * Exercises the panel system: showing, hiding, fading, going back, the yes/no popup and the change
 * of language. xUnit creates the class anew for each test, so each one gets its own GameScene and
 * then registers the two small screens declared at the end. Game time passes when a test calls
 * _scene.Run with a number of seconds, so a check placed before the first Run sees the state at
 * the very start of a fade. The chosen language is static and outlasts a scene, so a test that
 * changes it also puts it back.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class PanelTests : IDisposable
{
    private readonly GameScene _scene = new();

    public PanelTests()
    {
        VELocalization.LoadTexts();
        // Screen1 and Screen2 are private to this class, so nothing else can register them, and
        // the tests look them up by type. Both use the same layer.
        PanelsManager.instance.RegisterPanelLaster<Screen1>(VEConfiguration.LayerUIPanel1);
        PanelsManager.instance.RegisterPanelLaster<Screen2>(VEConfiguration.LayerUIPanel1);
        PanelsManager.instance.InitOtherPanels();
    }

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void APanelFadesInEachTimeItIsShown()
    {
        var panel = PanelsManager.ShowUIPanel<Screen1>();
        _scene.Run(0.1);
        // After 0.1 s the fade must be under way but unfinished, and after 0.3 s in total it must
        // be complete. A panel that appears at once fails the first check, and one that fades too
        // slowly fails the second.
        Assert.InRange(panel.Alpha, 0.2f, 0.5f);
        _scene.Run(0.2);
        Assert.Equal(1, panel.Alpha);

        // Showing the same panel again must change nothing.
        PanelsManager.ShowUIPanel<Screen1>();
        Assert.Equal((1, 1), (panel.Alpha, panel.Showings));

        PanelsManager.HideUIPanel<Screen1>();
        Assert.False(panel.activeInHierarchy);
        PanelsManager.ShowUIPanel<Screen1>();
        // Read before time passes: the alpha has started again at 0, and the hidden panel has
        // counted its second showing.
        Assert.Equal((0, 2), (panel.Alpha, panel.Showings));
    }

    [Fact]
    public void GoingBackShowsWhereThePanelWasOpenedFrom()
    {
        var first = PanelsManager.ShowUIPanel<Screen1>();
        // The first list holds the panels to return to, the second the parameters. The first panel
        // is hidden by hand, so that ShowPrevPanels has something to bring back.
        var second = PanelsManager.ShowUIPanel<Screen2>([first], ["told"]);
        first.active = false;

        second.ShowPrevPanels();
        Assert.True(first.active);
        Assert.False(second.active);

        // Parameters that are not given again keep their value.
        PanelsManager.ShowUIPanel<Screen2>();
        Assert.Equal(["told"], second.parameters!);
        Assert.Equal([first], second.prevs!);
    }

    [Fact]
    public void TheWorldBehindTheBackdropIsNotDrawnAndKeepsItsLight()
    {
        var camera = new GameObject("World").AddComponent<Camera>();
        // Night turns the ambient light black as soon as it is enabled, so the world's light can
        // be told from the 0.85 that the backdrop sets.
        camera.GameObject.AddComponent<Night>();
        VECamera.SetCamera(camera);

        PanelsManager.ShowUIPanel<PanelBackdrop>();
        Assert.False(camera.IsRunning);
        Assert.Equal(0.85f, Rendering.Ambient.R);
        PanelsManager.HideUIPanel<PanelBackdrop>();
        Assert.True(camera.IsRunning);
        Assert.Equal(Color.Black, Rendering.Ambient);
    }

    [Fact]
    public void HidingEverythingLeavesTheDarkScreenDark()
    {
        var screen = PanelsManager.ShowUIPanel<Screen1>();
        var fade = PanelsManager.GetUIPanel<PanelFadeInOut>();
        fade.DoFadeOut();
        // Half a second is enough for the fade to end, so the dark panel is at rest with alpha 1
        // when everything is hidden. HideAllUIPanels has to pass over it, or the game would show
        // through.
        _scene.Run(0.5);

        PanelsManager.HideAllUIPanels();

        Assert.False(screen.active);
        Assert.True(fade is { active: true, Alpha: 1 });
    }

    [Fact]
    public void AFadeWaitsForThePreviousOne()
    {
        var fade = PanelsManager.GetUIPanel<PanelFadeInOut>();
        fade.DoFadeOut();
        _scene.Run(0.1);
        var clearing = fade.DoFadeIn();
        _scene.Run(0.2);
        // The fade-in was asked for 0.1 s into the fade-out. Had it started at once, the alpha
        // would be falling by now; a value above 0.8 shows that the fade-out went on to its end
        // first.
        Assert.True(fade.Alpha > 0.8f);
        _scene.Run(0.5);

        Assert.False(clearing.IsRunning);
        Assert.False(fade.active);
    }

    [Fact]
    public void YesRunsTheLastQuestionsActionOnce()
    {
        var responses = new List<string>();
        Ask("first");
        // Both questions use the same popup, so the second action replaces the first and "first"
        // is never added.
        Ask("second");
        Press("IconAvailable");
        Assert.Equal(["second"], responses);

        // A question without an action must not run the previous question's action.
        PanelsManager.ShowUIPanel<PanelPopupYesNo>(["third"]);
        Press("IconAvailable");
        Assert.Equal(["second"], responses);

        // An action may open the next question.
        PanelsManager.ShowUIPanel<PanelPopupYesNo>(["fourth"]).OnButtonYes = () => Ask("fifth");
        Press("IconAvailable");
        // The fourth question's action reopens the popup while the press is still being handled.
        // Closing the popup after running the action would hide the fifth question.
        Assert.True(PanelsManager.GetUIPanel<PanelPopupYesNo>().active);
        Press("IconBack");
        Assert.False(PanelsManager.GetUIPanel<PanelPopupYesNo>().active);
        Assert.Equal(["second"], responses);

        void Ask(string question)
        {
            var popup = PanelsManager.ShowUIPanel<PanelPopupYesNo>([question]);
            popup.OnButtonYes = () => responses.Add(question);
            // The label may wrap the question in markup, so the tags are stripped before
            // comparing.
            Assert.Contains(popup.GameObject.GetComponentsBelow<Label>(), label => Markup.Strip(label.Text) == question);
        }

        // Finds the button by the icon below it. Buttons that are not running are left out, and
        // Single throws unless exactly one remains.
        static void Press(string icon) => PanelsManager.GetUIPanel<PanelPopupYesNo>().GameObject.GetComponentsBelow<Button>()
            .Where(button => button.IsRunning)
            .Single(button => button.GameObject.GetComponentsBelow<Sprite>().Any(sprite => sprite.SpriteName == icon)).Click();
    }

    [Fact]
    public void AnotherLanguageShowsAtOnceAndLasts()
    {
        var panel = PanelsManager.ShowUIPanel<Screen1>();
        var english = panel.Caption.Text;
        VELocalization.Language = VELocalization.Languages.Single(language => language.name == "ru");
        PanelsManager.RefreshAllLocalizations();

        Assert.NotEqual(english, panel.Caption.Text);
        Assert.Equal(english, VELocalization.Get(force_english: true, "settings"));
        Assert.Equal("N/A", VELocalization.Get("there_is_no_such_text"));
        // Loading the texts again must keep the chosen language instead of going back to the first
        // one.
        VELocalization.LoadTexts();
        Assert.Equal("ru", VELocalization.Language.name);
        VELocalization.Language = VELocalization.Languages[0];
    }

    [Fact]
    public void EveryPanelCanBeBuiltAndNamesOnlyTextsThatExist()
    {
        EmotionsManager.InitEmotionsManager();
        foreach (var name in PanelsManager.instance.Names)
        {
            var panel = PanelsManager.GetUIPanel(name)!;
            // Get answers "N/A" for an unknown key, so one such value means that the panel names a
            // text that does not exist. The panels are built here without being shown.
            Assert.DoesNotContain(panel.localizations.Values, key => VELocalization.Get(key) == "N/A");
        }
    }

    /// <summary>
    /// A minimal panel with one localized label, which counts how often it is really shown.
    /// </summary>
    private class Screen1 : PanelBase
    {
        public int Showings { get; private set; }
        public Label Caption { get; private set; } = null!;

        protected override void InitVEComponent()
        {
            base.InitVEComponent();
            Caption = _root.CreateLabel(Font_Style.Bold, _depth++, 26, _root.FullRect());
            // The entry links the label to its key, which is how a refresh of the localizations
            // finds the label and rewrites its text.
            localizations.Add(Caption, "settings");
        }

        /// <summary>
        /// Runs when a hidden panel is shown. Showing a visible panel again must not reach it,
        /// which is why the first test expects 1 after two calls.
        /// </summary>
        protected override void DoBeforeShown() => Showings++;
    }

    /// <summary>
    /// Adds nothing but a second type, since the manager tells panels apart by their type.
    /// </summary>
    private sealed class Screen2 : Screen1;

    private sealed class Night : Component
    {
        protected override void OnEnable() => Rendering.Ambient = Color.Black;
    }
}
