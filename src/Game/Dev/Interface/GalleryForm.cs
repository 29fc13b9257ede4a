/*
 * Shows a configuration form whose fields are described by metadata objects, with a reset button
 * below it. InitVEComponent creates the form, adds the chat switch with its collapsible section,
 * then the entries of _fields in array order, and resets the form once they all exist. Refresh
 * only has the form redraw itself.
 */
namespace Quorvanel;

/// <summary>A gallery page with a form that has a field of every kind.</summary>
public sealed class GalleryForm : GalleryPage
{
    private readonly FieldMeta[] _fields =
    [
        new FieldMetaInput("", "name", "Quorvanel") { title_id = "room_name", length = 64 },
        new FieldMetaSlider("", "capacity", 16)
            { title_id = "room_capacity", text_on_slider_id = "x_players", rangeInteger = (2, 24) },
        new FieldMetaSlider("", "sensitivity", 0.5f)
            { title_id = "settings_sen", text_left_id = "min", text_right_id = "max", rangeFloat = (0.1f, 1) },
        new FieldMetaSlider("", "opacity", 0.3f)
            { title_id = "settings_alpha", text_on_slider_id = "percent", rangeFloat = (0.01f, 1) },
        new FieldMetaDropdown("", "mode", 0)
            { title_id = "room_mode", readable_options_ids = ["classic_mode", "survival_mode", "solo_mode"] },
        new FieldMetaRadio("", "control", 0) { title_id = "settings_ctl", readableOptions = ["touchpad", "joystick"] },
        new FieldMetaToggle("", "paintings", true) { title_id = "room_paintings" },
        new FieldMetaToggle("", "sound", false) { title_id = "settings_sound" },
    ];

    /// <summary>
    /// Kept out of _fields because it is created with CreateFieldToggle, which ties it to a
    /// GalleryMessageColors section.
    /// </summary>
    private readonly FieldMetaToggle _chat = new("", "chat", false) { title_id = "settings_chat" };
    private PanelConfigurations _form = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _form = widget.CreateWidget<PanelConfigurations>(Take(2), At(0, 12, 0, widget.Height - 136));
        _form.CreateFieldToggle<GalleryMessageColors>(_chat, 96, shownWhenTrue: false);
        foreach (var field in _fields)
            _form.CreateField(field);
        // At adds the margin of 24, so the button spans Height - 88 to Height - 24. The form ends
        // at Height - 112, which leaves 24 between them.
        var bottom = widget.Height - 112;
        AddButton(At(4, 4, bottom, 64), "reset", click: () => _form.ResetConfigurationsToDefaultValue());
        _form.ResetConfigurations();
    }

    public override void Refresh() => _form.RefreshAppearance();
}
