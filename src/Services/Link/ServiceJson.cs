/*
 * Turns requests, responses and the server's address file into UTF-8 JSON and back, using metadata
 * generated at compile time for the types listed in the attributes. Writing and reading both look
 * up that metadata by type, so they share one set of rules: camel-case names, such as "processId"
 * for ProcessId, and enums as text. Renaming a member therefore changes the format for the other
 * side and for files already written.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Quorvanel.Services;

/// <summary>
/// Serializes the JSON of all services. Reading fails if a member is missing, or null although its type forbids that.
/// </summary>
[JsonSourceGenerationOptions(
    PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase,
    UseStringEnumConverter = true,
    RespectNullableAnnotations = true,
    RespectRequiredConstructorParameters = true)]
[JsonSerializable(typeof(Nothing))]
[JsonSerializable(typeof(ServiceError))]
[JsonSerializable(typeof(ServerNotice))]
[JsonSerializable(typeof(RegionList))]
[JsonSerializable(typeof(DeviceLogin))]
[JsonSerializable(typeof(PasswordLogin))]
[JsonSerializable(typeof(LoginResponse))]
[JsonSerializable(typeof(Signup))]
[JsonSerializable(typeof(RecoveryResponse))]
[JsonSerializable(typeof(PublicProfile))]
[JsonSerializable(typeof(WorkshopItem))]
[JsonSerializable(typeof(WorkshopNotes))]
[JsonSerializable(typeof(WorkshopPage<WorkshopItem>))]
[JsonSerializable(typeof(WorkshopPage<WorkshopRemark>))]
[JsonSerializable(typeof(DocumentsQuery))]
[JsonSerializable(typeof(CommentsQuery))]
[JsonSerializable(typeof(DocumentKey))]
[JsonSerializable(typeof(DocumentPublication))]
[JsonSerializable(typeof(DocumentPurchase))]
[JsonSerializable(typeof(EarningsWithdrawal))]
[JsonSerializable(typeof(CoinReceipt))]
[JsonSerializable(typeof(AuthorSummary))]
[JsonSerializable(typeof(CommentPosting))]
[JsonSerializable(typeof(RoomWelcome))]
[JsonSerializable(typeof(RoomListing[]))]
[JsonSerializable(typeof(RoomCreation))]
[JsonSerializable(typeof(RoomJoin))]
[JsonSerializable(typeof(RoomFlags))]
[JsonSerializable(typeof(RoomEntry))]
[JsonSerializable(typeof(FriendState[]))]
[JsonSerializable(typeof(string[]))]
[JsonSerializable(typeof(SentMail))]
[JsonSerializable(typeof(MailQuery))]
[JsonSerializable(typeof(ReceivedMail[]))]
[JsonSerializable(typeof(Presence))]
[JsonSerializable(typeof(PresenceReport))]
public sealed partial class ServiceJson : JsonSerializerContext
{
    // The static type T selects the metadata, not the value's runtime type, so T itself has to be
    // known to this context.
    public static byte[] Write<T>(T value) => JsonSerializer.SerializeToUtf8Bytes(value, InfoOf<T>());

    /// <exception cref="JsonException">The bytes are no JSON value of this type.</exception>
    public static T Read<T>(ReadOnlySpan<byte> json) =>
        JsonSerializer.Deserialize(json, InfoOf<T>()) ?? throw new JsonException($"A {typeof(T).Name} is missing.");

    // A type is found if it is listed above or reachable from a listed one, as string is through
    // string[]. For others GetTypeInfo throws NotSupportedException at run time, which callers
    // that catch JsonException don't handle, so a new request or response type needs its own
    // attribute.
    private static JsonTypeInfo<T> InfoOf<T>() => (JsonTypeInfo<T>)Default.Options.GetTypeInfo(typeof(T));
}
