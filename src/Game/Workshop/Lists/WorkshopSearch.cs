namespace Quorvanel;

/// <summary>A list of the table.</summary>
/// <param name="load">Asks for the page after a mark.</param>
/// <param name="toCellData">Makes what a cell shows of a row.</param>
internal sealed class WorkshopSearch<TRow>(
    Func<PageMark?, Task<ServiceResult<WorkshopPage<TRow>>>> load, Func<TRow, InfiniteListCellData> toCellData) : InfiniteListSearch
{
    private const int RowsPerFrame = 5;

    /// <summary>A document that is bought meanwhile may move to a later page and come again.</summary>
    private readonly HashSet<InfiniteListCellData> _seen = [];

    private PageMark? _next;

    public override IEnumerator<Wait> LoadNextPage(Action<IReadOnlyList<InfiniteListCellData>?> loaded)
    {
        var call = load(_next);
        yield return Wait.For(call);
        if (call.Result.Value is not { } page)
        {
            loaded(null);
            yield break;
        }
        // A whole page at once would hold up the frame.
        List<InfiniteListCellData> rows = [];
        foreach (var part in page.Rows.Chunk(RowsPerFrame))
        {
            rows.AddRange(part.Select(toCellData).Where(_seen.Add));
            yield return Wait.Frame;
        }
        _next = page.Next;
        IsDone = _next == null;
        loaded(rows);
    }
}
