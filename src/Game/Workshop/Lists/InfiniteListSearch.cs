namespace Quorvanel;

/// <summary>A source of rows that loads them page by page.</summary>
public abstract class InfiniteListSearch
{
    /// <summary>Whether the last page was loaded.</summary>
    public bool IsDone { get; protected set; }

    /// <summary>Loads the next page.</summary>
    /// <param name="loaded">The callback that receives the page's rows; null after a failure, which can be retried.</param>
    public abstract IEnumerator<Wait> LoadNextPage(Action<IReadOnlyList<InfiniteListCellData>?> loaded);
}
