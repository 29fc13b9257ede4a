/*
 * Checks that messages which a friend's full mailbox refuses stay in the outgoing list without
 * holding up mail to another friend, using a server that accepts two messages an hour from
 * strangers.
 */
using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class FullMailboxTests(FullMailboxTests.StrictServer server) : IClassFixture<FullMailboxTests.StrictServer>
{
    [Fact]
    public void MailToOthersDoesNotWaitForAFullMailbox()
    {
        using var game = new OnlineGame(server);
        var (silent, other) = (game.NewPeer(), game.NewPeer());
        SocialManager.OnLogin(new AccountInfo("home", "", null, "101001"));
        SocialManager.LoadSocialData();
        SocialManager.Data.friends.AddRange([new SocialFriend { id = silent.Id }, new SocialFriend { id = other.Id }]);

        for (var i = 0; i < 4; i++)
            SocialManager.SendMessageToFriend(silent.Id, $"{i}");
        SocialManager.SendMessageToFriend(other.Id, "Hi");
        // The message to the other friend was queued last, so it can leave the list only by
        // passing those that are stuck.
        game.RunUntil(() => !SocialManager.Data.outgoing.Exists(mail => mail.to == other.Id));

        // The server took messages 0 and 1, which used up the limit of two; 2 and 3 have to wait.
        Assert.Equal(["2", "3"], SocialManager.Data.outgoing.Select(mail => mail.message));

        // The sender of a request learns at once that it has to wait, too.
        ServiceError? error = null;
        SocialManager.SendFriendRequest(new SocialPlayerProfile { id = silent.Id }, "", result => error = result);
        game.RunUntil(() => error != null);
        Assert.Equal(ServiceErrorCode.TooManyAttempts, error!.Code);
        // SocialManager is static, so the account would otherwise stay logged in for later tests.
        SocialManager.OnLogin(null);
    }

    public sealed class StrictServer() : TemporaryServer("--ScriptedClock=true", "--Limits:StrangersMessagesPerHour=2");
}
