namespace Quorvanel;

/// <summary>
/// A full screen on which the player can spend coins. Its header shows the player's coins and offers free ones.
/// </summary>
public abstract class PanelWithCoins : PanelWithHeader, IUpdate
{
    private const double DoubleClickSeconds = 0.3;

    // The distance from the screen's right edge to the left edge of the button for free coins.
    private const int FreeCoinsDistance = 2 * BUTTON_WIDTH + 2 * BORDER_GAP;

    private FreeButton _btn_free = null!;
    private Label _labelCoins = null!;
    private int _shownCoins;
    private double _boughtMoreAt = double.NegativeInfinity;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        var next = _buttonNext.Widget;
        next.CreateSimpleSprite(_depth++, "IconCoins", new Vector3(-57, 0, 0)).SetSize(42, 42);
        _labelCoins = next.CreateLabel(Font_Style.Regular, _depth++, 28, next.ShrinkRect(54, PANEL_BORDER, 0, 0));
        _labelCoins.Color = VEColors.yellow;
        _buttonNext.SetActive(true);
        CreateFreeCoinsButton();
        KeepTitleAwayFrom(FreeCoinsDistance);
    }

    /// <summary>Called each frame while the screen is shown.</summary>
    public virtual void Update()
    {
        if (_shownCoins != VEPlayerData.Coins)
            RefreshHeaderCoins();
    }

    public void RefreshHeaderCoins()
    {
        _shownCoins = VEPlayerData.Coins;
        _labelCoins.Text = $"{_shownCoins}";
    }

    /// <summary>
    /// Pays with the player's coins. Returns false if there are too few, or if the player has built something that can't be saved:
    /// it could be what is bought, and would be gone after a crash, but paid.
    /// </summary>
    public bool TryToPurchase(int coins)
    {
        if (!PlayerFile.WriteRest() || !VEPlayerData.TryPay(coins))
        {
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Error);
            return false;
        }
        RefreshHeaderCoins();
        return true;
    }

    /// <summary>Pays for an item that can be bought again and again. The second click of a double click buys nothing.</summary>
    public bool TryToPurchaseMore(int coins)
    {
        if (Time.Real - _boughtMoreAt < DoubleClickSeconds || !TryToPurchase(coins))
            return false;
        _boughtMoreAt = Time.Real;
        return true;
    }

    public override void RefreshLocalizations()
    {
        base.RefreshLocalizations();
        _btn_free.RefreshLocalizations();
    }

    protected override void DoBeforeShown() => RefreshHeaderCoins();

    private void CreateFreeCoinsButton()
    {
        var place = _widgetHeader.ShrinkRight(FreeCoinsDistance, BUTTON_WIDTH + 12, BORDER_GAP, BORDER_GAP);
        _btn_free = FreeButton.Create(_widgetHeader, "FreeCoins", _depth, place, () =>
            PanelsManager.ShowUIPanel<PanelPopupAds>().OnRefreshCoins = RefreshHeaderCoins);
        _depth += FreeButton.Depths;
    }
}
