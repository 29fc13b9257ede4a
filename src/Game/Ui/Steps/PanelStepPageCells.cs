namespace Quorvanel;

/// <summary>A step of a wizard in which the player chooses from a list of any length.</summary>
public abstract class PanelStepPageCells<T> : PanelStepPage where T : PanelStepPageCellsCell, new()
{
    private const int CellHeight = 98;

    protected PanelScrollWrap _wrap = null!;

    /// <param name="root">The widget that the list covers.</param>
    /// <param name="dataProvider">Callback that fills a cell, see <see cref="PanelScrollWrap.InitPanelScrollWrap"/>.</param>
    protected void InitCells(Widget root, Action<GameObject, int, int> dataProvider)
    {
        _wrap = root.CreateWidget<PanelScrollWrap>(root.Depth + 1, root.FullRect());
        _wrap.InitPanelScrollWrap<T>(CellHeight, dataProvider);
        foreach (var cell in _wrap.cells)
            cell.GameObject.GetComponent<TouchBox>()!.Clicked += () => Choose(cell);
    }

    /// <summary>Shows the given number of items, from the first one.</summary>
    protected void InitCellsData(int count) => _wrap.RefreshItems(count);

    private void Choose(VEComponent chosen)
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        foreach (var cell in _wrap.cells)
            ((T)cell).IsHighlight = cell == chosen;
    }
}
