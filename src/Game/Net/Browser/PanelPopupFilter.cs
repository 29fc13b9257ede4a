namespace Quorvanel;

/// <summary>A dialog for a text that the names of the listed rooms must contain.</summary>
public class PanelPopupFilter : PanelPopup
{
    private TextInput _input = null!;

    /// <summary>The free height below the text, for the controls of derived dialogs.</summary>
    protected virtual int ExtraHeight => 0;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(720, 146 + ExtraHeight, "filter_plain");
        var strip = _body.CreateSlicedSprite(_depth++, "PanelDarkPlane", _body.ShrinkTop(40, 40, 132, 84));
        localizations.Add(strip.CreateLabel(Font_Style.Bold, _depth++, 26, strip.ShrinkRect(12, 12, 0, 0)), "filter_title");
        _input = _body.CreateInput(_depth, _body.ShrinkTop(40, 40, 194, 140), "PanelFrameThinDark");
        _depth += 2;
        CreateBackButton(LeftHalf, Close);
        CreateConfirmButton(RightHalf, UI_Effect.Click, Confirm);
    }

    protected override void DoBeforeShown()
    {
        _input.SetInputValue(PanelRooms.Filter);
        Focus.Set(_input);
    }

    private void Confirm()
    {
        if (PanelsManager.GetShownPanel<PanelRooms>() is { } browser)
        {
            PanelRooms.Filter = _input.Value;
            browser.ApplyFilter();
        }
        Close();
    }
}
