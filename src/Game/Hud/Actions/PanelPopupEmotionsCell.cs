/*
 * Draws one emote as layered sprites and a label; the owning list sets the highlight and calls
 * RefreshEmotion, which fills in the name and the lock.
 */
namespace Quorvanel;

/// <summary>The cell of an emote, with its name, and a lock until the player buys it.</summary>
public sealed class PanelPopupEmotionsCell(Emotion emotion) : VEComponent
{
    private Sprite _locked = null!, _highlighted = null!;
    private Label _labelName = null!;

    public Emotion ItemEmotion => emotion;

    public bool IsHighlighted { set => _highlighted.SetActive(value); }

    protected override void InitVEComponent()
    {
        var frame = widget.ShrinkRect(4, 4, 2, 2);
        widget.CreateSlicedSprite(1, "PanelFrameThinLight", frame);
        _highlighted = widget.CreateSlicedSprite(2, "Panel60", frame);
        // The icon's centre is 28 from the right edge and its half width 18, so it ends 46 from
        // the edge, just outside the label's inset of 48.
        _locked = widget.CreateSimpleSprite(3, "PanelCellLocked", 36, 36, new Vector3(widget.widthF() / 2 - 28, 0, 0));
        _labelName = widget.CreateLabel(Font_Style.Regular, 4, 24, widget.ShrinkRect(48, 48, 2, 2));
        _labelName.Color = VEColors.green;
    }

    public void RefreshEmotion()
    {
        _labelName.Text = ItemEmotion.DisplayName;
        _locked.SetActive(!ItemEmotion.IsAvailable);
    }
}
