namespace Quorvanel;

/// <content>The requests to become friends.</content>
public static partial class SocialManager
{
    /// <summary>With more requests on one side, sent or received, those that are answered go when the list is closed.</summary>
    public const int KEEP_REQUESTS_COUNT = 60;

    public static List<SocialFriendRequest> AllRemoteAndLocalRequests => Data.friend_requests;

    /// <summary>Whether a request has come since the player last looked.</summary>
    public static bool IsNewRemoteRequest => Data.has_new_remote_request;

    /// <summary>Whether a request of the player's own was answered since the player last looked.</summary>
    public static bool IsNewRemoteResponse => Data.has_new_remote_response;

    public static void CleanNewRemoteRequest() => Data.has_new_remote_request = false;

    public static void CleanNewRemoteResponse() => Data.has_new_remote_response = false;

    /// <summary>Whether the player has sent a request to an account, whatever has become of it.</summary>
    /// <param name="account_id">An account belongs to one server, while another gives its public number to somebody else.</param>
    public static bool IsFriendRequested(string? account_id) =>
        Data.friend_requests.Exists(request => request.local_request && request.account_id == account_id);

    private static SocialFriendRequest? FindReceived(string from, DateTime time) =>
        Data.friend_requests.Find(request => !request.local_request && request.id == from && request.time == time);

    /// <summary>The requests of one side, the newest first; null if there are none.</summary>
    public static SocialFriendRequest[]? DuplicateFriendRequests(bool local) =>
        Data.friend_requests.Where(request => request.local_request == local).ToArray() is { Length: > 0 } side ? side : null;

    /// <summary>Drops the oldest answered requests of a side that has too many. Those that wait all stay.</summary>
    public static void TrimFriendRequests()
    {
        if (Trim(local: false) | Trim(local: true))
            SaveSocialData(forced: true);

        static bool Trim(bool local)
        {
            var side = Data.friend_requests.Where(request => request.local_request == local).ToArray();
            var surplus = side.Length - KEEP_REQUESTS_COUNT;
            var answered = side.Reverse().Where(request => request.status != SocialFriendRequest.Pending);
            return Data.friend_requests.RemoveAll(answered.Take(surplus).ToHashSet().Contains) > 0;
        }
    }
}
