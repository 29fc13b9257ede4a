namespace Quorvanel.Services;

/// <summary>Connects friends who are not in one room: sends mail, and tells where a friend plays.</summary>
public sealed class FriendsClient(ServerLink link)
{
    /// <summary>Sends mail to another player. After a failure it can safely be sent again.</summary>
    public Task<ServiceResult<Nothing>> SendAsync(SentMail mail) => link.CallAsync(MailCalls.Send, mail);

    /// <summary>Returns the next page of the player's own mailbox, oldest first.</summary>
    public Task<ServiceResult<ReceivedMail[]>> ReadMailAsync(MailQuery query) => link.CallAsync(MailCalls.Read, query);

    public Task<ServiceResult<Nothing>> SetPresenceAsync(Presence presence) => link.CallAsync(PresenceCalls.Set, presence);

    /// <summary>
    /// Returns where a player plays. Fails with <see cref="ServiceErrorCode.NotFound"/> for one who was never in a room.
    /// </summary>
    public Task<ServiceResult<PresenceReport>> GetPresenceAsync(string playerId) => link.CallAsync(PresenceCalls.Get, playerId);
}
