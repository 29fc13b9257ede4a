/*
 * Lists the timers that cost something, with the number the player owns. Selecting a cell sets
 * _chosen only if that timer is in stock, and a purchase adds one and selects it at once. Nothing
 * is consumed here: the hider's HUD passes QuorvanelLogic.ChooseTimer to Open, and that method
 * takes one from the count.
 */
namespace Quorvanel;

/// <summary>Lets hiders buy and select the timers that turn them into a real block sooner.</summary>
public sealed class PanelQuorvanelTimers : PanelItemPicker<ItemQuorvanelTimer>
{
    /// <inheritdoc cref="PanelItemPicker{TItem}.Open"/>
    public static void Open(PanelBase from, Action<ItemQuorvanelTimer> onChosen) => Open<PanelQuorvanelTimers>(from, onChosen);

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("timers", Leave);
        CreatePlaceholder("Timer5", 150, 160, "choose_timer", Font_Style.Regular);
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        Preview.PrepareForPreview(this, 0.2f, FromCorner);
        BeginList(Toggled, PanelCellsBackgroundType.Full, "PanelDarkBottom");
        Preview.RegisterEvent(PanelPreview.BTN_PRICE, Buy);
        var offers = ItemQuorvanelTimersManager.Timers.Where(timer => !timer.IsFree);
        Cells.AddGroup(offers, PanelCells.SmallColumns, Show);
        Cells.RefreshPanelCells();
    }

    protected override bool IsInStock(ItemQuorvanelTimer item) => item.IsAvailable;

    private static void Show(PanelCell cell, ItemQuorvanelTimer timer)
    {
        cell.SetItemSprite(timer, timer.sprite);
        cell.SetCount(timer.Count);
    }

    private void Toggled(PanelCell cell, bool isChosen)
    {
        var timer = (ItemQuorvanelTimer)cell.item!;
        // A timer with a count of 0 leaves _chosen null, but its price and information still
        // appear below, so that it can be bought.
        _chosen = isChosen && timer.IsAvailable ? timer : null;
        if (!isChosen)
            return;
        Preview.ShowButtons(timer.price, PanelPreview.BTN_PRICE);
        Preview.ShowInformation(VELocalization.Get(timer.cdTime == 1 ? "timer_tip" : "timer_tip_x", timer.cdTime));
    }

    private void Buy(PanelCell? cell)
    {
        // The cell is tested first, so no purchase is tried without a timer.
        if (cell?.item is not ItemQuorvanelTimer timer || !TryToPurchaseMore(timer.price))
            return;
        timer.Deposit();
        _chosen = timer;
        // Redrawn after the deposit, so that the cell shows the new count.
        Show(cell, timer);
    }
}
