namespace Quorvanel;

/// <summary>The step of the wizard in which the player chooses the map to build on, or creates a new one.</summary>
public sealed class PanelCreateMapsCraft : PanelChoices<MapMetaLocal, PanelCreateMapsCell>
{
    private const int ButtonHeight = 80;
    private const int ArrowDistance = 250;

    private Label _label_tips = null!;

    public override MapMetaLocal? Chosen
    {
        get => PanelCreate.CREATE_MAP;
        set => PanelCreate.CREATE_MAP = value;
    }

    protected override void InitVEComponent()
    {
        var button = widget.CreateButton(widget.Depth + 1, widget.ShrinkTop(0, 0, ButtonHeight, 0), "TabBtnOff", "TabBtnDisabled");
        button.AddClick(UI_Effect.Click, AskForNewMap);
        _label_tips = button.Widget.CreateLabel(
            Font_Style.Bold, widget.Depth + 2, 32, button.Widget.ShrinkMiddle(2 * ArrowDistance - 60, ButtonHeight));
        foreach (var side in (int[])[-1, 1])
        {
            var arrow = button.CreateButtonIcon("IconFold0On", new Vector3(side * ArrowDistance, 0, 0));
            arrow.Transform.LocalEuler = new Vector3(0, 0, side * 90);
        }
        CreateList(widget.CreateWidget(widget.Depth + 1, widget.ShrinkRect(0, 0, 0, ButtonHeight)));
    }

    public override void OnActive()
    {
        _label_tips.Text = VEColors.RainbowText(VELocalization.Get("new_maps"))!;
        var maps = ThirdPartyMapsManager.GetMaps(PanelCreate.CREATE_GAME!.id, sort: true) ?? [];
        Chosen ??= maps.FirstOrDefault();
        List(maps);
    }

    private void AskForNewMap() => PanelHomeTemplates.Open(PanelCreate.CREATE_GAME!.id, fadeout: false, map =>
    {
        // The new map is chosen at once, and stays in the list even if the room can't be created.
        Chosen = map;
        OnActive();
        PanelCreate.CreateRoom();
    });
}
