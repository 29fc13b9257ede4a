/*
 * Runs building rounds with the local player as host and peers as guests, on the simulated time of
 * OnlineGame. A test hosts the room, begins the round, hands in the peers' records and sets the
 * timer to 0, which ends the building time and leads to the reviews. RunUntil returns the seconds
 * that passed, so the tests can also limit how long the logic waits.
 */
using static Quorvanel.Game.Tests.OnlineGame;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class BuildBattleTests(LocalServer server) : IClassFixture<LocalServer>, IDisposable
{
    private readonly OnlineGame _game = new(server);
    private readonly BuildBattleLogic _logic = new();

    /// <summary>
    /// Creates a new record at each read, so a test can change its copy without touching another.
    /// </summary>
    private static BuildBattlePlayerData Builder => new() { hasBuiltSomething = true, hasCompressed = true };

    public void Dispose() => _game.Dispose();

    [Fact]
    public void NoMemberCanDelayTheRoundOrRateTheOwnBuild()
    {
        // The idler has built but never packs, the mute claims to have packed but sends no build,
        // and the liar rates the own build and claims a score.
        var (idler, mute, liar) = (Host(), _game.Admit(), _game.Admit());
        Begin(idler);
        Tell(idler, new BuildBattlePlayerData { hasBuiltSomething = true });
        Tell(mute, Builder);
        var lie = Builder;
        lie.reviewingPlayer = liar.Id;
        lie.rateForPlayerStars = BuildRatings.MaxRating;
        lie.receivedScores = 1000;
        lie.artworkData = VECoder.LZMACoder([1, 2, 3]);
        _logic.timer.ResetTimer(0);

        var seconds = _game.RunUntil(() =>
        {
            // The lie is repeated at each check, so it would also be seen if it counted only in a
            // certain phase.
            Tell(liar, lie);
            return _logic.status != GameStatus.Playing;
        });

        Assert.True(seconds > 60, "One who has not packed, and a build that has not arrived, are each waited for.");
        // Neither the self-given stars nor the claimed 1000 points reach the result of any of the
        // four players.
        Assert.Equal([0, 0, 0, 0], _logic.paramFinishGame!.groups.Single().players.Select(entry => entry.points));
        // Back in the waiting room, no guest may still be hidden from the review.
        _game.RunUntil(() => IsPlaying && _logic.status == GameStatus.Idle);
        Assert.DoesNotContain(PlayersManager.remotePlayers.Values, player => player.isHidden);
    }

    [Fact]
    public void ABuildTravelsInFewRecordsAndEachRaterCountsOnce()
    {
        var rater = Host();
        Begin(rater);
        // A single block gives the local player a build that can be shown and rated.
        MapsManager.activedMapManager!.SetBlockAndRebuild(new Vector3i(20, 2, 20), new DataBlock(BlockId.Stone));
        Tell(rater, new BuildBattlePlayerData { hasCompressed = true });
        _logic.timer.ResetTimer(0);
        _game.RunUntil(() => _logic.ShownBuilder == VEPlayerData.Identify);
        _game.Run(0.5);
        // Forgets what was sent before the review, so that the count at the end covers the review
        // alone.
        rater.Calls.Clear();

        // 0, one above the maximum and -1 are out of range and ignored. The 3 is the first valid
        // rating, and the 4 after it does not replace it, hence the 3 points below.
        foreach (var rating in (int[])[0, BuildRatings.MaxRating + 1, -1, 3, 4])
            Tell(rater, new BuildBattlePlayerData { reviewingPlayer = VEPlayerData.Identify, rateForPlayerStars = rating });
        var seconds = _game.RunUntil(() => _logic.status != GameStatus.Playing);

        Assert.InRange(seconds, 28, 31);
        Assert.Equal([3, 0], _logic.paramFinishGame!.groups.Single().players.Select(entry => entry.points));
        // The build is repeated only about every two seconds and not in each update, which keeps
        // the traffic small.
        Assert.InRange(rater.Calls.Count(CarriesArtwork), 12, 16);
    }

    /// <summary>Another visitor has loaded the build already, while the local player is still on the own site.</summary>
    [Fact]
    public void ADoorThatIsOpenedWhileABuildIsLoadingIsOpenThere()
    {
        var (visitor, door) = (Host(), new Vector3i(20, 2, 20));
        Begin(visitor);
        MapsManager.activedMapManager!.SetBlockAndRebuild(
            door, BlocksManager.GetBlock(BlockId.OakDoor, 0)!, 0, BlockDirection.Forward);
        Tell(visitor, new BuildBattlePlayerData { hasCompressed = true });
        _logic.timer.ResetTimer(0);
        _game.RunUntil(() => _logic.Phase == BuildBattleStatus.Reviewing);
        // The review has begun, but no build is shown yet. This gap is what the test needs.
        Assert.Null(_logic.ShownBuilder);

        // The door is opened while its build is still loading, so the action has to outlast the
        // loading to be seen on the door afterwards.
        var state = new NetworkMsgPlayerRegularData { actions = [FarPlayer.Operate(door, BlockOperations.SwitchStatus, "1")] };
        state.SetByteValues(GameStatus.Playing, StandOnMapCategory.Game, BlockDirection.Forward);
        visitor.Call("OnMsgUpdatePlayerNow", Records.Encode(state));
        _game.RunUntil(() => _logic.ShownBuilder != null);
        Assert.True(MapsManager.activedMap!.GetBlockStatus(door));
    }

    [Fact]
    public void ABuildThatDecompressesToTooMuchIsRefused()
    {
        var bomb = VECoder.LZMACoder([0]);
        // An LZMA header holds the unpacked size in the eight bytes from offset 5. This one
        // announces 100 × 2^20 bytes, though the data holds a single byte.
        BitConverter.TryWriteBytes(bomb.AsSpan(5), 100L << 20);

        Assert.False(Records.TryDecode<BuildBattlePlayerData>(
            Records.Encode(new BuildBattlePlayerData { artworkData = bomb }), "A bomb", out _));
    }

    /// <summary>
    /// The build is nested: the call holds the player's state, which holds the encoded game record.
    /// A state without such a record counts as carrying none.
    /// </summary>
    private static bool CarriesArtwork(Services.RemoteCall call) => call.Name == "OnMsgUpdatePlayerNow"
        && call.TryRead<NetworkMsgPlayerRegularData>(0, out var state) && state.game_data?.gameRelatedData is { } data
        && Records.Decode<BuildBattlePlayerData>(data).artworkData != null;

    /// <summary>Creates the room, and returns the first guest.</summary>
    private Peer Host()
    {
        _game.Host(_logic, MapLayouts.BuildBattle);
        return _game.Admit();
    }

    /// <summary>
    /// The round is begun at a guest's request, and is ready only when the local player may build.
    /// </summary>
    private void Begin(Peer asker)
    {
        asker.Call("OnMsgCountingStart");
        _game.RunUntil(() => IsPlaying && PlayersManager.localPlayer.canCraft);
    }

    /// <summary>
    /// Hands the record straight to the logic under the peer's id, without the way through the
    /// server.
    /// </summary>
    private void Tell(Peer peer, BuildBattlePlayerData record) => _logic.SetGameRelatedData(peer.Id, Records.Encode(record));
}
