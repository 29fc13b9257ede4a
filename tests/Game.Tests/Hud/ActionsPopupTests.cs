/*
 * Drives the actions popup through the real HUD, by keys and taps, and checks what it does to
 * coins, sent actions, the held item and the emojis. The test framework makes a new instance for
 * each test, so the constructor's playground is fresh and Dispose resets input, language and
 * scene. In most tests D3 opens the popup, a tap picks a tab or an entry, and Return confirms. An
 * active HUD afterwards shows that the popup has closed, an inactive one that the choice was
 * refused.
 */
using static Quorvanel.Game.Tests.HudGround;

namespace Quorvanel.Game.Tests;

/// <summary>
/// The scene, the HUD and the player's data are static, so these tests must stay in the collection
/// that runs by itself.
/// </summary>
[Collection(GameScene.Name)]
public sealed class ActionsPopupTests : IDisposable
{
    private readonly HudGround _play = new();

    public ActionsPopupTests()
    {
        // Set before the layout is shown, because the profile is static and another test may have
        // left a different figure in it.
        VEPlayerData.Profile.Type = ModelType.Classic;
        _play.Show(HUDLayout.WaitingRoom);
    }

    public void Dispose() => _play.Dispose();

    [Fact]
    public void AGestureCostsItsPriceOnce()
    {
        var gesture = EmotionsManager.Emotions.First(emotion => !emotion.IsAvailable);
        // One coin short, so the first tap on the price must leave the gesture locked.
        VEPlayerData.Coins = gesture.price - 1;
        _play.Press(Key.D3);
        var popup = PanelsManager.GetUIPanel<PanelPopupActions>();
        popup.GameObject.GetComponentsBelow<PanelPopupEmotionsCell>().First(cell => cell.ItemEmotion == gesture)
            .GameObject.GetComponent<TouchBox>()!.Click();
        _play.Tap("IconCoins");
        Assert.False(gesture.IsAvailable);

        VEPlayerData.Coins = gesture.price + 5;
        _play.Tap("IconCoins");
        _play.Tap("IconAvailable");
        var played = Assert.Single(_play.Ground.TakeSent<NetworkMsgPlayerPlayEmotion>());
        // Exactly 5 of price + 5 coins remain, so buying charged once and playing charged nothing.
        Assert.Equal((5, gesture.id, true, true), (VEPlayerData.Coins, played.id, played.looped, Hud.active));
    }

    [Fact]
    public void TheFigureMovesAndTheEmojiAppearsAfterThePopupHasClosed()
    {
        var figure = _play.Player.GameObject.GetComponentsBelow<TpvController>().Single();
        _play.Press(Key.D3);
        _play.Press(Key.Return);
        var hand = figure.Transform.FindBelow("low_right_arm_end")!;
        // Samples two seconds of the hand's height above the player's position. A hidden hand
        // counts as 0, which fails the minimum, so the figure must stay visible while the hand
        // swings from below 1.2 to above 1.5.
        List<float> heights = [];
        for (var i = 0; i < 20; i++)
        {
            _play.Run(0.1);
            heights.Add(hand.GameObject.IsActiveInHierarchy ? hand.Position.Y - _play.Player.position.Y : 0);
        }
        Assert.True(heights.Max() > 1.5f && heights.Min() is > 0 and < 1.2f, string.Join(' ', heights));

        // A disguise has no figure that could keep the emoji.
        foreach (var isDisguised in (ReadOnlySpan<bool>)[false, true])
        {
            if (isDisguised)
                _play.Player.TakeRole(new PlayerRole { Look = () => new NetworkMsgPlayerAppearanceMovingBlock { id = BlockId.Planks } });
            _play.Press(Key.D3);
            _play.Tap("Emojis");
            _play.Press(Key.Return);
            _play.Run(0.5);
            Assert.Equal(1, figure.Emojis.ChildCount);
            // Lets the emoji end, so that the second pass counts only its own.
            _play.Run(3);
        }
    }

