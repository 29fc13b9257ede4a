using System.Text.Json.Serialization;

namespace Quorvanel.Services;

/// <summary>The kinds of mail: a friend request, the response to one, or a chat message.</summary>
public enum MailKind { Request, Response, Chat }

/// <param name="Id">An id chosen by the sender. Mail that is sent again with the same id is delivered only once.</param>
/// <param name="To">The recipient's player id.</param>
/// <param name="Kind">The kind of mail, which decides which of the following are used.</param>
/// <param name="Name">The sender's name; for requests.</param>
/// <param name="Message">The text; for requests and chat.</param>
/// <param name="IsAccepted">Whether a request was accepted; for responses.</param>
public sealed record SentMail(
    string Id, string To, MailKind Kind, string? Name = null, string? Message = null, bool IsAccepted = false);

/// <param name="Time">
/// When the server received the mail. Within a mailbox, each mail has a later time than the one before.
/// </param>
/// <param name="Kind">The kind of mail. Kind, name, message and acceptance are as the sender sent them.</param>
/// <param name="From">The sender's player id. The server guarantees that all ids belong to the sender.</param>
/// <param name="AccountId">The sender's account.</param>
/// <param name="QrvId">The sender's public number; null if none was drawn yet.</param>
public sealed record ReceivedMail(
    DateTime Time, MailKind Kind, string From, string AccountId, [property: JsonPropertyName("publicId")] string? QrvId,
    string? Name, string? Message, bool IsAccepted);

/// <summary>Asks for the first mail after a time.</summary>
public sealed record MailQuery(DateTime After);

/// <summary>The paths of the mail service; <see cref="FriendsClient"/> describes its calls.</summary>
public static class MailCalls
{
    /// <summary>The number of mails on a page. A page with fewer is the last one.</summary>
    public const int PageSize = 50;

    public const int MaxNameLength = 200, MaxMessageLength = 500;

    public static readonly ServiceCall<SentMail, Nothing> Send = new("/table/send-mail");
    public static readonly ServiceCall<MailQuery, ReceivedMail[]> Read = new("/table/next-mail");
}
