namespace Quorvanel;

/// <summary>A scene in which the player stands in a world, alone or with others. The menu leaves each in the same way.</summary>
public abstract class RoomScene : VEComponent
{
    private static RoomScene? _current;

    private GameTask? _leaving;

    /// <summary>Null outside of such a scene.</summary>
    public static RoomScene? Current => _current is { IsDestroyed: false } ? _current : null;

    /// <summary>Starts <see cref="LeaveRoom"/>, unless that is running.</summary>
    public void Leave()
    {
        if (_leaving is not { IsRunning: true })
            _leaving = StartTask(LeaveRoom());
    }

    /// <summary>The task that ends in the lobby.</summary>
    public abstract IEnumerator<Wait> LeaveRoom();

    /// <summary>Puts the loading screen in place of the lobby's world and of all panels.</summary>
    protected static PanelProgress ShowLoadingPanel()
    {
        MapsManager.instance.HideMap(LobbyMapMeta.actived!);
        PanelsManager.HideAllUIPanels();
        PanelsManager.HideUIPanel<PanelBackdrop>();
        return LoadingScreen.Show();
    }

    /// <summary>Until the map is written, or the player has read why it is not.</summary>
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
        // Whoever freed the pointer to click his way out of the last world looks around with it again in this one.
        PanelHUD.Instance.controls.IsPointerFree = false;
    }
}
