/*
 * Shows items as rows of a scrolling list, while the subclass decides where the choice is stored.
 * List takes the items and fills rows through FillCell; highlighting a row later leads back to
 * OnChosen. CreateList must run before List, because it sets up the cells and the label for an
 * empty list.
 */
namespace Quorvanel;

/// <summary>A list of games or maps from which the player chooses one.</summary>
public abstract class PanelChoices<TItem, TCell> : PanelStepPageCells<TCell>
    where TItem : class where TCell : PanelChoicesCell<TItem>, new()
{
    private IReadOnlyList<TItem> _metas = [];
    private Label _labelEmpty = null!;

    public abstract TItem? Chosen { get; set; }

    protected override void InitVEComponent() => CreateList(widget);

    public override bool IsBtnNextEnabled() => Chosen != null;

    protected void CreateList(Widget place)
    {
        // Row indexes run downwards from zero, so they are negated: index -2 shows _metas[2].
        InitCells(place, (cell, _, index) => FillCell(cell.GetComponent<TCell>()!, _metas[-index]));
        _labelEmpty = place.CreateLabel(Font_Style.Bold, place.Depth + 1, 30, place.FullRect());
        _labelEmpty.Color = VEColors.gray;
    }

    /// <summary>Shows the items, and scrolls to the chosen one.</summary>
    protected void List(IReadOnlyList<TItem> metas)
    {
        _metas = metas;
        _labelEmpty.Text = metas.Count == 0 ? VELocalization.Get("no_own_maps") : "";
        InitCellsData(metas.Count);
        // If the chosen item is not in the list, FirstOrDefault gives a default tuple, whose Index
        // 0 scrolls to the first row.
        _wrap.ScrollTo(metas.Index().FirstOrDefault(entry => entry.Item == Chosen).Index);
    }

    /// <summary>Called when the player has clicked an item.</summary>
    protected virtual void OnChosen(TItem meta) => Chosen = meta;

    private void FillCell(TCell cell, TItem meta) => cell.Show(meta, meta == Chosen, OnChosen);
}

/// <summary>The row of a game or a map.</summary>
public abstract class PanelChoicesCell<TItem> : PanelStepPageCellsCell where TItem : class
{
    protected TItem? _meta;

    private Action<TItem>? _chosen;

    public override bool IsHighlight
    {
        get => base.IsHighlight;
        set
        {
            base.IsHighlight = value;
            if (value && _meta != null)
                _chosen?.Invoke(_meta);
        }
    }

    public void Show(TItem meta, bool isChosen, Action<TItem> chosen)
    {
        _meta = meta;
        _chosen = chosen;
        // Goes past the setter above, which would report the item as a new choice while the row is
        // only being filled.
        base.IsHighlight = isChosen;
        Fill(meta);
    }

    protected abstract void Fill(TItem meta);
}
