using System.Text.Json.Serialization;

namespace Quorvanel.Services;

/// <summary>One document of the workshop, in the form in which the table lists it and the game's files keep it.</summary>
/// <param name="Type">The name of its share type.</param>
/// <param name="Id">The id of the shared thing on its author's device. No other document has it.</param>
/// <param name="UpdatedAt">When it was last published, in UTC, as <see cref="WorkshopRules.TimeFormat"/> has it.</param>
/// <param name="Downloads">How often it was bought.</param>
/// <param name="Public">What everybody may read.</param>
/// <param name="Private">What only files and the icon object hold; null in what the table returns.</param>
public sealed record WorkshopItem(
    [property: JsonPropertyName("pk")] string Type,
    [property: JsonPropertyName("sk")] string Id,
    [property: JsonPropertyName("updated_at")] string UpdatedAt,
    [property: JsonPropertyName("download")] int Downloads,
    [property: JsonPropertyName("json")] WorkshopListing Public,
    [property: JsonPropertyName("json_ignore"), JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    WorkshopNotes? Private = null);

/// <param name="Name">The title.</param>
/// <param name="Owner">The author's display name.</param>
/// <param name="OwnerId">The author's session id.</param>
/// <param name="Price">In coins. Files of others may hold any number.</param>
/// <param name="Version">1 when it is first shared, and one more at every update.</param>
public sealed record WorkshopListing(
    [property: JsonPropertyName("name")] string Name,
    [property: JsonPropertyName("owner")] string Owner,
    [property: JsonPropertyName("owner_id")] string OwnerId,
    [property: JsonPropertyName("price")] long Price,
    [property: JsonPropertyName("version")] int Version);

/// <param name="Description">What the author wrote about it.</param>
/// <param name="VersionTime">When the shared content was last changed, in the author's time: yyyy-MM-ddTHH:mm:ss.</param>
/// <param name="LocalId">The id of the installed copy; only in downloaded documents.</param>
/// <param name="LocalFingerprint">Tells whether the installed copy is as it was; only in downloaded documents.</param>
public sealed record WorkshopNotes(
    [property: JsonPropertyName("description")] string? Description = null,
    [property: JsonPropertyName("version_time")] string? VersionTime = null,
    [property: JsonPropertyName("local_sk"), JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] string? LocalId = null,
    [property: JsonPropertyName("local_fingerprint"), JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    string? LocalFingerprint = null);

/// <summary>A comment below a document.</summary>
/// <param name="Key">"cm_" and the document's id.</param>
/// <param name="PostedAt">In the form of <see cref="WorkshopRules.TimeFormat"/>. No two comments on a document share it.</param>
/// <param name="UserName">The writer's display name.</param>
/// <param name="Text">The comment.</param>
public sealed record WorkshopRemark(
    [property: JsonPropertyName("pk")] string Key,
    [property: JsonPropertyName("sk")] string PostedAt,
    [property: JsonPropertyName("user_name")] string UserName,
    [property: JsonPropertyName("comment")] string Text);

/// <summary>The figures of an author.</summary>
/// <param name="Followers">How many follow the author.</param>
/// <param name="Downloads">How often the author's documents were bought.</param>
/// <param name="Coins">Earned and not yet withdrawn; 0 for everybody but the author.</param>
public sealed record AuthorSummary(int Followers, int Downloads, int Coins);

/// <summary>A place in a sorted list, after which the next page begins.</summary>
public sealed record PageMark(long Value, string Id);

/// <summary>A part of a list.</summary>
/// <param name="Rows">In the order of the list.</param>
/// <param name="Next">Null at the end of the list.</param>
public sealed record WorkshopPage<T>(T[] Rows, PageMark? Next);

public enum WorkshopOrder { Popular, Latest }

/// <param name="Type">The share type.</param>
/// <param name="Order">The most downloaded or the last published come first.</param>
/// <param name="Count">How many rows, up to <see cref="WorkshopRules.MaxPageRows"/>.</param>
/// <param name="After">Null for the first page.</param>
public sealed record DocumentsQuery(string Type, WorkshopOrder Order, int Count, PageMark? After);

public sealed record CommentsQuery(string DocumentId, int Count, PageMark? After);

/// <summary>Names one document.</summary>
public sealed record DocumentKey(string Type, string Id);

/// <summary>What an author publishes. The server adds owner, time and version.</summary>
public sealed record DocumentPublication(string Type, string Id, string Name, string Owner, int Price);

/// <summary>A purchase as the buyer has agreed to it. It fails if the document has changed since.</summary>
/// <param name="OrderId">Made by the buyer. An order that comes again is counted once.</param>
public sealed record DocumentPurchase(string OrderId, string Type, string Id, string OwnerId, int Price, int Version);

/// <param name="OrderId">Made by the author. An order that comes again is paid once.</param>
public sealed record EarningsWithdrawal(string OrderId, int Coins);

/// <summary>How many coins an order has moved.</summary>
public sealed record CoinReceipt(int Coins);

public sealed record CommentPosting(string DocumentId, string UserName, string Text);
