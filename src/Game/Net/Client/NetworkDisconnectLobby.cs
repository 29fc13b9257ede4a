namespace Quorvanel;

/// <summary>Returns the player to the list of regions when the connection is lost.</summary>
public sealed class NetworkDisconnectLobby : NetworkDisconnect
{
    public override IEnumerator<Wait> OnDisconnect(DisconnectCause cause)
    {
        if (cause == DisconnectCause.DisconnectByClientLogic)
            yield break;
        var fade = PanelsManager.fade;
        yield return fade.DoFadeOut();
        PanelServers.Open(PanelServers.IsCrafting);
        AccountMessages.ShowError("disconnected_title");
        yield return fade.DoFadeIn();
    }
}
