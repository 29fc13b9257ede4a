/*
 * Follows a Meeting and swaps the widget on screen whenever its stage changes. Open hands over the
 * meeting and shows the panel; Update then compares the meeting's stage with the one last drawn
 * and calls ShowStage on a difference. The panel only reads the stage, while the clock and the
 * transitions belong to Meeting.
 */
namespace Quorvanel;

/// <summary>The screen of a meeting, which shows the widgets of the present stage.</summary>
public sealed class PanelAIMeeting : PanelBase, IUpdate
{
    private const int BannerHeight = 200, VotingWidth = 960, VotingHeight = 718;

    /// <summary>
    /// Holds an unused meeting until Open supplies one, so Update never meets null.
    /// </summary>
    private Meeting _meeting = new();
    private MeetingStage _shownStage;

    public PanelAIMeetingStage1 Stage1 { get; private set; } = null!;

    public PanelAIMeetingStage2 Stage2 { get; private set; } = null!;

    public PanelAIMeetingStage3 Stage3 { get; private set; } = null!;

    /// <summary>Hides all other panels and shows a meeting that has just begun.</summary>
    public static void Open(Meeting meeting)
    {
        PanelsManager.HideAllUIPanels();
        var panel = PanelsManager.GetUIPanel<PanelAIMeeting>();
        // Must be set before the panel is shown, because DoBeforeShown draws the stage of this
        // meeting.
        panel._meeting = meeting;
        panel._shownStage = MeetingStage.None;
        panel.ShowThisPanel();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _root.CreateSlicedSprite(_depth++, "Panel1", _root.ShrinkRect(-2)).Color = Color.White.WithAlpha(0.6f);
        Stage1 = Create<PanelAIMeetingStage1>(_root.ShrinkMiddle(_root.Width + 4, BannerHeight));
        Stage2 = Create<PanelAIMeetingStage2>(_root.ShrinkMiddle(VotingWidth, VotingHeight));
        Stage3 = Create<PanelAIMeetingStage3>(_root.FullRect());
    }

    public void Update()
    {
        if (_shownStage != _meeting.Stage)
            ShowStage();
    }

    protected override void DoBeforeShown() => ShowStage();

    private void ShowStage()
    {
        _shownStage = _meeting.Stage;
        // Hides all three first; for MeetingStage.None no case below matches, so none comes back.
        Stage1.active = Stage2.active = Stage3.active = false;
        if (_shownStage is MeetingStage.Opening or MeetingStage.Result)
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Orb);
        switch (_shownStage)
        {
            case MeetingStage.Opening:
                Stage1.Show(_meeting);
                break;
            case MeetingStage.Voting:
                Stage2.Show(_meeting);
                break;
            case MeetingStage.Result:
                // The question whether to vote for somebody may still be open.
                PanelsManager.HideUIPanel<PanelPopupYesNo>();
                Stage3.Show(_meeting);
                break;
        }
    }

    private T Create<T>(Rect place) where T : VEComponent, new()
    {
        // Later widgets get a greater depth. They start hidden until ShowStage picks one.
        var stage = _root.CreateWidget<T>(_depth++, place);
        stage.active = false;
        return stage;
    }
}
