/*
 * Shows one home template inside the grid of PanelHomeTemplates, which creates the cell, calls
 * SetHomeTemplate once and then switches IsHighlight. The size name goes through the parent
 * panel's localizations, while the area text is written anew in OnEnable from the stored template.
 */
namespace Quorvanel;

/// <summary>A cell for a home template: its icon, its size, and whether it is selected.</summary>
public sealed class PanelHomeTemplatesCell : VEComponent
{
    /// <summary>
    /// PanelHomeTemplates adds this to the picture's height to get the height of a row, so a change
    /// here moves the whole grid.
    /// </summary>
    public const int CaptionHeight = 51;

    private PanelBase _panel = null!;
    private MapImage _icon = null!;
    private Label _labelDimension = null!;
    /// <summary>
    /// Null until InitVEComponent has run. OnEnable tests for that, and then its right-hand side,
    /// which reads meta, is not evaluated either.
    /// </summary>
    private Label _labelArea = null!;
    private Sprite _highlight = null!;

    public HomeTemplateMapMeta meta { get; private set; } = null!;

    /// <summary>
    /// The sprite's active state is the only record of the selection.
    /// </summary>
    public bool IsHighlight
    {
        get => _highlight.GetActive();
        set => _highlight.SetActive(value);
    }

    protected override void InitVEComponent()
    {
        _panel = GameObject.GetComponentInParents<PanelBase>()!;
        var depth = widget.Depth;
        _icon = MapImage.Create(widget, ++depth, widget.ShrinkRect(2, 2, CaptionHeight - 2, 2));
        widget.CreateSlicedSprite(++depth, "PanelHomeTemplateCell", widget.FullRect());
        var tag = widget.CreateSlicedSprite(++depth, "PanelGreenBgThin", widget.ShrinkTopLeft(8, 112, 38, 8));
        _labelDimension = tag.CreateLabel(Font_Style.Bold, ++depth, 22, tag.ShrinkRect(6, 6, 0, 0));
        _labelArea = widget.CreateLabel(Font_Style.Regular, ++depth, 22, widget.ShrinkBottom(8, 8, 2, CaptionHeight - 1));
        _highlight = widget.CreateSlicedSprite(++depth, "Panel23", widget.FullRect());
    }

    public void SetHomeTemplate(HomeTemplateMapMeta template)
    {
        meta = template;
        GameObject.Name = template.mapName;
        _icon.Show(template);
        // Registers a text id for the label instead of a finished text. Any dimension other than
        // Small or Middle counts as large.
        _panel.localizations[_labelDimension] = template.dimension switch
        {
            HomeDimension.Small => "small",
            HomeDimension.Middle => "middle",
            _ => "large",
        };
    }

    // The language may have changed since the cell was last shown.
    protected override void OnEnable() =>
        _labelArea?.Text = VELocalization.Get("x_area", meta.Dimension.x, meta.Dimension.z);
}
