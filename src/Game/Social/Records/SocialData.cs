using MessagePack;

namespace Quorvanel;

/// <summary>
/// The player's friends, requests and outgoing mail: the content of "social/data.dat". Chats are stored in other files.
/// </summary>
[MessagePackObject]
public sealed class SocialData : ICheckedRecord
{
    /// <summary>The time of the newest mail that was received and processed.</summary>
    [Key(0)] public DateTime last_pulled_time;

    [Key(1)] public bool has_new_remote_request;
    [Key(2)] public bool has_new_remote_response;

    /// <summary>The friends, in the order in which they were added.</summary>
    [Key(3)] public List<SocialFriend> friends = [];

    /// <summary>Sent and received requests. New ones are inserted at the front.</summary>
    [Key(4)] public List<SocialFriendRequest> friend_requests = [];

    /// <summary>
    /// The account to which <see cref="last_pulled_time"/> and the friends' public numbers belong. A player who plays on several
    /// servers has an account on each.
    /// </summary>
    [Key(5)] public string? account_id;

    /// <summary>The values of <see cref="last_pulled_time"/> for the player's other accounts.</summary>
    [Key(6)] public Dictionary<string, DateTime> other_pulled_times = [];

    /// <summary>The mail that the server has not confirmed yet, oldest first.</summary>
    [Key(7)] public List<SocialOutgoingMail> outgoing = [];

    /// <summary>
    /// The account ids and public numbers of friends by their player ids, as they are known by the player's other accounts.
    /// </summary>
    [Key(8)] public Dictionary<string, Dictionary<string, string?[]>> other_ids = [];

    /// <summary>The friends who don't know the player's present id on a server yet, with the identity of that server.</summary>
    [Key(9)] public Dictionary<string, string?> asked_again = [];

    /// <summary>
    /// Validates data that was read from a file. Ids are used in file names, so entries with an invalid id are removed.
    /// </summary>
    public void Check()
    {
        friends ??= [];
        friend_requests ??= [];
        other_pulled_times ??= [];
        other_ids ??= [];
        asked_again ??= [];
        outgoing ??= [];
        outgoing.RemoveAll(mail => !VEPath.IsPlainName(mail?.to));
        friends.RemoveAll(friend => !VEPath.IsPlainName(friend?.id));
        friend_requests.RemoveAll(request => !VEPath.IsPlainName(request?.id));
    }
}
