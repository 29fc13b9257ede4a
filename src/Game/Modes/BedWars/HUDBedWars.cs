namespace Quorvanel;

/// <summary>The HUD for players, with health and time at the top, and the inventory at the bottom.</summary>
public sealed class HUDBedWars : HUDBaseWithProgress, IBuildingBar
{
    private const float AskSeconds = 3;

    private static VEItemsSystemManager? Items => NetworkRoom.logic?.items_system;

    /// <summary>The selected item, if it is a block.</summary>
    public VEItem? MaterialSelected => Items?.HeldItem as ItemBlock;

    public bool IsForAuthor => false;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(HUDProgressPart.Hp, HUDProgressPart.Progress);
    }

    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        if (Items is { } items)
            CreateShortcutActionAtIndex(Shortcuts.ShowInventory(items, extraCells: 1));
    }

    public override void OnPanelHUDUpdated()
    {
        base.OnPanelHUDUpdated();
        if (NetworkRoom.logic is { } logic)
            UpdateProgress(logic.timer.percentLeft);
    }

    public void AskForTool() => Shortcuts.ShowLabel(VELocalization.Get("needs_tool"), AskSeconds);

    public void ConsumeBlock(ItemBlock material, int count) => Items?.ConsumeChosen(count);
}

/// <summary>The HUD for spectators.</summary>
public sealed class HUDBedWarsHidden : HUDSpectator;
