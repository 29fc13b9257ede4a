namespace Quorvanel;

/// <summary>
/// The state that the game stores for one room. Leaving the room drops the whole object.
/// Other code uses it through the static members of <see cref="NetworkRoom"/> and the room's calls.
/// </summary>
public sealed class RoomSession
{
    /// <summary>The session of the current room; an empty one outside rooms.</summary>
    public static RoomSession Current { get; private set; } = new();

    public NetworkRoomData? Room { get; set; }
    public LogicBase? Logic { get; set; }
    public NetworkMsgPlayerData? Profile { get; set; }
    public RoomMapsDataGame? GameMaps { get; set; }
    public RoomMapsDataCraft? CraftingMap { get; set; }

    /// <summary>The current map of a crafting room, while the local player waits for it.</summary>
    public IncomingMap? IncomingMap { get; set; }

    /// <summary>The compressed maps that the local player, as the master, is sending to new members, by the members' ids.</summary>
    public Dictionary<string, byte[]> OutgoingMaps { get; } = [];

    /// <summary>The ids of the players whose friend requests were not answered yet. The first one may be on the screen.</summary>
    public Queue<string> FriendRequests { get; } = [];

    /// <summary>The localization key of the reason why the player could not enter the room.</summary>
    public string? Refusal { get; set; }

    public RoomChannel.Traffic Traffic { get; } = new();
    public MsgPlayerReady.Handshake Handshake { get; } = new();
    public MsgUpdatePlayer.Outbox Outbox { get; } = new();

    /// <summary>Replaces the session of the last room by an empty one.</summary>
    public static void Begin() => Current = new RoomSession();
}
