/*
 * Builds five headers with figures above a scrolling list of followed authors. The document counts
 * are read from WorkshopManager on each refresh, while followers, downloads and coins come from
 * _summary, which LoadingPlayerProfile requests. _summary and _isLoading together decide whether
 * such a figure shows a number, a loading sign or a dash. OnActive only redraws what is known, so
 * LoadingPlayerProfile has to be called separately for the author's figures to arrive.
 */
using static Quorvanel.PanelBase;

namespace Quorvanel;

/// <summary>
/// The player's own tab, with the numbers of shared and bought documents, the earnings, and the followed authors.
/// </summary>
public sealed class PanelWorkshopTabBasic : PanelWorkshopTab
{
    private const int HeaderHeight = 160, TitleHeight = 48, RowHeight = 104;

    // The positions of the headers that can be clicked.
    private const int Shared = 0, Bought = 1, Earnings = 4;

    /// <summary>
    /// The position of an entry is also the number in its localization key, the index of its figure
    /// in _figures and RefreshFigures, and the value that OnButtonClicked checks, so these have to
    /// change together.
    /// </summary>
    private static readonly (string Icon, Color Color)[] _headers =
    [
        ("IconUpload2", VEColors.green),
        ("IconDownload2", VEColors.aqua),
        ("IconLikeOn", VEColors.yellow),
        ("IconDownload", VEColors.lightPurple),
        ("IconProfit", VEColors.gold),
    ];

    private readonly List<(Label Value, VELoadingStyle1 Loading)> _figures = [];
    private Widget _followings = null!;
    private Label _label_followings = null!;
    private PanelScrollWrap _wrap = null!;
    private ListCover _cover = null!;

    /// <summary>The player's numbers as an author; null while they are loaded, and if the server did not provide them.</summary>
    private AuthorSummary? _summary;
    /// <summary>
    /// True from the start, so the author's figures show the loading sign until the first answer.
    /// </summary>
    private bool _isLoading = true;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        for (var i = 0; i < _headers.Length; i++)
            AddHeader(i);

        var area = widget.ShrinkRect(0, 0, 0, HeaderHeight);
        _followings = widget.CreateSlicedSprite(_depth++, "Panel34A", area);
        _label_followings = _followings.CreateLabel(Font_Style.Bold, _depth++, 28, _followings.ShrinkTop(20, 20, TitleHeight, 0));
        var list = _followings.ShrinkRect(PANEL_BORDER, PANEL_BORDER, PANEL_BORDER, TitleHeight + 2);
        _wrap = _followings.CreateWidget<PanelScrollWrap>(_depth++, list);
        _wrap.InitPanelScrollWrap<PanelWorkshopFollowing>(RowHeight, (cell, _, index) =>
        {
            // The index is negated: -3 stands for the author at position 3. A position past the
            // end leaves the cell as it is.
            if (VEPlayerData.Followings.ElementAtOrDefault(-index) is { } author)
                cell.GetComponent<PanelWorkshopFollowing>()!.SetFollowing(author);
        });
        _cover = widget.CreateWidget<ListCover>(_depth++, area);
    }

    /// <summary>Requests the player's numbers as an author.</summary>
    public void LoadingPlayerProfile()
    {
        _summary = null;
        _isLoading = true;
        // The answer ends the loading even if it brings no summary; the author's figures then
        // change to dashes.
        WorkshopManager.LoadSummary(Authentication.SessionId, (_, summary) =>
        {
            _summary = summary;
            _isLoading = false;
            RefreshFigures();
        });
    }

    public override void OnActive()
    {
        RefreshFigures();
        RefreshFollowings();
    }

    private void AddHeader(int index)
    {
        var (icon, color) = _headers[index];
        var width = widget.widthF() / _headers.Length;
        // With a width of 1000 each header is 200 wide; header 1 leaves 200 on its left and 600 on
        // its right.
        var button = widget.CreateSlicedSprite(
            _depth++, "PanelComposedThin2", widget.ShrinkTop(index * width, (_headers.Length - 1 - index) * width, HeaderHeight, 0));
        button.CreateSimpleSprite(_depth++, icon, 58, 58, new Vector3(0, 40, 0));
        var title = button.CreateLabel(Font_Style.Bold, _depth++, 30, button.ShrinkBottom(8, 8, 42, 82));
        title.Color = color;
        GameObject.GetComponentInParents<PanelBase>()!.localizations.Add(title, $"ws_header_{index}");
        var value = button.CreateLabel(Font_Style.Regular, _depth++, 28, button.ShrinkBottom(8, 8, 6, 42));
        value.Color = color;
        var loading = VELoadingStyle1.Create(button, _depth, new Rect(-40, 4 - button.heightF() / 2, 80, 40));
        _depth += 5;
        button.AttackCollider().Clicked += () => OnButtonClicked(index);
        _figures.Add((value, loading));
    }

    private void RefreshFigures()
    {
        int?[] values =
        [
            WorkshopManager.GetTotalDocumentsCount(WorkshopDocumentSource.LocalSharing),
            WorkshopManager.GetTotalDocumentsCount(WorkshopDocumentSource.Downloaded),
            _summary?.Followers, _summary?.Downloads, _summary?.Coins,
        ];
        foreach (var (index, (label, loading)) in _figures.Index())
        {
            // A value that is already known is shown even during loading. A missing one shows the
            // loading sign, and a dash once loading has ended; 0 counts as a value and shows as 0.
            loading.active = _isLoading && values[index] == null;
            label.Text = loading.active ? "" : values[index]?.ToString() ?? "–";
        }
    }

    private void RefreshFollowings()
    {
        var count = VEPlayerData.Followings.Count();
        _followings.SetActive(count > 0);
        if (count == 0)
        {
            _cover.ShowEmpty(VELocalization.Get("empty_fow"));
            return;
        }
        _cover.active = false;
        _label_followings.Text = VELocalization.Get("fow_sum", count);
        _wrap.RefreshItems(count);
    }

    private void OnButtonClicked(int index)
    {
        // The followers and downloads headers have no action, nor do the earnings without a
        // loaded, positive amount. The null check below also keeps such clicks silent.
        Action? click = index switch
        {
            Shared => () => PanelWorkshopLocalDocuments.Open(WorkshopDocumentSource.LocalSharing),
            Bought => () => PanelWorkshopLocalDocuments.Open(WorkshopDocumentSource.Downloaded),
            Earnings when _summary is { Coins: > 0 } summary => () => Withdraw(summary),
            _ => null,
        };
        if (click == null)
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        click();
    }

    private void Withdraw(AuthorSummary summary) => WorkshopManager.WithdrawEarnings(summary.Coins, WorkshopOverlay.Show(finished: succeeded =>
    {
        // After a success the coins are set to 0 without a new request. After a failure the
        // numbers are requested again, and the refresh below shows the loading signs until they
        // arrive.
        if (succeeded)
            _summary = summary with { Coins = 0 };
        else
            LoadingPlayerProfile();
        RefreshFigures();
    }));
}
