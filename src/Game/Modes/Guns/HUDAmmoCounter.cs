namespace Quorvanel;

/// <summary>A strip above the hotbar with the rounds in a gun's magazine, and the number of spare magazines.</summary>
public sealed class HUDAmmoCounter : VEComponent
{
    public const int Height = 52;

    private const int IconInset = 30, FontSize = 28;

    private Label _label_bullets = null!, _label_clips = null!;
    private (int Bullets, int Clips)? _shownAmmo;

    /// <summary>The colour of the number of magazines. Both numbers are red when they are 0.</summary>
    public Color ClipsColor { get; set; } = VEColors.green;

    protected override void InitVEComponent()
    {
        var depth = widget.Depth + 1;
        widget.CreateSlicedSprite(depth++, "Panel44A", widget.FullRect());
        var end = widget.widthF() / 2 - IconInset;
        widget.CreateSimpleSprite(depth, "IconBullet", new Vector3(-end, 0, 0));
        widget.CreateSimpleSprite(depth++, "IconBullets", new Vector3(end, 0, 0));
        var numbers = widget.ShrinkRect(2 * IconInset, 2 * IconInset, 0, 0);
        _label_bullets = widget.CreateLabel(Font_Style.Regular, depth, FontSize, numbers, Font_Alignment.Left);
        _label_clips = widget.CreateLabel(Font_Style.Regular, depth, FontSize, numbers, Font_Alignment.Right);
    }

    public void Show(int bullets, int clips)
    {
        if (_shownAmmo == (bullets, clips))
            return;
        _shownAmmo = (bullets, clips);
        Show(_label_bullets, bullets, VEColors.green);
        Show(_label_clips, clips, ClipsColor);
    }

    private static void Show(Label label, int count, Color color)
    {
        label.Text = $"{count}";
        label.Color = count < 1 ? VEColors.red : color;
    }
}
