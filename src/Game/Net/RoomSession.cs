namespace Quorvanel;

/// <summary>
/// All that the game keeps about one room. Leaving the room drops the whole object, so nothing is left over for the next one.
/// <see cref="NetworkRoom"/> and the room's calls read and write it behind their static names.
/// </summary>
public sealed class RoomSession
{
    /// <summary>An empty one outside of rooms.</summary>
    public static RoomSession Current { get; private set; } = new();

    public NetworkRoomData? Room { get; set; }
    public LogicBase? Logic { get; set; }
    public NetworkMsgPlayerData? Profile { get; set; }
    public RoomMapsDataGame? GameMaps { get; set; }
    public RoomMapsDataCraft? CraftingMap { get; set; }

    /// <summary>The key of the text that tells why the room was not entered.</summary>
    public string? Refusal { get; set; }

    public RoomChannel.Traffic Traffic { get; } = new();
    public MsgPlayerReady.Handshake Handshake { get; } = new();
    public MsgUpdatePlayer.Outbox Outbox { get; } = new();

    /// <summary>Drops the last room, and begins anew.</summary>
    public static void Begin() => Current = new RoomSession();
}
