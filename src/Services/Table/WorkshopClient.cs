namespace Quorvanel.Services;

/// <summary>The paths of the workshop service; <see cref="WorkshopClient"/> describes its calls.</summary>
public static class WorkshopCalls
{
    public static readonly ServiceCall<DocumentPublication, WorkshopItem> Share = new("/table/workshop/share");
    public static readonly ServiceCall<DocumentPublication, WorkshopItem> Update = new("/table/workshop/update");
    public static readonly ServiceCall<DocumentKey, Nothing> Unshare = new("/table/workshop/unshare");
    public static readonly ServiceCall<DocumentKey, WorkshopItem> Get = new("/table/workshop/get");
    public static readonly ServiceCall<DocumentsQuery, WorkshopPage<WorkshopItem>> List = new("/table/workshop/list");
    public static readonly ServiceCall<Nothing, WorkshopPage<WorkshopItem>> ListOwn = new("/table/workshop/list-own");
    public static readonly ServiceCall<DocumentPurchase, CoinReceipt> Purchase = new("/table/workshop/purchase");
    public static readonly ServiceCall<Nothing, string[]> ListPurchases = new("/table/workshop/list-purchases");
    public static readonly ServiceCall<string, AuthorSummary> GetSummary = new("/table/workshop/summary");
    public static readonly ServiceCall<EarningsWithdrawal, CoinReceipt> Withdraw = new("/table/workshop/withdraw");
    public static readonly ServiceCall<string, Nothing> Follow = new("/table/workshop/follow");
    public static readonly ServiceCall<string, Nothing> Unfollow = new("/table/workshop/unfollow");
    public static readonly ServiceCall<CommentPosting, WorkshopRemark> Comment = new("/table/workshop/comment");
    public static readonly ServiceCall<CommentsQuery, WorkshopPage<WorkshopRemark>> ListComments = new("/table/workshop/comments");
}

/// <summary>Shares documents with other players and sells them. Each call is atomic.</summary>
public sealed class WorkshopClient(ServerLink link)
{
    /// <summary>
    /// Publishes a new document whose objects have been uploaded, and returns its listing. The id must not be in use by
    /// another author.
    /// </summary>
    public Task<ServiceResult<WorkshopItem>> ShareAsync(DocumentPublication document) => link.CallAsync(WorkshopCalls.Share, document);

    /// <summary>Publishes the next version of a document that the caller has listed.</summary>
    public Task<ServiceResult<WorkshopItem>> UpdateAsync(DocumentPublication document) =>
        link.CallAsync(WorkshopCalls.Update, document);

    /// <summary>Removes a document from the list. Its objects and its id still belong to the author.</summary>
    public Task<ServiceResult<Nothing>> UnshareAsync(string type, string id) =>
        link.CallAsync(WorkshopCalls.Unshare, new DocumentKey(type, id));

    /// <summary>Returns a document. Fails with <see cref="ServiceErrorCode.NotFound"/> if it is not listed.</summary>
    public Task<ServiceResult<WorkshopItem>> GetAsync(string type, string id) =>
        link.CallAsync(WorkshopCalls.Get, new DocumentKey(type, id));

    public Task<ServiceResult<WorkshopPage<WorkshopItem>>> ListAsync(DocumentsQuery query) => link.CallAsync(WorkshopCalls.List, query);

    /// <summary>Returns all listed documents of the caller on one page.</summary>
    public Task<ServiceResult<WorkshopPage<WorkshopItem>>> ListOwnAsync() => link.CallAsync(WorkshopCalls.ListOwn, Nothing.Value);

    /// <summary>
    /// Counts a download of a document and credits its author with the price. Who has bought it before gets it again for 0 coins.
    /// </summary>
    public Task<ServiceResult<CoinReceipt>> PurchaseAsync(DocumentPurchase purchase) =>
        link.CallAsync(WorkshopCalls.Purchase, purchase);

    /// <summary>Returns the ids of all documents that the caller has ever bought.</summary>
    public Task<ServiceResult<string[]>> ListPurchasesAsync() => link.CallAsync(WorkshopCalls.ListPurchases, Nothing.Value);

    public Task<ServiceResult<AuthorSummary>> GetSummaryAsync(string authorId) => link.CallAsync(WorkshopCalls.GetSummary, authorId);

    /// <summary>Withdraws coins from the caller's earnings. Fails if there are fewer.</summary>
    public Task<ServiceResult<CoinReceipt>> WithdrawAsync(EarningsWithdrawal withdrawal) =>
        link.CallAsync(WorkshopCalls.Withdraw, withdrawal);

    /// <summary>Adds the caller to an author's followers, unless the caller is one already.</summary>
    public Task<ServiceResult<Nothing>> FollowAsync(string authorId) => link.CallAsync(WorkshopCalls.Follow, authorId);

    /// <summary>Removes the caller from an author's followers. Fails if the author has none.</summary>
    public Task<ServiceResult<Nothing>> UnfollowAsync(string authorId) => link.CallAsync(WorkshopCalls.Unfollow, authorId);

    public Task<ServiceResult<WorkshopRemark>> CommentAsync(CommentPosting comment) => link.CallAsync(WorkshopCalls.Comment, comment);

    /// <summary>Returns the comments on a document, newest first.</summary>
    public Task<ServiceResult<WorkshopPage<WorkshopRemark>>> ListCommentsAsync(CommentsQuery query) =>
        link.CallAsync(WorkshopCalls.ListComments, query);
}
