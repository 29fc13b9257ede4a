using MessagePack;

namespace Quorvanel;

/// <summary>The chat with one friend: a file in "social/messages", named after his id.</summary>
[MessagePackObject]
public sealed class SocialFriendMessages : ICheckedRecord
{
    [Key(0)] public string id = null!;

    /// <summary>The newest is first.</summary>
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
