namespace Quorvanel;

/// <content>
/// Mail between players who are not in the same room. An outgoing mail is saved before it is sent, and is only deleted after the
/// server has confirmed it.
/// </content>
public static partial class SocialManager
{
    private const double RetrySeconds = 10;

    private static GameTask? _sending;
    private static bool _sendsNow;

    /// <summary>Raised when the server has confirmed some of the outgoing mail.</summary>
    public static event Action? MailSent;

    /// <summary>Sends the mail that could not be sent earlier.</summary>
    public static void SendWaitingMail()
    {
        if (_account_id == null)
            return;
        _sendsNow = true;
        if (_sending is not { IsRunning: true })
            _sending = StartTask(DoSendMail());
    }

    /// <summary>Sends a friend request.</summary>
    /// <param name="card">The player who receives the request.</param>
    /// <param name="message">The text of the request; may be empty.</param>
    /// <param name="onResult">The callback that receives the error, or null once the server has the request. After an error, the
    /// request is sent later automatically.</param>
    public static void SendFriendRequest(SocialPlayerProfile card, string message, Action<ServiceError?> onResult)
    {
        SaveAvatar(card);
        Post(new SocialOutgoingMail
        {
            kind = MailKind.Request,
            to = card.id!,
            message = VEWordFilter.FilterWord(message),
            request = new SocialFriendRequest
            {
                local_request = true,
                id = card.id!,
                account_id = card.account_id,
                qrv_id = card.qrv_id,
                name = card.name,
                vip = card.vip,
                message = message,
                avatar = card.avatar,
            },
            onResult = onResult,
        });
    }

    /// <summary>Sends all friends a request, because they know the player by another id than the server.</summary>
    public static void AskFriendsAgain()
    {
        foreach (var friend in Data.friends)
        {
            Data.asked_again[friend.id] = Backend.Identity;
            var card = new SocialPlayerProfile
            {
                id = friend.id, account_id = friend.account_id, qrv_id = friend.qrv_id,
                name = friend.name, vip = friend.vip, avatar = friend.avatar,
            };
            SendFriendRequest(card, VELocalization.Get("friend_again"), _ => { });
        }
    }

    /// <summary>Responds to a friend request.</summary>
    /// <param name="request">The received request.</param>
    /// <param name="accepted">Whether the player accepts it.</param>
    /// <param name="onResult">The callback that receives the error, or null once the server has the response. After an error, the
    /// response is sent later automatically.</param>
    public static void SendFriendResponse(SocialFriendRequest request, bool accepted, Action<ServiceError?> onResult)
    {
        if (request.local_request)
            return;
        Post(new SocialOutgoingMail
        {
            kind = MailKind.Response, to = request.id, time = request.time, is_accepted = accepted, onResult = onResult,
        });
    }

    /// <summary>Adds a line to the chat with a friend, and sends it as soon as the server can be reached.</summary>
    public static void SendMessageToFriend(string friend_id, string message)
    {
        if (!IsFriendByPlayerId(friend_id))
            return;
        var mail = new SocialOutgoingMail
        {
            kind = MailKind.Chat, to = friend_id, time = Now, message = VEWordFilter.FilterWord(message),
        };
        Post(mail);
        RestoreMessage(mail);
    }

    /// <summary>Whether one of the player's own messages has not been confirmed by the server yet.</summary>
    public static bool IsWaiting(string friend_id, SocialFriendMessage message) =>
        !message.from_friend && Data.outgoing.Exists(mail => IsSame(mail, message) && mail.to == friend_id);

    private static bool IsSame(SocialOutgoingMail mail, SocialFriendMessage message) =>
        mail.kind == MailKind.Chat && mail.time == message.time && mail.message == message.message;

    /// <summary>
    /// Adds an outgoing message to its chat if it is missing there, because the game was stopped before the chat was saved.
    /// </summary>
    private static void RestoreMessage(SocialOutgoingMail mail)
    {
        if (mail.kind != MailKind.Chat)
            return;
        var chat = LoadFriendMessage(mail.to);
        if (chat.messages.Exists(message => !message.from_friend && IsSame(mail, message)))
            return;
        chat.messages.Insert(0, new SocialFriendMessage { time = mail.time, message = mail.message });
        PlayerFile.TryWrite(GetFriendMessagesPath(mail.to), chat);
    }

