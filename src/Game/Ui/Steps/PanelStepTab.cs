namespace Quorvanel;

/// <summary>The title of a step in the row above a wizard.</summary>
public sealed class PanelStepTab : Component
{
    // The point of the arrow lies under the next tab.
    private const int PointWidth = 38;

    private const int IconSize = 48;

    public PanelStepPage page = null!;

    private Sprite _bgBtn = null!;
    private Sprite _sprite = null!;
    private Label _label = null!;

    /// <summary>Whether the player is at this step, whose page is visible then.</summary>
    public bool IsHighlighted
    {
        get => _bgBtn.SpriteName.EndsWith('A');
        set
        {
            _bgBtn.SpriteName = _bgBtn.SpriteName.TrimEnd('A') + (value ? "A" : "");
            _label.Color = value ? VEColors.yellow : VEColors.gray;
            _sprite.Color = value ? VEColors.white : VEColors.gray;
            page.GameObject.IsActive = value;
            if (value)
                page.OnActive();
        }
    }

    public void InitStep(PanelStepTabType type, string icon, string text_id)
    {
        var tab = GameObject.GetComponent<Widget>()!;
        var depth = tab.Depth;
        var (sprite, point) = type switch
        {
            PanelStepTabType.Left => ("Panel19", PointWidth),
            PanelStepTabType.Middle => ("Panel20", PointWidth),
            _ => ("Panel21", 0),
        };
        _bgBtn = tab.CreateSlicedSprite(++depth, sprite, tab.ShrinkRect(0, -point, 0, 0));
        _sprite = tab.CreateSimpleSprite(
            ++depth, icon, IconSize, IconSize, new Vector3(56 + IconSize / 2 - tab.widthF() / 2, 0, 0));
        _label = tab.CreateLabel(Font_Style.Bold, ++depth, 28, tab.ShrinkRect(56 + IconSize + 16, 0, 0, 0), Font_Alignment.Left);
        GameObject.GetComponentInParents<PanelBase>()!.localizations.Add(_label, text_id);
    }
}
