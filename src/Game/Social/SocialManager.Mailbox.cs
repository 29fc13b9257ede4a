namespace Quorvanel;

/// <content>
/// Reading the player's mailbox. The time up to which it was read is written last: if the game ends before that, the same mail
/// comes again and is recognised.
/// </content>
public static partial class SocialManager
{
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

    /// <summary>Applies the results only: filtering a thousand texts and writing chats would stall the game.</summary>
    /// <param name="mails">The newest first.</param>
    private static IEnumerator<Wait> DoReceive(List<ReceivedMail> mails)
    {
        var reading = Task.Run(() => new ReceivedItems(mails));
        yield return Wait.For(reading);
        reading.Result.Requests.ForEach(Receive);
        reading.Result.Responses.ForEach(ReceiveResponse);

        var areWritten = true;
        foreach (var received in reading.Result.Chats)
        {
            if (GetFriend(received.id) is not { } friend)
                continue;
            var known = _messages.GetValueOrDefault(friend.id)?.messages.ToArray();
            var merging = Task.Run(() => MergeAsync(received, known));
            yield return Wait.For(merging);
            areWritten &= merging.Result.IsWritten;
            _messages[friend.id] = received;
            if (!merging.Result.HasNew)
                continue;
            friend.has_unread_messages = true;
            friend.updated_time = Now;
        }
        if (areWritten)
            Data.last_pulled_time = mails[0].Time;
        yield return Wait.Frame;
        SaveSocialDataLater();
        StartTask(DoLoadAvatars());
    }

    private static void Receive(SocialFriendRequest request)
    {
        if (FindReceived(request.id, request.time) != null)
            return;
        Data.has_new_remote_request = true;
        Data.friend_requests.Insert(0, request);
    }

    /// <summary>A response without a request, or the second one, changes nothing.</summary>
    private static void ReceiveResponse(ReceivedMail mail)
    {
        // The response proves that the request has arrived, even if the server's confirmation was lost.
        if (Data.outgoing.Find(sent => sent.kind == MailKind.Request && sent.to == mail.From) is { } confirmed)
        {
            Settle(confirmed, isRefused: false);
            Report(confirmed, null);
        }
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

    /// <summary>Adds to new messages those that are known, and writes the chat. Runs on another thread.</summary>
    /// <param name="received">The new ones; then the whole chat.</param>
    /// <param name="known">Null to read them from the disk.</param>
    private static async Task<(bool HasNew, bool IsWritten)> MergeAsync(
        SocialFriendMessages received, SocialFriendMessage[]? known)
    {
        var path = GetFriendMessagesPath(received.id);
        known ??= RecordFile.Read<SocialFriendMessages>(path)?.messages.ToArray() ?? [];
        var times = known.Where(message => message.from_friend).Select(message => message.time).ToHashSet();
        received.messages.RemoveAll(message => times.Contains(message.time));
        var hasNew = received.messages.Count > 0;
        received.messages.AddRange(known);
        return (hasNew, !hasNew || await RecordFile.WriteLater(path, received));
    }

    /// <summary>What another player has written, as one line and without offensive words.</summary>
    private static string? CleanText(string? text)
    {
        return VEWordFilter.FilterWord(text == null ? null : string.Concat(text.Select(ToPrintable)));

        static char ToPrintable(char letter) => char.IsControl(letter) || letter is '\u2028' or '\u2029' ? ' ' : letter;
    }

    /// <summary>The mails of one pull by what they are. Each kind keeps their order.</summary>
    private sealed class ReceivedItems
    {
        public ReceivedItems(List<ReceivedMail> mails)
        {
            // A sender's id names files.
            foreach (var mail in mails.Where(mail => AccountRules.IsId(mail.From)))
            {
                if (mail.Kind == MailKind.Request)
                    Requests.Add(ReadRequest(mail));
                else if (mail.Kind == MailKind.Response)
                    Responses.Add(mail);
                else
                    AddMessage(mail);
            }
        }

        public List<SocialFriendRequest> Requests { get; } = [];

        public List<ReceivedMail> Responses { get; } = [];

        public List<SocialFriendMessages> Chats { get; } = [];

        private static SocialFriendRequest ReadRequest(ReceivedMail mail) => new()
        {
            time = mail.Time,
            id = mail.From,
            account_id = mail.AccountId,
            qrv_id = mail.PublicId,
            name = CleanText(mail.Name),
            vip = true,
            message = CleanText(mail.Message),
        };

        private void AddMessage(ReceivedMail mail)
        {
            var message = new SocialFriendMessage { time = mail.Time, from_friend = true, message = CleanText(mail.Message) };
            if (Chats.Find(chat => chat.id == mail.From) is { } chat)
                chat.messages.Add(message);
            else
                Chats.Add(new SocialFriendMessages { id = mail.From, messages = [message] });
        }
    }
}
