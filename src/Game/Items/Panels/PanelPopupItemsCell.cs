/*
 * Draws one prize as either an item's icon or a named sprite, with the amount in the lower right
 * corner. The setters first hide everything but the background and then show what they need, so a
 * cell can be filled again with a different kind of prize.
 */
namespace Quorvanel;

/// <summary>An item of a prize, with its amount.</summary>
public class PanelPopupItemsCell : VEComponent
{
    protected Sprite _bg = null!;
    protected Sprite _sprite = null!;
    private Image _icon = null!;
    private Label _label = null!;

    /// <summary>
    /// Read once, while the cell is being initialized. A subclass has to return its sprite name
    /// without relying on later setup.
    /// </summary>
    protected virtual string Background => "PanelFrameThinDark";

    protected override void InitVEComponent()
    {
        _bg = widget.CreateSlicedSprite(widget.Depth + 1, Background, widget.FullRect());
        // The sprite and the icon have the same depth and overlap, so a setter shows at most one
        // of them.
        _sprite = widget.CreateSimpleSprite(widget.Depth + 2, "IconCoins");
        _icon = widget.CreateTexture(widget.Depth + 2, widget.FullRect());
        _label = widget.CreateLabel(
            Font_Style.Regular, widget.Depth + 3, 30, widget.ShrinkBottom(8, 8, 2, 36), Font_Alignment.Right).WithOutline();
        _label.EffectColor = VEColors.HexToColor("004B04");
        _label.Color = VEColors.green;
    }

    public override void CleanVEComponent()
    {
        _sprite.SetActive(false);
        _icon.SetActive(false);
        _label.SetActive(false);
    }

    public void SetItem(VEItem? item, int count)
    {
        // Comes before the null check, so that a null item leaves an empty frame and not the
        // previous prize.
        CleanVEComponent();
        if (item == null)
            return;
        _icon.SetActive(true);
        // Relative to the frame: in a cell 100 wide the icon gets a size of 80.
        _icon.ShowTrimmedIcon(item, 0.8f * _bg.Width);
        // A single item shows no number, while a count of 3 shows "3".
        _label.SetActive(count > 1);
        _label.Text = $"{count}";
    }

    public void SetCoins(int coins) => SetSprite("IconCoins", 50, coins);

    public void SetFireworks(int count) => SetSprite("IconFW", 60, count);

    public void SetBlankPaintings(int count) => SetSprite("IconPaintingBlank", 60, count);

    /// <summary>
    /// Shared by the prizes that have no VEItem. Unlike SetItem it shows the number even if it is
    /// 1.
    /// </summary>
    private void SetSprite(string sprite, int size, int count)
    {
        CleanVEComponent();
        _sprite.SetActive(true);
        _sprite.SpriteName = sprite;
        _sprite.ResizeSimpleSprite(size);
        _label.SetActive(true);
        _label.Text = $"{count}";
    }
}
