namespace Quorvanel;

/// <summary>A long list that arrives page by page.</summary>
public abstract class InfiniteListSearch
{
    /// <summary>Whether the last page has come.</summary>
    public bool IsDone { get; protected set; }

    /// <summary>The task that fetches the next page.</summary>
    /// <param name="loaded">Gets its rows; null after a failure, which can be tried again.</param>
    public abstract IEnumerator<Wait> LoadNextPage(Action<IReadOnlyList<InfiniteListCellData>?> loaded);
}
