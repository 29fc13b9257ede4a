/*
 * Leads the player from an offered number of coins to their payment. Update moves the status from
 * Loading to Ready, Watch to Playing, and OnClipEnded to Awarding or back to Loading; Collect pays
 * and starts over. Each change goes through UpdateUIStatus, which keeps buttons and hints in step.
 * The amount is also stored in the preferences, while the status is not: each showing starts at
 * Loading or Ready.
 */
namespace Quorvanel;

/// <summary>The steps on the player's way to free coins.</summary>
public enum PanelPopupAdsStatus { Loading, Ready, Playing, Awarding }

/// <summary>
/// Offers a few coins for watching a video ad. The reward stays available until it is collected, even after a restart.
/// </summary>
public sealed class PanelPopupAds : PanelPopup, IUpdate
{
    private const string OfferPreference = "AdsAwardCoins";
    private const int MinCoins = 4, MaxCoins = 8;
    private const float GlowDegreesPerSecond = 5;

    /// <summary>Callback for the moment when coins were paid, and for the closing of the dialog.</summary>
    public Action? OnRefreshCoins;

    private Sprite _iconBackground = null!;
    private Label _label = null!;
    private Label _labelAvailable = null!;
    private Widget _rootNotAvailable = null!;
    private Button _btnWatchAds = null!;
    private Button _btnGetAwards = null!;
    private PanelPopupAdsStatus _status;
    private int _awardCoinsCount;

    private static string? Placement => VEAdvertisements.Instance.GetRewardAdvertisementReady();

