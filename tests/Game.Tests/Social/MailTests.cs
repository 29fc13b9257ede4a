/*
 * Checks friend requests, their responses and chat messages between the local player and a peer on
 * the same server. The constructor logs in as "home". Befriend, Send and Pull then make the peer a
 * friend, post mail from the peer and fetch the local mailbox, while ReadPeersMail shows what
 * reached the other side. Mail to the peer stays in SocialManager.Data.outgoing until the server
 * has confirmed it. Crashes are imitated by writing an older copy of the social data file back and
 * loading it again.
 */
using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class MailTests : IClassFixture<LocalServer>, IDisposable
{
    private readonly OnlineGame _game;
    private readonly Peer _peer;

    public MailTests(LocalServer server)
    {
        _game = new OnlineGame(server);
        _peer = _game.NewPeer();
        LogIn("home");
    }

    /// <summary>
    /// Needs at least one friend in the list, so tests call Befriend before they use Chat or Texts.
    /// </summary>
    private static SocialFriendMessages Chat => SocialManager.LoadFriendMessage(SocialManager.Data.friends[0].id);

    private static IEnumerable<string?> Texts => Chat.messages.Select(message => message.message);

    public void Dispose()
    {
        // The login is static state that outlives this object, so it is ended here, while the game
        // still exists.
        SocialManager.OnLogin(null);
        _game.Dispose();
    }

    [Fact]
    public void WaitingMessagesArriveOnceAndInOrderAlsoAfterACrash()
    {
        Befriend();
        for (var i = 0; i < 120; i++)
            Send(new SentMail(NewId(), VEPlayerData.Identify, MailKind.Chat, Message: $"{i}"));
        // This copy is taken before the pull, so it still holds the old reading position of the
        // mailbox.
        var before = File.ReadAllBytes(SocialManager.PATH_SOCIAL_DATA);
        Pull();
        // The chat keeps the newest message first: 119 is at index 0 and 0 is at the end.
        Assert.Equal(Enumerable.Range(0, 120).Select(i => $"{119 - i}"), Texts);

        // The game crashed after saving the chat, but before saving how much of the mailbox was read.
        AtomicFile.Finish();
        File.WriteAllBytes(SocialManager.PATH_SOCIAL_DATA, before);
        // The chat file still has the 120 messages, but the reading position is old again. The
        // next pull fetches the same mail, and the count must stay at 120 rather than become 240.
        SocialManager.LoadSocialData();
        Pull();
        Assert.Equal(120, Texts.Count());
    }

    [Fact]
    public void AMessageIsSentOnceWheneverTheGameCrashes()
    {
        Befriend();
        SocialManager.SendMessageToFriend(_peer.Id, "Hi");
        // The file can be read right after the call, because the message is stored as outgoing
        // before it is sent.
        var unsent = File.ReadAllBytes(SocialManager.PATH_SOCIAL_DATA);
        Assert.True(SocialManager.IsWaiting(_peer.Id, Chat.messages[0]));

        // The game crashed before saving the chat and before sending the message.
        File.Delete(SocialManager.GetFriendMessagesPath(_peer.Id));
        SocialManager.LoadSocialData();
        // The chat file is gone, so the text can only come back from the outgoing mail.
        Assert.Equal(["Hi"], Texts);
        SocialManager.SendWaitingMail();
        _game.RunUntil(() => SocialManager.Data.outgoing.Count == 0);

        // The game crashed before saving the server's confirmation.
        File.WriteAllBytes(SocialManager.PATH_SOCIAL_DATA, unsent);
        // The restored list makes the game send the same mail a second time. Neither the chat nor
        // the peer's mailbox may show it twice.
        SocialManager.LoadSocialData();
        SocialManager.SendWaitingMail();
        _game.RunUntil(() => SocialManager.Data.outgoing.Count == 0);
        Assert.Equal(["Hi"], Texts);
        Assert.Equal("Hi", Assert.Single(ReadPeersMail()).Message);
    }

    [Fact]
    public void AFriendRequestGetsOneResponse()
    {
        // Starting with an error makes the later null check meaningful: it passes only if the
        // callback ran and reported success.
        ServiceError? failure = new(ServiceErrorCode.ServerFailed, "");
        var card = new SocialPlayerProfile { id = _peer.Id, account_id = "peer", name = "Peer" };
        SocialManager.SendFriendRequest(card, "Shall we build?", error => failure = error);
        _game.RunUntil(() => SocialManager.Data.outgoing.Count == 0);
        Assert.Null(failure);
        Assert.Equal("Shall we build?", Assert.Single(ReadPeersMail()).Message);
        Assert.True(SocialManager.IsFriendRequested("peer"));

        // The acceptance comes first and settles the request. The refusal after it must neither
        // remove the friend nor change the status.
        foreach (var isAccepted in (bool[])[true, false])
        {
            Send(new SentMail(NewId(), VEPlayerData.Identify, MailKind.Response, IsAccepted: isAccepted));
            Pull();
        }

        Assert.Equal(_peer.Id, Assert.Single(SocialManager.Data.friends).id);
        Assert.Equal(SocialFriendRequest.Accepted, Assert.Single(SocialManager.DuplicateFriendRequests(local: true)!).status);
    }

    [Fact]
    public void ARequestCanBeAcceptedBeforeItsSenderKnowsThatItArrived()
    {
        SocialManager.SendFriendRequest(new SocialPlayerProfile { id = _peer.Id, account_id = "peer" }, "", _ => { });
        // In this copy the request still waits for its confirmation, although the server receives
        // it in the next step.
        var unconfirmed = File.ReadAllBytes(SocialManager.PATH_SOCIAL_DATA);
        _game.RunUntil(() => SocialManager.Data.outgoing.Count == 0);
        AtomicFile.Finish();
        File.WriteAllBytes(SocialManager.PATH_SOCIAL_DATA, unconfirmed);
        SocialManager.LoadSocialData();

        Send(new SentMail(NewId(), VEPlayerData.Identify, MailKind.Response, IsAccepted: true));
        Pull();

        Assert.True(SocialManager.IsFriendByPlayerId(_peer.Id));
        Assert.Equal(SocialFriendRequest.Accepted, Assert.Single(SocialManager.DuplicateFriendRequests(local: true)!).status);
        // A response proves that the request arrived, so it leaves the outgoing list without a
        // confirmation.
        Assert.Empty(SocialManager.Data.outgoing);
    }

    [Fact]
    public void StrangersCanAskButNotChatOrBefriendThemselves()
    {
        // The player has asked nobody, so this acceptance answers no request and must not create a
        // friend. The chat message is dropped as well, because its sender is no friend.
        Send(new SentMail(NewId(), VEPlayerData.Identify, MailKind.Response, IsAccepted: true));
        Send(new SentMail(NewId(), VEPlayerData.Identify, MailKind.Chat, Message: "Buy coins!"));
        Send(new SentMail(NewId(), VEPlayerData.Identify, MailKind.Request, "Pe\n\u2028er", "a\r\nb"));
        Pull();

        Assert.Empty(SocialManager.Data.friends);
        Assert.Empty(SocialManager.LoadFriendMessage(_peer.Id).messages);
        var request = Assert.Single(SocialManager.DuplicateFriendRequests(local: false)!);
        Assert.Equal(("Pe  er", "a  b", true), (request.name, request.message, SocialManager.IsNewRemoteRequest));

        // The player has asked this stranger, too.
        SocialManager.Data.friend_requests.Add(new SocialFriendRequest { id = _peer.Id, local_request = true });
        SocialManager.SendFriendResponse(request, accepted: true, _ => { });
        _game.RunUntil(() => SocialManager.Data.outgoing.Count == 0);
        Assert.True(SocialManager.IsFriendByPlayerId(_peer.Id));
        // Requests went both ways, and accepting the peer's one has to settle the player's own
        // too.
        Assert.All(SocialManager.Data.friend_requests, known => Assert.Equal(SocialFriendRequest.Accepted, known.status));
        Assert.True(Assert.Single(ReadPeersMail()).IsAccepted);
    }

    [Fact]
    public void ARequestLosesItsButtonsOnceALateResponseIsConfirmed()
    {
        Send(new SentMail(NewId(), VEPlayerData.Identify, MailKind.Request, "Peer"));
        Pull();
        PanelSocialRequests.Open(local: false);
        // Without a login the response can't be confirmed, so the click leaves the button in
        // place.
        SocialManager.OnLogin(null);
        AcceptButtons().Single().Click();
        Assert.Single(AcceptButtons());

        SocialManager.OnLogin(new AccountInfo("home", "", null, "101001"));
        SocialManager.SendWaitingMail();
        _game.RunUntil(() => SocialManager.Data.outgoing.Count == 0);
        // The panel has stayed open since the click, so it must react to the confirmation by
        // itself.
        Assert.Empty(AcceptButtons());

        // Finds the buttons by their icon and skips those that aren't running, so that hidden ones
        // don't count.
        static IEnumerable<Button> AcceptButtons() =>
            PanelsManager.GetUIPanel<PanelSocialRequests>().GameObject.GetComponentsBelow<Button>().Where(button => button.IsRunning
                && button.GameObject.GetComponentsBelow<Sprite>().Any(sprite => sprite.SpriteName == "IconAccept"));
    }

    [Fact]
    public void StrangersCantFillTheListOfRequestsForEver()
    {
        // The list holds 200 requests, so 210 push out the ten oldest, 0 to 9. Checking "9" tests
        // the last one that has to go.
        for (var i = 0; i < 210; i++)
            Send(new SentMail(NewId(), VEPlayerData.Identify, MailKind.Request, "Peer", $"{i}"));
        Pull();

        var requests = SocialManager.DuplicateFriendRequests(local: false)!;
        Assert.Equal(200, requests.Length);
        Assert.Contains(requests, request => request.message == "209");
        Assert.DoesNotContain(requests, request => request.message == "9");
    }

    [Fact]
    public void AnotherServersMailboxIsReadFromItsBeginning()
    {
        Befriend();
        SocialManager.Data.friends[0].qrv_id = "101002";
        Send(new SentMail(NewId(), VEPlayerData.Identify, MailKind.Chat, Message: "Hi"));
        Pull();
        var pulled = SocialManager.Data.last_pulled_time;

        LogIn("abroad");
        // The friend stays in the list, but the number and the reading position belong to the
        // other login. Here the position is back at its start in 2020 and the number is unknown.
        Assert.Equal((2020, null), (SocialManager.Data.last_pulled_time.Year, SocialManager.Data.friends[0].qrv_id));

        LogIn("home");
        // Returning brings back both values, so switching must store them and not just clear them.
        Assert.Equal(pulled, SocialManager.Data.last_pulled_time);
        Assert.Equal("101002", SocialManager.Data.friends[0].qrv_id);
    }

    [Fact]
    public async Task AFriendWhoIsFoundOnAnotherServerIsKnownByTheNumberThere()
    {
        using var link = new ServerLink();
        using var accounts = new AccountsClient(link);
        var friend = new SocialFriend { id = NewId() };
        SocialManager.Data.friends.Add(friend);
        // The friend acts through a separate link under the id that the local list already has.
        // The number and the profile must be published before the search below can find them.
        HeadlessMember.LogIn(link, accounts, Backend.Link.Address!, friend.id);
        var number = HeadlessMember.Expect(await new TableClient(link).DrawQrvIdAsync());
        HeadlessMember.Expect(await accounts.SetQrvIdAsync(number));
        // With two dollar signs, double braces insert a value and single braces are plain JSON.
        var profile = $$"""{"id":"{{friend.id}}","qrv_id":"{{number}}","name":"Pal","vip":true}""";
        HeadlessMember.Expect(await accounts.SetProfileAsync(new PublicProfile(profile, null)));

        SocialPlayerProfile? found = null;
        SocialManager.GetPlayerProfileByQrvID(number, (card, _) => found = card);
        _game.RunUntil(() => found != null);

        // The stored friend began with nothing but an id. The search matches it by that id and
        // fills in the account and the number.
        Assert.Equal((found!.account_id, number), (friend.account_id, friend.qrv_id));
    }

    [Fact]
    public void MessagesToAFriendWhoIsAskedAgainWaitForTheResponse()
    {
        Befriend();
        SocialManager.AskFriendsAgain();
        SocialManager.SendMessageToFriend(_peer.Id, "Hi");
        // Two mails were waiting, the new request and the chat message. A count of one means that
        // the request has gone and the message is held back.
        _game.RunUntil(() => SocialManager.Data.outgoing.Count == 1);
        Assert.Equal(MailKind.Request, Assert.Single(ReadPeersMail()).Kind);

        Send(new SentMail(NewId(), VEPlayerData.Identify, MailKind.Response, IsAccepted: true));
        Pull();
        _game.RunUntil(() => SocialManager.Data.outgoing.Count == 0);
        // The acceptance releases the message, which arrives behind the request and is therefore
        // the last one.
        Assert.Equal("Hi", ReadPeersMail()[^1].Message);
    }

    private static string NewId() => Guid.NewGuid().ToString();

    private static void LogIn(string account)
    {
        // Writes for the previous login have to be complete before another one is loaded.
        AtomicFile.Finish();
        SocialManager.OnLogin(new AccountInfo(account, "", null, "101001"));
        SocialManager.LoadSocialData();
    }

    /// <summary>
    /// The forced save puts the friend into the file, so that tests can copy it and a later
    /// LoadSocialData still finds the friend.
    /// </summary>
    private void Befriend()
    {
        SocialManager.Data.friends.Add(new SocialFriend { id = _peer.Id });
        SocialManager.SaveSocialData(forced: true);
    }

    /// <summary>
    /// Task.Run keeps the request off any synchronization context of the test, so that blocking on
    /// Result can't deadlock.
    /// </summary>
    private void Send(SentMail mail) => Assert.Null(Task.Run(() => _peer.Friends.SendAsync(mail)).Result.Error);

    private ReceivedMail[] ReadPeersMail() => Task.Run(() => _peer.Friends.ReadMailAsync(new MailQuery(default))).Result.Value!;

    /// <summary>
    /// An error leaves isDone false, so a failed pull never counts as done and the wait doesn't end
    /// early.
    /// </summary>
    private void Pull()
    {
        var isDone = false;
        SocialManager.PullEvents(error => isDone = error == null);
        _game.RunUntil(() => isDone);
    }
}
