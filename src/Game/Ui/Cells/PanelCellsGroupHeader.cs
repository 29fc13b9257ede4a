/*
 * Draws the title bar of one cell group and handles the buttons at its right end. The group sets
 * the width first, which lays out the bar without buttons; SetGroupHeader then activates it and
 * picks the buttons. On each layout the group passes in whether it is collapsed and whether cells
 * are visible, which only swaps sprites here. A click on the collapse button goes the other way:
 * it flips the flag in the parent group and makes the whole grid lay itself out again.
 */
namespace Quorvanel;

/// <summary>The header of a group of cells: its title, and buttons for the whole group.</summary>
public sealed class PanelCellsGroupHeader : VEComponent
{
    private const int Depth = 20;
    private const int BUTTON_WIDTH = PanelBase.BUTTON_WIDTH;
    private const int BUTTON_HEIGHT = PanelBase.BUTTON_HEIGHT;
    private const int BORDER_GAP = PanelBase.BORDER_GAP;

    /// <summary>Callback for the button with a price or an icon.</summary>
    public Action? onBtnActionClicked;

    private Sprite _bg = null!;
    private Label _labelHeader = null!;
    private Button _btnPrice = null!;
    private Label _labelPrice = null!;
    private Button _btnCollapse = null!;
    private Sprite _iconCollapse = null!;
    private Button _btnIcon = null!;
    private Sprite _btnIconSprite = null!;

    public float width
    {
        get => widget.Width;
        // Hides all buttons too, because their places and the title's depend on the width. Set it
        // before SetGroupHeader, or the chosen buttons disappear again.
        set
        {
            widget.SetDimensions(value, BUTTON_HEIGHT);
            ShowButtons(GroupHeaderButtons.Non);
        }
    }

    public float height => widget.Height;

    private Rect RightStrip => widget.ShrinkRight(BUTTON_WIDTH, 0, 0, 0);

    protected override void InitVEComponent()
    {
        GameObject.AddComponent<Widget>();
        widget.Depth = Depth;
        widget.SetSize(2 * BUTTON_WIDTH, BUTTON_HEIGHT);
        _bg = widget.CreateSlicedSprite(Depth + 1, "PanelLightAlpha", widget.FullRect());
        _labelHeader = widget.CreateLabel(Font_Style.Bold, Depth + 2, 32, widget.FullRect(), Font_Alignment.Left);

        _btnPrice = widget.CreateButtonWithPrice(
            Depth + 3, 0, RightStrip, "PanelLightAlpha", "PanelDarkAlpha", () => onBtnActionClicked?.Invoke());
        // The price label is created along with the button, so it is looked up here for SetPrice
        // to write to.
        _labelPrice = _btnPrice.GameObject.GetComponentsBelow<Label>().First();
        _btnCollapse = widget.CreateButton(Depth + 6, RightStrip, "PanelLightAlpha", "PanelDarkAlpha", SwitchCollapsed);
        _iconCollapse = _btnCollapse.CreateButtonIcon("IconFold0On");
        _btnIcon = widget.CreateButton(
            Depth + 8, RightStrip, "PanelLightAlpha", "PanelDarkAlpha", () => onBtnActionClicked?.Invoke());
        _btnIconSprite = _btnIcon.CreateButtonIcon("IconLocked");
        ShowButtons(GroupHeaderButtons.Non);
    }

    /// <summary>Shows the header with a title. It is green unless the title contains colours.</summary>
    public void SetGroupHeader(string label, GroupHeaderButtons btns)
    {
        active = true;
        // Drops the callback from the header's previous use, so a new one must be assigned after
        // this call.
        onBtnActionClicked = null;
        // Only the first character decides: "[FF0000]Ore" stays as it is, while "Ore" is wrapped
        // in 55FF55.
        _labelHeader.Text = label.StartsWith('[') ? label : VEColors.SingleColorText(label, "55FF55");
        ShowButtons(btns);
    }

    public void SetPrice(int price) => _labelPrice.Text = $"{price}";

    public void SetIcon(string sprite)
    {
        _btnIconSprite.SpriteName = sprite;
        _btnIconSprite.ResizeSimpleSprite(0.68f * BUTTON_HEIGHT);
    }

    public void SetCollapsed(bool isCollapsed) => _iconCollapse.SpriteName = isCollapsed ? "IconFold0On" : "IconFold0Off";

    /// <summary>Sets whether cells are visible below the header, whose background then joins theirs.</summary>
    public void SetHasChildren(bool hasChildren) => _bg.SpriteName = hasChildren ? "PanelDarkUpper" : "PanelLightAlpha";

    /// <summary>
    /// Fills the bar from the right edge inwards. For BtnPriceCollapse the price button takes the
    /// outer BUTTON_WIDTH and the collapse button the next BUTTON_HEIGHT; background and title end
    /// where that one begins. For Non nothing is taken, and the background spans the full width.
    /// </summary>
    private void ShowButtons(GroupHeaderButtons btns)
    {
        var isPrice = btns is GroupHeaderButtons.BtnPrice or GroupHeaderButtons.BtnPriceCollapse;
        var isIcon = btns is GroupHeaderButtons.BtnIconCollapse;
        var isCollapse = btns is not (GroupHeaderButtons.Non or GroupHeaderButtons.BtnPrice);
        _btnPrice.SetActive(isPrice);
        _btnIcon.SetActive(isIcon);
        _btnCollapse.SetActive(isCollapse);
        _btnPrice.Widget.SetWidgetRect(RightStrip);
        _btnIcon.Widget.SetWidgetRect(RightStrip);

        // The collapse button stands beside another button, or in its place if there is none.
        var taken = isPrice || isIcon || isCollapse ? BUTTON_WIDTH : 0;
        var isBesideAnother = isCollapse && (isPrice || isIcon);
        _btnCollapse.ResizeButton(isBesideAnother ? widget.ShrinkRight(taken + BUTTON_HEIGHT, taken, 0, 0) : RightStrip);
        if (isBesideAnother)
            taken += BUTTON_HEIGHT;
        _bg.SetWidgetRect(widget.ShrinkRect(0, taken, 0, 0));
        _labelHeader.SetWidgetRect(widget.ShrinkRect(BORDER_GAP, taken + BORDER_GAP, 0, 0));
    }

    private void SwitchCollapsed()
    {
        if (GameObject.GetComponentInParents<PanelCellsGroup>() is not { } group)
            return;
        VEAudioPlayer.instance?.PlayUISound(group.isCollapsed ? UI_Effect.Close : UI_Effect.Click);
        // The flag flips before the callback, which can thus read the new state. The layout comes
        // last, so that it includes what the callback changed in the group.
        group.isCollapsed = !group.isCollapsed;
        group.onGroupCollapsedSwitched?.Invoke();
        GameObject.GetComponentInParents<PanelCells>()?.RefreshPanelCells();
    }
}
