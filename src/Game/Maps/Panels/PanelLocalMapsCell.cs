/*
 * Draws one row of PanelLocalMaps. InitVEComponent builds the widgets and buttons once, and
 * SetMeta then fills them for a map, as often as the list assigns one to the row. The buttons read
 * _meta at the moment of the click, so they act on the map that the row shows then.
 */
namespace Quorvanel;

/// <summary>A row of the player's maps, with the icon, name, last change and sky of a map, and the buttons for it.</summary>
public sealed class PanelLocalMapsCell : VEComponent
{
    /// <summary>
    /// The three buttons take 3 * 128 = 384 units on the right; the plate with the name fills what
    /// lies between them and the picture.
    /// </summary>
    private const int ImageWidth = 180, ButtonWidth = 128, ButtonCount = 3;

    private ThirdPartyMapMeta _meta = null!;
    private PanelLocalMaps _list = null!;
    private MapImage _icon = null!;
    private Label _labelName = null!;
    private Label _labelDescription = null!;
    private Sprite _iconMode = null!;
    private Sprite _iconWS = null!;
    /// <summary>
    /// The next free depth; the Create methods advance it, so their order decides what is drawn
    /// over what.
    /// </summary>
    private int _depth;

    protected override void InitVEComponent()
    {
        _list = GameObject.GetComponentInParents<PanelLocalMaps>()!;
        _depth = widget.Depth + 1;
        _icon = MapImage.Create(widget, _depth++, widget.ShrinkLeft(2, ImageWidth - 2, 2, 2));
        widget.CreateSlicedSprite(_depth++, "PanelFrameThinLight", widget.ShrinkLeft(0, ImageWidth, 0, 0));
        CreatePlate(widget);
        // The task is started on the list and not on this row, which may be given another map.
        CreateButton(widget, 0, "IconEdit", "edit", VEColors.green, () => _list.StartTask(_list.DoEnterCraftingMapScene(_meta)));
        CreateButton(widget, 1, "IconName", "options", VEColors.aqua,
            () => PanelsManager.ShowUIPanel<PanelPopupMapOptions>().SetMapData(_meta));
        CreateButton(widget, 2, "IconDelete", "delete", VEColors.darkYellow, () => _list.DeleteMap(_meta));
    }

    /// <summary>
    /// Sets every part that depends on the map, so nothing of the previous one is left in a reused
    /// row.
    /// </summary>
    public void SetMeta(ThirdPartyMapMeta meta)
    {
        _meta = meta;
        _icon.Show(meta);
        _labelName.Text = VEColors.Highlight(meta.data.name);
        _labelDescription.Text = $"{meta.data.updated.ToLocalTime():yyyy-MM-dd  HH:mm}";
        // Any mode other than Night gets the sun.
        _iconMode.SpriteName = meta.DayNightMode == DayTimeButton.Night ? "IconMoon" : "IconSun";
        _iconWS.SetActive(PanelLocalMaps.IsShared(meta));
    }

    public void CheckAndUpdateContent(string id)
    {
        // Draws the same object again, which is enough because changes are made in the map's own
        // entry. Rows with other maps ignore the call.
        if (_meta.data.id == id)
            SetMeta(_meta);
    }

    private void CreatePlate(Widget row)
    {
        var plate = row.CreateSlicedSprite(
            _depth++, "PanelComposedThin1", row.ShrinkRect(ImageWidth, ButtonCount * ButtonWidth, 0, 0));
        _labelName = plate.CreateLabel(Font_Style.Dynamic, _depth++, 28, plate.ShrinkRect(20, 20, 40, 4), Font_Alignment.Left);
        _labelName.Fit = TextFit.Dots;

        var line = plate.CreateWidget(_depth++, plate.ShrinkBottom(20, 20, 4, 44));
        // The offset from the middle at which a 28 wide icon touches the line's edge: for a line
        // of 400 it is 186, and the clock covers -200 to -172.
        var end = line.widthF() / 2 - 14;
        line.CreateSimpleSprite(_depth++, "IconTime", 28, 28, new Vector3(-end, 0, 0));
        _labelDescription = line.CreateLabel(Font_Style.Bold, _depth++, 24, line.ShrinkRect(38, 40, 0, 0), Font_Alignment.Left);
        _labelDescription.Color = VEColors.green;
        _iconMode = line.CreateSimpleSprite(_depth++, "IconSun", 32, 32, new Vector3(end, 0, 0));
        _iconWS = line.CreateSimpleSprite(_depth++, "Radio2On", 48, 28, new Vector3(end - 52, 0, 0));
    }

    /// <param name="place">The button's position, counted from the right.</param>
    private void CreateButton(Widget row, int place, string icon, string textId, Color color, Action click)
    {
        // Place 0 covers 0 to 128 units from the right edge, place 2 covers 256 to 384.
        var rect = row.ShrinkRight((place + 1) * ButtonWidth, place * ButtonWidth, 0, 0);
        var button = row.CreateButtonWithIconLabel(_depth, rect, icon, textId, "Panel27A", "Panel27", click, 48);
        // The button was given one starting depth, and three are set aside for its parts.
        _depth += 3;
        button.GameObject.GetComponentsBelow<Label>().First().Color = color;
    }
}
