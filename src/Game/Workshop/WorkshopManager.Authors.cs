namespace Quorvanel;

/// <summary>The content of an author's page.</summary>
/// <param name="Portrait">The author's skin.</param>
/// <param name="Documents">The documents of each type; a type without documents has an empty list.</param>
public sealed record WorkshopAuthor(
    Texture Portrait, IReadOnlyDictionary<WorkshopShareType, WorkshopItem[]> Documents);

/// <content>Authors with their pages, followers and earnings, and the comments on their documents.</content>
public static partial class WorkshopManager
{
    private const int MaxPortraitSide = 1024, MaxDocumentsOfAuthor = 1000;

    /// <summary>The subject of the order that withdraws what was earned on the present server.</summary>
    private static string Earnings => $"earnings{AtServer(Backend.Identity)}";

    /// <summary>The order that was interrupted; null if there is none. Older versions did not store its server.</summary>
    private static CoinOrder? OpenWithdrawal => VEPlayerData.Orders.Find(Earnings) ?? VEPlayerData.Orders.Find("earnings");

    /// <summary>Posts a comment.</summary>
    /// <param name="id">The id of the document.</param>
    /// <param name="text">The text of the comment.</param>
    /// <param name="finished">The callback that receives the comment as it was stored; null after a failure.</param>
    public static void CommitComment(string id, string text, Action<WorkshopResult, WorkshopComment?> finished)
    {
        WorkshopComment? comment = null;
        RunInTurn(Steps, result => finished(result, comment));

        IEnumerator<Wait> Steps(WorkshopEnding ending)
        {
            yield return VEPersistent.instance.StartTask(WaitForTable());
            if (CloudTableManager.Table is not { } table)
                yield break;
            var call = table.Workshop.CommentAsync(new CommentPosting(
                id, VEPlayerData.PublicName, VEWordFilter.FilterWord(text, WorkshopRules.MaxCommentLength)));
            yield return Wait.For(call);
            if (call.Result.Failed)
            {
                ending.Fail(call.Result.Error);
                yield break;
            }
            comment = new WorkshopComment(call.Result.Value);
            ending.Succeed();
        }
    }

    /// <summary>Follows an author, and caches the portrait for the list of followed authors.</summary>
    public static void FollowAuthor(VEDataFollowed data, Texture avatar, Action<WorkshopResult> finished)
    {
        RunInTurn(Steps, finished);

        IEnumerator<Wait> Steps(WorkshopEnding ending)
        {
            var call = Backend.Table.Workshop.FollowAsync(data.id);
            yield return Wait.For(call);
            if (call.Result.Failed)
            {
                ending.Fail(call.Result.Error);
                yield break;
            }
            VEPlayerData.AddFollowing(data);
            CachePortrait(data.id, avatar);
            VEPlayerData.SavePlayerData(force_update: false);
            ending.Succeed();
            FollowingsChanged?.Invoke();
        }
    }

    public static void UnFollowAuthor(string id, Action<WorkshopResult> finished)
    {
        RunInTurn(Steps, finished);

        IEnumerator<Wait> Steps(WorkshopEnding ending)
        {
            var call = Backend.Table.Workshop.UnfollowAsync(id);
            yield return Wait.For(call);
            if (call.Result.Failed)
                yield break;
            VEPlayerData.RemoveFollowing(id);
            PlayerFile.TryDelete(GetPortraitPath(id));
            VEPlayerData.SavePlayerData(force_update: false);
            ending.Succeed();
            FollowingsChanged?.Invoke();
        }
    }

    /// <summary>Returns the path of a followed author's portrait.</summary>
    /// <exception cref="ArgumentException">The id can't be the name of a file.</exception>
    public static string GetPortraitPath(string id) =>
        VEPath.CombineName(Path.Combine(VEPlayerData.SessionPath, "follows_icons"), id) + ".png";

