/*
 * Plays disguise rounds in which the local player is the hider and an admitted peer the seeker.
 * BeginAsHider loads the map, starts the round and returns once the player is a block, after which
 * the tests move the timers forward and check freezing, weapons and points. The last test instead
 * joins a round that a peer leads.
 */
using System.Numerics;
using static Quorvanel.Game.Tests.OnlineGame;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class DisguiseTests(LocalServer server) : IClassFixture<LocalServer>, IDisposable
{
    private readonly OnlineGame _game = new(server);
    private readonly QuorvanelLogic _logic = new();

    private static LocalPlayer Player => PlayersManager.localPlayer;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AChosenTimerIsUsedUpOnceAndFreezesSooner()
    {
        BeginAsHider(mode: 0);
        // The timer that freezes its owner after two seconds. Two are deposited, so that the count
        // shows whether one or more are used up.
        var timer = ItemQuorvanelTimersManager.Timers.Single(timer => timer.cdTime == 2);
        timer.Deposit();
        timer.Deposit();
        _logic.ChooseTimer(timer);
        // Showing the panel again must not use up a second timer.
        ShowHudAgain();
        ShowHudAgain();

        Player.Teleport(new Vector3(3.2f, 2, 3.9f));

        Assert.InRange(_game.RunUntil(() => Player.appearanceType == Appearance.StaticBlock), 2, 2.5);
        // Freezing moves the player to the middle of the cell, from 3.2 to 3.5, and one of the two
        // timers is left.
        Assert.Equal((1, new Vector3i(3, 2, 3), 3.5f), (timer.Count, Player.FeetCell, Player.position.X));
    }

    [Fact]
    public void InSurvivalAHiderGetsAWeaponAfterFourMinutes()
    {
        BeginAsHider(mode: 1);
        // Sets the timer of 240 seconds so that 2 are left. After 1.5 seconds there is no weapon
        // yet, and after 2.5 there is one.
        _logic.hider_weapon_timer.ResetTimer(240, 2);
        ShowHudAgain();
        _game.Run(1.5);
        Assert.Null(Player.equipedItem);

        _game.Run(1);
        Assert.IsAssignableFrom<ItemWeapon>(Player.equipedItem);
        // Opening the panel anew must not take the weapon away.
        ShowHudAgain();
        Assert.IsAssignableFrom<ItemWeapon>(Player.equipedItem);
    }

    [Fact]
    public void SurvivorsGetPointsForSurvivingAndForKills()
    {
        BeginAsHider(mode: 1);
        Player.killed = 3;
        _logic.timer.ResetTimer(1);

        _game.RunUntil(() => _logic.HasFinishParameters);

        // The survivor's 14 points include those for the three kills, and the seeker gets none.
        Assert.Equal([14, 0], _logic.paramFinishGame!.groups[0].players.Select(entry => entry.points));
        Assert.Equal(QuorvanelLogic.HidersWon, _logic.paramFinishGame.parameters);
    }

    [Fact]
    public void WhoComesBackToARoundStillHasTheKills()
    {
        var master = _game.JoinPeer(_logic);
        // The peer who leads the round hands over what it remembers of the local player.
        master.Welcome(GameStatus.Playing, conditions: new() { [VEPlayerData.Identify] = new PlayerCondition { killed = 3 } });
        _game.RunUntil(() => master.HasGot("OnMsgUpdatePlayerNow"));
        // The very first update has to carry the kills already. One with 0 would make the others
        // forget them.
        var first = master.Calls.Find(call => call.Name == "OnMsgUpdatePlayerNow")!;
        Assert.Equal(3, Records.Decode<NetworkMsgPlayerRegularData>(first.BytesAt(0)).game_data!.killed);
    }

    private static void ShowHudAgain()
    {
        PanelsManager.HideAllUIPanels();
        PanelsManager.ShowUIPanel<PanelHUD>();
    }

    /// <summary>
    /// The order matters: the map can be given to the logic only after it has been loaded and
    /// drawn, and the start message names the seeker, which leaves the local player to hide.
    /// </summary>
    private void BeginAsHider(int mode)
    {
        _game.Host(_logic);
        var seeker = _game.Admit();
        NetworkRoom.room!.mode = mode;
        var meta = new MapMetaRemote("yard");
        RoomTasks.Start(MapsManager.instance.DoLoadRemoteMap(meta, Floor, CompressAlgorithm.LZ4, null));
        _game.RunUntil(() => MapsManager.instance.GetMap(meta)?.renderers.Count > 0);
        _logic.SetGameMap(MapsManager.instance.GetMap(meta)!);
        RoomChannel.Send("OnMsgStart", Services.CallTarget.All, Records.Encode(seeker.Id));
        _game.RunUntil(() => Player.isBlock && IsPlaying);
    }
}
