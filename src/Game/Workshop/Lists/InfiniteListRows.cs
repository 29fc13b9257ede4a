namespace Quorvanel;

/// <summary>A source of rows that are all known at once, in a single page.</summary>
internal sealed class InfiniteListRows(IReadOnlyList<InfiniteListCellData> rows) : InfiniteListSearch
{
    public override IEnumerator<Wait> LoadNextPage(Action<IReadOnlyList<InfiniteListCellData>?> loaded)
    {
        IsDone = true;
        loaded(rows);
        yield break;
    }
}
