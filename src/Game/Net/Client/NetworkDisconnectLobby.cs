namespace Quorvanel;

/// <summary>Takes a player who has lost the connection back to the list of regions.</summary>
public sealed class NetworkDisconnectLobby : NetworkDisconnect
{
    public override IEnumerator<Wait> OnDisconnect(DisconnectCause cause)
    {
        if (cause == DisconnectCause.DisconnectByClientLogic)
            yield break;
        var fade = PanelsManager.fade;
        yield return fade.DoFadeOut();
        PanelServers.Open(PanelServers.IsCrafting);
        AccountMessages.Fail("disconnected_title");
        yield return fade.DoFadeIn();
    }
}
