namespace Quorvanel;

/// <summary>Who loses the connection in a room is told so, and is back in the lobby a few seconds later.</summary>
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
