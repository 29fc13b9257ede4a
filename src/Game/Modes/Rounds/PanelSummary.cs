namespace Quorvanel;

/// <summary>The summary of a round, independent of its type of rows.</summary>
public interface IRoundSummary
{
    bool active { get; }

    bool isCountdownFinished { get; }

    void FillContent(NetworkMsgFinish data);
}

/// <summary>
/// Shows the points of all players for some seconds after a round, and adds the local player's points to the record.
/// </summary>
public abstract class PanelSummary<T> : PanelPopup, IRoundSummary where T : PanelSummaryCell, new()
{
    private const int ShownSeconds = 5;
    private const int MaxGroups = 4, MaxRows = 26;
    private const float HeaderHeight = 72, RowHeight = 56;

    private readonly List<PanelSummaryGroup> _headers = [];
    private readonly List<T> _cells = [];
    private Label _labelCountdown = null!;
    private Widget _area = null!;
    private Transform _list = null!;
    private int _shownRows;
    private float _filledHeight;

    public bool isCountdownFinished { get; private set; }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(720, 466);
        var strip = _rootBtns.CreateSlicedSprite(_depth++, "Panel3A", FullStrip);
        _labelCountdown = strip.CreateLabel(Font_Style.Bold, _depth++, 32, strip.FullRect());
        _area = _body.CreateWidget(_depth++, _body.ShrinkRect(36, 36, 12, 78));
        _list = _area.CreateScrollView();
    }

    public void FillContent(NetworkMsgFinish data)
    {
        _headerLabel.Text = TitleOf(data);
        var groups = data.groups;
        foreach (var (index, group) in groups.Take(MaxGroups).Index())
        {
            if (groups.Count > 1)
                FillGroupHeader(ShowLine(_headers, index, HeaderHeight), group.parameters);
            ShowRows(group);
        }
        _list.GameObject.GetComponent<ScrollView>()!.ShowTop();
        PayLocalPlayer(groups);
        isCountdownFinished = false;
        StartTask(DoCountdown(ShownSeconds));
    }

    protected override void DoBeforeShown()
    {
        _headers.ForEach(header => header.active = false);
        _cells.ForEach(cell => cell.active = false);
        _shownRows = 0;
        _filledHeight = 0;
    }

    /// <summary>Returns the title. It names the winner if one player has more points than all others.</summary>
    protected virtual string TitleOf(NetworkMsgFinish result) =>
        NameWinner(result.groups is [{ players: [var first, var second, ..] }] && first.points > second.points
            ? PlayersManager.GetPlayerById(first.id) : null);

    /// <summary>Fills the header of a team, in games whose result has a group for each team.</summary>
    protected virtual void FillGroupHeader(PanelSummaryGroup cell, string? parameters) { }

    /// <summary>Returns the title for a winner, or for a round without one.</summary>
    protected static string NameWinner(PlayerBase? winner) => winner == null
        ? VELocalization.Get("summary") : VELocalization.Get("player_won", VEColors.Highlight(winner.nickName));

    /// <summary>Adds the local player's points once, even if the result lists the player several times.</summary>
    private static void PayLocalPlayer(List<NetworkMsgFinishGroup> groups)
    {
        var own = groups.SelectMany(group => group.players).FirstOrDefault(entry => entry.id == VEPlayerData.Identify);
        if (own is not { points: > 0 })
            return;
        VEPlayerData.Points = int.CreateSaturating((long)VEPlayerData.Points + own.points);
        // Now, while the screen is still black: the next save is that of the waiting room, and a crash before it would cost the points.
        VEPlayerData.SavePlayerData(force_update: false);
    }

    private void ShowRows(NetworkMsgFinishGroup group)
    {
        var rank = 0;
        foreach (var entry in group.players)
        {
            if (_shownRows < MaxRows && PlayersManager.GetPlayerById(entry.id) is { } player)
                ShowLine(_cells, _shownRows++, RowHeight).SetPlayerData(player, rank++, entry);
        }
    }

    /// <summary>Shows a header or a row below the previous ones. Each is created when it is first needed, and reused.</summary>
    private TLine ShowLine<TLine>(List<TLine> lines, int index, float height) where TLine : VEComponent, new()
    {
        var place = _area.ShrinkTop(0, 0, _filledHeight + height, _filledHeight);
        _filledHeight += height;
        if (index == lines.Count)
            lines.Add(_list.CreateScrollViewItem<TLine>(place));
        var line = lines[index];
        line.widget.SetWidgetRect(place);
        line.active = true;
        return line;
    }

    private IEnumerator<Wait> DoCountdown(int seconds)
    {
        for (var left = seconds; left > 0; left--)
        {
            _labelCountdown.Text = VELocalization.Get("x_close", left);
            yield return Wait.Seconds(1);
        }
        isCountdownFinished = true;
    }
}
