namespace Quorvanel;

/// <content>Creates and joins rooms. The tasks run in <see cref="PanelBlocking.During"/>.</content>
public static partial class NetworkRoom
{
    private const string TryLater = "try_later";

    /// <summary>Joins a room that the player has chosen. If the room has a password, the player must enter it first.</summary>
    /// <param name="roomData">The room to join.</param>
    /// <param name="cancelled">Callback for a player who enters no password.</param>
    public static void Join(NetworkRoomData roomData, Action? cancelled = null)
    {
        if (!roomData.IsLocked)
        {
            PanelBlocking.During(DoJoiningRoom(roomData));
            return;
        }
        PanelsManager.HideUIPanel<PanelBlocking>();
        var popup = PanelsManager.ShowUIPanel<PanelPopupPassword>();
        popup.password = roomData.password;
        popup.OnButtonYes = typed => PanelBlocking.During(DoJoiningRoom(roomData, typed));
        popup.OnButtonNo = cancelled;
    }

    public static IEnumerator<Wait> DoCreatingRoom(RoomPlan plan)
    {
        foreach (var own in new MapMeta?[] { plan.Home, plan.Map }.OfType<ThirdPartyMapMeta>())
            yield return VEPersistent.instance.StartTask(MapsManager.RefreshMapData(own));
        var iconMap = plan.Map == null ? plan.Home : plan.Map as ThirdPartyMapMeta;
        if (iconMap != null)
            yield return VEPersistent.instance.StartTask(iconMap.DoLoadIcon());
        for (var steps = DoEntering(() => RequestCreation(plan, iconMap), Fail); steps.MoveNext();)
            yield return steps.Current;

        static void Fail(string reason) => AccountMessages.ShowError("create_room_failed", reason);
    }

    public static IEnumerator<Wait> DoJoiningRoom(NetworkRoomData roomData, string password = "") => DoEntering(
        () => Backend.Rooms.JoinRoom(roomData.id, password),
        reason =>
        {
            PanelsManager.HideUIPanel<PanelPopupPassword>();
            AccountMessages.ShowError("join_room_failed", Markup.Strip(roomData.name), reason);
        });

    /// <summary>Joins a random room of the listed kind that has a free place and no password.</summary>
    public static IEnumerator<Wait> DoJoiningRandomRoom(bool searching_role_play) => DoEntering(
        () => Backend.Rooms.JoinRandomRoom(RoomProperties.Wanted(PanelServers.IsCrafting, searching_role_play)),
        reason => AccountMessages.ShowError("connect_random_failed", reason));

    internal static void OnJoinedRoom()
    {
        var joined = new NetworkRoomData(Backend.Rooms.Room!.Listing);
        logic = joined.IsPlayable ? GameLogics.Create(joined) : null;
        if (logic == null)
        {
            Log.Warning("Invalid game logic!");
            Session.Refusal = "refused_unplayable";
            Backend.Rooms.LeaveRoom();
            return;
        }
        room = joined;
        // The list that the player returns to from this room.
        PanelServers.IsCrafting = joined.IsCrafting;
        SocialManager.OnPlayerEnteringGame(joined);
        // Messages of other members are queued until the room's scene is loaded.
        Backend.Rooms.IsPaused = true;
    }

    internal static void OnRoomRefused(string reason)
    {
        VELogger.Log("The room service refuses: {0}", reason);
        Session.Refusal = reason switch
        {
            RoomRefusals.Closed => "refused_closed",
            RoomRefusals.Full => "refused_full",
            RoomRefusals.WrongPassword => "password_no",
            RoomRefusals.AlreadyIn => "refused_already_in",
            RoomRefusals.NoSuchRoom => "not_find_room",
            RoomRefusals.NoMatch => "refused_no_match",
            _ => TryLater,
        };
    }

    /// <param name="request">Sends the request to the room service, and returns whether it was sent.</param>
    /// <param name="fail">Callback that shows the given reason to the player.</param>
    private static IEnumerator<Wait> DoEntering(Func<bool> request, Action<string> fail)
    {
        yield return Wait.Until(() => NetworkLobby.IsInLobby, TimeoutSeconds);
        SetupGameRoomData();
        // If the connection is lost, the scene's handler reports it and ends this task.
        if (NetworkLobby.IsInLobby && request())
            yield return Wait.Until(() => room != null || Session.Refusal != null, TimeoutSeconds);
        if (room == null)
        {
            // A late response must not put the player into a room after this task has given up.
            if (Backend.Rooms.State == RoomClientState.Joining)
                Backend.Rooms.Abandon();
            fail(VELocalization.Get(Session.Refusal ?? TryLater));
            yield break;
        }
        yield return PanelsManager.fade.DoFadeOut();
        VEAudioPlayer.instance?.StopAllAudios();
        Scene.Load(OnlineRoomScene.SceneName);
    }

    /// <param name="iconMap">The player's map whose icon represents the room in the list, if there is one.</param>
    private static bool RequestCreation(RoomPlan plan, ThirdPartyMapMeta? iconMap)
    {
        if (plan.IsCrafting)
            MapsDataCraft = RoomMapsDataCraft.CreateRoomMapsDataCraft(plan.Map);
        else
            MapsDataGame = RoomMapsDataGame.CreateRoomMapsDataGame(plan);
        if (MapsDataCraft == null && MapsDataGame == null)
        {
            Session.Refusal = "refused_map";
            return false;
        }

        var properties = RoomProperties.Describe(plan);
        var capacity = byte.CreateSaturating(int.Parse(properties[RoomKeys.Capacity]!));
        var id = Guid.NewGuid().ToString();
        NetworkRoomsIcons.Instance.UploadRoomIcon(id, iconMap);
        return Backend.Rooms.CreateRoom(new RoomCreation(id, capacity, properties, [.. properties.Keys]));
    }
}
