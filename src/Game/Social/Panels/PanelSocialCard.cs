using static Quorvanel.PanelBase;

namespace Quorvanel;

/// <summary>Shows another player's avatar, next to a plate with the name and a second line.</summary>
public sealed class PanelSocialCard : VEComponent
{
    private const int Margin = 16, NumberWidth = 200;

    private Image _icon = null!;
    private Sprite _plate = null!;
    private Label _name = null!, _line = null!, _corner = null!;

    /// <summary>Formats a friend's public number.</summary>
    public static string FriendNumber(string? qrv_id) =>
        string.IsNullOrEmpty(qrv_id) ? "[FFAA55]ID:[-] [AAAAAA]N/A[-]" : $"[FFAA55]ID:[-] [55FF55]{qrv_id}[-]";

    /// <summary>Formats the public number of a player who is not a friend yet.</summary>
    public static string StrangerNumber(string? qrv_id) =>
        string.IsNullOrEmpty(qrv_id) ? "" : $"[55FFFF]ID:[-] [FFAA55]{qrv_id}[-]";

    protected override void InitVEComponent()
    {
        var depth = widget.Depth + 1;
        var frame = widget.CreateSlicedSprite(depth++, "PanelDarkThin", widget.ShrinkLeft(0, widget.Height, 0, 0));
        _icon = frame.CreateTexture(depth++, frame.ShrinkRect(PANEL_BORDER));
        _plate = widget.CreateSlicedSprite(depth++, "PanelComposedThin1", widget.ShrinkRect(widget.Height, 0, 0, 0));
        _name = CreateLabel(Font_Style.Dynamic, 28, Font_Alignment.Left);
        _line = CreateLabel(Font_Style.Dynamic, 24, Font_Alignment.Left);
        _corner = CreateLabel(Font_Style.Bold, 26, Font_Alignment.Right);
        Resize(0);

        Label CreateLabel(Font_Style style, int size, Font_Alignment alignment)
        {
            var label = _plate.CreateLabel(style, depth++, size, _plate.FullRect(), alignment);
            label.Fit = TextFit.Dots;
            return label;
        }
    }

    /// <summary>Makes room for a long text below the name.</summary>
    public void AllowTwoLines()
    {
        (_line.FontSize, _line.MaxLines) = (22, 2);
        Resize(0);
    }

    /// <param name="right">The width at the right that the card leaves free for other widgets.</param>
    public void Resize(float right)
    {
        _plate.SetWidgetRect(widget.ShrinkRect(widget.Height, right, 0, 0));
        var middle = _plate.heightF() / 2;
        _corner.SetWidgetRect(_plate.ShrinkTop(_plate.Width - Margin - NumberWidth, Margin, middle + 4, 6));
        _line.SetWidgetRect(_line.MaxLines > 1
            ? _plate.ShrinkBottom(Margin, Margin, 3, middle + 6)
            : _plate.ShrinkBottom(Margin, Margin, 8, middle));
        PlaceName();
    }

    /// <param name="avatar">The avatar; null shows none.</param>
    /// <param name="name">The player's name, shown in yellow unless it contains colour codes.</param>
    /// <param name="line">The line below the name.</param>
    /// <param name="corner">The text in the upper right corner, beside the name.</param>
    public void ShowPlayer(Texture? avatar, string? name, string line, string corner = "")
    {
        ShowAvatar(avatar);
        _name.Text = VEColors.Highlight(name);
        _line.Text = line;
        _corner.Text = corner;
        PlaceName();
    }

    public void ShowAvatar(Texture? avatar)
    {
        _icon.Texture = avatar;
        _icon.SetActive(avatar != null);
    }

    private void PlaceName()
    {
        var right = _corner.Text == "" ? Margin : Margin + NumberWidth;
        _name.SetWidgetRect(_plate.ShrinkTop(Margin, right, _plate.heightF() / 2 + 4, 6));
    }
}
