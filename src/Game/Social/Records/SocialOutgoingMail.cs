using MessagePack;

namespace Quorvanel;

/// <summary>A mail that is stored until the server has confirmed it, so that a crash neither loses nor duplicates it.</summary>
[MessagePackObject]
public sealed class SocialOutgoingMail
{
    /// <summary>The id by which the server recognises a mail that is sent twice.</summary>
    [Key(0)] public string? id;

    /// <summary>The identity of the server that gets the mail. While the player is on another one, the mail waits.</summary>
    [Key(1)] public string? server;

    /// <summary>The recipient's player id.</summary>
    [Key(2)] public string to = null!;

    [Key(3)] public MailKind kind;

    /// <summary>The time when a chat message was written, or when the answered request was received.</summary>
    [Key(4)] public DateTime time;

    [Key(5)] public string? message;
    [Key(6)] public bool is_accepted;

    /// <summary>The request to add to the player's list once this mail is sent.</summary>
    [Key(7)] public SocialFriendRequest? request;

    /// <summary>Whether the server has refused the mail. It is sent again after the next start.</summary>
    [IgnoreMember] public bool isRefused;

    /// <summary>The callback for the first attempt to send the mail. Called once.</summary>
    [IgnoreMember] public Action<ServiceError?>? onResult;
}
