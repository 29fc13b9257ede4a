namespace Quorvanel;

/// <summary>Plays the icon of a tail: one cell of the particle sheet after the other.</summary>
public sealed class ItemTailSingleUpdater(ItemTailSingle tail)
{
    private const int Columns = 16, Rows = 32;
    private const float CellSeconds = 0.125f;

    private int _currentIndex = tail.minIndex;
    private float _timeElapsed;

    public Rect uvRect => CreateUvRect(_currentIndex);

    /// <summary>Cells are counted row by row from the top.</summary>
    public static Rect CreateUvRect(int index)
    {
        var (row, column) = Math.DivRem(index, Columns);
        return new Rect((float)column / Columns, 1 - (row + 1f) / Rows, 1f / Columns, 1f / Rows);
    }

    /// <summary>To be called each frame; answers whether <see cref="uvRect"/> has changed.</summary>
    public bool UpdatePreviewAnimation()
    {
        _timeElapsed += Time.Delta;
        if (tail.minIndex == tail.maxIndex || _timeElapsed < CellSeconds)
            return false;
        _timeElapsed = 0;
        _currentIndex = _currentIndex < tail.maxIndex ? _currentIndex + 1 : tail.minIndex;
        return true;
    }
}
