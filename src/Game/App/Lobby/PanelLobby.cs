/*
 * Builds the main menu and keeps it in step with the player's profile and the lobby scene.
 * InitVEComponent lays out the card, coin badge, large buttons and bottom bar; DoBeforeShown then
 * fills in what comes from the profile, and RefreshProfile repeats part of that when a popup
 * reports a change. Enabling the panel puts the figure into the world and hides the backdrop, and
 * disabling it does the reverse. Touches on the empty middle are passed to Lobby.Current, which is
 * null outside the lobby scene, so each use allows for that.
 */
namespace Quorvanel;

/// <summary>
/// The main menu. Its middle is empty, so that the lobby's world is seen there and the player can turn the figure.
/// </summary>
public sealed class PanelLobby : PanelBase, IUpdate
{
    private const int TopHeight = 80, BarHeight = 120, BarButtonWidth = 146;
    private const int LargeWidth = 300, LargeHeight = 120, LargeGap = 20, LargeEmblemWidth = 94;
    private const int PortraitSize = 92, GameNameWidth = 400;

    /// <summary>The buttons of the bar, from right to left. A button whose panel is not registered is left out.</summary>
    private static readonly (string Icon, string TextId, string Panel)[] _barButtons =
    [
        ("IconSettings", "settings", nameof(PanelSettings)),
        ("IconProfile", "profile", nameof(PanelProfile)),
        ("IconPet", "pets", nameof(PanelPets)),
        ("IconFriends", "friends", nameof(PanelSocial)),
        ("IconInventory", "items", nameof(PanelWarehouse)),
    ];

