/*
 * Builds the popup's frame: four pages that occupy the same space, a row of tab buttons and the
 * bottom buttons. Choosing a tab activates its page, clears the buttons on the right and calls the
 * page's RefreshTab, which answers by offering play or purchase through the public methods here.
 * Open has to store the fireworks callback before TakeFireworks can run it.
 */
namespace Quorvanel;

/// <summary>
/// The popup for gestures, dances, emojis and fireworks, which replaces the HUD. The open tab sets the action of the right
/// button.
/// </summary>
public sealed class PanelPopupActions : PanelPopup
{
    private const int SideInset = 40, CaptionSize = 36;

    public Button BtnPurchase = null!, BtnOk = null!;

    /// <summary>
    /// Filled in page order, so an index is also the tab number in the text ids of HighlightTab.
    /// </summary>
    private readonly List<(Sprite Button, Label Caption, PanelPopupTab Page)> _tabs = [];
    private Action _onFireworksTaken = null!;

    /// <param name="onFireworksTaken">Callback after the return to the HUD, if the player has taken fireworks.</param>
    public static void Open(Action onFireworksTaken)
    {
        PanelsManager.GetUIPanel<PanelPopupActions>()._onFireworksTaken = onFireworksTaken;
        PanelHUD.Instance.OpenScreen<PanelPopupActions>();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(720, 466, "emotions");
        PanelPopupTab[] pages =
        [
            CreatePage<PanelPopupTabEmotions>(), CreatePage<PanelPopupTabEmotionsSkyrend>(),
            CreatePage<PanelPopupTabEmojis>(), CreatePage<PanelPopupTabFireworks>(),
        ];
        // The pages share one depth range, as only one is active at a time. Skipping that range
        // keeps the tab buttons above them.
        _depth += PanelPopupTab.Depths;
        CreateTabButtons(_body.ShrinkTop(SideInset, SideInset, 130, 76), pages);
        CreateBottomButtons();
    }

    /// <summary>Hides both buttons on the right, and removes their actions.</summary>
    public void CleanBottomButtons()
    {
        foreach (var button in (ReadOnlySpan<Button>)[BtnPurchase, BtnOk])
        {
            button.Clicks.Clear();
            button.SetActive(false);
        }
        // Undoes an OfferPlay(null), which leaves the button disabled.
        BtnOk.SetIsEnabled(true);
    }

    /// <summary>Shows the play button with an action, or disabled without one.</summary>
    public void OfferPlay(Action? play)
    {
        // Drops the previous offer, or one click would run both actions.
        CleanBottomButtons();
        BtnOk.AddClick(UI_Effect.Click, play);
        BtnOk.SetActive(true);
        BtnOk.SetIsEnabled(play != null);
    }

    public void OfferPurchase(int price, Action purchase)
    {
        CleanBottomButtons();
        BtnPurchase.GameObject.GetComponentsBelow<Label>().First().Text = $"{price}";
        // Added without a sound, because the purchase action plays one for success or failure
        // itself.
        BtnPurchase.Clicks.Add(purchase);
        BtnPurchase.SetActive(true);
    }

    public void BackToHud()
    {
        PanelsManager.ShowUIPanel<PanelHUD>();
        Close();
    }

    public void TakeFireworks()
    {
        BackToHud();
        _onFireworksTaken();
    }

    /// <summary>
    /// Bypasses ChooseTab, so the first tab is refreshed on reopening even if it is still active.
    /// </summary>
    protected override void DoBeforeShown() => HighlightTab(0);

    private T CreatePage<T>() where T : PanelPopupTab, new() =>
        _body.CreateWidget<T>(_depth, _body.ShrinkRect(SideInset, SideInset, 12, 142));

    private void CreateTabButtons(Rect rect, PanelPopupTab[] pages)
    {
        var row = _body.CreateWidget(_depth++, rect);
        var width = row.Width / pages.Length;
        foreach (var (i, page) in pages.Index())
        {
            // Each tab reaches 2 units into the next, and the last is cut at the row's end: a row
            // 640 wide gives 0 to 162, 160 to 322, 320 to 482 and 480 to 640.
            var place = row.ShrinkLeft(i * width, Math.Min((i + 1) * width + 2, row.Width), 0, 0);
            var button = row.CreateSlicedSprite(_depth++, "Btn1Off", place);
            var caption = button.CreateLabel(Font_Style.Bold, _depth++, 30, button.ShrinkRect(10, 10, 0, 0));
            button.AttackCollider().Clicked += () => ChooseTab(i);
            _tabs.Add((button, caption, page));
        }
    }

    private void CreateBottomButtons()
    {
        var close = CreateCaptionButton(LeftHalf, "IconBack", "materials_close", CaptionSize);
        close.Shortcuts = [Key.Escape];
        close.AddClick(UI_Effect.Close, BackToHud);
        BtnOk = CreateCaptionButton(RightHalf, "IconAvailable", "play_plain", CaptionSize, "Panel4", "Panel10");
        BtnOk.Shortcuts = [Key.Return, Key.KeypadEnter];
        // Lies in the same place as BtnOk, so only one of them may be shown at a time.
        BtnPurchase = _rootBtns.CreateButtonWithPrice(_depth, 0, RightHalf);
        BtnPurchase.GameObject.GetComponentsBelow<Label>().First().FontSize = 32;
    }

    private void ChooseTab(int index)
    {
        if (_tabs[index].Page.active)
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        HighlightTab(index);
    }

    private void HighlightTab(int index)
    {
        foreach (var (i, (button, caption, page)) in _tabs.Index())
        {
            button.SpriteName = i == index ? "Btn1On" : "Btn1Off";
            caption.Text = VELocalization.Get(i == index ? $"ac_tab_{i}_on" : $"ac_tab_{i}_off");
            page.active = i == index;
        }
        // Has to come before RefreshTab, or it would erase the offer that the page makes there.
        CleanBottomButtons();
        _tabs[index].Page.RefreshTab();
    }
}
