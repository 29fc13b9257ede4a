namespace Quorvanel;

/// <summary>The data of a room: one in the lobby's list, or the player's current one.</summary>
public sealed class NetworkRoomData
{
    /// <summary>The two values of <see cref="lobby"/>.</summary>
    public const int GameRoom = 0, CraftingRoom = 1;

    public const int MaxCapacity = 24;
    public const int MaxNameLength = 64;

    private const int MinMinutes = 10;
    private const int MaxMinutes = 60;

    /// <summary>The room's name at the room service: a GUID.</summary>
    public string id = "";

    /// <summary>The title that the room's creator has chosen.</summary>
    public string name = "";

    public int lobby;

    /// <summary>The name of a built-in map, or the id of a player's map; empty for games without maps of their own.</summary>
    public string map = "";

    /// <summary>The <see cref="RoomPassword"/> verifier, or an empty text for a room without a password.</summary>
    public string password = "";

    public string creator = "";
    public string creatorId = "";

    /// <summary>The id of the game, which is one of <see cref="GameIds"/>.</summary>
    public string game = "";

    /// <summary>The variant of the game. In bed wars this is the size of a team.</summary>
    public int mode;

    /// <summary>The length of a round in minutes.</summary>
    public int time;

    public int capacity;
    public int playersCount;
    public bool allowPaintings;
    public bool is_role_play;

    public NetworkRoomData() { }

    public NetworkRoomData(RoomListing room) => RefreshRoomData(room);

    public bool IsCrafting => lobby == CraftingRoom;

    public bool IsFull => playersCount >= capacity;

    public bool IsLocked => password != "";

    /// <summary>
    /// Whether the room is so small that members send their states directly to all others, and not through the master.
    /// </summary>
    public bool UsingImmediatelyNetworkMessage => capacity <= Class?.maxDirectMembers;

    private ClassMeta? Class => ClassesManager.GetMeta(game);

    /// <summary>Whether the room's properties are valid. Its creator's game may have sent anything.</summary>
    public bool IsPlayable =>
        capacity is > 0 and <= MaxCapacity && creatorId != "" && time <= MaxMinutes
        && (map == "" || VEPath.IsPlainName(map)) && is_role_play == Class is ClassMetaGame { isRolePlay: true }
        && (lobby, Class) switch
        {
            (CraftingRoom, ClassMetaVisible) => true,
            (GameRoom, ClassMetaGame meta) => GameLogics.Has(game) && HasModeOf(meta),
            _ => false,
        };

    /// <summary>
    /// Updates the data from the room's properties. Missing or invalid properties leave their fields unchanged.
    /// </summary>
    public void RefreshRoomData(RoomListing room)
    {
        id = room.Name;
        capacity = room.MaxPlayers;
        playersCount = room.PlayerCount;
        foreach (var (key, value) in room.Properties)
            Read(key, value);
    }

    /// <summary>Returns a room's name on one line of limited length, without offensive words.</summary>
    public static string CleanName(string text) =>
        VEWordFilter.FilterWord(string.Concat(text.Where(letter => !char.IsControl(letter))), MaxNameLength);

    private static bool IsTrue(string text) => text.Equals("TRUE", StringComparison.OrdinalIgnoreCase);

    private bool HasModeOf(ClassMetaGame meta) =>
        meta.optionFields.FirstOrDefault(field => field.field_id is RoomKeys.Mode or RoomKeys.TeamCapacity) switch
        {
            FieldMetaDropdown modes => mode >= 0 && mode < modes.readable_options_ids.Count,
            FieldMetaSlider { rangeInteger: var (min, max) } => mode >= min && mode <= max,
            _ => mode == 0,
        };

    private void Read(string key, string value)
    {
        switch (key)
        {
            case RoomKeys.Password:
                password = value;
                break;
            case RoomKeys.Creator:
                creator = CleanName(value);
                break;
            case RoomKeys.CreatorId:
                creatorId = value;
                break;
            case RoomKeys.Game:
                game = value;
                break;
            case RoomKeys.RolePlay:
                is_role_play = IsTrue(value);
                break;
            case RoomKeys.Name:
                name = CleanName(value);
                break;
            case RoomKeys.Map:
                map = value;
                break;
            case RoomKeys.AllowPaintings:
                allowPaintings = IsTrue(value);
                break;
            case RoomKeys.Lobby when int.TryParse(value, out var kind):
                lobby = kind;
                break;
            case RoomKeys.Time when int.TryParse(value, out var minutes):
                time = Math.Max(MinMinutes, minutes);
                break;
            case RoomKeys.Mode when int.TryParse(value, out var variant):
                mode = variant;
                break;
        }
    }
}
