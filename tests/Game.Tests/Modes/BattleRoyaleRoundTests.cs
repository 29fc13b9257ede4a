/*
 * Plays a hosted round against a local server and checks the jumps from the plane and the supply
 * crates. The constructor hosts the game, admits a peer, starts the countdown and runs until the
 * local player sits in the plane, so each test begins in flight. Tell then reports the peer as a
 * living player of team 2. The server is shared by the tests of this class, while the game is made
 * anew for each.
 */
using System.Numerics;
using static Quorvanel.Game.Tests.OnlineGame;

namespace Quorvanel.Game.Tests;

/// <summary>A round in the real city, with the local player as its master and another player who stays alive.</summary>
[Collection(GameScene.Name)]
public sealed class BattleRoyaleRoundTests : IClassFixture<LocalServer>, IDisposable
{
    private static readonly Vector3 _street = new(79, 5, 120);

    private readonly OnlineGame _game;
    private readonly SkyrendLogic _logic;
    private readonly Peer _peer;

    public BattleRoyaleRoundTests(LocalServer server)
    {
        _game = new OnlineGame(server);
        _logic = new SkyrendLogic();
        _game.Host(_logic, MapLayouts.DesertCity);
        _peer = _game.Admit();
        MsgCountingStart.TriggerNetworkEvent();
        _game.RunUntil(() => _logic.status == GameStatus.Playing && IsPlaying && Player.isOnVehicle);
        Tell();
    }

    private static LocalPlayer Player => PlayersManager.localPlayer;

    private GroundItems Ground => _logic.items_system!.ground;

    /// <summary>
    /// Evaluated anew at each use, so that RunUntil sees crates which appear later.
    /// </summary>
    private IEnumerable<string> Crates =>
        Ground.Items.Select(item => item.id).Where(id => id.StartsWith(VEItemGround.SupplyPrefix, StringComparison.Ordinal));

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EveryJumpEndsOnTheGroundWithTheHudOfAFighter()
    {
        const int Jumps = 8;
        // The role is kept because each landing changes the player, who has to be a passenger
        // again for the next jump. The fixed seed makes the places the same in every run.
        var (plane, rider, random) = (_logic.Plane!, Player.Role, new Random(7));
        for (var jump = 0; jump < Jumps; jump++)
        {
            // Set back before each jump, so that eight jumps in a row do not use up the round's
            // time.
            _logic.timer.ResetTimer(NetworkRoom.room!.time * 60);
            plane.ResetPlane();
            plane.active = true;
            // Every other jump is at the edge of the map, where the plane turns.
            var place = new Vector3(random.NextSingle(), 0, random.NextSingle()) * 243;
            plane.Position = new Vector3(jump % 4 == 0 ? 0 : place.X, SkyrendPlane.PlaneHeight, jump % 4 == 2 ? 243 : place.Z);
            // Leaves the fighter's HUD, so that waiting for it below means this landing and not
            // the last one.
            PanelHUD.Instance.ShowLayout(BattleRoyaleMode.Preparing);
            Player.TakeRole(rider);
            Player.Teleport(plane.position - new Vector3(0, 0, 13));
            _game.RunUntil(() => Player.isOnParachute);
            var start = Player.position;
            _game.RunUntil(() => PanelHUD.Instance.GetPart<HUDSkyrendPlaying>().active);
            var end = Player.position;
            Assert.True(Player is { isOnParachute: false, hp: 100, Aov: AngleOfView.FirstPerson }, $"{start} {end}");
            Assert.True(Player.isGrounding || Player.isSwimming, $"{start} {end}");
            // The fall must be nearly straight, drifting less than 5, also where the jump began at
            // the edge.
            Assert.True(end.Y > 3 && Vector2.Distance(new(start.X, start.Z), new(end.X, end.Z)) < 5, $"{start} {end}");
        }
    }

    [Fact]
    public void CratesFallForAllAndOnlyAtTheMastersWord()
    {
        _game.RunUntil(() => Crates.Any());
        // Gives the message time to reach the peer after the crate has appeared here.
        _game.Run(0.5);
        var sent = Assert.Single(_peer.ActionsReceived<NetworkMsgPlayerLogicRelated>());
        var fields = sent.parameters!.Split(',');
        Assert.Equal(((byte)10, NetworkRoom.room!.game), (sent.action, sent.game));
        Assert.Equal((Crates.Single(), 3, SkyrendPlane.PlaneHeight), (fields[0], fields.Length, sent.position.Y));

        // The peer repeats the master's message with a crate of its own. As it is not the master,
        // no second crate may appear.
        Tell(new NetworkMsgPlayerLogicRelated
        {
            game = sent.game, action = sent.action, position = sent.position, parameters = "supply_x,hp,5",
        });
        _game.Run(1);
        Assert.Single(Crates);
    }

    private void Tell(params NetworkMsgPlayerAction[] actions)
    {
        var state = new NetworkMsgPlayerRegularData
        {
            position = _street, actions = [.. actions], game_data = new NetworkMsgPlayerRegularDataGame { teamId = 2 },
        };
        state.SetByteValues(GameStatus.Playing, StandOnMapCategory.Game, BlockDirection.Forward);
        _peer.Call("OnMsgUpdatePlayerNow", Records.Encode(state));
    }
}
