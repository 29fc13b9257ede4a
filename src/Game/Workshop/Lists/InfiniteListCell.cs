namespace Quorvanel;

/// <summary>
/// One cell of an <see cref="InfiniteList"/>. The list builds it on a widget, and fills it with one row after another.
/// </summary>
public abstract class InfiniteListCell : VEComponent
{
    /// <summary>The row that it shows, counted among those that pass the filter; beyond both ends while it is hidden.</summary>
    public int real_data_index;

    protected Widget _root = null!;

    /// <summary>The first depth that is free for its widgets.</summary>
    protected int _depth;

    public int Height => _root.Height;
    public float MinY => localPosition.Y - Height / 2f;
    public float MaxY => localPosition.Y + Height / 2f;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _root = GameObject.GetComponent<Widget>()!;
        _depth = _root.Depth + 1;
    }

    /// <summary>Gets ready for a new list.</summary>
    public virtual void PrepareCell(int index, int width, int height)
    {
        real_data_index = index;
        Resize(width, height);
    }

    /// <summary>Shows a row. That may change the height.</summary>
    public abstract void SetData(InfiniteListCellData row);

    /// <summary>Whether at least a part of it is seen.</summary>
    public bool IsVisible(ScrollView view) => view.Shows(_root);

    protected void Resize(int width, int height)
    {
        _root.SetSize(width, height);
        _root.RefreshCollider();
    }
}
