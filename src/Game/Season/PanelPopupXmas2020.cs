namespace Quorvanel;

/// <summary>The popup of the season's event, which a click on the presents in the lobby opens.</summary>
public sealed class PanelPopupXmas2020 : PanelPopup
{
    /// <summary>The hue at which the title's gradient ends. It runs from red to blue, and not on to red again.</summary>
    private const float Blue = 2f / 3;

    private PanelPopupXmas2020Panel1 _tab_page_1 = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(840, 470);
        _headerLabel.Color = VEColors.white;
        _headerLabel.FontSize = 32;

        var caption = _body.CreateSlicedSprite(_depth++, "Btn1On", _body.ShrinkTop(40, 40, 130, 76));
        localizations.Add(caption.CreateLabel(Font_Style.Bold, _depth++, 30, caption.FullRect()), "xmas_tab_0_on");

        _tab_page_1 = _body.CreateWidget<PanelPopupXmas2020Panel1>("PrizeWheel", _depth, _body.ShrinkRect(40, 40, 12, 142));
        _depth += PanelPopupXmas2020Panel1.Depths;
        CreateBackButton(FullStrip, GoBack);
    }

    public override void RefreshLocalizations()
    {
        base.RefreshLocalizations();
        _headerLabel.Text = VEColors.RainbowText(VELocalization.Get("xmas_greeting"), 0, Blue)!;
    }

    protected override void DoBeforeShown() => _tab_page_1.RefreshTab();

    private void GoBack()
    {
        _tab_page_1.FinishSpin();
        PanelsManager.GetShownPanel<PanelLobby>()?.RefreshProfile();
        Close();
    }
}
