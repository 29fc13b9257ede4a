namespace Quorvanel;

/// <summary>
/// A tile of an item list: an image in a frame, with an optional lock, amount and highlight. Cells are pooled by <see
/// cref="PanelCells"/>.
/// </summary>
public sealed partial class PanelCell : VEComponent
{
    private const int PANEL_BORDER = PanelBase.PANEL_BORDER;
    private const int MinAmountSize = 26;

    /// <summary>Whether the cell belongs to a group at the moment.</summary>
    public bool isInUse;

    /// <summary>The action of a click, if the cell is a button and no item.</summary>
    public Action? action;


    /// <summary>The background behind paintings. Other items have none.</summary>
    private Sprite _background = null!;

    /// <summary>A card with a name and three stars, which replaces the frame.</summary>
    private Sprite _backgroundWithNameRanking = null!;

    private readonly Sprite[] _stars = new Sprite[3];
    private Label _name = null!;
    private Sprite _foreground = null!;
    private Sprite _locked = null!;
    private Sprite _highlight = null!;
    private Sprite _itemSprite = null!;
    private Image _itemTexture = null!;
    private Label _itemQuality = null!;

    public bool isHighlight
    {
        get => _highlight.GetActive();
        set => _highlight.SetActive(value);
    }

    public bool _isLocked
    {
        get => _locked.GetActive();
        set => _locked.SetActive(value);
    }

    protected override void InitVEComponent()
    {
        var depth = Math.Max(20, (Transform.Parent!.GameObject.GetComponentInParents<Widget>()?.Depth ?? 0) + 10);
        GameObject.AddComponent<Widget>();
        widget.Depth = depth;
        var rect = widget.FullRect();
        _background = widget.CreateSlicedSprite(depth + 1, "Panel54", rect);
        _itemSprite = widget.CreateSimpleSprite(depth + 2, "IconAlpha");
        _itemTexture = widget.CreateTexture(depth + 3, rect);

        _backgroundWithNameRanking = widget.CreateSlicedSprite(depth + 4, "PanelGunCell", rect);
        _name = _backgroundWithNameRanking.CreateLabel(Font_Style.Regular, depth + 5, 22, rect);
        _name.Color = VEColors.green;
        _name.MaxLines = 2;
        for (var i = 0; i < _stars.Length; i++)
            _stars[i] = _backgroundWithNameRanking.CreateSimpleSprite(depth + 6, "IconStar");

        _locked = widget.CreateSimpleSprite(depth + 10, "PanelCellLocked", 46, 46);
        _locked.Pivot = Pivot.BottomRight;
        _foreground = widget.CreateSlicedSprite(depth + 11, "PanelCell", rect);
        _itemQuality = widget.CreateLabel(Font_Style.Regular, depth + 12, MinAmountSize, rect, Font_Alignment.Right);
        _itemQuality.Effect = TextEffect.Outline;
        _highlight = widget.CreateSlicedSprite(depth + 112, "PanelHighlight", rect);
        CleanVEComponent();
    }

    /// <summary>Takes the cell out of the pool.</summary>
    /// <param name="gap">The distance between the edges of the cell and its frame.</param>
    public void PrepareForUse(float width, float height, float gap)
    {
        CleanVEComponent();
        widget.SetDimensions(width, height);
        var frame = widget.ShrinkRect(gap);
        foreach (var part in new[] { _background, _backgroundWithNameRanking, _foreground, _highlight })
            part.SetWidgetRect(frame);
        _locked.Transform.LocalPosition = new Vector3(_foreground.widthF() / 2 - 1, 1 - _foreground.heightF() / 2, 0);

        var size = Math.Max(MinAmountSize, (int)(0.26f * _background.Height));
        _itemQuality.SetWidgetRect(_foreground.ShrinkBottom(12, 12, 8, size + 10));
        _itemQuality.FontSize = size;
        isInUse = true;
    }

    public override void CleanVEComponent()
    {
        _background.SetActive(false);
        _backgroundWithNameRanking.SetActive(false);
        _itemQuality.SetActive(false);
        _foreground.SetActive(true);
        _itemTexture.Transform.LocalPosition = _itemSprite.Transform.LocalPosition = Vector3.Zero;
        isInUse = isHighlight = _isLocked = false;
        action = null;
        item = null;
        GameObject.Name = nameof(PanelCell);
        _itemTailUpdater = null;
    }

    /// <summary>Makes the cell a button with an icon, such as one that adds something to the list.</summary>
    public void SetButton(string sprite, Action action)
    {
        this.action = action;
        SetSprite(sprite);
        _itemSprite.ResizeSimpleSprite(0.68f * Math.Max(_itemSprite.Width, _itemSprite.Height));
    }

    /// <summary>Shows an amount in the corner of the cell.</summary>
    public void SetAmount(string text)
    {
        _itemQuality.SetActive(true);
        _itemQuality.Text = text;
    }

    /// <summary>Shows a texture, or a part of it.</summary>
    /// <param name="delta">How much smaller the image is than the frame, before it is scaled.</param>
    public void SetTexture(Texture? texture, Rect? uvRect = null, float scale = 1, float delta = 0)
    {
        _itemSprite.SetActive(false);
        _itemTexture.SetActive(true);
        _itemTexture.Color = Color.White;
        _itemTexture.Texture = texture;
        _itemTexture.Uv = uvRect ?? Rect.One;
        if (texture == null)
            return;
        var uv = _itemTexture.Uv;
        _itemTexture.ResizeSimpleTexture(
            (_foreground.Height - delta - 2 * PANEL_BORDER) * scale, uv.Width * texture.Width, uv.Height * texture.Height);
    }

    public void SetSprite(string sprite, float scale = 1)
    {
        _itemTexture.SetActive(false);
        _itemSprite.SetActive(true);
        _itemSprite.SpriteName = sprite;
        _itemSprite.ResizeSimpleSprite((_foreground.Height - PANEL_BORDER) * scale);
    }
}
