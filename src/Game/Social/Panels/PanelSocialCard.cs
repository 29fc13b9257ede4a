using static Quorvanel.PanelBase;

namespace Quorvanel;

/// <summary>Shows who another player is: the avatar, and a plate with the name and a second line.</summary>
public sealed class PanelSocialCard : VEComponent
{
    private const int Margin = 16, NumberWidth = 200;

    private Image _icon = null!;
    private Sprite _plate = null!;
    private Label _name = null!, _line = null!, _corner = null!;
    private Widget _card = null!;

    /// <summary>The public number as friends see it.</summary>
    public static string FriendNumber(string? qrv_id) =>
        string.IsNullOrEmpty(qrv_id) ? "[FFAA55]ID:[-] [AAAAAA]N/A[-]" : $"[FFAA55]ID:[-] [55FF55]{qrv_id}[-]";

    /// <summary>The same for somebody who is no friend yet.</summary>
    public static string StrangerNumber(string? qrv_id) =>
        string.IsNullOrEmpty(qrv_id) ? "" : $"[55FFFF]ID:[-] [FFAA55]{qrv_id}[-]";

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _card = GameObject.GetComponent<Widget>()!;
        var depth = _card.Depth + 1;
        var frame = _card.CreateSlicedSprite(depth++, "PanelDarkThin", _card.ShrinkLeft(0, _card.Height, 0, 0));
        _icon = frame.CreateTexture(depth++, frame.ShrinkRect(PANEL_BORDER));
        _plate = _card.CreateSlicedSprite(depth++, "PanelComposedThin1", _card.ShrinkRect(_card.Height, 0, 0, 0));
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

    /// <param name="right">How much of the card's width is left to something else.</param>
    public void Resize(float right)
    {
        _plate.SetWidgetRect(_card.ShrinkRect(_card.Height, right, 0, 0));
        var middle = _plate.heightF() / 2;
        _corner.SetWidgetRect(_plate.ShrinkTop(_plate.Width - Margin - NumberWidth, Margin, middle + 4, 6));
        _line.SetWidgetRect(_plate.ShrinkBottom(Margin, Margin, 8, middle));
        PlaceName();
    }

    /// <param name="avatar">Nothing is shown without one.</param>
    /// <param name="name">In yellow, unless it brings colours of its own.</param>
    /// <param name="line">Stands below the name.</param>
    /// <param name="corner">Stands beside the name, at the right.</param>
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
