namespace Quorvanel;

/// <summary>
/// The base of all scenes in which the player is in a world, alone or with others. The menu uses it to leave them.
/// </summary>
public abstract class RoomScene : VEComponent
{
    private static RoomScene? _current;

    private GameTask? _leaving;

    /// <summary>The current scene, or null if it has no world.</summary>
    public static RoomScene? Current => _current is { IsDestroyed: false } ? _current : null;

    /// <summary>Starts <see cref="LeaveRoom"/>, unless it is already running.</summary>
    public void Leave()
    {
        if (_leaving is not { IsRunning: true })
            _leaving = StartTask(LeaveRoom());
    }

    /// <summary>Returns the task that leaves the scene and loads the lobby.</summary>
    public abstract IEnumerator<Wait> LeaveRoom();

    /// <summary>Shows the loading screen, and removes the lobby's world and all panels.</summary>
    protected static PanelProgress ShowLoadingPanel()
    {
        MapsManager.instance.HideMap(LobbyMapMeta.actived!);
        PanelsManager.HideAllUIPanels();
        PanelsManager.HideUIPanel<PanelBackdrop>();
        return LoadingScreen.Show();
    }

    /// <summary>Waits until the map is saved, or until the player has closed the message that it failed.</summary>
    protected static IEnumerator<Wait> WaitUntilSaved(Task<bool> saving)
    {
        yield return Wait.For(saving);
        yield return Wait.Frame;
        yield return PlayerFile.WaitUntilRead();
    }

    protected static void AskToLeaveUnsaved(Action leave) =>
        PanelPopupYesNo.AskToDestroy(VELocalization.Get("leave_unsaved_warning"), leave);

    protected override void OnEnable()
    {
        _current = this;
        // The pointer is captured again, in case the player freed it to leave the last world.
        PanelHUD.Instance.controls.IsPointerFree = false;
    }
}
