using MessagePack;

namespace Quorvanel;

/// <summary>Mail that is kept until the server has confirmed it, so that neither side's crash loses or doubles it.</summary>
[MessagePackObject]
public sealed class SocialOutgoingMail
{
    /// <summary>By which the server recognises mail that is sent again.</summary>
    [Key(0)] public string? id;

    /// <summary>The account that it is sent from. On another server it waits.</summary>
    [Key(1)] public string? account_id;

    /// <summary>The recipient's player id.</summary>
    [Key(2)] public string to = null!;

    [Key(3)] public MailKind kind;

    /// <summary>When the chat message was written, or the request received that this responds to.</summary>
    [Key(4)] public DateTime time;

    [Key(5)] public string? message;
    [Key(6)] public bool is_accepted;

    /// <summary>What to add to the player's requests once this one is sent.</summary>
    [Key(7)] public SocialFriendRequest? request;

    /// <summary>The server has refused it. It is tried again after the next start.</summary>
    [IgnoreMember] public bool isRefused;

    /// <summary>Called once, after the first attempt.</summary>
    [IgnoreMember] public Action<ServiceError?>? onResult;
}
