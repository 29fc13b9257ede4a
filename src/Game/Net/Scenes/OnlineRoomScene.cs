namespace Quorvanel;

/// <summary>The scene of every online room. It loads the room's maps, runs its logic, and handles all ways to leave it.</summary>
public sealed class OnlineRoomScene : RoomScene, IQuit
{
    public const string SceneName = "Game";

    private bool _isLeaving;

    /// <summary>The current scene, or null outside an online room.</summary>
    public static OnlineRoomScene? Instance => Current as OnlineRoomScene;

    public static void BuildScene()
    {
        var root = new GameObject(SceneName);
        root.AddComponent<RoomTasks>();
        root.AddComponent<NetworkDisconnectGame>();
        var scene = root.AddComponent<OnlineRoomScene>();
        RoomTasks.Start(scene.RunRoom());
    }

    public void Quit()
    {
        MsgUpdatePlayer.SendNow();
        MsgCraftArtifact.FinishReading();
        NetworkRoom.logic?.SaveCraftedMapIfNeeded();
    }

    /// <summary>Leaves the room. If the creator's map can't be saved, the creator may stay and try again.</summary>
    public override IEnumerator<Wait> LeaveRoom()
    {
        var saving = SaveCraftingMap();
        yield return StartTask(WaitUntilSaved(saving));
        if (saving.Result)
            yield return StartTask(Depart());
        else
            AskToLeaveUnsaved(() => StartTask(Depart()));
    }

    /// <summary>Leaves the room because its creator has removed the local player.</summary>
    public void LeaveRoomForBeKicked() => StartTask(Depart("disconnected_kicked"));

    /// <summary>Leaves the room because the creator of the crafting room has left.</summary>
    public void LeaveRoomForCraft() => StartTask(Depart("disconnected_craft"));

    /// <summary>Stops all tasks of the room after the connection was lost, even if the player is already leaving.</summary>
    internal void Halt()
    {
        RoomTasks.StopAll();
        _isLeaving = true;
        IsEnabled = false;
    }

    /// <summary>
    /// Counts down before the player is removed from a room. If the player's map can't be saved, a message says so.
    /// </summary>
    internal static IEnumerator<Wait> GiveNotice(Component owner, string textKey)
    {
        yield return owner.StartTask(PanelDisconnected.CountDown(textKey));
        yield return owner.StartTask(WaitUntilSaved(SaveCraftingMap()));
    }

    /// <summary>
    /// Saves the map of a crafting room, if the local player is its creator. The result is false if that failed.
    /// </summary>
    private static Task<bool> SaveCraftingMap() =>
        NetworkRoom.logic?.GetMap(StandOnMapCategory.Crafting)?.SaveMapDataQuickly() ?? Task.FromResult(true);

    /// <summary>Leaves the room because it can't be entered, or its game has failed. The lobby shows a message.</summary>
    /// <param name="textKey">The localization key of the message. The text gets the room's name and the advice to try again later.</param>
    private void LeaveRoomForFailure(string textKey)
    {
        if (_isLeaving)
            return;
        Lobby.Notice = VELocalization.Get(textKey, Markup.Strip(NetworkRoom.room?.name ?? ""), VELocalization.Get("try_later"));
        StartTask(Depart());
    }

    private IEnumerator<Wait> RunRoom()
    {
        var fade = PanelsManager.fade;
        var loading = ShowLoadingPanel();
        loading.Alpha = 1;
        loading.SetIndicator(VELocalization.Get("connecting_text"));
        fade.DoFadeIn();
        if (NetworkRoom.logic is not { } logic)
        {
            LeaveRoomForFailure("join_room_failed");
            yield break;
        }

        var entry = new RoomEntrance(logic, loading.SetProgress);
        yield return RoomTasks.Start(entry.Enter());
        if (!entry.HasSucceeded)
        {
            LeaveRoomForFailure("join_room_failed");
            yield break;
        }
        loading.SetProgress(1);
        yield return fade.DoFadeOut();
        StartTask(SendStates());
        yield return RoomTasks.Start(logic.Run());
        // The logic runs until the room is left, unless it fails.
        LeaveRoomForFailure("room_failed");
    }

    private static IEnumerator<Wait> SendStates()
    {
        while (NetworkLobby.IsConnected)
        {
            yield return Wait.EndOfFrame;
            MsgUpdatePlayer.TriggerNetworkEvent();
        }
    }

    /// <param name="noticeKey">The localization key of the text for a count-down before leaving, if there is one.</param>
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
        MsgUpdatePlayer.SendNow();
        Backend.Rooms.LeaveRoom();
        Backend.Rooms.IsPaused = false;
    }
}
