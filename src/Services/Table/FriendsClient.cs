namespace Quorvanel.Services;

/// <summary>What friends have of each other while they are not in one room: a mailbox, and where the other plays.</summary>
public sealed class FriendsClient(ServerLink link)
{
    /// <summary>Succeeds once the mail is stored. After a failure it can safely be sent again.</summary>
    public Task<ServiceResult<Nothing>> SendAsync(SentMail mail) => link.CallAsync(MailCalls.Send, mail);

    /// <summary>A page of the player's own mailbox, newest first.</summary>
    public Task<ServiceResult<ReceivedMail[]>> ReadMailAsync(MailQuery query) => link.CallAsync(MailCalls.Read, query);

    public Task<ServiceResult<Nothing>> SetPresenceAsync(Presence presence) => link.CallAsync(PresenceCalls.Set, presence);

    /// <summary>Fails with <see cref="ServiceErrorCode.NotFound"/> for a player who was never in a room.</summary>
    public Task<ServiceResult<PresenceReport>> GetPresenceAsync(string playerId) => link.CallAsync(PresenceCalls.Get, playerId);
}
