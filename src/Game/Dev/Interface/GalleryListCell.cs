/*
 * Draws one row of the long list from its row number alone, so that the same cell can be given
 * another row at any time through Show.
 */
namespace Quorvanel;

public sealed class GalleryListCell : VEComponent
{
    private static readonly string[] _icons = ["IconMap", "IconHome", "IconGames", "IconPalette", "IconStar"];

    private int _row;
    private Sprite _icon = null!;
    private Label _name = null!;
    private Label _size = null!;

    protected override void InitVEComponent()
    {
        var frame = widget.CreateSlicedSprite(1, "PanelCell", widget.ShrinkRect(8, 8, 4, 4));
        _icon = frame.CreateSimpleSprite(2, _icons[0], new Vector3(48 - frame.widthF() / 2, 0, 0));
        var half = frame.widthF() / 2;
        _name = frame.CreateLabel(Font_Style.Bold, 3, 28, frame.ShrinkRect(96, half, 0, 0), Font_Alignment.Left);
        _size = frame.CreateLabel(Font_Style.Regular, 3, 22, frame.ShrinkRect(half + 24, 24, 0, 0), Font_Alignment.Right);
        _size.Color = VEColors.gray;
    }

    public void Show(int row)
    {
        _row = row;
        Refresh();
    }

    /// <summary>
    /// Derives everything from _row, which must not be negative because it indexes the icons by
    /// remainder. Both sizes lie between 32 and 128: row 20 gives 32 + 140 % 97 = 75 and 32 + 260 %
    /// 97 = 98.
    /// </summary>
    public void Refresh()
    {
        _icon.SpriteName = _icons[_row % _icons.Length];
        _icon.ResizeSimpleSprite(52);
        _name.Text = VELocalization.Get("name_template", _row + 1);
        _size.Text = VELocalization.Get("x_area", 32 + _row * 7 % 97, 32 + _row * 13 % 97);
    }
}
