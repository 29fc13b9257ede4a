namespace Quorvanel;

/// <summary>A cell of an <see cref="InfiniteList"/>. The list creates it once, and reuses it for many rows.</summary>
public abstract class InfiniteListCell : VEComponent
{
    /// <summary>
    /// The index of the row that the cell shows, among those that pass the filter. It is out of range while the cell is hidden.
    /// </summary>
    public int real_data_index;

    /// <summary>The first free depth for the cell's widgets.</summary>
    protected int _depth;

    public int Height => widget.Height;
    public float MinY => localPosition.Y - Height / 2f;
    public float MaxY => localPosition.Y + Height / 2f;

    protected override void InitVEComponent() => _depth = widget.Depth + 1;

    /// <summary>Prepares the cell for a new list.</summary>
    public virtual void PrepareCell(int index, int width, int height)
    {
        real_data_index = index;
        Resize(width, height);
    }

    /// <summary>Shows a row, which may change the cell's height.</summary>
    public abstract void SetData(InfiniteListCellData row);

    protected void Resize(int width, int height)
    {
        widget.SetSize(width, height);
        widget.RefreshCollider();
    }
}
