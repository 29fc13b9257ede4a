namespace Quorvanel;

/// <summary>The base of the screens on which the player chooses one item for the screen before.</summary>
public abstract class PanelItemPicker<TItem> : PanelItemChoice where TItem : VEItem
{
    /// <summary>The chosen item, if the player owns it.</summary>
    protected TItem? _chosen;

    private Action<TItem>? _onChosen;

    /// <param name="from">The panel that is hidden until the player comes back.</param>
    /// <param name="onChosen">
    /// The callback for the chosen item, after the player has come back. It is not called without a choice.
    /// </param>
    protected static void Open<TPanel>(PanelBase from, Action<TItem> onChosen) where TPanel : PanelItemPicker<TItem>
    {
        from.active = false;
        PanelsManager.GetUIPanel<TPanel>()._onChosen = onChosen;
        PanelsManager.ShowUIPanel<TPanel>([from]);
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        _chosen = null;
    }

    protected override void DoWhenDisable() => _onChosen = null;

    /// <summary>Whether the player still has one of the chosen items to use.</summary>
    protected abstract bool IsInStock(TItem item);

    protected void Leave()
    {
        var onChosen = _onChosen;
        ShowPrevPanels();
        if (_chosen != null && IsInStock(_chosen))
            onChosen?.Invoke(_chosen);
    }
}
