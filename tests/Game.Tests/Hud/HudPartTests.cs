/*
 * Checks single parts of the HUD against the player and the map: health, arrows and markers,
 * sitting, the countdown of the dead, banners and weapon shortcuts. Each test changes the game
 * state or calls the part directly, lets HudGround run for a set time, and reads sprites, texts or
 * player fields. Many checks depend on elapsed time, so changing a Run call changes what is
 * expected.
 */
using System.Numerics;
using static Quorvanel.Game.Tests.HudGround;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class HudPartTests : IDisposable
{
    private readonly HudGround _play = new();

    public void Dispose() => _play.Dispose();

    [Fact]
    public void LostHealthFadesBehindTheHearts()
    {
        _play.Show(DisguiseMode.Hiding);
        _play.Player.hp = 40;
        _play.Run(1);
        // The front sprite shows the new health of 40 as 0.4. The one behind it lags: after one
        // second it is at 0.7, halfway between 1 and 0.4, and after three seconds it has caught
        // up.
        Assert.Equal(0.4f, SpritesOf(Hud, "Health0Fg")[0].Fill, 3);
        Assert.Equal(0.7f, SpritesOf(Hud, "Health0Mg")[0].Fill, 3);
        _play.Run(2);
        Assert.Equal(0.4f, SpritesOf(Hud, "Health0Mg")[0].Fill, 3);
    }

    /// <summary>
    /// A damage arrow sits 150 units from the centre, in the direction of the place. A marker lies
    /// farther out: at 639 to either side, at 256 for a place ahead and at -156 for one behind.
    /// </summary>
    [Theory]
    [InlineData(0, 9, 0, 150, 0, 256)]
    [InlineData(0, -9, 0, -150, 0, -156)]
    [InlineData(9, 0, 150, 0, 639, 0)]
    [InlineData(-9, 0, -150, 0, -639, 0)]
    public void ArrowsPointToAPlace(float right, float ahead, float hitX, float hitY, float markerX, float markerY)
    {
        _play.Show(new HUDLayout { HasDamage = true, HasMarkers = true });
        var place = _play.Player.position + new Vector3(right, 5, ahead);
        Hud.damage.ShowDamage(place);
        Hud.positionIndicators.ShowIndicator(place, Color.White, "task");
        Assert.InRange(Vector3.Distance(new Vector3(hitX, hitY, 0), PlaceOf("DamageArrow")), 0, 1);
        Assert.InRange(Vector3.Distance(new Vector3(markerX, markerY, 0), PlaceOf("PositionIndicator")), 0, 1);

        // The player moves to the place but keeps the old height, so the place is now straight
        // overhead. Within 0.9 seconds both the arrow and the marker must be gone.
        _play.Player.Teleport(place with { Y = _play.Player.position.Y });
        _play.Run(0.9);
        Assert.Empty(SpritesOf(Hud, "DamageArrow").Concat(SpritesOf(Hud, "PositionIndicator")));

        static Vector3 PlaceOf(string sprite) => Assert.Single(SpritesOf(Hud, sprite)).Transform.Parent!.LocalPosition;
    }

    [Fact]
    public void ThereIsAMarkerForEveryPlaceAndATagHidesOne()
    {
        _play.Show(ImpostorMode.Living);
        for (var i = 0; i < 30; i++)
            Hud.positionIndicators.ShowIndicator(Vector3.Zero, Color.White, "task");
        // All thirty markers share one place and one tag. Neither makes them merge, and hiding by
        // the tag takes away a single one.
        Hud.positionIndicators.HideIndicator("task");
        Assert.Equal(29, SpritesOf(Hud, "PositionIndicator").Count);
    }

    [Fact]
    public void AFigureWithoutLegsReadsWhyItCantSit()
    {
        _play.Show(HUDLayout.WaitingRoom);
        var cell = _play.Ground.Put(0, 0, 2, new DataBlock(BlocksManager.GetBlock(237, 0), BlockDirection.Backward));
        var chair = _play.Ground.Map.GetBlock(cell).block!.controller;
        // The same chair is clicked twice, and only the appearance differs, so the refusal can
        // come from nothing else. The chair faces backward, hence the 180 degrees after sitting
        // down.
        _play.Player.appearance = new NetworkMsgPlayerAppearanceOthers();
        chair.OnClick(_play.Ground.Map, cell, _play.Player);
        Assert.False(_play.Player.IsSitDown);
        Assert.Contains(TextsOf(Hud), text => text.Contains("can’t sit"));

        _play.Player.appearance = new NetworkMsgPlayerAppearancePlayer();
        chair.OnClick(_play.Ground.Map, cell, _play.Player);
        Assert.True(_play.Player.IsSitDown);
        Assert.Equal(180, _play.Player.headDirection.Y, 0.1);
    }

    [Fact]
    public void TheDeadWaitThreeSecondsAndCountThree()
    {
        var dead = PanelsManager.ShowUIPanel<PanelDead>();
        List<string> seen = [];
        // The half second puts each sample in the middle of a second, away from the moment of
        // change. Samples at 0.5, 1.5 and 2.5 are blank, those at 3.5, 4.5 and 5.5 read 3, 2 and
        // 1, and at 6.5 the panel is gone.
        _play.Run(0.5);
        for (var second = 0; second < 7; second++)
        {
            seen.Add(dead.active ? string.Concat(TextsOf(dead)) : "gone");
            _play.Run(1);
        }
        Assert.Equal(["", "", "", "3", "2", "1", "gone"], seen);
    }

    /// <summary>
    /// The blue banner writes its place into the last three of six numbers and keeps the first
    /// three. A part that is not a number becomes 0, and a list of the wrong length loses all its
    /// old values.
    /// </summary>
    [Theory]
    [InlineData("1,2,3,4,5,6", "1,2,3,7,8,9")]
    [InlineData("x,2,3,4,5,6", "0,2,3,7,8,9")]
    [InlineData("1,2,3,4,5", "0,0,0,7,8,9")]
    public void ABannerKeepsItsPlaceWithTheMap(string before, string after)
    {
        var meta = new MapMetaRemoteCraftable("plot") { game = GameIds.CopsAndRobbers, logicProperties = before };
        Hud.building.SetCraftingMapMeta(meta);
        Hud.ShowLayout(HUDLayout.BuildingOnline);
        PanelsManager.ShowUIPanel<PanelHUD>();
        _play.Press(Key.D7);
        meta.PlaceBanner("bannerBlue", new Vector3i(7, 8, 9));
        Assert.Equal(after, meta.logicProperties);
        Assert.Equal("bannerBlue", Assert.IsAssignableFrom<ItemSkin>(Hud.building.MaterialSelected).name);
        // The first cell holds no material, so choosing it must clear the banner.
        _play.Press(Key.D1);
        Assert.Null(Hud.building.MaterialSelected);
    }

    [Fact]
    public void AWeaponThatCoolsDownStaysOutOfTheHand()
    {
        _play.Show(HUDLayout.WaitingRoom);
        var cell = Hud.shortcuts.GetShortcut(0)!;
        cell.SetMaskAmount(0.5f, 3);
        // The hand is emptied first, so an item found in it later can only come from the key. With
        // the mask half full the press does nothing; with an empty mask the same press takes the
        // weapon.
        _play.Player.RefreshPlayerModelItem(null);
        _play.Press(Key.D1);
        Assert.Equal((0.5f, false, null), (cell.MaskFillAmount, cell.IsHighlight, _play.Player.equipedItem));

        cell.SetMaskAmount(0, 0);
        _play.Press(Key.D1);
        Assert.Same(ItemWeaponsManager.GetWeapon(VEPlayerData.Weapon), _play.Player.equipedItem);
    }

    [Fact]
    public void HidingAndShowingTheHudChangesNothingInThePlayerAndSendsNothing()
    {
        _play.Show(HUDLayout.WaitingRoom);
        var player = _play.Player;
        player.RefreshPlayerModelItem(ItemWeaponsManager.GetWeapon(WeaponId.Bow));
        player.appearance = player.appearance! with { tail = 0 };
        // The changes above may cause messages of their own. They get time to go out, and TakeSent
        // discards them, so the empty list at the end speaks only of hiding and showing the HUD.
        _play.Run(0.3);
        _play.Ground.TakeSent<NetworkMsgPlayerAction>();
        var before = (player.appearance, player.equipedItem, player.Aov, player.isUnseen, player.canFly, player.position);

        Hud.active = false;
        _play.Run(0.1);
        Hud.active = true;
        _play.Run(0.1);

        // The position is compared exactly, so the player must already stand still when the first
        // values are taken.
        Assert.Equal(before, (player.appearance, player.equipedItem, player.Aov, player.isUnseen, player.canFly, player.position));
        Assert.Empty(_play.Ground.TakeSent<NetworkMsgPlayerAction>());
    }
}