    private static void Post(SocialOutgoingMail mail)
    {
        mail.server = Backend.Identity;
        mail.id = Guid.NewGuid().ToString();
        var earlier = Data.outgoing.Find(other => other.kind == mail.kind && other.to == mail.to);
        if (earlier != null && mail.kind != MailKind.Chat)
        {
            // The server may have received it already. With the same id it is not delivered twice.
            if (earlier.is_accepted == mail.is_accepted)
                mail.id = earlier.id;
            Data.outgoing.Remove(earlier);
        }
        Data.outgoing.Add(mail);
        SaveSocialData(forced: true);
        if (_account_id == null)
            Report(mail, new ServiceError(ServiceErrorCode.NotLoggedIn, "The player is offline."));
        SendWaitingMail();
    }

    /// <summary>
    /// Sends all outgoing mails one by one: first those whose result the player waits for, then the others in the order in which they
    /// were written. If the server takes no more for one recipient at the moment, the mail to others does not wait for that.
    /// </summary>
    private static IEnumerator<Wait> DoSendMail()
    {
        var fullMailboxes = new HashSet<string>();
        while (Data.outgoing.Exists(MayBeSent))
        {
            var mail = Data.outgoing.Find(waiting => MayBeSent(waiting) && waiting.onResult != null)
                ?? Data.outgoing.Find(waiting => MayBeSent(waiting) && !fullMailboxes.Contains(waiting.to));
            if (mail == null)
            {
                yield return Wait.Until(() => _sendsNow, RetrySeconds);
                fullMailboxes.Clear();
                continue;
            }
            _sendsNow = false;
            var sending = Backend.Friends.SendAsync(
                new SentMail(mail.id!, mail.to, mail.kind, VEPlayerData.PublicName, mail.message, mail.is_accepted));
            yield return Wait.For(sending);
            var error = sending.Result.Error;
            if (error?.Code is null or ServiceErrorCode.NotFound or ServiceErrorCode.InvalidRequest)
            {
                Settle(mail, isRefused: error != null);
                Report(mail, error);
                MailSent?.Invoke();
                continue;
            }
            if (error.Code == ServiceErrorCode.TooManyAttempts)
            {
                fullMailboxes.Add(mail.to);
                Report(mail, error);
                continue;
            }
            Data.outgoing.ToList().ForEach(waiting => Report(waiting, error));
            yield return Wait.Until(() => _sendsNow, RetrySeconds);
        }
    }

    /// <summary>
    /// Whether a mail is for the present server. A chat message also waits until the friend has accepted the player's present id,
    /// because the friend's game drops those of strangers.
    /// </summary>
    private static bool MayBeSent(SocialOutgoingMail mail) => mail.server == Backend.Identity && !mail.isRefused
        && (mail.kind != MailKind.Chat || !Data.asked_again.TryGetValue(mail.to, out var server) || server != Backend.Identity);

    private static void Report(SocialOutgoingMail mail, ServiceError? error)
    {
        var onResult = mail.onResult;
        mail.onResult = null;
        onResult?.Invoke(error);
    }

    /// <summary>
    /// Marks a mail as confirmed or refused, and applies the consequences.
    /// Both are stored in the same file, so they can't get out of step.
    /// </summary>
    private static void Settle(SocialOutgoingMail mail, bool isRefused)
    {
        // A friend who is unknown to this server may register there later.
        mail.isRefused = isRefused;
        if (isRefused && mail.kind == MailKind.Chat)
            return;
        if (Data.outgoing.Remove(mail) && !isRefused)
            ApplySent(mail);
        SaveSocialData(forced: true);
    }

    private static void ApplySent(SocialOutgoingMail mail)
    {
        if (mail.request is { } sent)
        {
            sent.time = Now;
            Data.friend_requests.Insert(0, sent);
        }
        else if (mail.kind == MailKind.Response && FindReceived(mail.to, mail.time) is { } answered)
        {
            answered.status = mail.is_accepted ? SocialFriendRequest.Accepted : SocialFriendRequest.Declined;
            if (mail.is_accepted)
                Befriend(answered);
        }
    }
}
