namespace Quorvanel;

/// <summary>The base of dialogs that begin with the name and the sky of a map.</summary>
public abstract class PanelPopupMap : PanelPopup
{
    protected const int Margin = 40;

    /// <summary>The distance from the top of the dialog's body to the first row below the map's name and sky.</summary>
    protected const int BelowNameAndSky = 212;

    protected TextInput _inputName = null!;
    protected DayTimeButton _dayTime = null!;

    protected void CreateNameAndSky()
    {
        var box = _body.CreateSlicedSprite(_depth++, "Panel49A", _body.ShrinkTop(Margin, Margin, 200, 80));
        var half = box.widthF() / 2;
        CreateCaption(box, box.ShrinkTop(20, half, 60, 0), "name_title");
        CreateCaption(box, box.ShrinkBottom(20, half, 0, 60), "day_time");
        _inputName = box.CreateInput(_depth, box.ShrinkTop(half, 8, 56, 8), "PanelFrameThinDark");
        _inputName.GameObject.Name = "map_name";
        _dayTime = new DayTimeButton(box, _depth, box.ShrinkBottom(half, 8, 6, 58));
        _depth += 2;
    }

    private void CreateCaption(Widget box, Rect place, string textId) =>
        localizations.Add(box.CreateLabel(Font_Style.Regular, _depth++, 28, place, Font_Alignment.Left), textId);
}
