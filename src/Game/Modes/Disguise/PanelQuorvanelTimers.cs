namespace Quorvanel;

/// <summary>Lets hiders buy and select the timers that turn them into a real block sooner.</summary>
public sealed class PanelQuorvanelTimers : PanelItemChoice
{
    /// <summary>The selected timer, of which the player owns at least one.</summary>
    private ItemQuorvanelTimer? _chosen;

    private Action<ItemQuorvanelTimer> _onChosen = null!;

    /// <param name="from">The panel to return to. It is hidden meanwhile.</param>
    /// <param name="onChosen">The callback that receives the selected timer after the panel was closed, if there is one.</param>
    public static void Open(PanelBase from, Action<ItemQuorvanelTimer> onChosen)
    {
        from.active = false;
        PanelsManager.GetUIPanel<PanelQuorvanelTimers>()._onChosen = onChosen;
        PanelsManager.ShowUIPanel<PanelQuorvanelTimers>([from]);
    }

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("timers", Leave);
        CreatePlaceholder("Timer5", 150, 160, "choose_timer", Font_Style.Regular);
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        _chosen = null;
        Preview.PrepareForPreview(this, 0.2f, FromCorner);
        BeginList(Toggled, PanelCellsBackgroundType.Full, "PanelDarkBottom");
        Preview.RegisterEvent(PanelPreview.BTN_PRICE, Buy);
        var offers = ItemQuorvanelTimersManager.Timers.Where(timer => !timer.IsFree);
        Cells.AddGroup(offers, PanelCells.SmallColumns, Show);
        Cells.RefreshPanelCells();
    }

    private static void Show(PanelCell cell, ItemQuorvanelTimer timer)
    {
        cell.SetItemSprite(timer, timer.sprite);
        cell.SetCount(timer.Count);
    }

    private void Leave()
    {
        ShowPrevPanels();
        if (_chosen != null)
            _onChosen(_chosen);
    }

    private void Toggled(PanelCell cell, bool isChosen)
    {
        var timer = (ItemQuorvanelTimer)cell.item!;
        _chosen = isChosen && timer.IsAvailable ? timer : null;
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
        _chosen = timer;
        Show(cell, timer);
    }
}
