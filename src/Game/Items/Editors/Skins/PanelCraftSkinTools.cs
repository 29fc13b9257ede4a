/*
 * Mirrors the editor's state in the switches and keeps track of the selected body part. A click on
 * the small figure goes through Select, which highlights the part and opens or closes the popup.
 * The popup reports back through events, and the editor calls OnPanelEnabled after changes that
 * make the selection or the switches outdated.
 */
namespace Quorvanel;

/// <summary>The tools of the skin editor: three switches, and a small figure whose parts open a popup with options.</summary>
public sealed class PanelCraftSkinTools : PanelCraftColumn
{
    private const int FigureWidth = 150;
    private const int FigureTop = 3 * RowHeight + PanelBase.BORDER_GAP;

    private CraftToggle _toggle_slim = null!;
    private CraftToggle _toggle_hd = null!;
    private CraftToggle _toggle_grid = null!;
    private BodyPartSelector _selectors = null!;
    private SkinPartOptions _options = null!;
    private BodyPartEnum? _selected;

    private PanelCraftSkin Editor => (PanelCraftSkin)_owner;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _toggle_slim = CreateToggle(CreateRow(widget, 0), "IconSlim", _ => Editor.SwitchSkinSlim());
        _toggle_hd = CreateToggle(CreateRow(widget, 1), "IconHD", _ => AskToSwitchHD(Editor.IsHD, Editor.SwitchHD));
        // The editor doesn't call OnPanelEnabled when the grid changes, so the switch is set here.
        _toggle_grid = CreateToggle(CreateRow(widget, 2), "IconGrid", on => _toggle_grid.IsOn = Editor.IsGridVisible = on);

        var figure = widget.ShrinkTopLeft(0, FigureWidth, FigureTop + BodyPartSelector.Height, FigureTop);
        _selectors = widget.CreateWidget<BodyPartSelector>("Parts", _depth++, figure);
        // A second click on the selected part clears the selection, which closes the popup.
        _selectors.Clicked += part => Select(part == _selected ? null : part);

        var box = figure with { X = figure.Right - PanelBase.BORDER_GAP, Width = SkinPartOptions.Width };
        _options = widget.CreateWidget<SkinPartOptions>("Options", _depth++, box);
        _options.Closed += () => Select(null);
        _options.LayerSwitched += ShowVisibility;
    }

    /// <summary>Shows the state of the editor, with no part selected.</summary>
    public void OnPanelEnabled()
    {
        _toggle_slim.IsOn = Editor.IsSlim;
        _toggle_hd.IsOn = Editor.IsHD;
        _toggle_grid.IsOn = Editor.IsGridVisible;
        Select(null);
        ShowVisibility();
    }

    private void Select(BodyPartEnum? part)
    {
        _selected = part;
        _selectors.Show(is4Legs: false, part);
        _options.active = part != null;
        // The lookup returns the arm of the current width, so the popup never gets the inactive
        // variant.
        if (part != null)
            _options.Show(Editor.Figure.GetBodyPart(part.Value));
    }

    private void ShowVisibility()
    {
        // A part counts as visible while at least one of its layers is shown. The lookup throws if
        // a value of the enum has no active part in the figure.
        foreach (var part in Enum.GetValues<BodyPartEnum>())
            _selectors.ShowVisibility(part, Editor.Figure.GetBodyPart(part).Outermost != null);
    }
}
