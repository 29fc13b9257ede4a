/*
 * Shows one game in the list of PanelPopupMapOptions. That dialog sets Meta right after creating
 * the cell and calls Refresh on all cells whenever the chosen game changes, which is also when the
 * texts are filled in.
 */
namespace Quorvanel;

/// <summary>A cell for a game that a map can be assigned to.</summary>
public sealed class PanelPopupMapOptionsCell : VEComponent
{
    private const int StatusWidth = 100;

    private Sprite _iconStatus = null!;
    private Label _labelName = null!;
    private Label _labelTip = null!;

    public ClassMetaVisible Meta { get; set; } = null!;

    /// <summary>
    /// Changed only by Refresh. The dialog finds the chosen game through it when the player
    /// confirms.
    /// </summary>
    public bool IsHighlight { get; private set; }

    protected override void InitVEComponent()
    {
        var depth = widget.Depth;
        var status = widget.CreateSlicedSprite(++depth, "PanelDarkThin", widget.ShrinkRight(StatusWidth, 0, 1, 1));
        _iconStatus = status.CreateSimpleSprite(++depth, "IconOff", 42, 42);
        var plate = widget.CreateSlicedSprite(++depth, "PanelComposedThin1", widget.ShrinkRect(0, StatusWidth, 1, 1));
        _labelName = plate.CreateLabel(Font_Style.Bold, ++depth, 30, plate.ShrinkRect(20, 20, 32, 4), Font_Alignment.Left);
        _labelTip = plate.CreateLabel(Font_Style.Regular, ++depth, 20, plate.ShrinkBottom(20, 20, 6, 34), Font_Alignment.Left);
        _labelTip.Color = VEColors.gray;
    }

    /// <param name="chosenId">The id of the game whose cell is highlighted.</param>
    public void Refresh(string chosenId)
    {
        // Passing the same id to every cell moves the mark, as the others clear theirs.
        IsHighlight = Meta.id == chosenId;
        _iconStatus.SpriteName = IsHighlight ? "IconOn" : "IconOff";
        _labelName.Text = Meta.GameName;
        // The chosen game shows its description, the others a general tip.
        _labelTip.Text = IsHighlight ? Meta.GameDescription : VELocalization.Get("change_tips");
    }
}
