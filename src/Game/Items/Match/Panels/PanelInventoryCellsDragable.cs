namespace Quorvanel;

/// <summary>A grid of items that can be dragged with a finger or the mouse.</summary>
public sealed class PanelInventoryCellsDragable : PanelInventoryCells
{
    /// <summary>The drawing depth of a dragged item, in front of all cells.</summary>
    private const int DraggedDepth = 90_000;

    /// <summary>The maximum movement of a tap. Fingers always move a little.</summary>
    private const float TapRadius = 10;

    private PanelInventoryCell? _dragged;
    private Vector2 _start;
    private int _drag_item_index = -1;
    private bool _hasLifted;

    /// <summary>The group of slots that the grid shows.</summary>
    public SlotGroup Id { get; set; }

    /// <summary>
    /// The callback for the end of a drag, with the slot where it started and the point on the screen where it ended.
    /// </summary>
    public Action<SlotAddress, Vector2>? on_drop { get; set; }

    protected override void RegistEvents(TouchBox box)
    {
        base.RegistEvents(box);
        box.Pressed += Press;
        box.Dragged += Drag;
        box.Released += touch => Drop(touch.Position);
    }

    /// <summary>Ends a drag without any effect when the inventory closes.</summary>
    protected override void OnDisable()
    {
        _drag_item_index = -1;
        _dragged?.active = false;
    }

    /// <summary>The end of a drag within the grid does not count as a tap.</summary>
    protected override void ShowInformation()
    {
        if (!_hasLifted)
            base.ShowInformation();
    }

    private void Press(Touch touch)
    {
        _start = touch.Position;
        _hasLifted = false;
    }

    private void Drag(Touch touch)
    {
        if (!_hasLifted && (Vector2.Distance(_start, touch.Position) < TapRadius || !Lift(GetEventCellIndex(_start))))
            return;
        var at = _root.FromScreen(touch.Position);
        _dragged!.localPosition = new Vector3(at.X, at.Y, 0);
    }

    private bool Lift(int index)
    {
        if (_cells.ElementAtOrDefault(index) is not { itemInventory: { } stack } cell)
            return false;
        if (_dragged == null)
        {
            _dragged = _root.CreateWidget<PanelInventoryCell>("Dragged", DraggedDepth, cell.widget.Rect);
            _dragged.CreateCell(0, "");
        }
        _dragged.SetItemInventory(stack);
        _dragged.active = true;
        cell.Fade();
        _drag_item_index = index;
        return _hasLifted = true;
    }

    private void Drop(Vector2 point)
    {
        if (_drag_item_index < 0)
            return;
        var slot = new SlotAddress(Id, _drag_item_index);
        _drag_item_index = -1;
        _dragged!.active = false;
        on_drop?.Invoke(slot, point);
    }
}
