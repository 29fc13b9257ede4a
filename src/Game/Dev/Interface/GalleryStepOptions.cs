/*
 * Builds a short room form and lets the wizard's next button depend on its name field. The form is
 * created once, and OnActive resets it whenever the step is activated.
 */
namespace Quorvanel;

/// <summary>A wizard step with a form. The player can only continue after entering a name.</summary>
public sealed class GalleryStepOptions : PanelStepPage
{
    /// <summary>
    /// Kept as a field because IsBtnNextEnabled reads the current value from it, while the other
    /// two fields are only handed to the form.
    /// </summary>
    private readonly FieldMetaInput _name = new("", "name", "Quorvanel") { title_id = "room_name", length = 64 };
    private PanelConfigurations _form = null!;

    protected override void InitVEComponent()
    {
        _form = widget.CreateWidget<PanelConfigurations>(widget.Depth + 1, widget.FullRect());
        _form.CreateField(_name);
        _form.CreateField(new FieldMetaSlider("", "time", 10)
        {
            title_id = "room_time", text_on_slider_id = "x_mins", rangeInteger = (5, 35),
        });
        _form.CreateField(new FieldMetaToggle("", "lock", false) { title_id = "room_password_enabled" });
    }

    public override void OnActive() => _form.ResetConfigurations();

    public override bool IsBtnNextEnabled() => _name.GetValueAsString() != "";
}
