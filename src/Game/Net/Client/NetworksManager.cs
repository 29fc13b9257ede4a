namespace Quorvanel;

/// <summary>Connects the game to the client of the room service.</summary>
public static class NetworksManager
{
    /// <summary>The version of the network protocol. Games with different versions never see each other's rooms.</summary>
    public const string NETWORK_VERSION = "7.8";

    /// <summary>Subscribes to the events of the room service. Called once in a process.</summary>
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

    /// <summary>Connects to a region. The room service gets the player's id from the login.</summary>
    internal static void Connect(string region)
    {
        VELogger.Log("Using protocol: {0}", RoomClient.Protocol);
        Backend.Rooms.Connect(region, NETWORK_VERSION);
    }
}
