namespace Quorvanel;

public sealed partial class PanelHUD
{
    public void ShowHUDForSkyrendPreparing() => ShowLayout(BattleRoyaleMode.Preparing, GetPart<HUDSkyrendPreparing>());

    public void ShowHUDForSkyrendParachuting() => ShowLayout(BattleRoyaleMode.Parachuting);

    public void ShowHUDForSkyrendPlaying() => ShowLayout(BattleRoyaleMode.Playing, GetPart<HUDSkyrendPlaying>());

    public void ShowHUDForSkyrendHidden() => ShowLayout(BattleRoyaleMode.Watching, GetPart<HUDSkyrendHidden>());
}

/// <summary>The HUD for players in the plane, with the time left to jump and the map.</summary>
public sealed class HUDSkyrendPreparing : HUDBaseWithProgress
{
    public override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(0, HUDProgressPart.ProgressLabel, HUDProgressPart.Progress);
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        ResizeDimension(Buttons.BtnsWidthWithMessages);
        Shortcuts.CleanVEComponent();
        Shortcuts.ShowShortcuts(1);
        var map = Shortcuts.GetShortcut(0)!;
        map.SetSprite("IconMap", 0.7f);
        map.OnClicked = static _ =>
        {
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
            PanelsManager.ShowUIPanel<PanelMiniMap>();
        };
    }

    public override void OnPanelHUDUpdated()
    {
        if (NetworkRoom.logic is not SkyrendLogic { timer: var timer })
            return;
        var left = Math.Max(0, SkyrendLogic.RideSeconds - timer.secondsElapsed);
        UpdateProgress((float)left / SkyrendLogic.RideSeconds);
        UpdateProgressLabel(VELocalization.Get("plane_down", left));
    }
}

/// <summary>The HUD for players who are out of the round and spectate.</summary>
public sealed class HUDSkyrendHidden : HUDSpectator;

/// <summary>The HUD for players in the fight, with health, inventory, ammunition, and a warning in dangerous areas.</summary>
public sealed class HUDSkyrendPlaying : HUDBaseWithProgress
{
    private const int AmmoHeight = 52;

    private Widget _root_ammos = null!, _root_warning = null!;
    private Label _label_bullets = null!, _label_clips = null!, _label_warning = null!;

    private static SkyrendLogic? Logic => NetworkRoom.logic as SkyrendLogic;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(0, HUDProgressPart.Hp, HUDProgressPart.Progress);
        CreateAmmoPanel();
        _root_warning = root.CreateWidget(depth++, root.ShrinkTop(0, 0, 270, 120));
        _root_warning.CreateSimpleSprite(depth++, "IconWar", new Vector3(0, 40, 0));
        _label_warning = _root_warning.CreateLabel(Font_Style.Bold, depth++, 32, _root_warning.ShrinkBottom(0, 0, 0, 40)).WithOutline();
        _label_warning.Color = VEColors.yellow;
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        ResizeDimension(Buttons.BtnsWidthWithMessages);
        _label_warning.Text = VELocalization.Get("nuclear_info");
        if (Logic?.items_system is { } items)
            Shortcuts.ShowInventory(items, background: "Panel57A", highlight: "PanelHighlight");
        Shortcuts.SetShortcutsLabelPosition(higher: true);
    }

    public override void OnPanelHUDUpdated()
    {
        base.OnPanelHUDUpdated();
        if (Logic is not { } logic)
            return;
        UpdateProgress(logic.timer.percentLeft);
        _root_warning.SetActive(logic.IsInDangerArea && !Information.IsShown);
        ShowAmmo(logic.items_system!);
    }

    private void CreateAmmoPanel()
    {
        var width = HUDShortcuts.Dimension * (VEItemsSystemManager.SHORTCUTS_COUNT + 1);
        var side = (root.Width - width) / 2;
        var bottom = HUDShortcuts.Dimension + BORDER_GAP + 6;
        _root_ammos = root.CreateWidget(depth++, root.ShrinkBottom(side, side, bottom, bottom + AmmoHeight));
        _root_ammos.CreateSlicedSprite(depth++, "Panel44A", _root_ammos.FullRect());
        var end = width / 2 - 30;
        _root_ammos.CreateSimpleSprite(depth++, "IconBullet", new Vector3(-end, 0, 0));
        _root_ammos.CreateSimpleSprite(depth++, "IconBullets", new Vector3(end, 0, 0));
        var numbers = _root_ammos.ShrinkRect(60, 60, 0, 0);
        _label_bullets = _root_ammos.CreateLabel(Font_Style.Regular, depth++, 28, numbers, Font_Alignment.Left);
        _label_clips = _root_ammos.CreateLabel(Font_Style.Regular, depth++, 28, numbers, Font_Alignment.Right);
    }

    private void ShowAmmo(VEItemsSystemManager items)
    {
        var gun = items.ChosenStack?.item as ItemGun;
        _root_ammos.SetActive(gun != null);
        if (gun == null)
            return;
        Show(_label_clips, items.GetCurrencyAmount(SkyrendAmmunition.GetGunMagazineCurrency(gun)));
        if (Player.rig.fpvController.Gun is { } held)
            Show(_label_bullets, held.Magazine.Rounds);

        static void Show(Label label, int count)
        {
            label.Text = $"{count}";
            label.Color = count < 1 ? VEColors.red : VEColors.green;
        }
    }
}
