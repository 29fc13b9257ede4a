namespace Quorvanel;

/// <summary>Rows that are all there from the beginning.</summary>
internal sealed class InfiniteListRows(IReadOnlyList<InfiniteListCellData> rows) : InfiniteListSearch
{
    public override IEnumerator<Wait> LoadNextPage(Action<IReadOnlyList<InfiniteListCellData>?> loaded)
    {
        IsDone = true;
        loaded(rows);
        yield break;
    }
}
