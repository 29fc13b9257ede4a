namespace Quorvanel;

/// <summary>
/// A wizard: pages through which the player goes back and forth before something is done. It can hold several groups of steps, of
/// which one is visible.
/// </summary>
public abstract class PanelSteps : PanelBase, IUpdate
{
    private const int BottomHeight = 72;
    private const int IconHeight = 42;

    /// <summary>The tabs of each group.</summary>
    protected readonly List<PanelStepTab[]> _pages = [];

    protected int _highlightedGroup;
    protected Widget _rootHeader = null!;
    protected Widget _rootBody = null!;
    protected Button _btnNext = null!;

    private Sprite _iconPrev = null!;
    private Sprite _iconNext = null!;

    /// <summary>Enables the button for the next step as soon as the page allows it; called each frame.</summary>
    public void Update()
    {
        var isEnabled = Current is var at and >= 0 && Tabs[at].page.IsBtnNextEnabled();
        if (_btnNext.IsUsable != isEnabled)
            _btnNext.SetIsEnabled(isEnabled);
    }

    /// <summary>Shows the first step of a group.</summary>
    public void SetHighlightedGroup(int index)
    {
        _highlightedGroup = index;
        for (var group = 0; group < _pages.Count; group++)
        {
            foreach (var tab in _pages[group])
            {
                tab.GameObject.IsActive = group == index;
                tab.page.GameObject.IsActive = false;
            }
        }
        for (var step = 0; step < Tabs.Length; step++)
            Tabs[step].IsHighlighted = step == 0;
        ShowIcons("IconBack", "IconArrowR");
    }

    private PanelStepTab[] Tabs => _pages[_highlightedGroup];

    /// <summary>The number of the current step, or -1 if there is none.</summary>
    private int Current => Array.FindIndex(Tabs, tab => tab.IsHighlighted);

    /// <param name="rect">The rectangle of the wizard on the screen.</param>
    /// <param name="pages">The number of steps of each group.</param>
    protected void InitPanelSteps(Rect rect, params int[] pages)
    {
        foreach (var count in pages)
            _pages.Add(new PanelStepTab[count]);
        _root.CreateSlicedSprite(_depth++, "Panel1", _root.ShrinkRect(-4)).Color = Color.White.WithAlpha(0.7f);
        var box = _root.CreateWidget(_depth++, rect.Intersect(_root.ShrinkRect(BORDER_GAP)));
        box.CreateSlicedSprite(_depth++, "PanelPopup", box.ShrinkRect(0, 0, BottomHeight, 14));
        _rootHeader = box.CreateWidget(_depth++, box.ShrinkTop(0, 0, BUTTON_HEIGHT, 0));
        _rootBody = box.CreateWidget(_depth++, box.ShrinkRect(24, 24, BottomHeight + PANEL_BORDER, BUTTON_HEIGHT + PANEL_BORDER));

        var bottom = box.CreateWidget(_depth++, box.ShrinkBottom(0, 0, 0, BottomHeight));
        var btnPrev = bottom.CreateButton(_depth++, bottom.ButtonPlace(0, 2), action: GoBack);
        btnPrev.Shortcuts = [Key.Escape];
        _iconPrev = btnPrev.CreateButtonIcon("IconBack");
        _btnNext = bottom.CreateButton(_depth++, bottom.ButtonPlace(1, 2), "Panel4", "Panel10", GoOn);
        _btnNext.Shortcuts = [Key.Return, Key.KeypadEnter];
        _iconNext = _btnNext.CreateButtonIcon("IconAvailable");
        _depth++;
    }

    /// <summary>Adds the next step of a group.</summary>
    protected T? CreateStep<T>(PanelStepTabType type, string icon, string text_id, int group) where T : PanelStepPage, new()
    {
        var tabs = _pages[group];
        var step = Array.IndexOf(tabs, null);
        if (step < 0)
            return null;
        var width = _rootHeader.widthF() / tabs.Length;
        // The tabs overlap, each one above the previous one.
        var tab = _rootHeader.CreateWidget<PanelStepTab>(_depth, _rootHeader.ShrinkLeft(step * width, (step + 1) * width, 0, 0));
        _depth += 4;
        tab.InitStep(type, icon, text_id);
        var page = _rootBody.CreateWidget<T>(_depth++, _rootBody.FullRect());
        tab.page = page;
        tabs[step] = tab;
        return page;
    }

    protected override void DoBeforeShown() => SetHighlightedGroup(_highlightedGroup);

    /// <summary>Called when the player goes back from the first step.</summary>
    protected virtual void OnQuitSteps() { }

    /// <summary>Called when the player has finished the last step.</summary>
    protected abstract void OnConfirmSteps();

    private void GoBack()
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Close);
        var at = Current;
        if (at >= 1)
        {
            GoTo(at, at - 1);
            return;
        }
        active = false;
        OnQuitSteps();
    }

    private void GoOn()
    {
        var at = Current;
        if (at < 0 || !Tabs[at].page.IsBtnNextEnabled())
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
        if (at == Tabs.Length - 1)
            OnConfirmSteps();
        else
            GoTo(at, at + 1);
    }

    private void GoTo(int from, int to)
    {
        Tabs[from].IsHighlighted = false;
        Tabs[to].IsHighlighted = true;
        ShowIcons(to == 0 ? "IconBack" : "IconArrowL", to == Tabs.Length - 1 ? "IconAvailable" : "IconArrowR");
    }

    private void ShowIcons(string prev, string next)
    {
        (_iconPrev.SpriteName, _iconNext.SpriteName) = (prev, next);
        foreach (var icon in new[] { _iconPrev, _iconNext })
        {
            var size = icon.Info!.FullSize;
            icon.SetDimensions(size.X / size.Y * IconHeight, IconHeight);
        }
    }
}
