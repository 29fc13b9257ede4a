/*
 * Plays the local player with guns on a simulated playground and checks the magazine, the messages
 * sent, the crosshair and doors. The constructor starts the game and installs the hook that
 * supplies gun controllers; most tests then put a stocked gun in the hand with Take, feed input
 * through Press and let simulated time pass before they look at the result. Buttons, the HUD and
 * the active map are static state, so the class sits in a test collection, within which xUnit runs
 * nothing in parallel.
 */
using System.Numerics;
using static Quorvanel.Game.Tests.Playground;

namespace Quorvanel.Game.Tests;

/// <summary>The local player uses guns on the playground.</summary>
[Collection(GameScene.Name)]
public sealed class GunControlTests : IDisposable
{
    private readonly Playground _ground = new();
    private readonly VavoRIdudeAssetsManager _assets = new();

    public GunControlTests()
    {
        Play(GameIds.CopsAndRobbers);
        // This hook and Take ask the same _assets for a controller, so the rounds stocked by Take
        // are expected in the gun that the player then holds. An id without a model gives null,
        // and the preparation is skipped.
        _ground.Player.rig.fpvController.PrepareGun = gun =>
        {
            var model = _assets.GetGunFpvController(gun);
            model?.PrepareGun();
            return model;
        };
    }

    /// <summary>
    /// The ids are read from the gun table, so a firearm added there becomes a test case without a
    /// change here.
    /// </summary>
    public static TheoryData<string> Firearms => [.. GunTable.All.Where(gun => gun.Kind == GunKind.Firearm).Select(gun => gun.Id)];

    private LocalPlayer Player => _ground.Player;

    public void Dispose()
    {
        // Player is reached through _ground, so the hook must be cleared before the ground is
        // disposed.
        Player.rig.fpvController.PrepareGun = null;
        _ground.Dispose();
    }

    [Theory]
    [MemberData(nameof(Firearms))]
    public void AGunIsFiredUntilItIsEmptyAsFastAsItsRateAllowsAndReloaded(string id)
    {
        var gun = Take(id);
        var settings = ItemGunsManager.GetItemGun(id)!.CommonSettings;
        var start = Time.Real;
        var shots = 0;
        while (gun.Magazine.Rounds > 0)
        {
            var before = gun.Magazine.Rounds;
            Press<ButtonAttack>();
            // A press that falls between two shots leaves the count as it was and adds 0, so
            // presses may come faster than the gun can fire.
            shots += before - gun.Magazine.Rounds;
        }
        Assert.Equal(settings.ammos, shots);
        // The first shot needs no wait, so n rounds have n - 1 pauses. With 30 rounds at a rate of
        // 10 this gives 29 / 10 = 2.9 seconds, and anything from 2.85 to 4.45 passes.
        var fullSpeed = (settings.ammos - 1.0) / settings.fireRate;
        Assert.InRange(Time.Real - start, fullSpeed - 0.05, fullSpeed * 1.5 + 0.1);

        _ground.Scene.Run(1.5);
        Press<ButtonReload>();
        // The spare magazine is taken when the reload starts, but the rounds arrive only when it
        // ends. Take left mags - 1 spares, hence mags - 2 here.
        Assert.Equal((0, settings.mags - 2), (gun.Magazine.Rounds, gun.Magazine.Spares));
        for (var seconds = 0.0; gun.isReloading; seconds += 0.1)
        {
            // The limit of simulated seconds turns a reload that never ends into a failure instead
            // of an endless loop.
            Assert.True(seconds < 8);
            _ground.Scene.Run(0.1);
        }
        Assert.Equal(settings.ammos, gun.Magazine.Rounds);
    }

