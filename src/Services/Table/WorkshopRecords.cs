using System.Text.Json.Serialization;

namespace Quorvanel.Services;

/// <summary>One document of the workshop, in the form that the table lists and the game's files store.</summary>
/// <param name="Type">The name of the share type, such as a map or a skin.</param>
/// <param name="Id">The id of the shared thing on its author's device, which is unique in the workshop.</param>
/// <param name="UpdatedAt">
/// When the document was last published, in UTC, as <see cref="WorkshopRules.TimeFormat"/> writes it.
/// </param>
/// <param name="Downloads">How many times the document was bought.</param>
/// <param name="Public">The part that everybody may read.</param>
/// <param name="Private">The part that only files and the icon object contain; null in what the table returns.</param>
public sealed record WorkshopItem(
    [property: JsonPropertyName("pk")] string Type,
    [property: JsonPropertyName("sk")] string Id,
    [property: JsonPropertyName("updated_at")] string UpdatedAt,
    [property: JsonPropertyName("download")] int Downloads,
    [property: JsonPropertyName("json")] WorkshopListing Public,
    [property: JsonPropertyName("json_ignore"), JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    WorkshopNotes? Private = null);

/// <param name="Name">The document's title.</param>
/// <param name="Owner">The author's display name.</param>
/// <param name="AuthorId">The author's session id.</param>
/// <param name="Price">The price in coins. In downloaded files this may be any number.</param>
/// <param name="Version">The version number, from 1 on; each update adds 1.</param>
public sealed record WorkshopListing(
    [property: JsonPropertyName("name")] string Name,
    [property: JsonPropertyName("owner")] string Owner,
    [property: JsonPropertyName("owner_id")] string AuthorId,
    [property: JsonPropertyName("price")] long Price,
    [property: JsonPropertyName("version")] int Version);

/// <param name="Description">The author's description of the document.</param>
/// <param name="VersionTime">When the shared content was last changed, in the author's local time: yyyy-MM-ddTHH:mm:ss.</param>
/// <param name="LocalId">The creation's id on this machine; null if it is that of the document.</param>
/// <param name="LocalFingerprint">A hash that tells whether the installed copy was changed; only in downloaded documents.</param>
/// <param name="Server">
/// The identity of the server that lists the document; only in the player's own lists. Null if an older version has stored it.
/// </param>
public sealed record WorkshopNotes(
    [property: JsonPropertyName("description")] string? Description = null,
    [property: JsonPropertyName("version_time")] string? VersionTime = null,
    [property: JsonPropertyName("local_sk"), JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] string? LocalId = null,
    [property: JsonPropertyName("local_fingerprint"), JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    string? LocalFingerprint = null,
    [property: JsonPropertyName("server"), JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] string? Server = null);

/// <summary>A comment on a document.</summary>
/// <param name="Key">"cm_" and the document's id.</param>
/// <param name="PostedAt">
/// The time in the format of <see cref="WorkshopRules.TimeFormat"/>. Each comment on a document has a different one.
/// </param>
/// <param name="UserName">The display name of the comment's author.</param>
/// <param name="Text">The comment's text.</param>
public sealed record WorkshopRemark(
    [property: JsonPropertyName("pk")] string Key,
    [property: JsonPropertyName("sk")] string PostedAt,
    [property: JsonPropertyName("user_name")] string UserName,
    [property: JsonPropertyName("comment")] string Text);

/// <summary>An author's statistics.</summary>
/// <param name="Followers">The number of the author's followers.</param>
/// <param name="Downloads">How many times the author's documents were bought.</param>
/// <param name="Coins">The coins earned and not yet withdrawn; 0 for everybody but the author.</param>
public sealed record AuthorSummary(int Followers, int Downloads, int Coins);

/// <summary>The last row of a page in a sorted list. The next page begins after it.</summary>
public sealed record PageMark(long Value, string Id);

/// <summary>One page of a list.</summary>
/// <param name="Rows">The rows in the order of the list.</param>
/// <param name="Next">The mark from which the next page continues; null at the end of the list.</param>
public sealed record WorkshopPage<T>(T[] Rows, PageMark? Next);

public enum WorkshopOrder { Popular, Latest }

/// <param name="Type">The share type.</param>
/// <param name="Order">Whether the most downloaded or the latest documents come first.</param>
/// <param name="Count">The number of rows, up to <see cref="WorkshopRules.MaxPageRows"/>.</param>
/// <param name="After">The mark from which the page continues; null for the first page.</param>
public sealed record DocumentsQuery(string Type, WorkshopOrder Order, int Count, PageMark? After);

public sealed record CommentsQuery(string DocumentId, int Count, PageMark? After);

/// <summary>Identifies one document.</summary>
public sealed record DocumentKey(string Type, string Id);

/// <summary>A document that an author publishes. The server adds owner, time and version.</summary>
public sealed record DocumentPublication(string Type, string Id, string Name, string Owner, int Price);

/// <summary>A purchase at the price that the buyer has confirmed. It fails if the document has changed since.</summary>
/// <param name="OrderId">An id created by the buyer. An order that is sent again is counted only once.</param>
public sealed record DocumentPurchase(
    string OrderId, string Type, string Id, [property: JsonPropertyName("ownerId")] string AuthorId, int Price, int Version);

/// <param name="OrderId">An id created by the author. An order that is sent again is paid only once.</param>
public sealed record EarningsWithdrawal(string OrderId, int Coins);

/// <summary>The number of coins that an order has moved.</summary>
public sealed record CoinReceipt(int Coins);

public sealed record CommentPosting(string DocumentId, string UserName, string Text);
