namespace Quorvanel;

/// <summary>
/// The last row of an <see cref="InfiniteList"/> that has more pages: a button to load the next one, or a loading icon.
/// </summary>
public sealed class InfiniteListMore : VEComponent
{
    public const int Height = 80;

    private Sprite _root_btn = null!;
    private Sprite _root_loading = null!;
    private Label _label_btn = null!;

    public Action? OnButtonMore { get; set; }

    public bool IsLoading => _root_loading.GameObject.IsActive;

    protected override void InitVEComponent()
    {
        var depth = widget.Depth + 1;
        _root_btn = widget.CreateSlicedSprite(depth++, "Panel27A", widget.FullRect());
        _label_btn = _root_btn.CreateLabel(Font_Style.Bold, depth++, 30, _root_btn.FullRect()).WithOutline();
        _root_loading = widget.CreateSlicedSprite(depth++, "PanelDarkThin", widget.FullRect());
        VELoadingStyle1.Create(_root_loading, depth, _root_loading.ShrinkMiddle(100, 100));
        widget.AttackCollider().Clicked += Press;
        ShowButtonMore();
    }

    /// <summary>Loads the next page, unless it is being loaded already.</summary>
    public void Press()
    {
        if (IsLoading)
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
        OnButtonMore?.Invoke();
    }

    public void ShowButtonMore()
    {
        _label_btn.Text = VEColors.RainbowText(VELocalization.Get("click_load")) ?? "";
        SetLoading(false);
    }

    public void ShowLoading() => SetLoading(true);

    private void SetLoading(bool isLoading)
    {
        _root_btn.GameObject.IsActive = !isLoading;
        _root_loading.GameObject.IsActive = isLoading;
    }
}
