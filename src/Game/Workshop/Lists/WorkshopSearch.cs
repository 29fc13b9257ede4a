namespace Quorvanel;

/// <summary>Loads one of the database's lists page by page.</summary>
/// <param name="load">Requests the page that follows a mark.</param>
/// <param name="toCellData">Converts a row to the data that a cell shows.</param>
internal sealed class WorkshopSearch<TRow>(
    Func<PageMark?, Task<ServiceResult<WorkshopPage<TRow>>>> load, Func<TRow, InfiniteListCellData> toCellData) : InfiniteListSearch
{
    private PageMark? _next;

    public override IEnumerator<Wait> LoadNextPage(Action<IReadOnlyList<InfiniteListCellData>?> loaded)
    {
        yield return VEPersistent.instance.StartTask(WorkshopManager.WaitForTable());
        var call = load(_next);
        yield return Wait.For(call);
        if (call.Result.Value is not { } page)
        {
            loaded(null);
            yield break;
        }
        _next = page.Next;
        IsDone = _next == null;
        loaded([.. page.Rows.Select(toCellData)]);
    }
}
