/*
 * Shows an author's page from two independent requests: a summary with the download and follower
 * counts, and the author's portrait and documents. Open stores the author and shows the shared
 * panel instance, DoBeforeShown resets what the previous author left and starts both requests, and
 * each callback fills its own part if that author is still displayed. ShowAuthor flattens the
 * documents into header rows and card rows for the list, whose filter hides collapsed types.
 * ToggleFollowing changes the follow state and corrects the count locally instead of loading the
 * summary again.
 */
using static Quorvanel.WorkshopShareType;

namespace Quorvanel;

/// <summary>The page of an author, with the number of followers and all shared documents.</summary>
public sealed class PanelWorkshopAuthor : PanelPopup
{
    private const int Margin = 40, HeaderHeight = 90, Columns = PanelWorkshopAuthorCell.Columns;

    /// <summary>
    /// Types whose card rows are hidden. The list's filter reads this set, so a change becomes
    /// visible after ReloadData.
    /// </summary>
    private readonly HashSet<WorkshopShareType> _collapsed = [];
    private string _authorId = "", _authorName = "";
    private Texture? _portrait;
    /// <summary>
    /// Null until the summary arrives, which RefreshFollowButton uses to tell "not loaded" from
    /// zero followers.
    /// </summary>
    private int? _followers;
    private PanelSocialCard _card = null!;
    private Button _btnFollow = null!;
    private Sprite _iconFollow = null!;
    private Label _labelFollowers = null!, _labelShares = null!, _label_downloads = null!;
    private InfiniteList _list = null!;
    private ListCover _cover = null!;

    public static void Open(string authorId, string? authorName)
    {
        var window = PanelsManager.GetUIPanel<PanelWorkshopAuthor>();
        (window._authorId, window._authorName) = (authorId, authorName ?? "");
        // The author must be set before this call, because DoBeforeShown reads the id and name to
        // draw the card and start the requests.
        window.ShowThisPanel();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(920, 568, "author_text");
        CreateHeader(_body.CreateWidget(_depth++, _body.ShrinkTop(Margin, Margin, 76 + HeaderHeight, 76)));
        var area = _body.CreateSlicedSprite(_depth++, "PanelDarkPlane", _body.ShrinkRect(Margin, Margin, 16, 86 + HeaderHeight));
        _list = area.CreateWidget<InfiniteList>(_depth++, area.ShrinkRect(PANEL_BORDER));
        _list.InitInfiniteList("no_doc", empty_create_background: false);
        // Header rows pass even when their type is collapsed; otherwise there would be no fold
        // button left to expand it again.
        _list.filter = row => row is WorkshopAuthorRow { IsHeader: var isHeader, Type: var type }
            && (isHeader || !_collapsed.Contains(type));
        _cover = area.CreateWidget<ListCover>(_depth++, area.FullRect());
        CreateBackButton(FullStrip, Close);
    }

    /// <summary>Whether the documents of a type are collapsed.</summary>
    public bool IsCollapsed(WorkshopShareType type) => _collapsed.Contains(type);

    public void Toggle(WorkshopShareType type)
    {
        // Remove returns false when the type was not in the set, so one lookup both expands a
        // collapsed type and detects an expanded one that must be added.
        if (!_collapsed.Remove(type))
            _collapsed.Add(type);
        _list.ReloadData();
    }

    protected override void DoBeforeShown()
    {
        // The panel instance is reused, so everything below is cleared first; otherwise the former
        // author's portrait, numbers or folds would show while the new data loads.
        _collapsed.Clear();
        _portrait = null;
        _followers = null;
        _list.active = false;
        _cover.ShowLoading();
        _card.ShowPlayer(null, _authorName, "");
        _labelShares.Text = _label_downloads.Text = "";
        RefreshFollowButton();
        // The callbacks compare this local copy with the field, which may name another author by
        // the time they run.
        var id = _authorId;
        WorkshopManager.LoadSummary(id, (result, summary) =>
        {
            // A failed summary shows no message: the figures stay blank and the follow button
            // stays disabled, while the documents can still appear.
            if (IsStillShown(id) && summary != null)
                ShowSummary(summary);
        });
        WorkshopManager.LoadAuthor(id, (result, author) =>
        {
            if (!IsStillShown(id))
                return;
            // The cover is replaced by the error text here, and the list stays hidden because
            // ShowAuthor does not run.
            if (author != null)
                ShowAuthor(author);
            else
                _cover.ShowEmpty(VELocalization.Get(result.Error!));
        });
    }

    /// <summary>
    /// Guards the asynchronous callbacks: a late answer is dropped when the panel was closed or has
    /// been opened for a different author.
    /// </summary>
    private bool IsStillShown(string id) => active && _authorId == id;