    /// <summary>
    /// Requests an author's numbers of followers and downloads. The earned coins are only included for the player's own id.
    /// </summary>
    /// <param name="author_id">The author's session id.</param>
    /// <param name="finished">The callback that receives the numbers; null after a failure.</param>
    public static void LoadSummary(string author_id, Action<WorkshopResult, AuthorSummary?> finished)
    {
        AuthorSummary? summary = null;
        RunInTurn(Steps, result => finished(result, summary));

        IEnumerator<Wait> Steps(WorkshopEnding ending)
        {
            if (author_id == Authentication.SessionId && OpenWithdrawal is { } order)
                yield return VEPersistent.instance.StartTask(Collect(order, new WorkshopEnding()));
            var call = Backend.Table.Workshop.GetSummaryAsync(author_id);
            yield return Wait.For(call);
            summary = call.Result.Value;
            if (summary != null)
                ending.Succeed();
        }
    }

    /// <summary>
    /// Transfers earned coins to the player's record. A transfer that
    /// was interrupted earlier is finished with its original amount.
    /// </summary>
    public static void WithdrawEarnings(int coins, Action<WorkshopResult> finished) => RunInTurn(
        ending => Collect(OpenWithdrawal ?? VEPlayerData.Orders.Open(Earnings, coins), ending), finished);

    /// <summary>Downloads the content of an author's page.</summary>
    public static void LoadAuthor(string author_id, Action<WorkshopResult, WorkshopAuthor?> finished)
    {
        WorkshopAuthor? author = null;
        Run(Steps, result => finished(result, author));

        IEnumerator<Wait> Steps(WorkshopEnding ending)
        {
            var request = VES3.CreateGetRequest(ObjectBucket.PlayerData, S3PathWorkshop(author_id));
            yield return Wait.For(request.Send());
            if (request.Error != null)
                yield break;
            var reading = Task.Run(() => ReadAuthor(author_id, request.Data));
            yield return Wait.For(reading);
            if (reading.Result is not var (portrait, items))
            {
                ending.Fail(WorkshopResult.Damaged);
                yield break;
            }
            author = new WorkshopAuthor(portrait, Enum.GetValues<WorkshopShareType>()
                .Where(type => type != WorkshopShareType.None)
                .ToDictionary(type => type, type => items.Where(item => item.Type == $"{type}").ToArray()));
            if (VEPlayerData.GetAuthorFollowing(author_id) is { } followed)
            {
                followed.icon = portrait;
                CachePortrait(author_id, portrait);
            }
            ending.Succeed();
        }
    }

    /// <summary>Moves earnings from the server into the player's record.</summary>
    private static IEnumerator<Wait> Collect(CoinOrder order, WorkshopEnding ending)
    {
        if (!VEPlayerData.SavePlayerData(force_update: false))
        {
            ending.Fail(WorkshopResult.Unwritable);
            yield break;
        }
        var call = Backend.Table.Workshop.WithdrawAsync(new EarningsWithdrawal(order.Id, order.Coins));
        yield return Wait.For(call);
        if (call.Result.Failed && !WorkshopEnding.IsRefusal(call.Result.Error))
        {
            ending.Fail(call.Result.Error);
            yield break;
        }
        VEPlayerData.Earn(call.Result.Value?.Coins ?? 0);
        VEPlayerData.Orders.Close(order);
        VEPlayerData.SavePlayerData(force_update: false);
        if (call.Result.Failed)
            ending.Fail(WorkshopResult.Collected);
        else
            ending.Succeed();
    }

    private static void CachePortrait(string author_id, Texture portrait) =>
        PlayerFile.TryWriteBytes(GetPortraitPath(author_id), Images.EncodePng(portrait));

    /// <summary>Reads an author's page. Whatever the file says, the author is set as the owner of all documents in it.</summary>
    private static (Texture Portrait, List<WorkshopItem> Items)? ReadAuthor(string author_id, byte[] bytes)
    {
        const string source = "The page of an author";
        if (!Records.TryDecode<WorkshopBytesArray>(bytes, source, out var page)
            || page is not { meta: { } portrait, bytes: { } list }
            || Images.Decode(portrait, maxSide: MaxPortraitSide) is not { } texture)
        {
            return null;
        }
        if (!Records.TryDecode<WorkshopPersistent>(list, source, out var documents))
            return (texture, []);
        var items = (documents.jsons ?? []).SelectMany(type => ReadItems(type.Key, type.Value)).Take(MaxDocumentsOfAuthor);
        return (texture, [.. items.Select(item => WorkshopNetworkDocument.Filter(
            item with { Public = item.Public with { AuthorId = author_id } }))]);
    }
}
