/*
 * Builds a plate with an icon and a label in InitVEComponent; RefreshTab then writes the current
 * count on that label and tells the popup whether it can offer its action.
 */
namespace Quorvanel;

/// <summary>The tab that shows how many fireworks the player has, with a button to hold one.</summary>
internal sealed class PanelPopupTabFireworks : PanelPopupTab
{
    private Label _labelCount = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        widget.CreateSlicedSprite(depth++, "PanelDarkPlane", widget.FullRect());
        var box = widget.CreateSlicedSprite(depth++, "Panel61", widget.ShrinkRect(246, 246, 170, 60));
        box.CreateSimpleSprite(depth++, "BgFocus2").SetSize(146, 146);
        box.CreateSimpleSprite(depth++, "IconFW", 108, 108);
        var plate = widget.CreateSlicedSprite(depth++, "PanelLightPlane", widget.ShrinkBottom(20, 20, 88, 140));
        _labelCount = plate.CreateLabel(Font_Style.Regular, depth++, 32, plate.FullRect());
    }

    public override void RefreshTab()
    {
        var count = VEPlayerData.Items.GetFireworksCount();
        _labelCount.Text = VELocalization.Get("fw_count", count);
        // With a count of 0, null is passed instead of TakeFireworks, so the popup gets no action
        // for an empty stock.
        Popup.OfferPlay(count > 0 ? Popup.TakeFireworks : null);
    }
}
