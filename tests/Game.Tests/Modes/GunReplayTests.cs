/*
 * Plays actions reported by simulated remote players into the cops and robbers logic and checks
 * what happens to the local player. The constructor sets up the room, the logic, the map and two
 * teams, then starts the round. Tests call Do, which wraps an action and its text parameters in a
 * message from one far player, and then read the local player's hp and killer or the components
 * shown in the scene. The room and its logic are static state, so Dispose cleans the logic before
 * the playground goes.
 */
using System.Numerics;
using static Quorvanel.VavoRIdudeAction;

namespace Quorvanel.Game.Tests;

/// <summary>Other players shoot at the local player in a game of cops and robbers.</summary>
[Collection(GameScene.Name)]
public sealed class GunReplayTests : IDisposable
{
    /// <summary>
    /// A hit of 30 on the local player. Do replaces "Me" with the real identifier, and without any
    /// protection the first such hit takes hp from 100 to 70.
    /// </summary>
    private const string Hit = "Me,30,0,0,-1";

    private readonly Playground _ground = new();
    private readonly VavoRIdudeLogic _logic = new();
    private readonly FarPlayer _enemy, _ally;

    public GunReplayTests()
    {
        Player.identify = VEPlayerData.Identify;
        NetworkRoom.room = new NetworkRoomData { game = GameIds.CopsAndRobbers, time = 10 };
        NetworkRoom.logic = _logic;
        _logic.InitLogic();
        _logic.SetGameMap(MapsManager.activedMapManager!);
        (_enemy, _ally) = (new FarPlayer(_ground, "enemy"), new FarPlayer(_ground, "ally"));
        _enemy.State.equipedItem = "GN_R6";
        _enemy.Do();
        _logic.status = GameStatus.Playing;
        // Each line of the start text has six zero fields and then the members of one team: the
        // local player and ally in the first line, enemy in the second.
        var point = string.Concat(Enumerable.Repeat("0\t", 6));
        _logic.SetParametersForStartGame(Records.Encode($"{point}{Player.identify}\tally\t\n{point}enemy\t"));
    }

    private LocalPlayer Player => _ground.Player;

    public void Dispose()
    {
        _logic.CleanLogic();
        _ground.Dispose();
    }

    [Fact]
    public void AnEnemysBulletHurtsAndKills()
    {
        // Half of 30 is 15, so hp falls from 100 to 85. Half of 260 is 130, more than what is
        // left, so the second hit kills.
        Player.defense = 0.5f;
        Do(_enemy, HitEnemy, Hit);
        Assert.Equal(85, Player.hp);
        Do(_enemy, HitEnemy, Hit.Replace("30", "260"));
        Assert.Equal("enemy", Player.killedBy);
    }

    [Fact]
    public void TeammatesAndTheShieldedAreNotHurt()
    {
        Do(_ally, HitEnemy, Hit);
        // No time passes after this call, so the shield still covers the next hit.
        Player.SetUnTouchable(5);
        Do(_enemy, HitEnemy, Hit);
        Assert.Equal(100, Player.hp);
    }

    [Fact]
    public void AGrenadeHurtsAfterTheDeathOfItsOwner()
    {
        Do(_enemy, ThrowGrenade, "O5,30,0,1,0");
        // This message reports the death alone. The hit that follows comes from somebody already
        // known to be dead and counts only because of the grenade thrown before.
        _enemy.State.game_data = new NetworkMsgPlayerRegularDataGame { killedBy = "ally" };
        _enemy.Do();
        Do(_enemy, HitEnemy, Hit);
        Assert.Equal(70, Player.hp);
        // After five seconds the earlier grenade no longer lets a hit of its dead owner count.
        _ground.Scene.Run(5);
        Do(_enemy, HitEnemy, Hit);
        Assert.Equal(70, Player.hp);
    }

    [Fact]
    public void TheDeadHurtNobodyNorDoesAnybodyOutsideOfARound()
    {
        _enemy.State.game_data = new NetworkMsgPlayerRegularDataGame { killedBy = "ally" };
        // The shot happened before the shooter's death, although one message reports both.
        Do(_enemy, HitEnemy, Hit);
        Assert.Equal(70, Player.hp);
        Do(_enemy, HitEnemy, Hit);
        Assert.Equal(70, Player.hp);

        // Reviving the shooter leaves the idle status as the only reason for ignoring the next
        // hit.
        _enemy.State.game_data = new NetworkMsgPlayerRegularDataGame();
        _enemy.Do();
        _logic.status = GameStatus.Idle;
        Do(_enemy, HitEnemy, Hit);
        Assert.Equal(70, Player.hp);
    }

