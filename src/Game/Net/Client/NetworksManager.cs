namespace Quorvanel;

/// <summary>Ties the game to the client of the room service.</summary>
public static class NetworksManager
{
    /// <summary>Games with different values never see each other's rooms.</summary>
    public const string NETWORK_VERSION = "7.8";

    /// <summary>Has the game hear what the service tells. To be called once in a process.</summary>
    public static void InitNetworksManager()
    {
        var client = Backend.Rooms;
        client.EnteredLobby += NetworkLobby.OnConnectedToMaster;
        client.RoomListUpdated += NetworkLobby.OnRoomListUpdate;
        client.FriendListUpdated += NetworkLobby.OnFriendListUpdate;
        client.RoomLeft += NetworkLobby.OnLeftRoom;
        client.Disconnected += NetworkLobby.OnDisconnected;
        client.RoomJoined += NetworkRoom.OnJoinedRoom;
        client.RoomRefused += NetworkRoom.OnRoomRefused;
        RoomChannel.Open();
    }

    /// <summary>The service takes the player's id from his login.</summary>
    internal static void Connect(string region)
    {
        VELogger.Log("Using protocol: {0}", RoomClient.Protocol);
        Backend.Rooms.Connect(region, NETWORK_VERSION);
    }
}
