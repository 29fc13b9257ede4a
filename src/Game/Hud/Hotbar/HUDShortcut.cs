namespace Quorvanel;

/// <summary>
/// A cell of the hotbar, with an icon, a count, a badge, a mask for its cool-down, and a frame while it is chosen.
/// </summary>
public sealed class HUDShortcut : VEComponent
{
    private const float UsualIconShare = 0.64f;
    private const int BadgeSize = 32;

    /// <summary>The extra depth of badge and mask, with which they also lie above the neighbouring cells.</summary>
    private const int OverlayDepth = 206;

    public Action<HUDShortcut>? OnClicked;

    private Sprite _background = null!, _sprite = null!, _highlight = null!, _super = null!, _mask = null!;
    private Image _texture = null!;
    private Label _label = null!, _maskCountdown = null!;
    private Key _key, _otherKey;

    /// <summary>
    /// Whether the cell is one of several items to hold. The mouse wheel goes from one such cell to the next, and pressing the
    /// cell's key again does not put the item away.
    /// </summary>
    public bool IsChoice { get; set; }

    public bool IsHighlight
    {
        get => _highlight.GetActive();
        set => _highlight.SetActive(value);
    }

    public bool MaskVisible => _mask.GetActive();

    public float MaskFillAmount => _mask.Fill;

    private float Side => Math.Min(widget.Width, widget.Height);

    protected override void InitVEComponent()
    {
        var depth = widget.Depth + 1;
        _background = widget.CreateSlicedSprite(depth++, "Panel5", widget.FullRect());
        _sprite = widget.CreateSimpleSprite(depth++, "Panel1");
        _texture = widget.CreateTexture(depth++, widget.ShrinkRect(12));
        _label = widget.CreateLabel(Font_Style.Regular, depth++, 24, widget.ShrinkBottom(0, 8, 2, 32), Font_Alignment.Right);
        _label.WithOutline();
        _highlight = widget.CreateSlicedSprite(depth, "Panel23", widget.FullRect());
        CreateOverlay(widget.Depth + OverlayDepth);
        widget.AttackCollider().Clicked += Click;
        CleanVEComponent();
    }

    public override void CleanVEComponent()
    {
        IsHighlight = IsChoice = false;
        OnClicked = null;
        _otherKey = Key.None;
        SetBlank();
    }

    /// <summary>Sets the key that clicks the cell. It may be called only once.</summary>
    public void SetKey(Key key)
    {
        _key = key;
        widget.CreateKeyHint(widget.Depth + OverlayDepth + 3, key, inset: 4);
    }

    /// <summary>Clicks the cell if its key was pressed.</summary>
    public void HandleKey()
    {
        if (!active || IsChoice && IsHighlight || !Input.WasPressed(_key) && !Input.WasPressed(_otherKey))
            return;
        // The same key may close the screen that this opens.
        Input.TakePress(_otherKey);
        Click();
    }

    public void Click() => OnClicked?.Invoke(this);

    /// <summary>Lets a click on the cell open a screen, with the sound of a button.</summary>
    /// <param name="open">Opens the screen.</param>
    /// <param name="key">The key that opens the screen in all games, beside the cell's own key.</param>
    public void OpenOnClick(Action open, Key key = Key.None)
    {
        _otherKey = key;
        OnClicked = _ =>
        {
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
            open();
        };
    }

    /// <summary>Hides everything but the background and the frame.</summary>
    public void SetBlank()
    {
        _mask.Fill = 1;
        foreach (var widget in (ReadOnlySpan<Widget>)[_sprite, _texture, _super, _label, _mask, _maskCountdown])
            widget.SetActive(false);
    }

    public void SetBackground(string sprite) => _background.SpriteName = sprite;

    public void SetHighlight(string sprite) => _highlight.SpriteName = sprite;

    /// <summary>Shows nothing but a sprite, whose longer side takes the given share of the cell.</summary>
    public void SetSprite(string sprite_name, float ratio = UsualIconShare)
    {
        SetBlank();
        _sprite.SpriteName = sprite_name;
        _sprite.ResizeSimpleSprite(ratio * Side);
        _sprite.SetActive(true);
    }

    /// <summary>Shows nothing but a part of a texture, whose longer side takes the given share of the cell.</summary>
    public void SetTexture(Texture? texture, Rect? uvRect = null, float scale = UsualIconShare)
    {
        SetBlank();
        if (texture == null)
            return;
        _texture.Texture = texture;
        _texture.Uv = uvRect ?? Rect.One;
        _texture.ResizeSimpleTexture(scale * Side, _texture.Uv.Width * texture.Width, _texture.Uv.Height * texture.Height);
        _texture.SetActive(true);
    }

    public void SetItem(VEItem item, float scale = UsualIconShare) => SetTexture(item.icon, item.uvRect, scale);

    /// <summary>Shows a badge at the upper right corner.</summary>
    public void SetSuper(string sprite_name)
    {
        _super.SpriteName = sprite_name;
        _super.SetActive(true);
    }

    public void SetAmount(int count)
    {
        SetLabel($"{count}");
        if (count < 1)
            _label.Color = VEColors.red;
    }

    /// <summary>Shows a text in place of the count.</summary>
    public void SetLabel(string text)
    {
        _label.Text = text;
        _label.Color = VEColors.green;
        _label.SetActive(true);
    }

    /// <summary>Covers a share of the cell clockwise, and shows the remaining seconds if there are any.</summary>
    public void SetMaskAmount(float amount, int seconds)
    {
        _mask.Fill = amount;
        _mask.SetActive(true);
        _maskCountdown.Text = seconds.ToString();
        _maskCountdown.SetActive(seconds > 0);
    }

    private void CreateOverlay(int depth)
    {
        _super = widget.CreateSimpleSprite(depth++, "Panel1", new Vector3(widget.Width, widget.Height, 0) / 2);
        _super.SetSize(BadgeSize, BadgeSize);
        _mask = widget.CreateSlicedSprite(depth++, "Panel1", widget.ShrinkRect(3));
        _mask.Shape = SpriteShape.Filled;
        _mask.FillFrom = FillFrom.CounterClockwise;
        _mask.Color = Color.White.WithAlpha(0.8f);
        _maskCountdown = widget.CreateLabel(Font_Style.Regular, depth, 32, widget.FullRect()).WithOutline();
        _maskCountdown.Color = VEColors.green;
    }
}
