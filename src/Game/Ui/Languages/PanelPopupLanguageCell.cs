/*
 * Draws a flag, a name and a highlight for one language, and passes that language to Chosen when
 * clicked. The owner calls SetLanguage after creation and RefreshText before showing, since
 * SetLanguage changes the flag but not the name.
 */
namespace Quorvanel;

/// <summary>The cell of a language, with its flag.</summary>
public sealed class PanelPopupLanguageCell : VEComponent
{
    /// <summary>The number of widget depths that a cell takes.</summary>
    public const int Depths = 5;

    public VELanguage language = VELocalization.Languages[0];

    private Sprite _icon = null!;
    private Label _label = null!;
    private Sprite _highlight = null!;

    /// <summary>Callback for a click on the cell.</summary>
    public Action<VELanguage>? Chosen { get; set; }

    /// <summary>
    /// The highlight sprite's active state is the only record of the mark.
    /// </summary>
    public bool IsHighlight
    {
        get => _highlight.GetActive();
        set
        {
            _highlight.SetActive(value);
            _label.Color = value ? VEColors.yellow : VEColors.gray;
        }
    }

    protected override void InitVEComponent()
    {
        var depth = widget.Depth;
        widget.CreateSlicedSprite(++depth, "PanelDarkPlane", widget.ShrinkRect(4));
        // The flag's centre lies 54 from the left edge, so it spans 17 to 91 and ends before the
        // label at 108.
        _icon = widget.CreateSimpleSprite(++depth, language.flag, 74, 52, new Vector3(54 - widget.widthF() / 2, 0, 0));
        _label = widget.CreateLabel(Font_Style.Regular, ++depth, 26, widget.ShrinkRect(108, 12, 0, 0), Font_Alignment.Left);
        _highlight = widget.CreateSlicedSprite(++depth, "Panel23", widget.FullRect());
        widget.AddClick(UI_Effect.Choose, () => Chosen?.Invoke(language));
    }

    public void SetLanguage(VELanguage language)
    {
        this.language = language;
        _icon.SpriteName = language.flag;
    }

    public void RefreshText() => _label.Text = VELocalization.Get(language.name);
}
