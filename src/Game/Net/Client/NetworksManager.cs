namespace Quorvanel;

/// <summary>Connects the game to the client of the room service.</summary>
public static class NetworksManager
{
    /// <summary>
    /// The version under which this game meets others: those with different ones never see each other's rooms. It ends with a
    /// checksum of the ready-made maps, the blocks and the messages, so that no two games meet whose rooms would differ.
    /// </summary>
    public static readonly string NETWORK_VERSION = $"{VEVersion.Own}.{Resources.Text("checksum")}";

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
