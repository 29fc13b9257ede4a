/*
 * Presents the outcome that the master has stored in the vote data. Show writes the texts once,
 * and Update then fades the lines in from the meeting's StageSeconds, so Show has to come first.
 */
namespace Quorvanel;

/// <summary>The result of a vote in three lines, which appear one by one.</summary>
public sealed class PanelAIMeetingStage3 : VEComponent, IUpdate
{
    private const int LineHeight = 64;

    private readonly Label[] _lines = new Label[3];
    private Meeting _meeting = null!;

    protected override void InitVEComponent()
    {
        for (var i = 0; i < _lines.Length; i++)
        {
            // The lower edges are at 32, -32 and -96, which centres the second line on the widget.
            var place = new Rect(-widget.Width / 2f, (0.5f - i) * LineHeight, widget.Width, LineHeight);
            _lines[i] = widget.CreateLabel(Font_Style.Dynamic, widget.Depth + 1 + i, 30, place);
        }
    }

    public void Show(Meeting meeting)
    {
        _meeting = meeting;
        var votes = meeting.VotedDataMaster;
        if (string.IsNullOrEmpty(votes.ResultPlayerId))
        {
            _lines[0].Text = VEColors.RainbowText(VELocalization.Get("vote_skip"), 0.6f, 0.8f) ?? "";
            _lines[1].Text = VELocalization.Get("no_vote_through");
        }
        else
        {
            // The player may no longer be found by id; the first line then stays blank.
            var name = PlayersManager.GetPlayerById(votes.ResultPlayerId)?.nickName;
            _lines[0].Text = name == null ? "" : VELocalization.Get("vote_player", VEColors.Highlight(name));
            _lines[1].Text = VELocalization.Get(votes.IsVoteCorrect ? "vote_right" : "vote_wrong");
        }
        _lines[2].Text = VELocalization.Get("impostors_remain", votes.AliveImpostorsLeft);
        Update();
        active = true;
    }

    public void Update()
    {
        // Each line starts one ResultLineSeconds after the one before: at 1.5 times that span the
        // opacities are 1, 0.5 and 0.
        for (var i = 0; i < _lines.Length; i++)
            _lines[i].Color = Color.White.WithAlpha(Math.Clamp(_meeting.StageSeconds / Meeting.ResultLineSeconds - i, 0, 1));
    }
}
