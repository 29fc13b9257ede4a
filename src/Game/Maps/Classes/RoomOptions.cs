/*
 * Collects the option fields of one game through chained calls: each method appends a field and
 * returns the same object, so the order of the calls is the order of the list. ClassMetaGame
 * starts the chain and takes Fields at its end.
 */
namespace Quorvanel;

/// <summary>Lists the options for the rooms of a game. The name of the room always comes first.</summary>
internal sealed class RoomOptions(string gameId)
{
    /// <summary>
    /// The upper bound is excluded, so the number lies between 1000 and 9999. It is drawn once for
    /// each RoomOptions.
    /// </summary>
    private readonly List<FieldMeta> _fields =
    [
        new FieldMetaInput(gameId, RoomKeys.Name, $"Room {GameRandom.Shared.Next(1000, 10000)}")
        {
            title_id = "room_name", length = NetworkRoomData.MaxNameLength,
        },
    ];

    public IReadOnlyList<FieldMeta> Fields => _fields;

    public RoomOptions Players(int initial, int min, int max) =>
        Slider(RoomKeys.Capacity, "room_capacity", "x_players", initial, (min, max));

    public RoomOptions Minutes(int initial, int min, int max) =>
        Slider(RoomKeys.Time, "room_time", "x_mins", initial, (min, max));

    public RoomOptions TeamSize(int initial, int min, int max) =>
        Slider(RoomKeys.TeamCapacity, "room_mode", "bed_wars_mode", initial, (min, max));

    /// <param name="names">The localization keys of the variants' names.</param>
    public RoomOptions Modes(params string[] names) =>
        Add(new FieldMetaDropdown(gameId, RoomKeys.Mode, 0) { title_id = "room_mode", readable_options_ids = names });

    public RoomOptions Paintings() =>
        Add(new FieldMetaToggle(gameId, RoomKeys.AllowPaintings, true) { title_id = "room_paintings" });

    /// <summary>
    /// The starting value comes before the limits: Players(16, 8, 24) starts at 16 and allows 8 to
    /// 24.
    /// </summary>
    private RoomOptions Slider(string id, string title, string text, int initial, (int, int) range) =>
        Add(new FieldMetaSlider(gameId, id, initial) { title_id = title, text_on_slider_id = text, rangeInteger = range });

    private RoomOptions Add(FieldMeta field)
    {
        _fields.Add(field);
        return this;
    }
}
