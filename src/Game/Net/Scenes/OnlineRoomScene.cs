namespace Quorvanel;

/// <summary>The scene of every room: it brings the player in, runs the room's logic, and knows his ways out.</summary>
public sealed class OnlineRoomScene : RoomScene, IQuit
{
    public const string SceneName = "Game";

    private bool _isLeaving;

    /// <summary>Null outside a room.</summary>
    public static OnlineRoomScene? Instance => Current as OnlineRoomScene;

    public static void BuildScene()
    {
        var root = new GameObject(SceneName);
        root.AddComponent<RoomTasks>();
        root.AddComponent<NetworkDisconnectGame>();
        var scene = root.AddComponent<OnlineRoomScene>();
        RoomTasks.Start(scene.Stay());
    }

    public void Quit()
    {
        if (NetworkRoom.logic is not CraftingLogic crafting)
            return;
        PlayersManager.ReplayQueuedEdits();
        crafting.SaveCraftedMapIfNeeded();
    }

    /// <summary>If the creator's map can't be written, he may stay and try again.</summary>
    public override IEnumerator<Wait> LeaveRoom()
    {
        var saving = SaveCraftingMap();
        yield return StartTask(WaitUntilSaved(saving));
        if (saving.Result)
            yield return StartTask(Depart());
        else
            AskToLeaveUnsaved(() => StartTask(Depart()));
    }

    /// <summary>The room's creator has removed the local player.</summary>
    public void LeaveRoomForBeKicked() => StartTask(Depart("disconnected_kicked"));

    /// <summary>The creator of a crafting room has gone.</summary>
    public void LeaveRoomForCraft() => StartTask(Depart("disconnected_craft"));

    /// <summary>The room can't be entered, or its round can't be played. The lobby says so.</summary>
    public void LeaveRoomForFailure()
    {
        if (_isLeaving)
            return;
        var name = Markup.Strip(NetworkRoom.room?.name ?? "");
        Lobby.Notice = VELocalization.Get("join_room_failed", name, VELocalization.Get("try_later"));
        StartTask(Depart());
    }

    /// <summary>The connection is gone. That ends whatever way out he was on.</summary>
    internal void Halt()
    {
        RoomTasks.StopAll();
        _isLeaving = true;
        IsEnabled = false;
    }

    /// <summary>Counts down to a departure that the player has not chosen. If his map can't be written, he reads that.</summary>
    internal static IEnumerator<Wait> GiveNotice(Component owner, string textKey)
    {
        yield return owner.StartTask(PanelDisconnected.CountDown(textKey));
        yield return owner.StartTask(WaitUntilSaved(SaveCraftingMap()));
    }

    /// <summary>False if the local player is the creator of a crafting room, and its map could not be written.</summary>
    private static Task<bool> SaveCraftingMap() =>
        NetworkRoom.logic?.GetMap(StandOnMapCategory.Crafting)?.SaveMapDataQuickly() ?? Task.FromResult(true);

    private IEnumerator<Wait> Stay()
    {
        var fade = PanelsManager.fade;
        var loading = ShowLoadingPanel();
        loading.Alpha = 1;
        loading.SetIndicator(VELocalization.Get("connecting_text"));
        fade.DoFadeIn();
        if (NetworkRoom.logic is not { } logic)
        {
            LeaveRoomForFailure();
            yield break;
        }

        var entry = new RoomEntrance(logic, loading.SetProgress);
        yield return RoomTasks.Start(entry.Enter());
        if (entry.HasSucceeded)
        {
            loading.SetProgress(1);
            yield return fade.DoFadeOut();
            StartTask(SendStates());
            yield return RoomTasks.Start(logic.Run());
        }
        // A logic runs for as long as the room, unless it fails.
        LeaveRoomForFailure();
    }

    private static IEnumerator<Wait> SendStates()
    {
        while (NetworkLobby.IsConnected)
        {
            yield return Wait.EndOfFrame;
            MsgUpdatePlayer.TriggerNetworkEvent();
        }
    }

    /// <param name="noticeKey">The text of a count-down that comes first, if any.</param>
    private IEnumerator<Wait> Depart(string? noticeKey = null)
    {
        if (_isLeaving)
            yield break;
        _isLeaving = true;
        RoomTasks.StopAll();
        if (noticeKey != null)
            yield return StartTask(GiveNotice(this, noticeKey));
        yield return PanelsManager.fade.DoFadeOut();
        NetworkLobby.IsPlayerEnterLobby = true;
        Backend.Rooms.LeaveRoom();
        Backend.Rooms.IsPaused = false;
    }
}
