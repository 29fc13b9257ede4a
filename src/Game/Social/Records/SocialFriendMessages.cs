using MessagePack;

namespace Quorvanel;

/// <summary>The chat with a friend, stored in a file in "social/messages" that is named after the friend's id.</summary>
[MessagePackObject]
public sealed class SocialFriendMessages : ICheckedRecord
{
    [Key(0)] public string id = null!;

    /// <summary>The messages, newest first.</summary>
    [Key(1)] public List<SocialFriendMessage> messages = [];

    public void Check()
    {
        messages ??= [];
        messages.RemoveAll(message => message == null);
    }
}

/// <summary>One message between two friends.</summary>
[MessagePackObject]
public sealed class SocialFriendMessage
{
    [Key(0)] public DateTime time;
    [Key(1)] public bool from_friend;
    [Key(2)] public string? message;
}
