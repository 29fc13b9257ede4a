/*
 * Drives a PanelSteps wizard as a player would, by clicking buttons found by their icons. The
 * wizard has two groups, pages 0 to 2 and page 3 alone. Pages tells which pages are visible and
 * Outcome how the wizard was left, so each test compares these two after its clicks. Show and
 * Press let a little time pass, so that the wizard can react before the next check.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class StepsTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly Wizard _wizard;

    public StepsTests()
    {
        VELocalization.LoadTexts();
        PanelsManager.instance.RegisterPanelLaster<Wizard>(VEConfiguration.LayerUIPanel2);
        _wizard = PanelsManager.GetUIPanel<Wizard>();
        Show();
    }

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void ThePlayerGoesOnAsSoonAsThePageAllowsIt()
    {
        Press("IconArrowR");
        Assert.Equal("1", _wizard.Pages);
        _wizard.Page(1).IsReady = false;
        // The wizard needs time to ask the page again whether the player may go on; the next press
        // must then do nothing.
        _scene.Run(0.05);
        Press("IconArrowR");
        Assert.Equal("1", _wizard.Pages);

        _wizard.Page(1).IsReady = true;
        _scene.Run(0.05);
        Press("IconArrowR");
        Assert.Equal("2", _wizard.Pages);
        // On the group's last page the button carries another icon and confirms. Confirming does
        // not change the page.
        Press("IconAvailable");
        Assert.Equal(("2", "confirmed"), (_wizard.Pages, _wizard.Outcome));
    }

    [Fact]
    public void BackLeadsOutAndTheNextTimeBeginsAtTheFirstStep()
    {
        Press("IconArrowR");
        // Either icon may be on the back button, depending on the step, so both are accepted. From
        // page 1 it leads to page 0 and quits nothing.
        Press("IconArrowL", "IconBack");
        Assert.Equal(("0", ""), (_wizard.Pages, _wizard.Outcome));
        Press("IconBack");
        Assert.Equal((false, "quit"), (_wizard.active, _wizard.Outcome));

        Show();
        Press("IconArrowR");
        // Closes the wizard on page 1 without its buttons. Showing it again must still begin at
        // page 0.
        _wizard.active = false;
        Show();
        Assert.Equal("0", _wizard.Pages);

        // Nothing of the other group may remain on the screen.
        _wizard.SetHighlightedGroup(1);
        Assert.Equal("3", _wizard.Pages);
        Press("IconArrowR");
        // Page 3 is the only one of its group and so also the last, which is why going on from it
        // confirms.
        Assert.Equal("confirmed", _wizard.Outcome);
    }

    private void Show()
    {
        PanelsManager.ShowUIPanel<Wizard>();
        _scene.Run(0.05);
    }

    /// <summary>Presses the button with one of these icons.</summary>
    private void Press(params string[] icons)
    {
        // Takes the first match and, unlike Pages, does not check whether the button is running.
        _wizard.GameObject.GetComponentsBelow<Button>()
            .First(button => button.GameObject.GetComponentsBelow<Sprite>().Any(sprite => icons.Contains(sprite.SpriteName)))
            .Click();
        _scene.Run(0.05);
    }

    private sealed class Wizard : PanelSteps
    {
        public string Outcome { get; private set; } = "";

        /// <summary>The numbers of all pages that are shown.</summary>
        public string Pages => string.Concat(AllPages.Select((page, number) => page.IsRunning ? $"{number}" : ""));

        /// <summary>
        /// Includes hidden pages, so a page keeps its number whichever page is visible: 0 to 2 for
        /// the first group, 3 for the second.
        /// </summary>
        private IEnumerable<StepPage> AllPages => GameObject.GetComponentsBelow<StepPage>();

        public StepPage Page(int number) => AllPages.ElementAt(number);

        protected override void InitVEComponent()
        {
            base.InitVEComponent();
            // The last two arguments are the sizes of the groups: three steps, then one.
            InitPanelSteps(_root.ShrinkMiddle(900, 600), 3, 1);
            CreateStep<StepPage>(PanelStepTabType.Left, "IconGames", "games", 0);
            CreateStep<StepPage>(PanelStepTabType.Middle, "IconGames", "games", 0);
            CreateStep<StepPage>(PanelStepTabType.Right, "IconGames", "games", 0);
            CreateStep<StepPage>(PanelStepTabType.Right, "IconGames", "games", 1);
            // The second group has a single place, which is taken, so another step is refused with
            // null.
            Assert.Null(CreateStep<StepPage>(PanelStepTabType.Right, "IconGames", "games", 1));
        }

        protected override void DoBeforeShown()
        {
            // Clears the result of the last visit, so an outcome always belongs to the current
            // showing.
            Outcome = "";
            base.DoBeforeShown();
        }

        protected override void OnQuitSteps() => Outcome = "quit";

        protected override void OnConfirmSteps() => Outcome = "confirmed";
    }

    private sealed class StepPage : PanelStepPage
    {
        public bool IsReady { get; set; } = true;

        public override void OnActive() { }

        public override bool IsBtnNextEnabled() => IsReady;
    }
}
