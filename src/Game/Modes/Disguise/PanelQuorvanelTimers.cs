namespace Quorvanel;

/// <summary>Sells the timers with which a hider freezes sooner, and chooses one.</summary>
public sealed class PanelQuorvanelTimers : PanelItemChoice
{
    /// <summary>The choice, which the player owns at least once. Whoever takes it up clears it.</summary>
    public ItemQuorvanelTimer? itemTimer { get; set; }

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("timers", ShowPrevPanels);
        CreatePlaceholder("Timer5", 150, 160, "choose_timer", Font_Style.Regular);
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        itemTimer = null;
        Preview.PrepareForPreview(this, 0.2f, FromCorner);
        BeginList(Toggled, PanelCellsBackgroundType.Full, "PanelDarkBottom");
        Preview.RegisterEvent(PanelPreview.BTN_PRICE, Buy);
        var offers = ItemQuorvanelTimersManager.Timers.Where(timer => !timer.IsFree);
        Cells.AddGroup(offers, PanelCells.SmallColumns, (cell, timer) => cell.SetItemTimer(timer));
        Cells.RefreshPanelCells();
    }

    private void Toggled(PanelCell cell, bool isChosen)
    {
        var timer = (ItemQuorvanelTimer)cell.item!;
        itemTimer = isChosen && timer.IsAvailable ? timer : null;
        if (!isChosen)
            return;
        Preview.ShowButtons(timer.price, PanelPreview.BTN_PRICE);
        Preview.ShowInformation(VELocalization.Get(timer.cdTime == 1 ? "timer_tip" : "timer_tip_x", timer.cdTime));
    }

    private void Buy(PanelCell? cell)
    {
        if (cell?.item is not ItemQuorvanelTimer timer || !TryToPurchaseMore(timer.price))
            return;
        timer.Deposit();
        itemTimer = timer;
        cell.SetItemTimer(timer);
    }
}
