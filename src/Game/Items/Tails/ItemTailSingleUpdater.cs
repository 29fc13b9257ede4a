namespace Quorvanel;

/// <summary>Animates the icon of a tail, cell by cell of the particle texture.</summary>
public sealed class ItemTailSingleUpdater(ItemTailSingle tail)
{
    private const int Columns = 16, Rows = 32;
    private const float CellSeconds = 0.125f;

    private int _currentIndex = tail.minIndex;
    private float _timeElapsed;

    public Rect uvRect => CreateUvRect(_currentIndex);

    /// <summary>Returns the rectangle of a cell, counted row by row from the top.</summary>
    public static Rect CreateUvRect(int index)
    {
        var (row, column) = Math.DivRem(index, Columns);
        return new Rect((float)column / Columns, 1 - (row + 1f) / Rows, 1f / Columns, 1f / Rows);
    }

    /// <summary>
    /// Advances the animation, and returns whether <see cref="uvRect"/> has changed. Has to be called in each frame.
    /// </summary>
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
