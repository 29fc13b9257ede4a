namespace Quorvanel;

/// <summary>The optional widgets of a game's strip. The two progress bars share its lower half.</summary>
public enum HUDProgressPart { Hp, Progress, ProgressLabel, Progress2 }

/// <summary>
/// The base of a game's HUD part with a strip at the top, left of the buttons, and a hotbar cell for gestures and fireworks.
/// Widgets that the game has not requested don't exist, and updating them has no effect.
/// </summary>
public abstract class HUDBaseWithProgress : HUDBase
{
    private const float FullHp = 100, LostHpFadePerSecond = 0.3f;
    private const int FontSize = 34, HpRaise = 24, SegmentDepths = 30;

    protected Widget root_top = null!;
    protected Widget? hp_root;
    protected Sprite? hp_mid, hp_foreground;
    protected ProgressBar? progress, progress2;
    protected Label? progress_label;
    protected HUDShortcut? shortcut_actions;

    /// <summary>The seconds that the progress label shows, or null if it shows another text.</summary>
    private int? _secondsShown;

    /// <summary>The width at the right of the strip that other things need.</summary>
    protected virtual float RightGap => Buttons.BtnsWidthWithMessages;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        root_top = widget.CreateWidget(depth++, TopBand);
    }

    public override void OnPanelHUDActivated()
    {
        SetRootTopVisible(true);
        ResizeDimension(RightGap);
        shortcut_actions = null;
        _secondsShown = null;
    }

    public override void OnPanelHUDUpdated()
    {
        if (hp_root?.GetActive() != true)
            return;
        hp_foreground!.Fill = Math.Clamp(Player.hp / FullHp, 0, 1);
        hp_mid!.Fill = VEMath.MoveTowards(hp_mid.Fill, hp_foreground.Fill, LostHpFadePerSecond * Time.Delta);
    }

    public override void RefreshShortcuts() =>
        shortcut_actions?.IsHighlight = Player.equipedItem is ItemWeapon { IsFireworks: true };

    /// <summary>Resizes the strip, so that the given width at the right is free for the buttons.</summary>
    public virtual void ResizeDimension(float right_gap)
    {
        hp_root?.SetWidgetRect(root_top.ShrinkRect(0, right_gap, 0, 0));
        progress?.ResizeProgressBar(LowerHalf(right_gap));
        progress_label?.SetWidgetRect(UpperHalf(right_gap));
        if (progress2 is not { } old || WidgetOf(old)!.Rect == LowerHalf(right_gap))
            return;
        // The bar is created again, because its number of segments depends on its width.
        progress2 = root_top.CreateProgressBar2(WidgetOf(old)!.Depth, LowerHalf(right_gap));
        progress2.Value = old.Value;
        progress2.GameObject.IsActive = old.GameObject.IsActive;
        old.GameObject.Destroy();
    }

    public virtual void UpdateRemainingTimeProgress(VETimer timer)
    {
        UpdateProgress(timer.secondsTotal > 0 ? timer.percentLeft : 0);
        if (_secondsShown != timer.secondsLeft)
            UpdateProgressLabel(VELocalization.Get("remaining_time", timer.minsLeft, timer.secsLeft));
        _secondsShown = timer.secondsLeft;
        SetVisible(progress_label, true);
    }

    public void SetRootTopVisible(bool visible) => root_top.SetActive(visible);

    public void SetPartVisible(HUDProgressPart part, bool visible)
    {
        var widget = part switch
        {
            HUDProgressPart.Hp => hp_root,
            HUDProgressPart.Progress => WidgetOf(progress),
            HUDProgressPart.ProgressLabel => progress_label,
            _ => WidgetOf(progress2),
        };
        SetVisible(widget, visible);
    }

    /// <param name="percent">The progress, from 0 to 1.</param>
    public void UpdateProgress(float percent)
    {
        progress?.Value = percent;
        SetPartVisible(HUDProgressPart.Progress, true);
    }

    /// <param name="percent">The progress, from 0 to 1.</param>
    public void UpdateProgress2(float percent)
    {
        progress2?.Value = percent;
        SetPartVisible(HUDProgressPart.Progress2, true);
    }

    public void UpdateProgressLabel(string text)
    {
        _secondsShown = null;
        progress_label?.Text = text;
        SetVisible(progress_label, true);
    }

    protected void CreateParts(params HUDProgressPart[] parts)
    {
        if (parts.Contains(HUDProgressPart.Hp))
            CreateHearts();
        if (parts.Contains(HUDProgressPart.Progress))
        {
            progress = root_top.CreateProgressBar(depth, LowerHalf(0));
            depth += 2;
        }
        if (parts.Contains(HUDProgressPart.ProgressLabel))
            progress_label = root_top.CreateLabel(Font_Style.Bold, depth++, FontSize, UpperHalf(0)).WithOutline();
        if (parts.Contains(HUDProgressPart.Progress2))
        {
            progress2 = root_top.CreateProgressBar2(depth, LowerHalf(0));
            depth += SegmentDepths;
        }
    }

    /// <summary>Makes a hotbar cell open the popup for gestures and fireworks.</summary>
    protected void CreateShortcutActionAtIndex(int index)
    {
        shortcut_actions = Shortcuts.GetShortcut(index);
        if (shortcut_actions == null)
            return;
        shortcut_actions.SetBackground("PanelCell3");
        shortcut_actions.SetSprite("IconEmotions");
        shortcut_actions.OpenOnClick(() => PanelPopupActions.Open(HoldFireworks));
        RefreshShortcuts();
    }

    private static void HoldFireworks()
    {
        // Otherwise the build button would still use the chosen stack of a match.
        NetworkRoom.logic?.items_system?.ChooseShortcut(-1);
        Player.RefreshPlayerModelItem(ItemWeaponsManager.GetWeapon(FireworksManager.FIREWORK_ITEM_ID));
    }

    private static Widget? WidgetOf(ProgressBar? bar) => bar?.GameObject.GetComponent<Widget>();

    private Rect UpperHalf(float rightGap) => root_top.ShrinkRect(0, rightGap, root_top.heightF() / 2, 0);

    private Rect LowerHalf(float rightGap) => root_top.ShrinkRect(0, rightGap, 4, root_top.heightF() / 2);

    private void CreateHearts()
    {
        hp_root = root_top.CreateWidget(depth++, root_top.FullRect());
        CreateRow("Health0Bg");
        hp_mid = CreateRow("Health0Mg");
        hp_foreground = CreateRow("Health0Fg");

        Sprite CreateRow(string sprite)
        {
            var row = hp_root.CreateSimpleSprite(depth++, sprite, new Vector3(0, HpRaise, 0));
            row.Shape = SpriteShape.Filled;
            row.FillFrom = FillFrom.Left;
            row.Fill = 1;
            return row;
        }
    }
}
