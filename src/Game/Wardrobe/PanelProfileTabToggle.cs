namespace Quorvanel;

public enum ToggleStatus { UnEquiped = 1, Equiped = 2 }

/// <summary>A strip with a caption and a toggle that equips what the tab has chosen, or takes it off.</summary>
public sealed class PanelProfileTabToggle : VEComponent
{
    /// <summary>The callback for when the state is set. It receives the new state and the caption.</summary>
    public Action<bool, Label?>? OnAvailableChanged;

    private Sprite _availableToggle = null!;
    private Label? _availableLabel;

    public ToggleStatus status
    {
        get;
        set
        {
            field = value;
            _availableToggle.SpriteName = value == ToggleStatus.Equiped ? "Radio1On" : "Radio1Off";
            OnAvailableChanged?.Invoke(value == ToggleStatus.Equiped, _availableLabel);
        }
    }

    /// <summary>Sets the state from a saved flag.</summary>
    public void Show(bool isEquiped) => status = isEquiped ? ToggleStatus.Equiped : ToggleStatus.UnEquiped;

    protected override void InitVEComponent()
    {
        widget.CreateSlicedSprite(widget.Depth + 1, "Panel4A", widget.FullRect());
        _availableLabel = CreateCaption(widget);
        var right = widget.CreateWidget("Switch", widget.Depth + 1, widget.ShrinkRight(PanelBase.BUTTON_WIDTH, 0, 0, 0));
        _availableToggle = right.CreateSimpleSprite(widget.Depth + 2, "Radio1Off", 124, 52);
        right.AddClick(UI_Effect.Click, () => Show(status != ToggleStatus.Equiped));
    }

    /// <summary>Creates the caption; returns null if the strip has room for the toggle only.</summary>
    private static Label? CreateCaption(Widget strip)
    {
        var place = strip.ShrinkRect(PanelBase.BORDER_GAP, PanelBase.BUTTON_WIDTH, 0, 0);
        return place.Width > 0 ? strip.CreateLabel(Font_Style.Bold, strip.Depth + 2, 32, place, Font_Alignment.Left) : null;
    }
}
