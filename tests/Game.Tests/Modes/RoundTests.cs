/*
 * Checks how a joined client, not the master, gets into a round of the maze mode. The master is a
 * scripted peer whose welcome and start message carry the maze as bytes.
 */
using static Quorvanel.Game.Tests.OnlineGame;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class RoundTests(LocalServer server) : IClassFixture<LocalServer>, IDisposable
{
    private readonly OnlineGame _game = new(server);
    private readonly MazeRunnerLogic _logic = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AMazeThatCannotBeReadLeadsToTheLobby()
    {
        _game.ExpectError("Failed to de-serialize the maze.");
        // Three bytes are no maze, so reading fails with the error announced above.
        _game.JoinPeer(_logic).Welcome(GameStatus.Playing, [1, 2, 3]);

        _game.RunUntil(() => IsInLobby);
        Assert.Contains("You had to leave", Script.Queries["screen"]([]));
    }

    [Fact]
    public void ARoundAnnouncedByTheMastersStateWaitsForItsParameters()
    {
        var master = _game.JoinPeer(_logic);
        master.Welcome();
        _game.RunUntil(() => IsPlaying);

        // Null means that the parameters are still to come; only OnMsgStart brings the maze to
        // stand in.
        _logic.FollowMaster(GameStatus.Playing, null);
        _game.Run(3);
        master.Call("OnMsgStart", MazeGenerator.Generate(3, 3));

        _game.RunUntil(() => IsPlaying && PlayersManager.localPlayer.standOnMap == StandOnMapCategory.Game);
    }
}
