namespace Quorvanel;

/// <content>
/// Reading the player's mailbox. The time up to which it was read is written last: if the game ends before that, the same mail
/// comes again and is recognised.
/// </content>
public static partial class SocialManager
{
    /// <summary>How many chats are read from the disk in one frame.</summary>
    private const int ChatsPerFrame = 4;

    private static GameTask? _pulling;
    private static Action<ServiceError?>? _onPulled;

    /// <summary>Fetches the mail that has come since the last time.</summary>
    /// <param name="onResult">Called once; with an error nothing has changed.</param>
    public static void PullEvents(Action<ServiceError?> onResult)
    {
        _onPulled += onResult;
        if (_pulling is not { IsRunning: true })
            _pulling = StartTask(DoPullEvents());
    }

    private static IEnumerator<Wait> DoPullEvents()
    {
        var mails = new List<ReceivedMail>();
        ServiceError? error = null;
        for (var isLast = false; !isLast;)
        {
            var page = Backend.Friends.ReadMailAsync(new MailQuery(Data.last_pulled_time, mails.LastOrDefault()?.Time));
            yield return Wait.For(page);
            error = page.Result.Error;
            mails.AddRange(page.Result.Value ?? []);
            isLast = page.Result.Value is not { Length: MailCalls.PageSize };
        }
        if (error == null && mails.Count > 0)
            yield return StartTask(DoReceive(mails));

        var onPulled = _onPulled;
        _onPulled = null;
        onPulled?.Invoke(error);
    }

    /// <param name="mails">The newest first.</param>
    private static IEnumerator<Wait> DoReceive(List<ReceivedMail> mails)
    {
        var own = mails.Where(mail => AccountRules.IsId(mail.From)).ToList();
        foreach (var mail in own.Where(mail => mail.Kind == MailKind.Request))
            ReceiveRequest(mail);
        foreach (var mail in own.Where(mail => mail.Kind == MailKind.Response))
            ReceiveResponse(mail);

        var written = new List<Task<bool>>();
        foreach (var (i, chat) in own.Where(mail => mail.Kind == MailKind.Chat).GroupBy(mail => mail.From).Index())
        {
            if (GetFriend(chat.Key) is { } friend && ReceiveMessagesFromFriend(friend, chat) is { } writing)
                written.Add(writing);
            if (i % ChatsPerFrame == ChatsPerFrame - 1)
                yield return Wait.Frame;
        }
        var all = Task.WhenAll(written);
        yield return Wait.For(all);
        if (all.Result.All(isWritten => isWritten))
            Data.last_pulled_time = mails[0].Time;
        SaveSocialDataLater();
        StartTask(DoLoadAvatars());
    }

    /// <summary>What another player has written, as one line and without offensive words.</summary>
    private static string? CleanText(string? text) => VEWordFilter.FilterWord(
        text == null ? null : string.Concat(text.Select(letter => char.IsControl(letter) || letter is '\u2028' or '\u2029' ? ' ' : letter)));

    private static void ReceiveRequest(ReceivedMail mail)
    {
        if (Data.friend_requests.Exists(known => !known.local_request && known.id == mail.From && known.time == mail.Time))
            return;
        Data.has_new_remote_request = true;
        Data.friend_requests.Insert(0, new SocialFriendRequest
        {
            time = mail.Time,
            id = mail.From,
            account_id = mail.AccountId,
            qrv_id = mail.PublicId,
            name = CleanText(mail.Name),
            vip = true,
            message = CleanText(mail.Message),
        });
    }

    /// <summary>A response without a request, or the second one, changes nothing.</summary>
    private static void ReceiveResponse(ReceivedMail mail)
    {
        if (Data.friend_requests.Find(request => request.local_request && request.id == mail.From)
            is not { status: SocialFriendRequest.Pending } request)
        {
            return;
        }
        Data.has_new_remote_response = true;
        request.status = mail.IsAccepted ? SocialFriendRequest.Accepted : SocialFriendRequest.Declined;
        if (mail.IsAccepted)
            Befriend(request);
    }

    /// <returns>The writing of the chat; null if nothing in it is new.</returns>
    private static Task<bool>? ReceiveMessagesFromFriend(SocialFriend friend, IEnumerable<ReceivedMail> mails)
    {
        var chat = LoadFriendMessage(friend.id);
        var known = chat.messages.Where(message => message.from_friend).Select(message => message.time).ToHashSet();
        SocialFriendMessage[] received =
        [
            .. mails.Where(mail => !known.Contains(mail.Time)).Select(mail => new SocialFriendMessage
            {
                time = mail.Time, from_friend = true, message = CleanText(mail.Message),
            }),
        ];
        if (received.Length == 0)
            return null;
        chat.messages.InsertRange(0, received);
        friend.has_unread_messages = true;
        friend.updated_time = Now;
        var copy = new SocialFriendMessages { id = chat.id, messages = [.. chat.messages] };
        return RecordFile.WriteLater(GetFriendMessagesPath(friend.id), copy);
    }
}
