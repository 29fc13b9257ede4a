namespace Quorvanel;

/// <content>Friend requests.</content>
public static partial class SocialManager
{
    /// <summary>
    /// The maximum number of sent or received requests. Above it, answered requests are removed when the list is closed.
    /// </summary>
    public const int KEEP_REQUESTS_COUNT = 60;

    /// <summary>The maximum number of received requests, whether they are answered or not.</summary>
    private const int MaxReceivedRequests = 200;

    /// <summary>Whether a request has arrived since the player last opened the list.</summary>
    public static bool IsNewRemoteRequest => Data.has_new_remote_request;

    /// <summary>Whether one of the player's own requests was answered since the player last opened the list.</summary>
    public static bool IsNewRemoteResponse => Data.has_new_remote_response;

    public static void CleanNewRemoteRequest() => Data.has_new_remote_request = false;

    public static void CleanNewRemoteResponse() => Data.has_new_remote_response = false;

    /// <summary>Whether the player has sent a request to an account, answered or not.</summary>
    /// <param name="account_id">The account's id. It is unique, while public numbers are assigned by each server.</param>
    public static bool IsFriendRequested(string? account_id) =>
        Data.friend_requests.Exists(request => request.local_request && request.account_id == account_id);

    private static SocialFriendRequest? FindReceived(string from, DateTime time) =>
        Data.friend_requests.Find(request => !request.local_request && request.id == from && request.time == time);

    /// <summary>Returns the sent or the received requests; null if there are none.</summary>
    public static SocialFriendRequest[]? DuplicateFriendRequests(bool local) =>
        Data.friend_requests.Where(request => request.local_request == local).ToArray() is { Length: > 0 } side ? side : null;

    /// <summary>
    /// Removes the oldest received request if strangers have sent too many. The player would never get to the end of them.
    /// </summary>
    private static void DropOldestRequest()
    {
        var received = Data.friend_requests.FindAll(request => !request.local_request);
        if (received.Count > MaxReceivedRequests)
            Data.friend_requests.Remove(received.MinBy(request => request.time)!);
    }

    /// <summary>Removes the oldest answered requests if there are too many. Pending requests are never removed.</summary>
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
