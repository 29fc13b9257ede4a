using System.Text;
using System.Text.Json;

namespace Quorvanel;

/// <content>
/// The lists of documents, and their files in the player's folder. A document is only listed by the server on which it was shared or
/// bought, so the lists of the others are not shown.
/// </content>
public static partial class WorkshopManager
{
    /// <summary>
    /// The server of a document that an older version has stored without one, after the present server did not list it. It
    /// belongs to the first server that does.
    /// </summary>
    private const string AnotherServer = "";

    private static readonly Dictionary<WorkshopDocumentSource, List<WorkshopItem>> _documents =
        Enum.GetValues<WorkshopDocumentSource>().ToDictionary(source => source, _ => new List<WorkshopItem>());

    /// <summary>
    /// The folder that the lists were read from, which is the only one they are saved to; null while none are loaded.
    /// </summary>
    private static string? _folder;

    /// <summary>
    /// The last upload of the author's page. Each upload waits for the
    /// previous one, so that an old list can't replace a newer one.
    /// </summary>
    private static Task _lastAuthorUpload = Task.CompletedTask;

    public static string PathWorkshop => Path.Combine(VEPlayerData.SessionPath, "workshop.dat");

    public static string PathWorkshopDownloaded => Path.Combine(VEPlayerData.SessionPath, "workshop_downloaded.dat");

    /// <summary>Reads all lists from their files.</summary>
    public static void LoadWorkshopDocuments()
    {
        ForgetWorkshopDocuments();
        _folder = VEPlayerData.SessionPath;
        foreach (var source in _documents.Keys)
            LoadWorkshopDocuments(source);
    }

    /// <summary>
    /// Continues operations that were interrupted when the game was stopped. The player's creations must be loaded.
    /// </summary>
    public static void FinishInterrupted()
    {
        FinishPurchases();
        if (Authentication.Status != AuthenticationStatus.Offline)
            VEPersistent.instance.StartTask(RefreshOnceOnline());
    }

    public static void LoadWorkshopDocuments(WorkshopDocumentSource source)
    {
        var stored = PlayerFile.Read<WorkshopPersistent>(PathOf(source));
        _documents[source] = [.. (stored?.jsons ?? []).SelectMany(list => ReadItems(list.Key, list.Value))];
    }

    public static void ForgetWorkshopDocuments()
    {
        _folder = null;
        foreach (var documents in _documents.Values)
            documents.Clear();
        _network_documents.Clear();
        _paid.Clear();
    }

    /// <summary>Saves a list. The list of shared documents is also uploaded, for the author's page.</summary>
    /// <returns>Whether the file is up to date.</returns>
    public static bool SaveDocuments(WorkshopDocumentSource source)
    {
        if (_folder != VEPlayerData.SessionPath)
            return false;
        if (source == WorkshopDocumentSource.LocalSharing)
            UploadAuthorPage(ToRecord(GetDocuments(source).Select(item => item with { Private = Unmark(item.Private) })));
        return PlayerFile.TryWrite(PathOf(source), ToRecord(_documents[source]));
    }

    /// <summary>
    /// Adds a document of the present server at the end of a list, or replaces the one with the same id, and saves the list.
    /// </summary>
    public static bool AddDocument(WorkshopDocumentSource source, WorkshopItem item)
    {
        _documents[source].RemoveAll(listed => IsHere(listed) && IsSame(listed, item));
        _documents[source].Add(Mark(item));
        return SaveDocuments(source);
    }

    /// <summary>Removes a document and saves the list. Does nothing if the list does not contain it.</summary>
    public static void RemoveDocument(WorkshopDocumentSource source, WorkshopShareType type, string id)
    {
        if (GetWorkshopDocument(source, type, id) is { } item)
            RemoveDocument(source, item);
    }

    /// <summary>Returns all documents of a source on the present server, grouped by type.</summary>
    public static List<WorkshopItem> GetDocuments(WorkshopDocumentSource source) =>
        [.. _documents[source].Where(IsHere).GroupBy(item => item.Type).SelectMany(documents => documents)];

    public static WorkshopItem? GetWorkshopDocument(WorkshopDocumentSource source, WorkshopShareType type, string? id) =>
        _documents[source].Find(item => IsHere(item) && item.Type == $"{type}" && item.Id == id);

    public static bool ExistWorkshopDocument(WorkshopDocumentSource source, WorkshopShareType type, string? id) =>
        GetWorkshopDocument(source, type, id) != null;

