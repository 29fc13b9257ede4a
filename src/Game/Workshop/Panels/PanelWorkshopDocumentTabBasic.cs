/*
 * Fills the information tab: preview and author on the left, a scrolling column of captioned
 * values on the right. Show draws what is known of the owner's Latest at once, then Refresh asks
 * the server for current data and redraws if the version has changed. Update watches for an icon
 * that arrives later and runs Show again. The fields _icon and _version remember what was last
 * drawn, and both checks compare against them, so Show has to store them each time.
 */
namespace Quorvanel;

/// <summary>Shows a document's preview, description and author.</summary>
public sealed class PanelWorkshopDocumentTabBasic : VEComponent, IUpdate
{
    /// <summary>
    /// Items repeat every 80 units and are 76 high, leaving a gap of 4. Item 2, for instance, has
    /// its header from 160 to 196 below the top and its value from 196 to 236.
    /// </summary>
    private const int AuthorHeight = 80, HeaderHeight = 36, ItemHeight = 76, ItemStep = 80, SideMargin = 12;
    private const int BarWidth = 10;

    private PanelWorkshopDocument _owner = null!;
    private int _depth;
    private int _version;
    private Texture? _icon;
    private WorkshopPreview _preview = null!;
    private Widget _root_author = null!;
    private Label _label_author = null!;
    private ScrollView _scroll = null!;
    private Label _label_name = null!, _label_download = null!, _label_version = null!, _label_updated_at = null!;
    private Label _label_description = null!;
    private VELoadingStyle1 _loading_download = null!;
    private Sprite _sprite_version_new = null!;

    /// <summary>Whether the panel was opened from an author's page.</summary>
    private static bool IsOverAuthor => PanelsManager.GetShownPanel<PanelWorkshopAuthor>() != null;

    protected override void InitVEComponent()
    {
        _owner = GameObject.GetComponentInParents<PanelWorkshopDocument>()!;
        _depth = widget.Depth + 1;
        var half = widget.widthF() / 2;
        _preview = widget.CreateWidget<WorkshopPreview>(_depth, widget.ShrinkRect(0, half, AuthorHeight + 4, 0));
        _depth += 20;
        CreateAuthor(widget.ShrinkBottom(0, half, 0, AuthorHeight));
        CreateInformation(widget.CreateWidget(_depth++, widget.ShrinkRect(half + 20, 0, 0, 0)));
    }

    /// <summary>Shows the panel's document.</summary>
    public void Show()
    {
        var (document, latest) = (_owner.Document, _owner.Latest);
        // Hidden for the player's own documents, and for a listed document reached from its
        // author's page, where the plate would lead back to the same place. A local document keeps
        // the plate even then.
        _root_author.SetActive(
            document.AuthorId != Authentication.SessionId && (document is WorkshopLocalDocument || !IsOverAuthor));
        _label_author.Text = VEColors.Highlight(latest.Author);
        _label_name.Text = VEColors.Highlight(latest.Name);
        // Stored even when null, so that Update notices the moment the icon is set.
        _icon = latest.icon;
        _version = latest.Version;
        _label_version.Text = $"{_version}";
        _sprite_version_new.SetActive(latest is WorkshopNetworkDocument { NewVersionAvailable: true });
        _label_updated_at.Text = $"{latest.UpdatedAt.ToLocalTime():yyyy-MM-dd  HH:mm}";
        // For a document the player shares, the local count is not used: null shows the loading
        // sign until Refresh delivers the server's number.
        ShowDownloads(document is WorkshopLocalDocument { Source: WorkshopDocumentSource.LocalSharing } ? null : latest.Download);
        Refresh(document);
        ShowDescription(latest.Description);
        // The preview gets RefreshButtons as its callback, because purchase and upgrade stay
        // disabled until IsPreviewReady is true.
        _preview.Show(latest, _owner.RefreshButtons);
    }

    /// <summary>Shows the icon and the description as soon as they are loaded.</summary>
    public void Update()
    {
        // Runs every frame but compares just the reference. Show stores the new icon, so one
        // change causes one redraw.
        if (_owner.Latest.icon != _icon)
            Show();
    }

    public override void CleanVEComponent() => _preview.CleanVEComponent();

    private void CreateAuthor(Rect place)
    {
        _root_author = widget.CreateWidget(_depth++, place);
        var plate = _root_author.CreateSlicedSprite(_depth++, "PanelTip", _root_author.FullRect());
        var caption = plate.CreateLabel(
            Font_Style.Bold, _depth++, 26, plate.ShrinkTop(14, AuthorHeight, 40, 4), Font_Alignment.Left);
        // Captions are registered with the owner's localizations, while the values are set as
        // plain text in Show.
        _owner.localizations.Add(caption, "author_text");
        _label_author = plate.CreateLabel(
            Font_Style.Dynamic, _depth++, 22, plate.ShrinkBottom(14, AuthorHeight, 6, 40), Font_Alignment.Left);
        _label_author.Fit = TextFit.Dots;
        plate.CreateSimpleSprite(_depth++, "IconEye", 54, 54, new Vector3((plate.Width - AuthorHeight) / 2f, 0, 0));
        plate.AddClick(UI_Effect.Choose, ShowAuthor);
    }

