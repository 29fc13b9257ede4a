namespace Quorvanel;

/// <summary>The connection to a region of the room service, and the rooms that it lists.</summary>
public static class NetworkLobby
{
    private static List<NetworkRoomData> _rooms = [];

    /// <summary>The listed rooms, those with the most players first.</summary>
    public static IReadOnlyList<NetworkRoomData> rooms => _rooms;

    /// <summary>Whether the player is connected to a region. This includes the time in rooms.</summary>
    public static bool IsConnected { get; set; }

    /// <summary>Whether the room service has sent the list of friends who are online.</summary>
    public static bool IsFriendsRetrived { get; private set; }

    /// <summary>
    /// Whether the lobby's scene is loaded after leaving a room. It must be set right before the player leaves.
    /// </summary>
    public static bool IsPlayerEnterLobby { get; set; }

    internal static bool IsInLobby => Backend.Rooms.State == RoomClientState.InLobby;

    /// <summary>Connects to a region and shows its rooms. Run this task in <see cref="PanelBlocking.During"/>.</summary>
    /// <param name="region">The code of the region.</param>
    /// <param name="target_room_id">The id of a room to join immediately, instead of showing the list.</param>
    public static IEnumerator<Wait> DoConnectingRegion(string region, string? target_room_id = null)
    {
        IsConnected = IsFriendsRetrived = IsPlayerEnterLobby = false;
        SocialManager.CleanFriendsOnlineStatus();
        NetworksManager.Connect(region);
        yield return Wait.Until(() => Backend.Rooms.State != RoomClientState.Connecting, NetworkRoom.TimeoutSeconds);

        // The list of rooms is complete as soon as the lobby is reached.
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

    public static void ClearRooms() => _rooms = [];

    /// <summary>Updates the list with new, changed and removed rooms. Rooms that this game can't play are left out.</summary>
    public static void OnRoomListUpdate(IReadOnlyList<RoomListing> roomList)
    {
        var listed = _rooms.ToDictionary(room => room.id);
        foreach (var entry in roomList)
            Merge(entry, listed);
        _rooms = [.. listed.Values.OrderByDescending(room => room.playersCount)];
        PanelsManager.GetShownPanel<PanelRooms>()?.OnRoomsUpdated();
        SocialManager.SearchFriendsOnServer();
    }

    /// <summary>
    /// Clears the list of rooms, after connecting and after leaving a room. The room service then sends the whole list.
    /// </summary>
    internal static void OnConnectedToMaster()
    {
        IsConnected = true;
        ClearRooms();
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
        // Messages are paused until the lobby's scene is loaded, which then gets the new list of rooms.
        ClearRooms();
        Backend.Rooms.IsPaused = true;
        NetworkRoom.CleanGameRoomData();
        Scene.Load(Lobby.SceneName);
    }

    internal static void OnDisconnected(DisconnectCause cause)
    {
        VELogger.Log("Disconnected from the server: {0}", cause);
        // If the connection was never established, the task that tried to connect reports it.
        if (!IsConnected)
            return;
        IsConnected = false;
        NetworkDisconnect.NotifyAll(cause);
    }

    private static void GiveUp(string message)
    {
        Disconnect();
        AccountMessages.ShowError(message);
    }

    private static void Merge(RoomListing entry, Dictionary<string, NetworkRoomData> listed)
    {
        if (entry.IsRemoved)
        {
            // With these numbers, rows that still show the removed room display it as full.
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
