namespace Quorvanel;

/// <summary>The options of a room in which members build together.</summary>
public sealed class PanelCreateOptionsCraft : PanelCreateOptions
{
    private const string SettingsKey = "craft";

    /// <summary>The fields for the room's name and its capacity.</summary>
    public static IReadOnlyList<FieldMeta> Options { get; } =
    [
        new FieldMetaInput(SettingsKey, RoomKeys.Name, $"Craft Room {GameRandom.Shared.Next(1000, 10000)}")
        {
            title_id = "room_name", length = NetworkRoomData.MaxNameLength,
        },
        new FieldMetaSlider(SettingsKey, RoomKeys.Capacity, 4)
        {
            title_id = "room_capacity", text_on_slider_id = "x_players", rangeInteger = (2, 6),
        },
    ];

    protected override IReadOnlyList<FieldMeta> Fields => Options;
}
