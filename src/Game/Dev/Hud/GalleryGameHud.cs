namespace Quorvanel;

/// <summary>
/// The lower part of the HUD for an invented game: the remaining time, or the player's hearts where players can be hurt, and
/// a hotbar of three slots.
/// </summary>
internal sealed class GalleryGameHud : HUDBaseWithProgressWeaponsAndPaintings
{
    private readonly VETimer _timer = new();

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(HUDProgressPart.Hp, HUDProgressPart.Progress, HUDProgressPart.ProgressLabel, HUDProgressPart.Progress2);
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        _timer.ResetTimer(600, 427);
        var isFight = Hud.damage.active;
        UpdateRemainingTimeProgress(_timer);
        UpdateProgress2(0.7f);
        SetPartVisible(HUDProgressPart.Hp, isFight);
        SetPartVisible(HUDProgressPart.Progress2, isFight);
        SetPartVisible(HUDProgressPart.Progress, !isFight);
        SetPartVisible(HUDProgressPart.ProgressLabel, !isFight);

        Shortcuts.ShowShortcuts(3);
        shortcut_weapons = Shortcuts.GetShortcut(0);
        shortcut_paintings = Shortcuts.GetShortcut(1);
        RefreshEquipedWeaponsAndPaintings();
        CreateShortcutActionAtIndex(2);
    }
}
