namespace Quorvanel;

/// <summary>A row for a document that the server lists.</summary>
public sealed class WorkshopRow(WorkshopItem item) : InfiniteListCellData
{
    private WorkshopNetworkDocument? _document;

    public string Name => item.Public.Name;

    /// <summary>
    /// Returns the document for the cell that shows the row. It is created only then, because it downloads its icon, and a search
    /// by name goes through thousands of rows.
    /// </summary>
    public WorkshopNetworkDocument LoadDocument() => _document ??= WorkshopManager.CacheAndLoadDocument(item);
}
