namespace Quorvanel;

/// <summary>A card for a document in a list: its icon, which may be loaded later, above its name and numbers.</summary>
public sealed class WorkshopCard : VEComponent, IUpdate
{
    /// <summary>The height of the card without the icon.</summary>
    public const int TextHeight = 94;

    private const float MapShape = 9 / 16f;
    private const int SideMargin = 14, CoinsSize = 30, IconMargin = 10;

    /// <summary>The last frame in which any card has shown a new icon.</summary>
    private static long _lastIconFrame;

    /// <summary>
    /// The card's only texture. It is reused for each icon, so that scrolling takes no more memory, and because uploading to a
    /// new texture takes much longer.
    /// </summary>
    private readonly Texture _texture = new(1, 1);

    /// <summary>
    /// The task that decodes an icon. All of a card's icons are decoded into the same array, one after the other: new arrays
    /// of this size would cause long garbage collections.
    /// </summary>
    private Task<Color32[]> _pixels = Task.FromResult<Color32[]>([]);

    /// <summary>The icon that was decoded last; null if the document has changed since.</summary>
    private Texture? _decoded;

    private Image _icon = null!;
    private VELoadingStyle1 _loading = null!;
    private Label _name = null!, _left = null!, _right = null!;
    private Sprite _coins = null!, _downloads = null!;
    private (WorkshopItem Item, int Price)? _shown;

    /// <summary>The callback for a click on a card whose icon is loaded. It receives the document.</summary>
    public Action<WorkshopDocument>? Clicked { get; set; }

    public WorkshopDocument? Document { get; private set; }

    /// <summary>Whether the icon is still loading.</summary>
    public bool IsWaiting => _loading.active;

    /// <summary>Returns the height of a card of the given width.</summary>
    public static int HeightFor(WorkshopShareType type, int width) =>
        (int)((width - 4) * (type == WorkshopShareType.Map ? MapShape : 1)) + TextHeight;

    protected override void InitVEComponent()
    {
        var depth = widget.Depth + 1;
        _icon = widget.CreateTexture(depth++, widget.FullRect());
        _icon.Texture = _texture;
        widget.CreateSlicedSprite(depth++, "PanelWSCell", widget.FullRect()).GameObject.Name = "Frame";
        _name = widget.CreateLabel(Font_Style.Dynamic, depth++, 20, widget.ShrinkBottom(8, 8, 46, 88));
        _name.Fit = TextFit.Dots;
        _coins = widget.CreateSimpleSprite(depth++, "IconCoins", CoinsSize, CoinsSize, Vector3.Zero);
        _downloads = widget.CreateSimpleSprite(depth++, "IconDownload", CoinsSize, CoinsSize, Vector3.Zero);
        _left = widget.CreateLabel(Font_Style.Bold, depth++, 26, widget.FullRect(), Font_Alignment.Left);
        _left.Color = VEColors.yellow;
        _right = widget.CreateLabel(Font_Style.Bold, depth++, 26, widget.FullRect(), Font_Alignment.Right);
        _right.Color = VEColors.aqua;
        _loading = VELoadingStyle1.Create(widget, depth, widget.ShrinkMiddle(100, 100));
        (GameObject.GetComponent<TouchBox>() ?? widget.AttackCollider()).Clicked += Click;
    }

    /// <summary>Adapts the card to a new size of its widget.</summary>
    public void Resize(int width, int height)
    {
        widget.SetSize(width, height);
        widget.RefreshCollider();
        widget.Transform.Find("Frame")!.GameObject.GetComponent<Widget>()!.SetWidgetRect(widget.FullRect());
        _name.SetWidgetRect(widget.ShrinkBottom(8, 8, 46, 88));
        _left.SetWidgetRect(widget.ShrinkBottom(SideMargin + CoinsSize + 6, width / 2f, 2, 42));
        _right.SetWidgetRect(widget.ShrinkBottom(width / 2f, SideMargin + CoinsSize + 6, 2, 42));
        var iconEnd = width / 2f - SideMargin - CoinsSize / 2f;
        _coins.Transform.LocalPosition = new Vector3(-iconEnd, 22 - height / 2f, 0);
        _downloads.Transform.LocalPosition = new Vector3(iconEnd, 22 - height / 2f, 0);
        _loading.Transform.LocalPosition = new Vector3(0, TextHeight / 2f - 1, 0);
    }

    /// <summary>Shows a listed document with what the player has to pay for it.</summary>
    /// <param name="document">The document to show.</param>
    /// <param name="showsDownloads">Whether to show the number of downloads, which not all lists contain.</param>
    public void Show(WorkshopDocument document, bool showsDownloads)
    {
        ShowDocument(document);
        _shown = (document.document, WorkshopManager.PriceFor(document));
        _left.Text = $"{_shown.Value.Price}";
        _right.Text = showsDownloads ? $"{document.Download}" : "";
        _downloads.SetActive(showsDownloads);
    }

    /// <summary>Shows one of the player's own documents with its type.</summary>
    public void ShowOwn(WorkshopLocalDocument document)
    {
        ShowDocument(document);
        _coins.SetActive(false);
        _downloads.SetActive(false);
        _left.Text = "";
        _right.SetWidgetRect(widget.ShrinkBottom(8, 8, 2, 42));
        (_right.Alignment, _right.Pivot) = (TextAlignment.Center, Pivot.Center);
        _right.Text = VELocalization.Get(ShareTypeLabels.KeyOf(document.share_type));
    }

    public void Update()
    {
        if (!_icon.GetActive())
            ShowIcon();
        // The document may have been bought or published again since.
        if (_shown != null && _shown != (Document!.document, WorkshopManager.PriceFor(Document)))
            Show(Document, _downloads.GetActive());
    }

    protected override void OnDestroy() => _texture.Destroy();

    private void ShowDocument(WorkshopDocument document)
    {
        Document = document;
        _decoded = null;
        // The icon of a map fills the upper part of the card. Other icons have a margin.
        var margin = document.share_type == WorkshopShareType.Map ? 2 : IconMargin;
        var place = widget.ShrinkRect(margin, margin, TextHeight - 4 + margin, margin);
        var height = MathF.Min(place.Height, HeightFor(document.share_type, widget.Width) - TextHeight);
        _icon.SetWidgetRect(place with { Y = place.Y + (place.Height - height) / 2, Height = height });
        _name.Text = VEColors.ColorTextIfNeed(document.Name, "55FF55") ?? "";
        ShowIcon();
    }

    /// <summary>
    /// Shows the icon once it is loaded. Only one card per frame does so, because uploading a texture takes a while.
    /// </summary>
    private void ShowIcon()
    {
        var icon = Document is { IsIconAndMetaReady: true } ? Document.icon : null;
        if (icon != null && _decoded == null && _pixels.HasEnded())
            (_decoded, _pixels) = (icon, icon.CopyPixelsAsync(_pixels.Result));
        var isReady = _decoded != null && _pixels.HasEnded();
        _loading.active = Document != null && !isReady;
        var canShow = isReady && _lastIconFrame != Time.Frame;
        _icon.SetActive(canShow);
        if (!canShow)
            return;
        _lastIconFrame = Time.Frame;
        _texture.Filter = _decoded!.Filter;
        _texture.Replace(_decoded.Width, _decoded.Height, _pixels.Result);
        Rendering.Prepare(_texture);
    }

    private void Click()
    {
        if (Document is not { IsIconAndMetaReady: true } document)
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        Clicked?.Invoke(document);
    }
}