    private Transform _iconContainer = null!;
    private Image _icon = null!;
    private Label _labelName = null!;
    private Label _labelScore = null!;
    private Label _labelCoins = null!;
    private Label _label_free = null!;
    private Sprite _iconAd = null!;
    /// <summary>
    /// The resting place of the ad icon. Update adds its offset to this value and not to the
    /// current position, so the movement can't drift.
    /// </summary>
    private Vector3 _iconAdRawPosition;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        BindBackground();
        var top = _root.CreateWidget(_depth++, _root.ShrinkTop(0, 0, TopHeight, 0));
        CreatePlayerCard(top);
        CreateCoinBadge(top);
        CreateLargeButtons();
        CreateBottomBar();
    }

    public void RefreshProfile()
    {
        _labelName.Text = VEColors.Highlight(VEPlayerData.Name);
        _labelScore.Text = $"{VEPlayerData.Points}";
        _labelCoins.Text = $"{VEPlayerData.Coins}";
    }

    public void Update()
    {
        // The portrait swings up to 8 degrees to each side, once in 2π / 2.5, or about 2.5
        // seconds.
        _iconContainer.LocalEuler = new Vector3(0, 0, 8 * (float)Math.Sin(2.5 * Time.Real));
        // Adding 10 to a sine of ±10 keeps the offset between 0 and 20, so the icon hops up from
        // its resting place and never sinks below it.
        _iconAd.Transform.LocalPosition = _iconAdRawPosition + Vector3.UnitY * (10 * (float)Math.Sin(5 * Time.Real) + 10);
    }

    protected override void DoBeforeShown()
    {
        _icon.Texture = ItemSkinsManager.GetLocalSkin(ItemSkin.PlayerKind)?.icon;
        // The colours are worked into the translated word, so this caption is not in localizations
        // like the others. It is translated again before each showing instead.
        _label_free.Text = VEColors.RainbowText(VELocalization.Get("free"))!;
        RefreshProfile();
        VEPlayerData.SavePlayerData(force_update: false);
    }

    protected override void DoWhenEnable()
    {
        Lobby.Current?.RefreshPreviewModels();
        PanelsManager.HideUIPanel<PanelBackdrop>();
    }

    protected override void DoWhenDisable()
    {
        // While the scene is being taken down there may be no lobby left to cover. Lobby.OnDisable
        // releases the figure itself in that case.
        if (IsDestroyed || Lobby.Current is not { } lobby)
            return;
        PanelsManager.ShowUIPanel<PanelBackdrop>();
        lobby.CleanPreviewModels();
    }

    private void BindBackground()
    {
        var background = _mask.GameObject.GetComponent<TouchBox>()!;
        // Clicked carries no position, so Pressed leaves it in this captured variable. A click
        // therefore counts where the touch began, not where it ended.
        var touched = Vector2.Zero;
        background.LightsUp = false;
        background.Pressed += touch => touched = touch.Position;
        background.Clicked += () => Lobby.Current?.OnLobbyClicked(touched);
        // One unit of horizontal movement is one degree; dragging by +10 turns the figure by -10.
        background.Dragged += touch => Lobby.Current?.RotatePreviewedModel(-touch.Movement.X);
    }

    private void CreatePlayerCard(Widget top)
    {
        const int textLeft = 130;
        var card = top.CreateSlicedSprite("PlayerCard", _depth++, "PanelTopInfo", top.ShrinkLeft(0, 460, 0, 0));
        // The callback is set on the panel that ShowUIPanel returns, so it is not yet there while
        // the popup is being shown.
        card.AddClick(UI_Effect.Click, () => PanelsManager.ShowUIPanel<PanelPopupBasic>().OnProfileChanged = KeepProfile);

        // The portrait is placed relative to the middle of the card's upper edge.
        _iconContainer = card.Transform.CreateChild("Portrait", new Vector3(62 - card.widthF() / 2, TopHeight / 2 - 8, 0));
        // The rectangle hangs below the container's origin, from 0 down to -92, so the swing in
        // Update turns the portrait about the middle of its upper edge. The origin is at 40 - 8 =
        // 32 in the 80 high card, so the portrait ends at -60, 20 below the card.
        var portrait = new Rect(-PortraitSize / 2, -PortraitSize, PortraitSize, PortraitSize);
        var frame = _iconContainer.CreateSlicedSprite(_depth++, "PanelDarkThin", portrait);
        _icon = frame.CreateTexture(_depth++, frame.ShrinkRect(2));
        frame.CreateSlicedSprite(_depth++, "PanelFrameThinLight", frame.FullRect());

        _labelName = card.CreateLabel(Font_Style.Dynamic, _depth++, 24, card.ShrinkRect(textLeft, 8, 38, 4), Font_Alignment.Left);
        _labelName.Fit = TextFit.Dots;
        var points = card.CreateWidget(_depth++, card.ShrinkRect(textLeft, 8, 10, 44));
        points.CreateSimpleSprite(_depth++, "IconScore", 26, 26, new Vector3(11 - points.widthF() / 2, 0, 0));
        _labelScore = points.CreateLabel(Font_Style.Regular, _depth++, 24, points.ShrinkRect(30, 0, -4, -4), Font_Alignment.Left);
        _labelScore.Color = VEColors.green;
    }

    private void CreateCoinBadge(Widget top)
    {
        var badge = top.CreateSlicedSprite(_depth++, "PanelTopBtnRight", top.ShrinkRight(200, 20, 0, 0));
        badge.CreateSimpleSprite(_depth++, "IconCoins", new Vector3(-54, 0, 0)).SetSize(44, 40);
        _labelCoins = badge.CreateLabel(Font_Style.Regular, _depth++, 26, badge.ShrinkRect(60, 12, 0, 0));
        _labelCoins.Color = VEColors.yellow;
    }

    private void CreateLargeButtons()
    {
        // Rows count upwards from the bar, so this is the lowest button. The first two popups can
        // both lead to PanelServers, with crafting off and on.
        CreateLargeButton(0, VEResources.btnGame, "btn_game", () => PanelsManager.ShowUIPanel<PanelPopupEULA>());
        CreateLargeButton(1, VEResources.btnCraft, "btn_craft", () => PanelsManager.ShowUIPanel<PanelPopupCraft>());
        CreateLargeButton(2, VEResources.btnWorkshop, "btn_workshop", OpenScreen<PanelWorkshop>);
    }

    private void CreateLargeButton(int row, Texture? image, string textId, Action click)
    {
        // With these sizes the rows begin at 140, 280 and 420, and the topmost ends at 540.
        var bottom = BarHeight + LargeGap + row * (LargeHeight + LargeGap);
        var place = _root.ShrinkBottomRight(LargeWidth + LargeGap, LargeGap, bottom, bottom + LargeHeight);
        var button = _root.CreateTexture(_depth++, place, image);
        button.AddClick(UI_Effect.Click, click);
        var caption = button.ShrinkBottom(LargeEmblemWidth, 14, 10, 54);
        var label = button.CreateLabel(Font_Style.Bold, _depth++, 34, caption, Font_Alignment.Right);
        localizations.Add(label.WithOutline(), textId);
    }

    private void CreateBottomBar()
    {
        var bar = _root.CreateWidget(_depth++, _root.ShrinkBottom(0, 0, 0, BarHeight));
        bar.CreateSlicedSprite(_depth++, "PanelBgBottom", bar.ShrinkRect(-2, -2, -2, 0));
        var place = 0;
        // The place advances only for registered panels, so one that is left out leaves no gap.
        // The ad button takes the next free place after the loop.
        foreach (var entry in _barButtons.Where(entry => PanelsManager.instance.IsRegistered(entry.Panel)))
        {
            var (button, _, label) = CreateBarButton(bar, place++, entry.Icon, () => OpenScreen(entry.Panel));
            label.Color = VEColors.yellow;
            localizations.Add(label, entry.TextId);
            button.CreateSlicedSprite("seprator", _depth++, "PanelSeprator", button.ShrinkLeft(-2, 2, 12, 12));
        }
        (_, _iconAd, _label_free) = CreateBarButton(
            bar, place, "IconVideo3D", () => PanelsManager.ShowUIPanel<PanelPopupAds>().OnRefreshCoins = RefreshProfile);
        // Read here because the icon exists only now, and before Update has moved it.
        _iconAdRawPosition = _iconAd.Transform.LocalPosition;
        // The name is drawn only if it fits beside the buttons. With all five entries and the ad
        // button, 6 * 146 = 876 is taken, so the bar must be at least 1276 wide.
        if (bar.Width - (place + 1) * BarButtonWidth >= GameNameWidth)
            bar.CreateGameName(_depth++, 64, bar.ShrinkLeft(0, GameNameWidth, 0, 4));
    }

    /// <summary>Saves and publishes a new name at once, so that friends who are looking for this player see it.</summary>
    private void KeepProfile()
    {
        RefreshProfile();
        VEPlayerData.SavePlayerData(force_update: false);
        SocialManager.CheckAndUploadSocialProfile();
    }

    private (Widget Button, Sprite Icon, Label Caption) CreateBarButton(Widget bar, int place, string icon, Action click)
    {
        // Places count from the right edge: place 0 covers 0 to 146, and place 2 covers 292 to
        // 438.
        var button = bar.CreateWidget(_depth++, bar.ShrinkRight((place + 1) * BarButtonWidth, place * BarButtonWidth, 0, 0));
        button.AddClick(UI_Effect.Click, click);
        var sprite = button.CreateSimpleSprite(_depth++, icon, new Vector3(0, 16, 0));
        sprite.ResizeSimpleSprite(68);
        return (button, sprite, button.CreateLabel(Font_Style.Bold, _depth++, 28, button.ShrinkBottom(8, 8, 2, 44)));
    }
}
