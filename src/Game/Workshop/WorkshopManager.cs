namespace Quorvanel;

/// <summary>
/// The documents that the player shares in the workshop or has bought there. Operations that use the server call back exactly
/// once when they have ended. Screens subscribe to the events for all other changes.
/// </summary>
public static partial class WorkshopManager
{
    public const int MIN_PRICE = WorkshopRules.MinPrice, MAX_PRICE = WorkshopRules.MaxPrice;

    private const int FirstPrice = 100;
    private const float TableTimeoutSeconds = 30, TablePollSeconds = 0.1f, ConfirmPollSeconds = 3;

    /// <summary>The listed documents by their folders in the object storage.</summary>
    private static readonly Dictionary<string, WorkshopNetworkDocument> _network_documents = [];

    private static GameTask? _lastOperation;

    /// <summary>Raised with the id of one of the player's creations when it was shared, updated or withdrawn.</summary>
    public static event Action<WorkshopShareType, string>? SharingChanged;

    /// <summary>Raised when the player has bought, upgraded or deleted a document.</summary>
    public static event Action? DownloadsChanged;

    /// <summary>Raised when the player has followed or unfollowed an author.</summary>
    public static event Action? FollowingsChanged;

    /// <summary>Creates the document for a creation that is not shared yet. The form adds name, price and description.</summary>
    /// <param name="type">The kind of creation.</param>
    /// <param name="id">The id of the map or of the item's record, or the name of the skin.</param>
    /// <param name="version_time">The time when the creation was last changed.</param>
    public static WorkshopLocalDocument CreateDocumentForSharing(WorkshopShareType type, string id, DateTime version_time) =>
        new(new WorkshopItem($"{type}", WorkshopKinds.Of(type).GetDocumentId(id), WorkshopTime.Format(DateTime.UtcNow), Downloads: 0,
            new WorkshopListing("", VEPlayerData.Name, Authentication.SessionId, FirstPrice, Version: 1),
            new WorkshopNotes("", WorkshopTime.FormatVersion(version_time))));

    /// <summary>Returns a search that loads the documents of a type page by page.</summary>
    /// <param name="columns">The number of columns in the list that shows them.</param>
    /// <param name="type">The type of the documents.</param>
    /// <param name="sort">The order in which they are listed.</param>
    public static InfiniteListSearch SearchDocuments(int columns, WorkshopShareType type, WorkshopSortType sort)
    {
        var order = sort == WorkshopSortType.Popular ? WorkshopOrder.Popular : WorkshopOrder.Latest;
        return new WorkshopSearch<WorkshopItem>(LoadPageAsync, item => new WorkshopRow(item));

        async Task<ServiceResult<WorkshopPage<WorkshopItem>>> LoadPageAsync(PageMark? after)
        {
            var query = new DocumentsQuery($"{type}", order, columns * InfiniteList.SearchRows, after);
            var response = await Backend.Table.Workshop.ListAsync(query).ConfigureAwait(false);
            return response.Value is { } page
                ? page with { Rows = Array.ConvertAll(page.Rows, WorkshopNetworkDocument.Filter) }
                : response;
        }
    }

    /// <summary>Returns a search that loads the comments on a document, newest first.</summary>
    public static InfiniteListSearch SearchComments(int columns, string id) => new WorkshopSearch<WorkshopRemark>(
        after => Backend.Table.Workshop.ListCommentsAsync(
            new CommentsQuery(id, columns * InfiniteList.SearchRows, after)),
        remark => new WorkshopComment(remark));

    /// <summary>
    /// Returns the cached object for a listed document, after updating it. Its icon is downloaded once per version.
    /// </summary>
    /// <param name="item">The document's data, as <see cref="WorkshopNetworkDocument.Filter"/> returns it.</param>
    public static WorkshopNetworkDocument CacheAndLoadDocument(WorkshopItem item)
    {
        // Pages of authors may list documents under the ids of others.
        var folder = S3PathWorkshopDocument(item.Public.AuthorId, item.Type, item.Id);
        if (_network_documents.TryGetValue(folder, out var known))
            known.Refresh(item);
        else
            _network_documents[folder] = known = new WorkshopNetworkDocument(item);
        return known;
    }

    /// <summary>Finds a document in the database.</summary>
    /// <param name="type">The document's type.</param>
    /// <param name="id">The document's id.</param>
    /// <param name="finished">The callback that receives the document; null if it is no longer shared.</param>
    public static void FindDocument(
        WorkshopShareType type, string id, Action<WorkshopResult, WorkshopNetworkDocument?> finished)
    {
        WorkshopNetworkDocument? found = null;
        Run(Steps, result => finished(result, found));

        IEnumerator<Wait> Steps(WorkshopEnding ending)
        {
            var search = Backend.Table.Workshop.GetAsync($"{type}", id);
            yield return Wait.For(search);
            if (search.Result.Value is { } item)
                found = CacheAndLoadDocument(WorkshopNetworkDocument.Filter(item));
            if (found != null || search.Result.Error?.Code == ServiceErrorCode.NotFound)
                ending.Succeed();
        }
    }

    /// <summary>Returns the folder of a document in the object storage.</summary>
    public static string S3PathWorkshopDocument(string author_id, string pk, string sk) =>
        WorkshopRules.FolderOf(author_id, pk, sk);

    public static string S3PathWorkshopDocument(WorkshopNetworkDocument document) =>
        S3PathWorkshopDocument(document.AuthorId, document.share_type_string, document.id);

    /// <summary>Returns the path of the file with an author's portrait and list of documents.</summary>
    public static string S3PathWorkshop(string author_id) => $"players/{author_id}/workshop/{WorkshopRules.AuthorFile}";

    /// <summary>Runs an operation, and calls back exactly once when it ends, even by an exception.</summary>
    private static void Run(Func<WorkshopEnding, IEnumerator<Wait>> operation, Action<WorkshopResult> finished) =>
        Run(operation, finished, previous: null);

    /// <summary>Runs an operation that changes something, after all earlier ones of this kind have ended.</summary>
    private static void RunInTurn(Func<WorkshopEnding, IEnumerator<Wait>> operation, Action<WorkshopResult> finished) =>
        _lastOperation = Run(operation, finished, _lastOperation);

    private static GameTask Run(
        Func<WorkshopEnding, IEnumerator<Wait>> operation, Action<WorkshopResult> finished, GameTask? previous)
    {
        return VEPersistent.instance.StartTask(Steps());

        IEnumerator<Wait> Steps()
        {
            if (previous is { IsRunning: true })
                yield return previous;
            var ending = new WorkshopEnding();
            yield return VEPersistent.instance.StartTask(operation(ending));
            finished(new WorkshopResult(ending.Error));
        }
    }

    /// <summary>Waits until the database can be reached, or a timeout ends.</summary>
    internal static IEnumerator<Wait> WaitForTable()
    {
        for (var end = Time.Real + TableTimeoutSeconds; CloudTableManager.Table == null && Time.Real < end;)
            yield return Wait.RealSeconds(TablePollSeconds);
    }
}
