/*
 * Shows the rank in large yellow digits or letters, refreshed from the parameters at each showing;
 * its only button closes it.
 */
namespace Quorvanel;

/// <summary>A dialog with the player's rank, which is the first parameter.</summary>
public sealed class PanelPopupRank : PanelPopup
{
    private Label _bodyLabel = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        // The box becomes 186 + 66 + 72 = 324 high, so the label below the 66 units of title gets
        // 186.
        ResizeBodyDimension(720, 186, "rank");
        _headerLabel.Color = VEColors.white;
        _bodyLabel = _body.CreateLabel(Font_Style.Regular, _depth++, 120, _body.ShrinkRect(40, 40, 0, 66));
        _bodyLabel.Color = VEColors.yellow;
        CreateConfirmButton(FullStrip, UI_Effect.Close, Close, Key.Escape);
    }

    protected override void DoBeforeShown() =>
        _bodyLabel.Text = parameters is [var rank, ..] ? rank : VELocalization.Get("na_text");

    protected internal override void DoWhenShownAgain() => DoBeforeShown();
}
