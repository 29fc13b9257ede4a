/*
 * Checks how a round moves between idle, counting, playing and summary, with the local game as
 * master or as a member that follows one. The tests give a PlainRounds logic to an OnlineGame by
 * hosting a room or joining a peer's. They then feed it network messages and let the game run for
 * some seconds. Outcomes are read from the logic's status and from the calls that the peers have
 * recorded.
 */
using System.Text;
using static Quorvanel.Game.Tests.OnlineGame;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class RoundStatusTests(LocalServer server) : IClassFixture<LocalServer>, IDisposable
{
    private readonly OnlineGame _game = new(server);
    private readonly PlainRounds _logic = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheMasterCountsOnceStartsTheRoundAndLetsLateComersIn()
    {
        _game.Host(_logic);
        var peer = _game.Admit();
        peer.Call("OnMsgCountingStart");
        MsgCountingStart.TriggerNetworkEvent();
        // Two requests, one from the peer and one from the master itself, must share one
        // countdown: ten counts at one a second, with half a second to spare.
        Assert.InRange(_game.RunUntil(() => peer.HasGot("OnMsgStart")), 10, 10.5);

        // A request during play must change nothing, so the peer's list of counts stays a single
        // run from 10 to 1 and RoundsBegun stays 1.
        peer.Call("OnMsgCountingStart");
        var late = _game.Admit();
        _game.Run(1);
        Assert.Equal([10, 9, 8, 7, 6, 5, 4, 3, 2, 1], CountsHeardBy(peer));
        Assert.Equal((GameStatus.Playing, 1), (_logic.status, _logic.RoundsBegun));
        var response = late.Calls.Single(call => call.Name == "OnMsgPlayerReadyResponse");
        Assert.True(response.TryRead<NetworkMsgResponseData>(0, out var round));
        // The start parameters contain the newcomer's own id as UTF-8, which shows that the
        // response was made for this peer.
        Assert.Equal((GameStatus.Playing, late.Id), (round.status, Encoding.UTF8.GetString(round.start_game_parameters!)));

        MsgGameFinished.TriggerNetworkEvent(new NetworkMsgFinish { reason = NetworkMsgFinishReason.NoPlayers });
        Assert.Equal((GameStatus.Summary, false), (_logic.status, _logic.HasFinishParameters));
        _game.RunUntil(() => _logic.status == GameStatus.Idle && IsPlaying);
    }

    [Fact]
    public void ACountDownStopsWhenTooFewAreLeft()
    {
        _game.Host(_logic);
        var peer = _game.Admit();
        MsgCountingStart.TriggerNetworkEvent();
        // Leaving after two seconds interrupts the count of ten well before its end.
        _game.Run(2);
        peer.Rooms.LeaveRoom();
        _game.Run(1.5);
        Assert.Equal(GameStatus.Idle, _logic.status);
    }

    [Fact]
    public void AMemberFollowsTheMastersStatesExceptOutdatedOnes()
    {
        var master = _game.JoinPeer(_logic);
        master.Welcome();
        _game.RunUntil(() => IsPlaying);

        // No start follows this count. The member still counts after 8 + 6.5 = 14.5 seconds and is
        // idle one second later, so a silent master can't hold it for ever.
        master.Call("OnMsgCounting", 6);
        _game.Run(8);
        master.Call("OnMsgPlayerRefresh");
        _game.Run(6.5);
        Assert.Equal(GameStatus.Counting, _logic.status);
        _game.Run(1);
        Assert.Equal(GameStatus.Idle, _logic.status);

        master.Call("OnMsgStart", new byte[] { 5 });
        _game.Run(0.1);
        // Counting comes before playing, so this state is outdated and must not take the member
        // back.
        _logic.FollowMaster(GameStatus.Counting, null);
        Assert.Equal(GameStatus.Playing, _logic.status);
        // A repeated state only corrects the time left; the total of 600 seconds stays.
        _logic.FollowMaster(GameStatus.Playing, 77);
        Assert.Equal((600, 77), (_logic.timer.secondsTotal, _logic.timer.secondsLeft));

        // These bytes yield no finish parameters, but the summary has to begin all the same.
        master.Call("OnMsgGameFinished", new byte[] { 0xC1 });
        _game.Run(0.1);
        Assert.Equal((GameStatus.Summary, null), (_logic.status, _logic.paramFinishGame));
    }

    [Fact]
    public void TheNextMasterGoesOnCounting()
    {
        var master = _game.JoinPeer(_logic);
        master.Welcome();
        _game.RunUntil(() => IsPlaying);
        var other = _game.Admit();
        master.Call("OnMsgCounting", 3);
        // The master leaves right after its 3. The unbroken 3, 2, 1 shows that its successor
        // continues from there and doesn't begin again at 10.
        master.Rooms.LeaveRoom();
        _game.RunUntil(() => other.HasGot("OnMsgStart"));
        Assert.Equal([3, 2, 1], CountsHeardBy(other));
    }

    [Fact]
    public void ARoundThatFailsLeavesNobodyInTheDark()
    {
        _game.ExpectError("There is no maze in it.");
        _game.JoinPeer(new PlainRounds { IsBroken = true }).Welcome(GameStatus.Playing);
        _game.RunUntil(() => IsInLobby && Script.IsShown(nameof(PanelPopupOk)));
    }

    private static IEnumerable<int?> CountsHeardBy(Peer peer) =>
        peer.Calls.Where(call => call.Name == "OnMsgCounting").Select(call => call.IntegerAt(0));
}