    private void CreateInformation(Widget area)
    {
        var view = area.CreateScrollView();
        _scroll = view.GameObject.GetComponent<ScrollView>()!;
        area.AttackCollider();
        // Passes drags that start on the information area to the scroll view.
        area.GameObject.AddComponent<DragHandle>().View = _scroll;
        _label_name = CreateItem(0, "ws_name", Font_Style.Dynamic, 22, VEColors.white);
        _label_download = CreateItem(1, "ws_download", Font_Style.Bold, 28, VEColors.yellow);
        _loading_download = view.CreateWidget(_depth, ItemPlace(1, HeaderHeight) with { Width = 80 })
            .GameObject.AddComponent(new VELoadingStyle1(4));
        _depth += 5;
        _label_version = CreateItem(2, "ws_version", Font_Style.Bold, 28, VEColors.aqua);
        var end = ItemPlace(2, HeaderHeight);
        _sprite_version_new = view.CreateSimpleSprite(_depth++, "IconNew", new Vector3(end.Right - 40, end.Y + end.Height / 2, 0));
        _label_updated_at = CreateItem(3, "ws_ua", Font_Style.Regular, 24, VEColors.aqua);
        _label_description = CreateItem(4, "ws_desc", Font_Style.Dynamic, 20, VEColors.white);
        _label_description.MaxLines = 0;
        _label_description.VerticalAlignment = Pivot.Top;
        _label_description.Spacing = _label_description.Spacing with { Y = 8 };

        // Gives the value's place within an item. The right side leaves room for the scroll bar in
        // addition to the margin.
        Rect ItemPlace(int index, float below) =>
            area.ShrinkTop(SideMargin, SideMargin + BarWidth, index * ItemStep + ItemHeight, index * ItemStep + below);

        Label CreateItem(int index, string textId, Font_Style style, int size, Color color)
        {
            var top = index * ItemStep;
            var header = view.CreateSlicedSprite(_depth++, "PanelTip", area.ShrinkTop(0, BarWidth, top + HeaderHeight, top));
            var caption = header.CreateLabel(
                Font_Style.Bold, _depth++, 24, header.ShrinkRect(SideMargin, SideMargin, 0, 0), Font_Alignment.Left);
            _owner.localizations.Add(caption, textId);
            var value = view.CreateLabel(style, _depth++, size, ItemPlace(index, HeaderHeight), Font_Alignment.Left);
            value.Color = color;
            value.Fit = TextFit.Dots;
            return value;
        }
    }

    private void ShowDescription(string text)
    {
        var area = _scroll.Visible;
        // Y grows upwards from the middle of the visible area, so the text starts below four items
        // and its own header. With a height of 400 this is 200 - 320 - 36 - 8 = -164.
        var top = area.Height / 2 - 4 * ItemStep - HeaderHeight - 8;
        var place = new Rect(SideMargin - area.Width / 2, top - 8000, area.Width - 2 * SideMargin - BarWidth, 8000);
        // The label first gets a very tall rectangle so that the whole text is laid out and
        // PrintedSize can be measured; measuring in the old rectangle could cut off a longer text.
        _label_description.SetWidgetRect(place);
        _label_description.Text = text;
        // Rounded up with 8 units to spare, so the last line is not clipped: a printed height of
        // 130.4 becomes 139.
        var height = MathF.Ceiling(_label_description.PrintedSize.Y) + 8;
        // Shrinks the rectangle to the measured height while its upper edge stays at top. From
        // -164 and 139 the lower edge becomes -303.
        _label_description.SetWidgetRect(place with { Y = top - height, Height = height });
        // The scroll range runs from the upper edge of the visible area down to the end of the
        // description, so it must be set again for each text.
        _scroll.Content = (area.Height / 2, top - height);
        _scroll.ShowTop();
    }

    /// <param name="count">The number of downloads; null if it is unknown.</param>
    private void ShowDownloads(int? count)
    {
        _label_download.Text = $"{count}";
        // The loading sign depends on null alone; a real count of 0 is printed as a number.
        _loading_download.active = count == null;
    }

    /// <summary>Requests the document's current data, because a list may have cached an old version.</summary>
    private void Refresh(WorkshopDocument document) =>
        WorkshopManager.FindDocument(document.share_type, document.id, (_, listed) =>
        {
            // Drops an answer that found nothing, or that arrives after the panel was closed or
            // has moved on to another document.
            if (listed == null || !_owner.active || _owner.Document != document)
                return;
            // Redraws if the displayed listed document now carries another version. Show stores
            // that version before it requests again, so the same version does not trigger a
            // further redraw.
            if (listed == _owner.Latest && listed.Version != _version)
                Show();
            // Runs after Show, which may have reset the count, so the server's number is the one
            // that stays.
            ShowDownloads(listed.Download);
            _owner.RefreshButtons();
        });

    private void ShowAuthor()
    {
        var document = _owner.Latest;
        // Closes this panel in both cases. If the author's page is already shown underneath, that
        // is enough to return to it; otherwise it is opened next.
        _owner.active = false;
        if (!IsOverAuthor)
            PanelWorkshopAuthor.Open(document.AuthorId, document.Author);
    }
}
