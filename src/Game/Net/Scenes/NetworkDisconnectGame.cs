namespace Quorvanel;

/// <summary>Tells a player in a room that the connection is lost, and returns to the lobby a few seconds later.</summary>
public sealed class NetworkDisconnectGame : NetworkDisconnect
{
    public override IEnumerator<Wait> OnDisconnect(DisconnectCause cause)
    {
        OnlineRoomScene.Instance?.Halt();
        yield return StartTask(OnlineRoomScene.GiveNotice(this, "disconnected"));
        yield return PanelsManager.fade.DoFadeOut();
        NetworkRoom.CleanGameRoomData();
        Scene.Load(Lobby.SceneName);
    }
}