    [Theory]
    [InlineData("R6", false)]
    [InlineData("R6", true)]
    [InlineData("H2", false)]
    public void ShotsHurtThoseInFrontOfAWallAndNobodyBehindIt(string id, bool isAiming)
    {
        // The target is so near that no shot can miss it by its random spread.
        _ground.Join("other", new Vector3(0, 0, 2));
        var gun = Take(id);
        Player.isAiming = isAiming;
        _ground.Scene.Run(1);
        Press<ButtonAttack>();
        var sent = _ground.TakeSent<NetworkMsgPlayerLogicRelated>();
        var hits = sent.Where(action => action.action == (byte)VavoRIdudeAction.HitEnemy).ToArray();
        Assert.NotEmpty(hits);
        Assert.All(hits, hit => Assert.StartsWith($"other,{ItemGunsManager.GetItemGun(id)!.CommonSettings.damage},", hit.parameters));

        // The same player joins again farther away, so that the wall at 4 comes to stand between
        // the gun and the target at 6.
        _ground.Join("other", new Vector3(0, 0, 6));
        for (var x = -3; x <= 3; x++)
        {
            for (var y = 0; y <= 5; y++)
                _ground.Put(x, y, 4, new DataBlock(BlockId.Stone));
        }
        _ground.Scene.Run(2);
        Press<ButtonAttack>();
        sent = _ground.TakeSent<NetworkMsgPlayerLogicRelated>();
        Assert.Contains(sent, action => action.action == (byte)VavoRIdudeAction.HitBlock);
        Assert.DoesNotContain(sent, action => action.action == (byte)VavoRIdudeAction.HitEnemy);
        Assert.Equal(gun.Description.ShootSettings.useShotgunSpread ? 30 : 1, sent[^1].parameters!.Count(letter => letter == '\t'));
    }

    [Fact]
    public void AMagazineThatIsNotYetInTheGunIsKept()
    {
        var gun = Take("R6");
        Press<ButtonAttack>();
        Press<ButtonReload>();
        // R6 starts with 30 rounds and 2 spares. The shot leaves 29, and the reload has already
        // taken one spare without filling the gun. Emptying the hand must give that spare back.
        Assert.Equal((29, 1), (gun.Magazine.Rounds, gun.Magazine.Spares));
        Player.RefreshPlayerModelItem(null);
        Assert.Equal((29, 2), (gun.Magazine.Rounds, gun.Magazine.Spares));
        Assert.False(gun.isReloading);
    }

    /// <summary>The player presses both buttons at once.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AReloadDuringAShotTakesItsTime(bool isAiming)
    {
        var gun = Take("R6");
        Player.isAiming = isAiming;
        _ground.Scene.Run(0.5);
        // Press raises and releases the attack button alone, so the reload button is down before
        // the shot and stays down after it.
        InputsManager.SetButtonValue(nameof(ButtonReload), true);
        Press<ButtonAttack>();
        Assert.Equal(29, gun.Magazine.Rounds);
        _ground.Scene.Run(0.5);
        Assert.True(gun.isReloading);
    }

    [Fact]
    public void OneWhoDiesWhileReloadingKeepsTheMagazine()
    {
        var gun = Take("R6");
        Press<ButtonAttack>();
        Press<ButtonReload>();
        Player.OnDead();
        Assert.Equal((29, 2), (gun.Magazine.Rounds, gun.Magazine.Spares));
    }

    [Fact]
    public void ArmourDoesNotInterruptAReload()
    {
        var gun = Take("R6");
        Press<ButtonAttack>();
        Press<ButtonReload>();
        Player.ChangeClothes(new NetworkMsgPlayerAppearancePlayer { chestplate = 1 });
        _ground.Scene.Run(4);
        // The reload replaces the magazine and does not top it up: the 29 rounds left in the old
        // one are lost, giving 30 and not 59.
        Assert.Equal((30, 1), (gun.Magazine.Rounds, gun.Magazine.Spares));
    }

