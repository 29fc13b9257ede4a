using MessagePack;

namespace Quorvanel;

/// <summary>All that the player knows of his friends, but for their messages: the content of "social/data.dat".</summary>
[MessagePackObject]
public sealed class SocialData : ICheckedRecord
{
    /// <summary>When the newest mail that has been dealt with was sent.</summary>
    [Key(0)] public DateTime last_pulled_time;

    [Key(1)] public bool has_new_remote_request;
    [Key(2)] public bool has_new_remote_response;

    /// <summary>The newest is last.</summary>
    [Key(3)] public List<SocialFriend> friends = [];

    /// <summary>Sent and received ones; the newest is first.</summary>
    [Key(4)] public List<SocialFriendRequest> friend_requests = [];

    /// <summary>
    /// The account that the time and the friends' numbers belong to. A player who plays on several servers has one on each.
    /// </summary>
    [Key(5)] public string? account_id;

    /// <summary><see cref="last_pulled_time"/> of the player's other accounts.</summary>
    [Key(6)] public Dictionary<string, DateTime> other_pulled_times = [];

    /// <summary>What the server has not confirmed yet; the oldest is first.</summary>
    [Key(7)] public List<SocialOutgoingMail> outgoing = [];

    /// <summary>Ids become the names of files: an entry whose id can't be one is dropped.</summary>
    public void Check()
    {
        friends ??= [];
        friend_requests ??= [];
        other_pulled_times ??= [];
        outgoing ??= [];
        outgoing.RemoveAll(mail => !VEPath.IsPlainName(mail?.to));
        friends.RemoveAll(friend => !VEPath.IsPlainName(friend?.id));
        friend_requests.RemoveAll(request => !VEPath.IsPlainName(request?.id));
    }
}
