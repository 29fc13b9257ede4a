/*
 * Draws a tab and switches the page that belongs to it. PanelSteps calls InitStep, then assigns
 * page, and only then may IsHighlighted be set, since the setter uses both. PanelSteps finds the
 * current step by reading IsHighlighted.
 */
namespace Quorvanel;

/// <summary>The title of a step in the row above a wizard.</summary>
public sealed class PanelStepTab : Component
{
    // The point of the arrow lies under the next tab.
    private const int PointWidth = 38;

    private const int IconSize = 48;

    public PanelStepPage page = null!;

    private string _background = "", _litBackground = "";
    private Sprite _bgBtn = null!;
    private Sprite _sprite = null!;
    private Label _label = null!;

    /// <summary>Whether the player is at this step, whose page is visible then.</summary>
    public bool IsHighlighted
    {
        get => _bgBtn.SpriteName == _litBackground;
        set
        {
            _bgBtn.SpriteName = value ? _litBackground : _background;
            _label.Color = value ? VEColors.yellow : VEColors.gray;
            _sprite.Color = value ? VEColors.white : VEColors.gray;
            // The page is made active before OnActive is called on it.
            page.GameObject.IsActive = value;
            if (value)
                page.OnActive();
        }
    }

    public void InitStep(PanelStepTabType type, string icon, string text_id)
    {
        var tab = GameObject.GetComponent<Widget>()!;
        // The tab and its three pieces take four depths, just what PanelSteps reserves for each; a
        // further piece would reach into the next tab's.
        var depth = tab.Depth;
        (_background, _litBackground) = type switch
        {
            PanelStepTabType.Left => ("Panel19", "Panel19A"),
            PanelStepTabType.Middle => ("Panel20", "Panel20A"),
            _ => ("Panel21", "Panel21A"),
        };
        // The negative margin widens the background to the right: a tab 300 wide gets one of 338.
        var point = type is PanelStepTabType.Left or PanelStepTabType.Middle ? PointWidth : 0;
        _bgBtn = tab.CreateSlicedSprite(++depth, _background, tab.ShrinkRect(0, -point, 0, 0));
        // The offset counts from the centre and puts the icon's left edge 56 from the tab's: at a
        // width of 300, 56 + 24 - 150 = -70.
        _sprite = tab.CreateSimpleSprite(
            ++depth, icon, IconSize, IconSize, new Vector3(56 + IconSize / 2 - tab.widthF() / 2, 0, 0));
        _label = tab.CreateLabel(Font_Style.Bold, ++depth, 28, tab.ShrinkRect(56 + IconSize + 16, 0, 0, 0), Font_Alignment.Left);
        GameObject.GetComponentInParents<PanelBase>()!.localizations.Add(_label, text_id);
    }
}