    /// <summary>
    /// The upper bound of Next is exclusive, hence the added 1: results run from 4 to 8. A call
    /// draws a new number and leaves the current offer as it is.
    /// </summary>
    public static int GetAwardCoinsCount() => GameRandom.Shared.Next(MinCoins, MaxCoins + 1);

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _awardCoinsCount = Preferences.Get(OfferPreference, 0);
        ResizeBodyDimension(780, 232, "watch_ad");
        _headerLabel.Color = VEColors.yellow;
        CreateOffer();
        CreateHint();
        CreateBackButton(LeftHalf, GoBack);
        _btnWatchAds = CreateMainButton("PanelGreen", "IconVideo2D", "watch_ad_btn", UI_Effect.Click, Watch);
        _btnGetAwards = CreateMainButton("PanelRed", "IconScore", "ad_get_coins", UI_Effect.Orb, Collect);
    }

    public void Update()
    {
        // Polls for a free placement. Only Loading is left this way, so a running clip or an
        // uncollected reward isn't disturbed.
        if (_status == PanelPopupAdsStatus.Loading && Placement != null)
            UpdateUIStatus(PanelPopupAdsStatus.Ready);
        _iconBackground.Transform.Rotate(new Vector3(0, 0, GlowDegreesPerSecond * Time.Delta));
    }

    protected override void DoBeforeShown()
    {
        // A stored 6 is offered again, while 0, the default when nothing is stored, or a number
        // outside 4 to 8 is replaced by a new draw.
        Offer(_awardCoinsCount is >= MinCoins and <= MaxCoins ? _awardCoinsCount : GetAwardCoinsCount());
        _labelAvailable.Text = VEColors.RainbowText(VELocalization.Get("watch_ad_tips")) ?? "";
        UpdateUIStatus(Placement == null ? PanelPopupAdsStatus.Loading : PanelPopupAdsStatus.Ready);
    }

    protected internal override void ClearCallbacks() => OnRefreshCoins = null;

    private void CreateOffer()
    {
        var area = _body.CreateWidget(_depth++, _body.ShrinkMiddle(120, 120));
        _iconBackground = area.CreateSimpleSprite(_depth++, "BgFocus2");
        _iconBackground.SetSize(216, 142);
        area.CreateSlicedSprite(_depth++, "PanelCell4", area.FullRect());
        area.CreateSimpleSprite(_depth++, "IconCoins", 58, 58, new Vector3(0, 14, 0));
        _label = area.CreateLabel(Font_Style.Bold, _depth++, 48, area.ShrinkBottom(12, 12, 0, 52), Font_Alignment.Right);
        _label.Color = VEColors.green;
        _label.WithOutline().EffectColor = VEColors.HexToColor("004B04");
    }

    private void CreateHint()
    {
        var strip = _body.CreateSlicedSprite(_depth++, "PanelDarkPlane", _body.ShrinkBottom(32, 32, 12, 60));
        _labelAvailable = strip.CreateLabel(Font_Style.Bold, _depth++, 26, strip.ShrinkRect(BORDER_GAP, BORDER_GAP, 0, 0));

        _rootNotAvailable = strip.CreateWidget(_depth++, strip.FullRect());
        VELoadingStyle1.Create(_rootNotAvailable, _depth, new Rect(-302, -50, 100, 100));
        _depth += 5;
        var loading = _rootNotAvailable.CreateLabel(Font_Style.Bold, _depth++, 26, strip.ShrinkRect(100, 0, 0, 0));
        localizations.Add(loading, "ad_loading");
    }

    /// <summary>
    /// Both main buttons take the right half and the same keys, which works because UpdateUIStatus
    /// shows one of them at a time. The depth grows by two: one for the background, one shared by
    /// icon and label.
    /// </summary>
    private Button CreateMainButton(string sprite, string icon, string key, UI_Effect sound, Action click)
    {
        var button = _rootBtns.CreateButton(_depth, RightHalf, sprite, sprite);
        _depth += 2;
        button.CreateButtonIcon(icon, Font_Alignment.Left);
        localizations.Add(button.CreateButtonLabel(32, Font_Style.Bold, Font_Alignment.Right), key);
        button.Shortcuts = [Key.Return, Key.KeypadEnter];
        button.AddClick(sound, click);
        return button;
    }

    private void Offer(int coins)
    {
        _awardCoinsCount = coins;
        // Stored as soon as it is drawn, so reopening the dialog brings back the same amount and
        // not a new draw.
        Preferences.Set(OfferPreference, coins);
        _label.Text = $"x{coins}";
    }

    private void UpdateUIStatus(PanelPopupAdsStatus status)
    {
        _status = status;
        // Loading shows the watch button disabled and Ready enables it; Playing puts the disabled
        // collect button in its place, and Awarding enables that.
        var hasBegun = status is PanelPopupAdsStatus.Playing or PanelPopupAdsStatus.Awarding;
        _labelAvailable.SetActive(status != PanelPopupAdsStatus.Loading);
        _rootNotAvailable.SetActive(status == PanelPopupAdsStatus.Loading);
        _btnWatchAds.SetActive(!hasBegun);
        _btnWatchAds.SetIsEnabled(status == PanelPopupAdsStatus.Ready);
        _btnGetAwards.SetActive(hasBegun);
        _btnGetAwards.SetIsEnabled(status == PanelPopupAdsStatus.Awarding);
    }

    private void Watch()
    {
        // The status is set before the ad is requested, because ShowAdvertisement can call
        // OnClipEnded before it returns, and setting Playing afterwards would overwrite that
        // result. Without a placement nothing starts, and Update waits for one.
        UpdateUIStatus(Placement == null ? PanelPopupAdsStatus.Loading : PanelPopupAdsStatus.Playing);
        if (Placement is { } placement)
            VEAdvertisements.Instance.ShowAdvertisement(placement, OnClipEnded);
    }

    private void OnClipEnded(bool wasWatched)
    {
        // After a clip that wasn't watched, Update turns Loading into Ready once a placement is
        // free.
        UpdateUIStatus(wasWatched ? PanelPopupAdsStatus.Awarding : PanelPopupAdsStatus.Loading);
        // If a change of the scene has hidden all screens, no explanation is shown.
        if (!wasWatched && activeInHierarchy)
            PanelsManager.ShowUIPanel<PanelPopupOk>([VELocalization.Get("ad_failed")]);
    }

    private void Collect()
    {
        // Pays before Offer replaces the amount, and saves before the callback runs. The final
        // change to Loading hides the collect button, so another payment needs another clip.
        VEPlayerData.Earn(_awardCoinsCount);
        VEPlayerData.SavePlayerData(force_update: false);
        OnRefreshCoins?.Invoke();
        Offer(GetAwardCoinsCount());
        UpdateUIStatus(PanelPopupAdsStatus.Loading);
    }

    private void GoBack()
    {
        // Only an earned and uncollected reward calls for a confirmation; in the other states
        // nothing is lost by leaving.
        if (_status != PanelPopupAdsStatus.Awarding)
        {
            Leave();
            return;
        }
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Warning);
        PanelsManager.ShowUIPanel<PanelPopupYesNo>([VELocalization.Get("give_up_coins")]).OnButtonYes = Leave;
    }

    private void Leave()
    {
        // Runs even if nothing was paid, and again after Collect has already run it, so the
        // callback has to cope with repeated calls.
        OnRefreshCoins?.Invoke();
        Close();
    }
}
