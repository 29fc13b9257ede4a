/*
 * Lays out one row of a friend chat and reports its height and edges, which lets rows of different
 * heights be stacked. InitVEComponent creates the parts once; SetChatMessage then fills them,
 * measures the text, sizes the row and positions the parts through Place. RefreshWaiting reads the
 * friend and message that SetChatMessage has stored, so it may only be called afterwards. A new
 * message changes the height but keeps the lower edge, so Top has to be set after the message.
 */
namespace Quorvanel;

/// <summary>A chat message in a speech bubble: the friend's messages are at the left, the player's own at the right.</summary>
public sealed class PanelSocialFriendChatCell : VEComponent
{
    public const int MIN_HEIGHT = 86;

    private const int AvatarSize = 84, Edge = 8, TextInset = 104, HeadHeight = 36, Padding = 14, TailWidth = 20;

    private SocialFriend _friend = null!;
    private SocialFriendMessage _message = null!;
    private Sprite _avatar_frame = null!, _balloon = null!, _waiting = null!;
    private Image _avatar = null!;
    private Label _label_name = null!, _label_time = null!, _label_message = null!;

    /// <summary>The index of the message; 0 is the newest.</summary>
    public int RealDataIndex { get; private set; }

    public int Height => widget.Height;

    public float Top
    {
        get => widget.Rect.Top;
        // Uses the present height: in a row 124 high, setting Top to 0 gives Y = -124.
        set => widget.SetWidgetRect(widget.Rect with { Y = value - widget.Height });
    }

    public float Bottom => widget.Rect.Y;

    protected override void InitVEComponent()
    {
        var depth = widget.Depth + 1;
        // The frame gets its final size here, because the picture's rect is derived from it only
        // once. The full rects of the balloon and labels last until SetChatMessage places them.
        _avatar_frame = widget.CreateSlicedSprite(depth++, "PanelDarkThin", new Rect(0, 0, AvatarSize, AvatarSize));
        _avatar = _avatar_frame.CreateTexture(depth++, _avatar_frame.ShrinkRect(PanelBase.PANEL_BORDER));
        _balloon = widget.CreateSlicedSprite(depth++, "PanelChat", widget.FullRect());
        _label_name = widget.CreateLabel(Font_Style.Dynamic, depth++, 24, widget.FullRect());
        _label_name.Fit = TextFit.Dots;
        _label_time = widget.CreateLabel(Font_Style.Regular, depth++, 20, widget.FullRect());
        _label_time.Color = VEColors.aqua;
        _label_message = widget.CreateLabel(Font_Style.Dynamic, depth++, 24, widget.FullRect(), Font_Alignment.Left);
        _label_message.VerticalAlignment = Pivot.Top;
        _label_message.MaxLines = 0;
        _label_message.Spacing = _label_message.Spacing with { Y = 8 };
        _waiting = widget.CreateSimpleSprite(depth, "IconPend", 30, 30);
    }

    public void SetChatMessage(SocialFriend friend, SocialFriendMessage message, int number)
    {
        (_friend, _message, RealDataIndex) = (friend, message, number);
        // Wraps the text in the widest allowed box before measuring it. The box is the row's width
        // less 236, so a balloon (text + 48) that starts at 104 leaves about 84 beside it, enough
        // for the waiting mark, which takes 6 + 30.
        _label_message.SetWidgetRect(widget.ShrinkMiddle(widget.Width - TextInset - TailWidth - 2 * Padding - AvatarSize, 8000));
        _label_message.Text = message.message ?? "";
        var text = _label_message.PrintedSize;
        var (width, height) = (MathF.Ceiling(text.X), MathF.Ceiling(text.Y));
        // Text 60 high gives 36 + 60 + 28 = 124. This must precede the Place calls, which read the
        // row's height.
        widget.SetWidgetRect(widget.Rect with { Height = MathF.Max(AvatarSize, HeadHeight + height + 2 * Padding) });

        // A message stores only which side wrote it, so old messages also show the present name
        // and picture.
        _avatar.Texture = message.from_friend ? friend.avatar : ItemSkinsManager.GetLocalSkin(ItemSkin.PlayerKind)?.icon;
        _label_name.Text = VEColors.Highlight(message.from_friend ? friend.name : VEPlayerData.Name);
        _label_time.Text = $"{message.time.ToLocalTime():yyyy-MM-dd  HH:mm}";
        _balloon.SpriteName = message.from_friend ? "PanelChatLeft" : "PanelChat";

        var balloonWidth = width + TailWidth + 2 * Padding;
        Place(_avatar_frame, Edge, AvatarSize, 0, AvatarSize);
        Place(_label_name, TextInset, 400, 2, HeadHeight - 4);
        // Insets count from the sender's side, so this large one puts the time at the opposite
        // side. For an own message in a row 800 wide it is 572, and left becomes 800 - 572 - 220 =
        // 8.
        Place(_label_time, widget.Width - Edge - 220, 220, 2, HeadHeight - 4);
        Place(_balloon, TextInset, balloonWidth, HeadHeight, widget.Height - HeadHeight);
        Place(_label_message, TextInset + TailWidth + Padding, width + 2, HeadHeight + Padding, height);
        Place(_waiting, TextInset + balloonWidth + 6, 30, HeadHeight + 8, 30);
        Align(_label_name, message.from_friend);
        Align(_label_time, !message.from_friend);
        RefreshWaiting();
    }

    /// <summary>Updates the mark on the player's own messages, which is shown until the server has confirmed them.</summary>
    public void RefreshWaiting() => _waiting.SetActive(SocialManager.IsWaiting(_friend.id, _message));

    /// <param name="inset">The distance from the side of the row at which the sender's messages stand.</param>
    private void Place(Widget part, float inset, float width, float top, float height)
    {
        // Rects are relative to the row's centre with Y pointing up, hence the halves. In a row of
        // 800 x 124 the player's own avatar gets left = 800 - 8 - 84 = 708, so X = 308 and Y = 62
        // - 0 - 84 = -22.
        var left = _message.from_friend ? inset : widget.Width - inset - width;
        part.SetWidgetRect(new Rect(left - widget.widthF() / 2, widget.heightF() / 2 - top - height, width, height));
    }

    private static void Align(Label label, bool isLeft) =>
        (label.Alignment, label.Pivot) = isLeft ? (TextAlignment.Left, Pivot.Left) : (TextAlignment.Right, Pivot.Right);
}