    /// <summary>
    /// A bad record must not hurt the player, make the position non-finite or block later records.
    /// Half a second gives anything launched time to act, and then a valid hit must still bring 100
    /// down to 70. Of the two long melee numbers, the first exceeds the range of an int and the
    /// second fits it.
    /// </summary>
    [Theory]
    [InlineData(HitEnemy, "Me,NaN,0,0,-1")]
    [InlineData(HitEnemy, "Me,-30,0,0,-1")]
    [InlineData(HitEnemy, "Me,30,0")]
    [InlineData(HitEnemy, "Me,30,1E+30,0,0")]
    [InlineData(HitEnemy, "nobody,30,0,0,-1")]
    [InlineData(HitEnemy, null)]
    [InlineData(HitBlock, "0,1,0,999,-4")]
    [InlineData(MeleeHitBlock, "99999999999,0,0,0,1,0,1,0")]
    [InlineData(MeleeHitBlock, "2000000000,0,0,0,1,0,1,0")]
    [InlineData(Fire, "1,2,3,4\t\t,,,,,,,\t0,0,0,0,0,0\tNaN,0,0,0,0,1")]
    [InlineData(Fire, "1E+38,0,0,1E+38,0,0,1,1,1\t")]
    [InlineData(LaunchProjectile, "H6,0,0,0")]
    [InlineData(LaunchProjectile, "x,Infinity,0,0")]
    [InlineData(ThrowGrenade, "O5,1E+20,0,1,0")]
    [InlineData(ThrowGrenade, "")]
    [InlineData((VavoRIdudeAction)77, "1")]
    public void AnInvalidRecordIsIgnoredAndTheNextOneCounts(VavoRIdudeAction action, string? parameters)
    {
        Do(_enemy, action, parameters);
        _ground.Scene.Run(0.5);
        Assert.Equal(100, Player.hp);
        Assert.True(float.IsFinite(Player.position.Length()));
        Do(_enemy, HitEnemy, Hit);
        Assert.Equal(70, Player.hp);
    }

    [Fact]
    public void AShotWithTooManyRaysShowsOnlySome()
    {
        Do(_enemy, Fire, string.Concat(Enumerable.Repeat("20,12,20,0,0,1\t", 1000)));
        // The lower bound matters too: a long shot is cut down, not dropped as a whole.
        Assert.InRange(CountShown<BulletTrace>(), 1, 64);
    }

    [Fact]
    public void AThrownGrenadeFliesAsItsThrowerSawIt()
    {
        _enemy.State.equipedItem = "GN_O5";
        _enemy.Do();
        Do(_enemy, ThrowGrenade, "O5,30,0,0,1");
        var grenade = Assert.Single(Shown<AmmoGrenade>());
        // The record holds 30 and the direction (0, 0, 1), so the whole movement must lie on Z.
        Assert.Equal(30, grenade.movementDelta.Z, 0.01f);
    }

    /// <summary>An explosion three blocks away causes half of the full damage.</summary>
    [Fact]
    public void AnExplosionHurtsEnemiesInReachOnly()
    {
        _enemy.State.position = Player.position + new Vector3(0, 0, 3);
        _ally.State.position = Player.position + new Vector3(0, 0, 1);
        var far = new FarPlayer(_ground, "far");
        far.State.position = Player.position + new Vector3(0, 0, 7);
        _logic.Sides.Teams.Join("far", (int)TeamId.Blue);
        // No frame runs between these states and the explosion, so the new positions must apply at
        // once, which is why the states carry the InstantMove flag.
        foreach (var player in (FarPlayer[])[_enemy, _ally, far])
        {
            player.State.bool_values2 = NetworkMsgPlayerRegularData.InstantMove;
            player.Do();
        }
        // Discards what was sent during the preparation, so that Single below sees only messages
        // of the explosion.
        _ground.TakeSent<NetworkMsgPlayerLogicRelated>();
        _logic.HandleExplorsionHitPlayers(Player.position, radius: 6, damage: 260);
        // At distance 3 of radius 6 half of 260 remains, which is 130. The ally is nearer but
        // spared, and far stands at 7, outside the radius.
        var hit = Assert.Single(_ground.TakeSent<NetworkMsgPlayerLogicRelated>());
        Assert.StartsWith("enemy,130,", hit.parameters);
    }

    private static IEnumerable<T> Shown<T>() where T : VEComponent =>
        Scene.Roots.SelectMany(root => root.GetComponentsBelow<T>()).Where(component => component.active);

    private static int CountShown<T>() where T : VEComponent => Shown<T>().Count();

    /// <summary>
    /// Sends the action together with the player's current State, so changes a test made to State
    /// arrive in the same message. Null parameters stay null.
    /// </summary>
    private void Do(FarPlayer player, VavoRIdudeAction action, string? parameters) => player.Do(new NetworkMsgPlayerLogicRelated
    {
        game = GameIds.CopsAndRobbers,
        action = (byte)action,
        position = Player.position + new Vector3(0, 1, 1),
        parameters = parameters?.Replace("Me", Player.identify),
    });
}
