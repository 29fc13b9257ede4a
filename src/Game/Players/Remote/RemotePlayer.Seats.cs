namespace Quorvanel;

/// <content>
/// Seats players on chairs. They sit down at once. If two have taken the same chair, the master sends the second one back.
/// </content>
public sealed partial class RemotePlayer
{
    private void TakeSeat(NetworkMsgPlayerAdvancedOperation sitting)
    {
        var chair = sitting.position;
        if (MapsManager.activedMap?.GetBlock(chair).block is not ChairBlock || !CanSitDown || IsSitDown)
            return;
        if (NetworkRoom.IsMasterClient && PlayersManager.IsSeatTaken(chair))
        {
            Local.AddNetworkMsgAction(new NetworkMsgPlayerAdvancedOperation
            {
                position = chair,
                action_id = BlockOperations.RefuseSeat,
                action_content = $"{identify},{sitting.action_content}",
            });
            return;
        }
        IsSitDown = true;
        position = chair + new Vector3(0.5f, 0, 0.5f);
        // The step onto the chair doesn't go on. Moving would be taken for standing up.
        _remoteVelocity = Vector3.Zero;
        RefreshPlayerModel();
    }

    /// <param name="refusal">The id of a player, and the three coordinates of the player's previous position.</param>
    private static void HandleRefusedSeat(string? refusal)
    {
        var fields = new FieldReader(refusal, ',');
        var isForLocalPlayer = fields.TryRead(out string id) && id == Local.identify;
        if (Local.IsSitDown && isForLocalPlayer && fields.TryRead(out Vector3 place) && PeerLimits.IsPlace(place))
            Local.Teleport(place);
    }
}
