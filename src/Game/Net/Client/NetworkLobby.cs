namespace Quorvanel;

/// <summary>The connection to a region of the room service, and the rooms that it lists.</summary>
public static class NetworkLobby
{
    private static List<NetworkRoomData> _rooms = [];

    /// <summary>The code of the region that was last connected to.</summary>
    public static string? CurrentRegion => Backend.Rooms.Region;

    /// <summary>Those with the most players first.</summary>
    public static IReadOnlyList<NetworkRoomData> rooms => _rooms;

    /// <summary>From the arrival in a region's lobby until the connection ends; in rooms too.</summary>
    public static bool IsConnected { get; set; }

    /// <summary>Whether the region has told which friends are there.</summary>
    public static bool IsFriendsRetrived { get; private set; }

    /// <summary>To be set right before a room is left: only then the lobby's scene follows.</summary>
    public static bool IsPlayerEnterLobby { get; set; }

    internal static bool IsInLobby => Backend.Rooms.State == RoomClientState.InLobby;

    /// <summary>Connects, and goes on to the list of rooms. To be run in <see cref="PanelBlocking.During"/>.</summary>
    /// <param name="region">Its code.</param>
    /// <param name="target_room_id">A room to join at once instead.</param>
    public static IEnumerator<Wait> DoConnectingRegion(string region, string? target_room_id = null)
    {
        IsConnected = IsFriendsRetrived = IsPlayerEnterLobby = false;
        SocialManager.CleanFriendsOnlineStatus();
        NetworksManager.Connect(region);
        yield return Wait.Until(() => Backend.Rooms.State != RoomClientState.Connecting, NetworkRoom.TimeoutSeconds);

        // The whole list of rooms comes with the arrival.
        if (!IsInLobby)
            GiveUp("connect_server_wrong");
        else if (string.IsNullOrEmpty(target_room_id))
            PanelRooms.Open();
        else if (_rooms.Find(room => room.id == target_room_id) is { } target)
            NetworkRoom.Join(target, cancelled: Disconnect);
        else
            GiveUp("not_find_room");
    }

    public static void Disconnect()
    {
        IsConnected = false;
        Backend.Rooms.Disconnect();
    }

    public static void ForgetRooms() => _rooms = [];

    /// <summary>Takes in the rooms that are new, changed or gone. Those that can't be played are not listed.</summary>
    public static void OnRoomListUpdate(IReadOnlyList<RoomListing> roomList)
    {
        var listed = _rooms.ToDictionary(room => room.id);
        foreach (var entry in roomList)
            Merge(entry, listed);
        _rooms = [.. listed.Values.OrderByDescending(room => room.playersCount)];
        if (PanelsManager.GetShownPanel<PanelRooms>() is { } browser)
            browser.OnRoomsUpdated();
        SocialManager.SearchFriendsOnServer();
    }

    /// <summary>After connecting, and again after leaving a room. The whole list of rooms follows.</summary>
    internal static void OnConnectedToMaster()
    {
        IsConnected = true;
        ForgetRooms();
    }

    internal static void OnFriendListUpdate(IReadOnlyList<FriendState> friendList)
    {
        IsFriendsRetrived = true;
        SocialManager.OnFriendsFound(friendList);
    }

    internal static void OnLeftRoom()
    {
        SocialManager.OnPlayerLeavingGame();
        if (!Backend.Rooms.IsConnected || !IsPlayerEnterLobby)
            return;
        // The new list of rooms waits for the lobby's scene, which must not show the old one.
        ForgetRooms();
        Backend.Rooms.IsPaused = true;
        NetworkRoom.CleanGameRoomData();
        Scene.Load(Lobby.SceneName);
    }

    internal static void OnDisconnected(DisconnectCause cause)
    {
        VELogger.Log("Disconnected from the server: {0}", cause);
        // A connection that never stood is reported by the task that tried it.
        if (!IsConnected)
            return;
        IsConnected = false;
        NetworkDisconnect.TellAll(cause);
    }

    private static void GiveUp(string message)
    {
        Disconnect();
        AccountMessages.Fail(message);
    }

    private static void Merge(RoomListing entry, Dictionary<string, NetworkRoomData> listed)
    {
        if (entry.IsRemoved)
        {
            // A row that still shows it reads it as full.
            if (listed.Remove(entry.Name, out var removed))
                removed.capacity = removed.playersCount = 0;
        }
        else if (listed.TryGetValue(entry.Name, out var known))
        {
            known.RefreshRoomData(entry);
        }
        else if (new NetworkRoomData(entry) is { IsPlayable: true } room)
        {
            listed.Add(room.id, room);
        }
        else
        {
            Log.Warning($"The room {entry.Name} is not listed: this game can't play it.");
        }
    }
}