    private void CreateHeader(Widget header)
    {
        _card = header.CreateWidget<PanelSocialCard>(_depth, header.ShrinkRect(0, HeaderHeight + 6, 0, 0));
        // Leaves a range of depths to the card's own widgets, so that what is created next is
        // drawn above them.
        _depth += 10;
        var figures = header.CreateWidget(_depth++, header.ShrinkBottom(HeaderHeight, HeaderHeight + 6, 4, 44));
        _labelShares = CreateFigure(-figures.widthF() / 2 + 16, "IconUpload2");
        _label_downloads = CreateFigure(-figures.widthF() / 2 + 176, "IconDownload");
        _btnFollow = header.CreateButton(_depth, header.ShrinkRight(HeaderHeight, 0, 0, 0), "Panel27A", "Panel26A");
        _iconFollow = _btnFollow.CreateButtonIcon("IconLikeOff", new Vector3(0, 14, 0));
        _iconFollow.SetSize(42, 42);
        _labelFollowers = _btnFollow.Widget.CreateLabel(Font_Style.Regular, _depth + 2, 24, _btnFollow.Widget.ShrinkBottom(4, 4, 4, 36));
        _labelFollowers.Color = VEColors.yellow;
        _btnFollow.AddClick(UI_Effect.Click, ToggleFollowing);
        _depth += 3;

        Label CreateFigure(float left, string icon)
        {
            figures.CreateSimpleSprite(_depth++, icon, 28, 28, new Vector3(left + 14, 0, 0));
            var label = figures.CreateLabel(
                Font_Style.Regular, _depth++, 24, new Rect(left + 38, -20, 110, 40), Font_Alignment.Left);
            label.Color = VEColors.green;
            return label;
        }
    }

    private void ShowSummary(AuthorSummary summary)
    {
        _label_downloads.Text = $"{summary.Downloads}";
        _followers = summary.Followers;
        RefreshFollowButton();
    }

    private void ShowAuthor(WorkshopAuthor author)
    {
        _portrait = author.Portrait;
        _card.ShowAvatar(_portrait);
        // Adds up the documents of all types, for example 6, 0 and 3 give 9.
        _labelShares.Text = $"{author.Documents.Values.Sum(documents => documents.Length)}";
        RefreshFollowButton();
        _cover.active = false;
        _list.active = true;
        List<InfiniteListCellData> rows = [];
        // Enum order decides the order of the sections. The indexer below needs an entry in
        // Documents for each type except None, even if its array is empty.
        foreach (var type in Enum.GetValues<WorkshopShareType>().Where(type => type != None))
        {
            var documents = author.Documents[type];
            rows.Add(new WorkshopAuthorRow(type, documents.Length, null));
            // Splits the documents into rows of four cards: six documents give the header, a row
            // of four and a row of two, while none give just the header. Each row also carries the
            // type's full count, not its own number of cards.
            rows.AddRange(documents.Chunk(Columns).Select(chunk => new WorkshopAuthorRow(type, documents.Length, chunk)));
        }
        // Rows of both kinds go through the same cell class, which resizes itself by row, so
        // HeaderHeight is just the starting height passed to the list.
        _list.PrepareList<PanelWorkshopAuthorCell>(1, PanelWorkshopAuthorCell.HeaderHeight, new InfiniteListRows(rows));
    }

    /// <summary>Updates the follow button, which is enabled once both the numbers and the portrait are loaded.</summary>
    private void RefreshFollowButton()
    {
        _iconFollow.SpriteName = VEPlayerData.GetAuthorFollowing(_authorId) != null ? "IconLikeDel" : "IconLikeAdd";
        // A null count prints as an empty string, so no misleading 0 appears during loading.
        _labelFollowers.Text = $"{_followers}";
        // ToggleFollowing relies on both null checks, since it passes on the portrait and counts
        // from the loaded number. The last condition keeps players from following themselves.
        _btnFollow.SetIsEnabled(_followers != null && _portrait != null && _authorId != Authentication.SessionId);
    }

    private void ToggleFollowing()
    {
        var id = _authorId;
        // Read before the request, because the stored follow state may have changed when the
        // finish callback needs to know which way the count moves.
        var isFollowed = VEPlayerData.GetAuthorFollowing(id) != null;
        var finish = WorkshopOverlay.Show(finished: succeeded =>
        {
            if (!succeeded || !IsStillShown(id))
                return;
            // Following turns 5 into 6 and unfollowing turns 5 into 4. Max keeps the count at 0 if
            // the loaded summary did not yet include this follower.
            _followers = Math.Max(0, _followers!.Value + (isFollowed ? -1 : 1));
            RefreshFollowButton();
        });
        // Built from what the page already displays, so following needs no further request for the
        // author's name or portrait.
        var author = new VEDataFollowed { id = id, name = _authorName, followed_time = DateTime.Now, icon = _portrait };
        if (isFollowed)
            WorkshopManager.UnFollowAuthor(id, finish);
        else
            WorkshopManager.FollowAuthor(author, _portrait!, finish);
    }
}

/// <summary>A row of an author's page.</summary>
/// <param name="count">The number of documents of this type.</param>
/// <param name="items">The documents in this row; null for the type's header.</param>
internal sealed class WorkshopAuthorRow(WorkshopShareType type, int count, WorkshopItem[]? items) : InfiniteListCellData
{
    public WorkshopShareType Type => type;
    public int Count => count;
    /// <summary>
    /// A null array marks the header; an empty array would count as a card row without cards.
    /// </summary>
    public bool IsHeader => items == null;

    /// <summary>
    /// The documents of this row. They are created when the row is first shown,
    /// because each downloads its icon and an author may have a thousand.
    /// </summary>
    public WorkshopDocument[] Documents =>
        field ??= Array.ConvertAll(items ?? [], item => new WorkshopNetworkDocument(item));
}
