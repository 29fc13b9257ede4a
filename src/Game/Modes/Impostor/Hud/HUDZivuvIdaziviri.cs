/*
 * Drives the strip of an impostor round: counts of the living, task progress, and a hotbar whose
 * last cell opens the map. When the HUD is activated, the base clears the hotbar, lets the
 * subclass's CreateShortcuts lay out its cells, and only then turns the last one into the map
 * button. After that, the strip is refreshed from the room's logic on each HUD update. The version
 * for living players adds a knife cell for impostors; the one for ghosts has the map alone.
 */
namespace Quorvanel;

/// <summary>
/// The base of the HUDs for the impostor game, with the numbers of living impostors and crewmates, and the progress of the tasks.
/// The last cell of the hotbar opens the map.
/// </summary>
public abstract class HUDZivuvIdaziviriBase : HUDBaseWithProgress
{
    protected const string CellBackground = "Panel57A", CellHighlight = "PanelHighlight";

    private const float MapIconShare = 0.7f;

    /// <summary>
    /// The counts now in the label; null forces RefreshStrip to write it again.
    /// </summary>
    private (int Crewmates, int Impostors)? _shownState;

    protected static ZivuvIdaziviriLogic? Logic => NetworkRoom.logic as ZivuvIdaziviriLogic;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(HUDProgressPart.ProgressLabel, HUDProgressPart.Progress2);
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        Shortcuts.CleanVEComponent();
        CreateShortcuts();
        // The subclass must have set the number of cells by now: an impostor's two cells give
        // index 1, a single cell gives index 0.
        if (Shortcuts.GetShortcut(Shortcuts.GetActivedShortcutsCount() - 1) is { } map)
        {
            map.SetSprite("IconMiniMap", MapIconShare);
            map.OpenOnClick(static () => PanelsManager.ShowUIPanel<PanelMinimapZivuvIdaziviri>(), Key.M);
        }
        _shownState = null;
        RefreshStrip();
    }

    public override void OnPanelHUDUpdated()
    {
        base.OnPanelHUDUpdated();
        RefreshStrip();
    }

    protected abstract void CreateShortcuts();

    private void RefreshStrip()
    {
        if (Logic is not { } logic)
            return;
        // Comes before the early return because tasks can advance while the counts of the living
        // stay the same.
        UpdateProgress2(logic.CompletedTasksPercent);
        logic.GetImpostorsCrewmatesCount(out var crewmates, out var impostors);
        if (_shownState == (crewmates, impostors))
            return;
        _shownState = (crewmates, impostors);
        UpdateProgressLabel($"[FF5555]{VELocalization.Get("impostors_plain")}:[-] [FFFF55]{impostors}[-]  "
            + $"[55FF55]{VELocalization.Get("crewmates_plain")}:[-] [FFFF55]{crewmates}[-]");
    }
}

/// <summary>The HUD for living players. Impostors also have a knife.</summary>
public sealed class HUDZivuvIdaziviri : HUDZivuvIdaziviriBase
{
    private HUDShortcut? _shortcut_weapon;

    private static ItemWeapon Knife => ItemWeaponsManager.GetWeapon(WeaponId.DiamondSword);

    public void ShowAsCrewmate() => Show("you_are_crewmate", "55FF55", "crewmate_tips");

    public void ShowAsImpostor() => Show("you_are_impostor", "FF5555", "impostor_tips");

    public override void RefreshShortcuts() => _shortcut_weapon?.IsHighlight = Player.equipedItem != null;

    /// <param name="timer">The cooldown of the knife.</param>
    public void UpdateWeaponMask(VETimer? timer)
    {
        // Without a timer the mask keeps its last state. MathF.Max stops an expired timer from
        // giving a negative fill.
        if (timer != null)
            _shortcut_weapon?.SetMaskAmount(MathF.Max(0, timer.percentLeft), timer.secondsLeft);
    }

    protected override void CreateShortcuts()
    {
        // Drops the cell of an earlier activation, so that a crewmate's HUD does not go on
        // updating a knife cell.
        _shortcut_weapon = null;
        if (Logic is not { } logic)
            return;
        Shortcuts.ShowShortcuts(logic.IsImpostor ? 2 : 1, CellBackground, CellHighlight);
        if (!logic.IsImpostor)
            return;
        _shortcut_weapon = Shortcuts.GetShortcut(0)!;
        _shortcut_weapon.SetItem(Knife);
        _shortcut_weapon.OnClicked = static cell => ToggleKnife(cell);
        UpdateWeaponMask(logic.ImpostorWeaponTimer);
        RefreshShortcuts();
    }

    private static void ToggleKnife(HUDShortcut cell)
    {
        var isDrawn = Player.equipedItem != null;
        // Only drawing is refused, while the mask still has some fill or when the player is dead;
        // a drawn knife can always be put away.
        if (!isDrawn && (cell is { MaskVisible: true, MaskFillAmount: > 0 } || !Player.IsAlive))
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        Player.RefreshPlayerModelItem(isDrawn ? null : Knife);
    }

    private static void Show(string titleKey, string color, string tipsKey) =>
        Information.ShowInformations(VEColors.SingleColorText(VELocalization.Get(titleKey), color), VELocalization.Get(tipsKey));
}

/// <summary>The HUD for ghosts.</summary>
public sealed class HUDZivuvIdaziviriHidden : HUDZivuvIdaziviriBase
{
    public void ShowAsCrewmateHidden() =>
        Information.ShowInformations(VELocalization.Get("you_are_invisible"), VELocalization.Get("crewmate_tips"));

    protected override void CreateShortcuts() => Shortcuts.ShowShortcuts(1, CellBackground, CellHighlight);
}
