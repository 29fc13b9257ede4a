namespace Quorvanel;

/// <summary>The base of dialogs with a message, which is the first parameter.</summary>
public abstract class PanelPopupInformation : PanelPopup
{
    private Label _bodyLabel = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        localizations.Add(_headerLabel, "warning");
        _bodyLabel = _body.CreateLabel(Font_Style.Dynamic, _depth++, 28, _body.ShrinkRect(40, 40, 20, 86));
        _bodyLabel.MaxLines = 0;
        _bodyLabel.Spacing = _bodyLabel.Spacing with { Y = 2 };
    }

    protected override void DoBeforeShown()
    {
        var message = parameters is [var first, ..] ? first : VELocalization.Get("no_info");
        _bodyLabel.Text = VEColors.Highlight(message);
    }

    // The text is refreshed, so that a new question never has the text of the previous one.
    protected internal override void DoWhenShownAgain() => DoBeforeShown();
}
