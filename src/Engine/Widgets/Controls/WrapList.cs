namespace Quorvanel.Engine;

/// <summary>
/// Shows a long list with a few cells: a cell that leaves one end of the scroll view is reused for another item at the other
/// end. The cells are the children of its object; the first item has index 0, the next ones -1, -2 and so on.
/// </summary>
public sealed class WrapList : Component, IUpdate
{
    private readonly List<Transform> _cells = [];
    private ScrollView _view = null!;
    private WidgetPanel _panel = null!;
    private float _shownOffset = float.NaN;

    /// <summary>The distance from one item to the next.</summary>
    public int ItemSize { get; set; } = 100;

    /// <summary>The index of the last item.</summary>
    public int MinIndex { get; set; }

    /// <summary>
    /// Fills a cell with an item. Its arguments are the cell's object, the cell's number, and the index of the item.
    /// </summary>
    public Action<GameObject, int, int>? Fill { get; set; }

    /// <summary>Shows the list from its top, with the cells that exist now.</summary>
    public void Restart()
    {
        _view = GameObject.GetComponentInParents<ScrollView>()
            ?? throw new InvalidOperationException("A list needs a scroll view.");
        _panel = _view.GameObject.GetComponent<WidgetPanel>()!;
        _cells.Clear();
        foreach (var child in Transform.Children)
        {
            if (child.GameObject.IsActive)
                _cells.Add(child);
        }
        var top = Transform.LocalPosition.Y + ItemSize / 2f;
        _view.Content = (top, top - (1 - MinIndex) * ItemSize);
        for (var at = 0; at < _cells.Count; at++)
            Place(at, -at);
        _view.ShowTop();
        _shownOffset = _view.Offset;
    }

    public void Update()
    {
        if (_cells.Count == 0 || _view.Offset == _shownOffset)
            return;
        _shownOffset = _view.Offset;
        var clip = _panel.Clip ?? default;
        var center = clip.Center.Y - Transform.LocalPosition.Y;
        var reach = _cells.Count * ItemSize / 2f;
        for (var at = 0; at < _cells.Count; at++)
        {
            var y = _cells[at].LocalPosition.Y;
            var turns = MathF.Round((center - y) / (reach * 2));
            var index = (int)MathF.Round((y + turns * reach * 2) / ItemSize);
            // Near the ends of the list there are no further items to show, so the cell stays where it is.
            if (turns != 0 && index <= 0 && index >= MinIndex)
                Place(at, index);
        }
    }

    protected override void OnDestroy()
    {
        _cells.Clear();
        _view?.Content = null;
    }

    private void Place(int cell, int index)
    {
        var place = _cells[cell].LocalPosition;
        _cells[cell].LocalPosition = place with { Y = index * ItemSize };
        Fill?.Invoke(_cells[cell].GameObject, cell, index);
    }
}
