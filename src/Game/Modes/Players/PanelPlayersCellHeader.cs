/*
 * Shows a team's icon and name on the left and its kills on the right. InitVEComponent builds the
 * widgets once, and one of the four public setters must then be called to choose the team. All of
 * them end in SetHeader, which replaces the icon and both texts, so a reused header keeps nothing
 * of its previous team.
 */
namespace Quorvanel;

/// <summary>The header above a team's players, with its name and its kills.</summary>
public sealed class PanelPlayersCellHeader : VEComponent
{
    private Sprite _icon = null!;
    private Label _labelLeft = null!;
    private Label _labelRight = null!;

    protected override void InitVEComponent()
    {
        var depth = widget.Depth + 1;
        widget.CreateSlicedSprite(depth++, "PanelDarkThin", widget.FullRect());
        // Centred 50 from the left edge. At its later size of 64 it reaches from 18 to 82, clear
        // of the name, which starts at 100.
        _icon = widget.CreateSimpleSprite(depth, "IconCops", new Vector3(50 - widget.widthF() / 2, 0, 0));
        var half = widget.widthF() / 2;
        _labelLeft = widget.CreateLabel(Font_Style.Bold, depth, 40, widget.ShrinkLeft(100, half, 0, 0), Font_Alignment.Left);
        _labelLeft.Spacing = new Vector2(4, 0);
        _labelRight = widget.CreateLabel(Font_Style.Bold, depth, 36, widget.ShrinkRight(half, 20, 0, 0), Font_Alignment.Right);
    }

    public void SetHeaderCops(int kills) => SetHeader("IconCops", VELocalization.Get("cops_1"), "x_kills_1", kills);

    public void SetHeaderCrims(int kills) => SetHeader("IconCrims", VELocalization.Get("crims_1"), "x_kills_2", kills);

    /// <summary>
    /// The colour is part of the text here, while the cops and crims pass plain names.
    /// </summary>
    public void SetHeaderTeamBlue(int kills) =>
        SetHeader("IconFlagBlue", $"[7A96FF]>> {VELocalization.Get("color_blue")} <<[-]", "x_kills_1", kills);

    public void SetHeaderTeamRed(int kills) =>
        SetHeader("IconFlagRed", $"[FF5555]>> {VELocalization.Get("color_red")} <<[-]", "x_kills_2", kills);

    private void SetHeader(string icon, string team, string killsKey, int kills)
    {
        _icon.SpriteName = icon;
        _icon.ResizeSimpleSprite(64);
        _labelLeft.Text = team;
        _labelRight.Text = VELocalization.Get(killsKey, kills);
    }
}