    /// <summary>Returns the document by which the player shares a creation; null if it is not shared.</summary>
    /// <param name="type">The kind of creation.</param>
    /// <param name="localId">The creation's id on this machine.</param>
    public static WorkshopItem? GetSharedDocument(WorkshopShareType type, string? localId) => string.IsNullOrEmpty(localId)
        ? null
        : _documents[WorkshopDocumentSource.LocalSharing].Find(
            item => IsHere(item) && item.Type == $"{type}" && IdOfCreation(item) == WorkshopKinds.Of(type).GetDocumentId(localId));

    /// <summary>Returns the document by which the player bought a creation on any server; null if the player made it.</summary>
    /// <param name="type">The kind of creation.</param>
    /// <param name="localId">The creation's id on this machine, which may differ from the document's.</param>
    public static WorkshopItem? GetDocumentOfCopy(WorkshopShareType type, string? localId) =>
        _documents[WorkshopDocumentSource.Downloaded].Find(item => item.Type == $"{type}" && IdOfCreation(item) == localId);

    /// <summary>Removes the document of a bought creation that the player has deleted.</summary>
    public static void ForgetCopy(WorkshopShareType type, string? localId)
    {
        if (GetDocumentOfCopy(type, localId) is { } document)
            RemoveDocument(WorkshopDocumentSource.Downloaded, document);
    }

    public static int GetTotalDocumentsCount(WorkshopDocumentSource source) => _documents[source].Count(IsHere);

    private static void RemoveDocument(WorkshopDocumentSource source, WorkshopItem item)
    {
        _documents[source].Remove(item);
        SaveDocuments(source);
        if (source == WorkshopDocumentSource.Downloaded)
            DownloadsChanged?.Invoke();
    }

    /// <summary>Whether a document was shared or bought on the present server. Older versions have not stored that.</summary>
    private static bool IsHere(WorkshopItem item) => item.Private?.Server is not { } server || server == Backend.Identity;

    private static bool IsSame(WorkshopItem first, WorkshopItem second) => (first.Type, first.Id) == (second.Type, second.Id);

    /// <summary>Stores the present server with a document.</summary>
    private static WorkshopItem Mark(WorkshopItem item) =>
        item with { Private = (item.Private ?? new WorkshopNotes()) with { Server = Backend.Identity } };

    private static WorkshopNotes? Unmark(WorkshopNotes? notes) => notes == null ? null : notes with { Server = null };

    /// <summary>Returns the id of a document's creation on this machine, which may differ from the document's.</summary>
    private static string IdOfCreation(WorkshopItem item) => item.Private?.LocalId ?? item.Id;

    private static WorkshopPersistent ToRecord(IEnumerable<WorkshopItem> documents) => new()
    {
        jsons = documents.GroupBy(item => Enum.Parse<WorkshopShareType>(item.Type))
            .ToDictionary(list => list.Key, list => list.Select(item => (string?)ToJson(item)).ToArray())!,
    };

    private static string PathOf(WorkshopDocumentSource source) => source switch
    {
        WorkshopDocumentSource.LocalSharing => PathWorkshop,
        WorkshopDocumentSource.Downloaded => PathWorkshopDownloaded,
        _ => Path.Combine(VEPlayerData.SessionPath, "workshop_unconfirmed.dat"),
    };

    private static string ToJson<T>(T value) => Encoding.UTF8.GetString(ServiceJson.Write(value));

    /// <summary>Parses the documents in a list. Those that are invalid or of another type are skipped.</summary>
    private static IEnumerable<WorkshopItem> ReadItems(WorkshopShareType type, IEnumerable<string?>? documents)
    {
        foreach (var text in documents ?? [])
        {
            if (ReadItem(text) is { } item && item.Type == $"{type}" && WorkshopRules.IsDocumentId(item.Id))
                yield return item;
            else
                Log.Warning($"A {type} in a list of workshop documents was left out: it can't be read.");
        }
    }

    private static WorkshopItem? ReadItem(string? json)
    {
        try
        {
            return json == null ? null : ServiceJson.Read<WorkshopItem>(Encoding.UTF8.GetBytes(json));
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static void UploadAuthorPage(WorkshopPersistent documents)
    {
        var portrait = ItemSkinsManager.GetLocalSkin(ItemSkin.PlayerKind)?.icon;
        var page = Records.Encode(new WorkshopBytesArray
        {
            meta = portrait == null ? null : Images.EncodePng(portrait),
            bytes = Records.EncodeLZ4(documents),
        });
        var upload = VES3.CreatePutRequest(ObjectBucket.PlayerData, S3PathWorkshop(Authentication.SessionId), page);
        _lastAuthorUpload = SendAfterAsync(_lastAuthorUpload);

        async Task SendAfterAsync(Task previous)
        {
            await previous.ConfigureAwait(false);
            await upload.Send().ConfigureAwait(false);
            if (upload.Error != null)
                Log.Warning($"The player's page as an author could not be uploaded: {upload.Error.Message}");
        }
    }
}