    [Theory]
    [InlineData(ModelType.Classic)]
    [InlineData(ModelType.Modern)]
    public void EveryTextHasRoomInEveryLanguage(int figure)
    {
        VEPlayerData.Profile.Type = figure;
        _play.Show(HUDLayout.WaitingRoom);
        foreach (var language in VELocalization.Languages.Reverse())
        {
            VELocalization.Language = language;
            _play.Press(Key.D3);
            // The remainder visits the tabs in the order 1, 2, 3, 0. Captions are looked up anew
            // because Tap searches for the text shown in the current language.
            for (var tab = 1; tab <= 4; tab++)
            {
                _play.Tap(VELocalization.Get($"ac_tab_{tab % 4}_on"));
                AssertTextsFit();
            }
            _play.Press(Key.Escape);
        }
    }

    [Fact]
    public void ADisguiseMakesNoGestureButShowsEmojis()
    {
        _play.Press(Key.D3);
        // The disguise is put on while the popup is already open, so the refusal has to come from
        // the state at the time of Return.
        _play.Player.SetAppearanceMovingBlock(ItemBlocksManager.GetBlock(BlockId.Planks, 0)!);
        _play.Tap("Dances");
        _play.Press(Key.Return);
        Assert.False(Hud.active);

        _play.Tap("Emojis");
        _play.Tap("heart");
        _play.Press(Key.Return);
        Assert.Equal("heart", Assert.Single(_play.Ground.TakeSent<NetworkMsgPlayerPlayEmoji>()).id);
    }

    [Fact]
    public void OnlyAPlayerWithFireworksCanHoldThem()
    {
        while (VEPlayerData.Items.GetFireworksCount() > 0)
            VEPlayerData.Items.ConsumeFireworks();
        _play.Press(Key.D3);
        _play.Tap("Fireworks");
        _play.Press(Key.Return);
        Assert.False(Hud.active);

        VEPlayerData.Items.AddFireworks(1);
        // Leaves the tab and enters it again after the number of fireworks has changed.
        _play.Tap("Gestures");
        _play.Tap("Fireworks");
        _play.Press(Key.Return);
        Assert.Equal((FireworksManager.FIREWORK_ITEM_ID, 2), (HeldWeapon(), Hud.shortcuts.GetHighlightedShortcutIndex()));
        _play.Player.TakeUsualItem();
        _play.Run(0.1);
        Assert.Equal((VEPlayerData.Weapon, 0), (HeldWeapon(), Hud.shortcuts.GetHighlightedShortcutIndex()));

        int HeldWeapon() => ((ItemWeapon)_play.Player.equipedItem!).id;
    }

    [Fact]
    public void EmojisPlayAtOnceAndGoBackWhenTheyEnd()
    {
        _play.Player.SetAngleOfView(AngleOfView.FromBack, refreshModel: true);
        var above = _play.Player.GameObject.GetComponentsBelow<TpvController>().Single().Emojis;
        for (var i = 0; i < 3; i++)
            _play.Player.PlayEmoji(EmojisManager.Emojis[0]);
        _play.Run(2);
        Assert.Equal(3, above.ChildCount);
        _play.Run(1);
        // Three copies of one emoji were needed at once. With n kinds, the container ends with n +
        // 2 objects: the two extra copies are kept for reuse.
        Assert.Equal((0, EmojisManager.Emojis.Count + 2), (above.ChildCount, EmojisManager.EmojisContainer.ChildCount));

        _play.Player.PlayEmoji(EmojisManager.Emojis[0]);
        _play.Player.SetAngleOfView(AngleOfView.FirstPerson, refreshModel: true);
        Assert.Equal(0, above.ChildCount);

        // In first person, the player's own emoji appears in the view.
        _play.Player.PlayEmoji(EmojisManager.Emojis[0]);
        // One of the n + 2 objects is in use in the view, which leaves n + 1. It comes back below
        // without a new one being made.
        Assert.Equal(EmojisManager.Emojis.Count + 1, EmojisManager.EmojisContainer.ChildCount);
        _play.Run(3);
        Assert.Equal(EmojisManager.Emojis.Count + 2, EmojisManager.EmojisContainer.ChildCount);
    }
}
