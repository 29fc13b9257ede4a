namespace Quorvanel;

/// <summary>
/// What the player shares with others and has bought from them. Operations that need the server report their end once; what
/// else a screen may want to show anew is raised as an event. No screen is known here.
/// </summary>
public static partial class WorkshopManager
{
    public const int MIN_PRICE = WorkshopRules.MinPrice, MAX_PRICE = WorkshopRules.MaxPrice;

    private const int FirstPrice = 100;
    private const float TableTimeoutSeconds = 30, TablePollSeconds = 0.1f, ConfirmPollSeconds = 3;

    /// <summary>By the document's id.</summary>
    private static readonly Dictionary<string, WorkshopNetworkDocument> _network_documents = [];

    private static GameTask? _lastOperation;

    /// <summary>One of the player's things is shared now, or has changed there, or is no longer shared.</summary>
    public static event Action<WorkshopShareType, string>? SharingChanged;

    /// <summary>The player has bought, upgraded or deleted something.</summary>
    public static event Action? DownloadsChanged;

    /// <summary>The player has begun or ceased to follow an author.</summary>
    public static event Action? FollowingsChanged;

    /// <summary>Describes a thing that is not shared yet. The form adds name, price and description.</summary>
    /// <param name="type">Its kind.</param>
    /// <param name="id">The id of the map or of the item's record, or the name of the skin.</param>
    /// <param name="version_time">When the thing was last changed.</param>
    public static WorkshopLocalDocument CreateDocumentForSharing(WorkshopShareType type, string id, DateTime version_time) =>
        new(new WorkshopItem($"{type}", WorkshopKinds.Of(type).GetDocumentId(id), WorkshopTime.Format(DateTime.UtcNow), Downloads: 0,
            new WorkshopListing("", VEPlayerData.Name, Authentication.SessionId, FirstPrice, Version: 1),
            new WorkshopNotes("", WorkshopTime.FormatVersion(version_time))));

    /// <summary>The documents of a type, page by page; null while the table can't be reached.</summary>
    /// <param name="columns">Of the list that shows them.</param>
    /// <param name="type">The type.</param>
    /// <param name="sort">Which come first.</param>
    public static InfiniteListSearch? SearchDocuments(int columns, WorkshopShareType type, WorkshopSortType sort)
    {
        var order = sort == WorkshopSortType.Popular ? WorkshopOrder.Popular : WorkshopOrder.Latest;
        return CloudTableManager.Table is { Workshop: var workshop }
            ? new WorkshopSearch<WorkshopItem>(LoadPageAsync, CacheAndLoadDocument)
            : null;

        async Task<ServiceResult<WorkshopPage<WorkshopItem>>> LoadPageAsync(PageMark? after)
        {
            var query = new DocumentsQuery($"{type}", order, columns * InfiniteList.SearchRows, after);
            var response = await workshop.ListAsync(query).ConfigureAwait(false);
            return response.Value is { } page
                ? page with { Rows = Array.ConvertAll(page.Rows, WorkshopNetworkDocument.Filter) }
                : response;
        }
    }

    /// <summary>The comments on a document, the newest first; null while the table can't be reached.</summary>
    public static InfiniteListSearch? SearchComments(int columns, string id) =>
        CloudTableManager.Table is not { Workshop: var workshop } ? null : new WorkshopSearch<WorkshopRemark>(
            after => workshop.ListCommentsAsync(new CommentsQuery(id, columns * InfiniteList.SearchRows, after)),
            remark => new WorkshopComment(remark));

    /// <summary>
    /// The one object for a listed document, however often it is listed. Its icon is fetched once for each version.
    /// </summary>
    /// <param name="item">As <see cref="WorkshopNetworkDocument.Filter"/> returns it.</param>
    public static WorkshopNetworkDocument CacheAndLoadDocument(WorkshopItem item)
    {
        if (_network_documents.TryGetValue(item.Id, out var known))
            known.Refresh(item);
        else
            _network_documents[item.Id] = known = new WorkshopNetworkDocument(item);
        return known;
    }

    /// <summary>Looks a document up in the table.</summary>
    /// <param name="type">Its type.</param>
    /// <param name="id">Its id.</param>
    /// <param name="finished">Gets null if the author no longer shares it.</param>
    public static void FindDocument(
        WorkshopShareType type, string id, Action<WorkshopResult, WorkshopNetworkDocument?> finished)
    {
        WorkshopNetworkDocument? found = null;
        Run(Steps, result => finished(result, found));

        IEnumerator<Wait> Steps(WorkshopEnding ending)
        {
            var search = CloudTableManager.Client.Workshop.GetAsync($"{type}", id);
            yield return Wait.For(search);
            if (search.Result.Value is { } item)
                found = CacheAndLoadDocument(WorkshopNetworkDocument.Filter(item));
            if (found != null || search.Result.Error?.Code == ServiceErrorCode.NotFound)
                ending.Succeed();
        }
    }

    /// <summary>The folder of a document in the object storage.</summary>
    public static string S3PathWorkshopDocument(string author_id, string pk, string sk) =>
        WorkshopRules.FolderOf(author_id, pk, sk);

    public static string S3PathWorkshopDocument(WorkshopNetworkDocument document) =>
        S3PathWorkshopDocument(document.AuthorId, document.share_type_string, document.id);

    /// <summary>Where an author's portrait and list of documents lie.</summary>
    public static string S3PathWorkshop(string author_id) => $"players/{author_id}/workshop/{WorkshopRules.AuthorFile}";

    /// <summary>Runs an operation, and reports its end exactly once, whatever it ends by.</summary>
    private static void Run(Func<WorkshopEnding, IEnumerator<Wait>> operation, Action<WorkshopResult> finished) =>
        Run(operation, finished, previous: null);

    /// <summary>The same for what changes something: one after the other.</summary>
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

    /// <summary>The task that waits until the table can be reached, but not for ever.</summary>
    private static IEnumerator<Wait> WaitForTable()
    {
        for (var end = Time.Real + TableTimeoutSeconds; CloudTableManager.Table == null && Time.Real < end;)
            yield return Wait.RealSeconds(TablePollSeconds);
    }
}
