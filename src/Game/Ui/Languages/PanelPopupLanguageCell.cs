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
        base.InitVEComponent();
        var cell = GameObject.GetComponent<Widget>()!;
        var depth = cell.Depth;
        cell.CreateSlicedSprite(++depth, "PanelDarkPlane", cell.ShrinkRect(4));
        _icon = cell.CreateSimpleSprite(++depth, language.flag, 74, 52, new Vector3(54 - cell.widthF() / 2, 0, 0));
        _label = cell.CreateLabel(Font_Style.Regular, ++depth, 26, cell.ShrinkRect(108, 12, 0, 0), Font_Alignment.Left);
        _highlight = cell.CreateSlicedSprite(++depth, "Panel23", cell.FullRect());
        cell.AddClick(UI_Effect.Choose, () => Chosen?.Invoke(language));
    }

    public void SetLanguage(VELanguage language)
    {
        this.language = language;
        _icon.SpriteName = language.flag;
    }

    public void RefreshText() => _label.Text = VELocalization.Get(language.name);
}
