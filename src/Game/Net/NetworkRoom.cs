namespace Quorvanel;

/// <summary>The room that the player is in.</summary>
public static class NetworkRoom
{
    /// <summary>Null outside a room.</summary>
    public static NetworkRoomData? room { get; set; }

    /// <summary>The rules of its game; null outside a room.</summary>
    public static LogicBase? logic { get; set; }

    /// <summary>Whether this machine decides for all in the room.</summary>
    public static bool IsMasterClient { get; set; }
}
