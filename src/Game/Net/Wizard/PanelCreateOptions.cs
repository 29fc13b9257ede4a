namespace Quorvanel;

/// <summary>
/// The step of the wizard with the room's name and the options of its game. All but the password are stored for the next room.
/// </summary>
public sealed class PanelCreateOptions : PanelStepPage
{
    public static readonly FieldMetaInput metaPassword = new("", RoomKeys.Password, "") { title_id = "room_password" };

    public static readonly FieldMetaToggle metaEnablePassword =
        new("", "ENABLE_PASSWORD", false) { title_id = "room_password_enabled" };

    private const string CraftingKey = "craft";

    private static readonly FieldMeta[] _craftingOptions =
    [
        new FieldMetaInput(CraftingKey, RoomKeys.Name, $"Craft Room {GameRandom.Shared.Next(1000, 10000)}")
        {
            title_id = "room_name", length = NetworkRoomData.MaxNameLength,
        },
        new FieldMetaSlider(CraftingKey, RoomKeys.Capacity, 4)
        {
            title_id = "room_capacity", text_on_slider_id = "x_players", rangeInteger = (2, 6),
        },
    ];

    private PanelConfigurations _panelConfigurations = null!;

    /// <summary>The chosen password; empty if the room is open to all.</summary>
    public static string ChosenPassword => metaEnablePassword.Value ? metaPassword.Value : "";

    /// <summary>The fields for the planned room, of which the first is its name.</summary>
    public static IReadOnlyList<FieldMeta> Options =>
        PanelServers.IsCrafting ? _craftingOptions : (PanelCreate.CREATE_GAME as ClassMetaGame)?.optionFields ?? [];

    protected override void InitVEComponent()
    {
        _panelConfigurations = widget.CreateWidget<PanelConfigurations>(widget.Depth + 1, widget.FullRect());
    }

    public override void OnActive()
    {
        _panelConfigurations.PrepareForUse();
        foreach (var field in Options)
            _panelConfigurations.CreateField(field);
        _panelConfigurations.CreateField(metaEnablePassword);
        var password = _panelConfigurations.CreateField(metaPassword);
        password.active = false;
        _panelConfigurations.ResetConfigurations();
        metaEnablePassword.onToggleStatusChanged = isOn =>
        {
            _panelConfigurations.SwitchFieldVisible(RoomKeys.Password, isOn);
            // The room is locked only if the player types something, so the next keys go there.
            Focus.Set(isOn ? password.GameObject.GetComponentsBelow<TextInput>().First() : null);
        };
    }

    public override bool IsBtnNextEnabled() => Options is [var name, ..] && !string.IsNullOrWhiteSpace(name.GetValueAsString());
}
