namespace Quorvanel;

/// <content>
/// Receives the player's mail, page by page. The time of the last received mail is saved after its page: if the game is stopped
/// before that, the same mail is fetched again and recognised as known.
/// </content>
public static partial class SocialManager
{
    private static GameTask? _pulling;
    private static Action<ServiceError?>? _onPulled;

    /// <summary>Fetches the mail that has arrived since the last call.</summary>
    /// <param name="onResult">Called once. After an error, the next call continues with the first missing mail.</param>
    public static void PullEvents(Action<ServiceError?> onResult)
    {
        _onPulled += onResult;
        if (_pulling is not { IsRunning: true })
            _pulling = StartTask(DoPullEvents());
    }

    private static IEnumerator<Wait> DoPullEvents()
    {
        ServiceError? error = null;
        for (var isLast = false; !isLast;)
        {
            var page = Backend.Friends.ReadMailAsync(new MailQuery(Data.last_pulled_time));
            yield return Wait.For(page);
            error = page.Result.Error;
            if (page.Result.Value is { Length: > 0 } mails)
                yield return StartTask(DoReceive(mails));
            // Without progress, a chat could not be written to the disk.
            isLast = page.Result.Value is not { Length: MailCalls.PageSize } full || Data.last_pulled_time < full[^1].Time;
        }
        StartTask(DoLoadAvatars());

        var onPulled = _onPulled;
        _onPulled = null;
        onPulled?.Invoke(error);
    }

    /// <summary>
    /// Applies a page of received mail. Other threads filter the texts and save the chats, because that would block the game.
    /// </summary>
    private static IEnumerator<Wait> DoReceive(ReceivedMail[] mails)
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
            // The path is chosen here, because the other thread may begin after a logout.
            var path = GetFriendMessagesPath(friend.id);
            var merging = Task.Run(() => MergeAsync(path, received, known));
            yield return Wait.For(merging);
            areWritten &= merging.Result.IsWritten;
            _messages[friend.id] = received;
            if (!merging.Result.HasNew)
                continue;
            friend.has_unread_messages = true;
            friend.updated_time = Now;
        }
        if (areWritten)
            Data.last_pulled_time = mails[^1].Time;
        yield return Wait.Frame;
        SaveSocialDataLater();
    }

    private static void Receive(SocialFriendRequest request)
    {
        if (FindReceived(request.id, request.time) != null)
            return;
        Data.has_new_remote_request = true;
        Data.friend_requests.Insert(0, request);
        DropOldestRequest();
    }

    /// <summary>
    /// Applies the response to a friend request. It is ignored if there is no such request, or if it was answered already.
    /// </summary>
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

    /// <summary>Adds the known messages of a chat to newly received ones, and saves the chat. Runs on another thread.</summary>
    /// <param name="path">The path of the chat.</param>
    /// <param name="received">The new messages. Afterwards it contains the whole chat.</param>
    /// <param name="known">The known messages; null to read them from the file.</param>
    private static async Task<(bool HasNew, bool IsWritten)> MergeAsync(
        string path, SocialFriendMessages received, SocialFriendMessage[]? known)
    {
        known ??= RecordFile.Read<SocialFriendMessages>(path)?.messages.ToArray() ?? [];
        var times = known.Where(message => message.from_friend).Select(message => message.time).ToHashSet();
        received.messages.RemoveAll(message => times.Contains(message.time));
        var hasNew = received.messages.Count > 0;
        received.messages.AddRange(known);
        return (hasNew, !hasNew || await RecordFile.WriteLater(path, received));
    }

    /// <summary>Removes line breaks and offensive words from another player's text.</summary>
    private static string? CleanText(string? text)
    {
        return VEWordFilter.FilterWord(text == null ? null : string.Concat(text.Select(ToPrintable)));

        static char ToPrintable(char letter) => char.IsControl(letter) || letter is '\u2028' or '\u2029' ? ' ' : letter;
    }

    /// <summary>The mails of one page, grouped by kind and newest first.</summary>
    private sealed class ReceivedItems
    {
        public ReceivedItems(ReceivedMail[] mails)
        {
            // The sender's id is used in file names.
            foreach (var mail in mails.Reverse().Where(mail => AccountRules.IsId(mail.From)))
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
            qrv_id = mail.QrvId,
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
