namespace Quorvanel.Services;

/// <summary>What one player can write to another: a friend request, the response to one, or a line of chat.</summary>
public enum MailKind { Request, Response, Chat }

/// <param name="Id">Chosen by the sender. Mail that is sent again with the same id is delivered once.</param>
/// <param name="To">The recipient's player id.</param>
/// <param name="Kind">Decides which of the others have a meaning.</param>
/// <param name="Name">What the sender is called; for requests.</param>
/// <param name="Message">For requests and chat.</param>
/// <param name="IsAccepted">For responses.</param>
public sealed record SentMail(
    string Id, string To, MailKind Kind, string? Name = null, string? Message = null, bool IsAccepted = false);

/// <param name="Time">When the server took it in: later for each mail of a mailbox than for the one before.</param>
/// <param name="Kind">As it was sent, like the last three.</param>
/// <param name="From">The sender's player id. The server vouches for all three ids.</param>
/// <param name="AccountId">The sender's account.</param>
/// <param name="PublicId">The sender's public number; null if none was drawn yet.</param>
public sealed record ReceivedMail(
    DateTime Time, MailKind Kind, string From, string AccountId, string? PublicId,
    string? Name, string? Message, bool IsAccepted);

/// <summary>Asks for the newest mails that came after one time and, if there is another, before that.</summary>
public sealed record MailQuery(DateTime After, DateTime? Before = null);

/// <summary>The calls of the players' mailboxes; <see cref="FriendsClient"/> says what each does.</summary>
public static class MailCalls
{
    /// <summary>A page with fewer mails is the last one.</summary>
    public const int PageSize = 50;

    public const int MaxNameLength = 200, MaxMessageLength = 500;

    public static readonly ServiceCall<SentMail, Nothing> Send = new("/table/send-mail");
    public static readonly ServiceCall<MailQuery, ReceivedMail[]> Read = new("/table/read-mail");
}