    [Fact]
    public void NoPressWithAnEmptyHandCostsAGrenade()
    {
        var grenade = Take("O5");
        // Three spares and one grenade in the hand make four throws. The 200 presses go on long
        // after that and also fall between throws, where they must neither send a message nor use
        // up a grenade.
        grenade.PrepareGunAmmos(mags_left: 3, bullets_left: 1);
        var thrown = 0;
        for (var press = 0; press < 200; press++)
        {
            Press<ButtonAttack>();
            thrown += _ground.TakeSent<NetworkMsgPlayerLogicRelated>().Count;
        }
        Assert.Equal(4, thrown);
        Assert.Equal(0, grenade.AmmosAvailable);
    }

    [Fact]
    public void ABlowReachesAsFarAsAnArm()
    {
        var near = _ground.Join("near", new Vector3(0, 0, 3));
        Take("O1");
        Assert.Equal(["near,36"], Strike());
        near.instantMoveTo = true;
        _ground.Join("near", new Vector3(0, 0, 5));
        Assert.Empty(Strike());

        // TakeSent runs at once and hands over what was sent since its last call, so the second
        // blow is judged without the hit of the first. Only the first two fields, the target and
        // the damage, are kept.
        IEnumerable<string> Strike()
        {
            Press<ButtonAttack>();
            _ground.Scene.Run(1);
            return _ground.TakeSent<NetworkMsgPlayerLogicRelated>()
                .Where(action => action.action == (byte)VavoRIdudeAction.HitEnemy)
                .Select(hit => string.Join(',', hit.parameters!.Split(',').Take(2)));
        }
    }

    [Fact]
    public void ASniperSeesTheGunThenTheScopeAndNoAimWhileReloading()
    {
        var gun = Take("R11");
        var crosshair = PanelHUD.Instance.crosshair;
        Player.isAiming = true;
        _ground.Scene.Run(0.1);
        // Aiming takes time: after 0.1 seconds the ordinary crosshair is still there, and by 0.3
        // the scope has replaced it.
        Assert.Equal(CrosshairCategory.Dynamic, crosshair.category);
        _ground.Scene.Run(0.2);
        Assert.Equal((CrosshairCategory.Scope, 0), (crosshair.category, crosshair.accuracy));
        Press<ButtonAttack>();
        _ground.Scene.Run(1.5);
        Press<ButtonReload>();
        Assert.Equal((true, false), (gun.isReloading, Player.isAiming));
        Assert.DoesNotContain(gun.Description.Components.Flames, flame => flame.IsVisible);
    }

    /// <summary>The button that opens doors also aims a rifle, unless there is something to open.</summary>
    [Theory]
    [InlineData("O1", true)]
    [InlineData("R6", false)]
    public void DoorsOpenToTheArmed(string id, bool opensByButton)
    {
        var cell = Start + new Vector3i(0, 0, 2);
        MapsManager.activedMapManager!.SetBlockAndRebuild(
            cell, BlocksManager.GetBlock(BlockId.OakDoor, 0)!, 0, BlockDirection.Backward);
        Take(id);
        var closed = _ground.Map.GetBlock(cell);
        Press<ButtonBuild>();
        Assert.Equal(opensByButton, _ground.Map.GetBlock(cell) != closed);
        // The rifle's press must leave the door as it was, and UseSeenBlock then has to open it.
        // For O1 the door is already open, and the call is not made.
        Assert.True(opensByButton || Player.UseSeenBlock());
    }

    private GunFpvController Take(string id)
    {
        var item = ItemGunsManager.GetItemGun(id)!;
        // The loaded magazine counts as one of the gun's magazines, so the spares are one fewer.
        // The rounds are set before the gun goes into the hand.
        _assets.GetGunFpvController(item)!.PrepareGunAmmos(item.CommonSettings.mags - 1, item.CommonSettings.ammos);
        Player.RefreshPlayerModelItem(item);
        _ground.Scene.Run(1);
        return Player.rig.fpvController.Gun!;
    }

    /// <summary>Holds a button for one frame.</summary>
    private void Press<T>()
    {
        // The button is down for two steps and up for a third, so that the next call begins with a
        // released button.
        Hold<T>();
        _ground.Step();
        _ground.Step();
        Hold<T>(false);
        _ground.Step();
    }
}
