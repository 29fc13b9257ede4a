using System.Text;
using System.Text.Json;

namespace Quorvanel;

/// <content>The lists of documents, and their files in the player's folder.</content>
public static partial class WorkshopManager
{
    private static readonly Dictionary<WorkshopShareType, List<WorkshopItem>> _workshop_documents_local = [];
    private static readonly Dictionary<WorkshopShareType, List<WorkshopItem>> _workshop_documents_downloaded = [];
    private static readonly Dictionary<WorkshopShareType, List<WorkshopItem>> _workshop_documents_unconfirmed = [];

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
        LoadWorkshopDocuments(WorkshopDocumentSource.LocalSharing);
        LoadWorkshopDocuments(WorkshopDocumentSource.Downloaded);
        LoadWorkshopDocuments(WorkshopDocumentSource.Unconfirmed);
    }

    /// <summary>
    /// Continues operations that were interrupted when the game was stopped. The player's creations must be loaded.
    /// </summary>
    public static void FinishInterrupted()
    {
        FinishPurchases();
        if (GetTotalDocumentsCount(WorkshopDocumentSource.Unconfirmed) > 0)
            VEPersistent.instance.StartTask(ConfirmOnceOnline());
    }

    public static void LoadWorkshopDocuments(WorkshopDocumentSource source)
    {
        var lists = ListsOf(source);
        lists.Clear();
        var stored = PlayerFile.Read<WorkshopPersistent>(PathOf(source));
        foreach (var (type, documents) in stored?.jsons ?? [])
            lists[type] = [.. ReadItems(type, documents)];
    }

    public static void ForgetWorkshopDocuments()
    {
        _folder = null;
        _workshop_documents_local.Clear();
        _workshop_documents_downloaded.Clear();
        _workshop_documents_unconfirmed.Clear();
        _network_documents.Clear();
    }

    /// <summary>Saves a list. The list of shared documents is also uploaded, for the author's page.</summary>
    /// <returns>Whether the file is up to date.</returns>
    public static bool SaveDocuments(WorkshopDocumentSource source)
    {
        if (_folder != VEPlayerData.SessionPath)
            return false;
        var persistent = new WorkshopPersistent
        {
            jsons = ListsOf(source).ToDictionary(
                list => list.Key, list => list.Value.Select(item => (string?)ToJson(item)).ToArray())!,
        };
        if (source == WorkshopDocumentSource.LocalSharing)
            UploadAuthorPage(persistent);
        return PlayerFile.TryWrite(PathOf(source), persistent);
    }

    /// <summary>
    /// Adds a document at the end of the list for its type, or replaces the one with the same id, and saves the list.
    /// </summary>
    public static bool AddDocument(WorkshopDocumentSource source, WorkshopItem item)
    {
        var lists = ListsOf(source);
        var type = Enum.Parse<WorkshopShareType>(item.Type);
        if (!lists.TryGetValue(type, out var documents))
            lists[type] = documents = [];
        documents.RemoveAll(listed => listed.Id == item.Id);
        documents.Add(item);
        return SaveDocuments(source);
    }

    /// <summary>Removes a document and saves the list. Does nothing if the list does not contain it.</summary>
    public static void RemoveDocument(WorkshopDocumentSource source, WorkshopShareType type, string id)
    {
        if (GetDocuments(source, type)?.RemoveAll(item => item.Id == id) is not > 0)
            return;
        SaveDocuments(source);
        if (source == WorkshopDocumentSource.Downloaded)
            DownloadsChanged?.Invoke();
    }

    /// <summary>Returns all documents of a source, sorted by type.</summary>
    public static List<WorkshopItem> GetDocuments(WorkshopDocumentSource source) =>
        [.. ListsOf(source).Values.SelectMany(documents => documents)];

    /// <summary>Returns the documents of a type; null if there has never been one.</summary>
    public static List<WorkshopItem>? GetDocuments(WorkshopDocumentSource source, WorkshopShareType type) =>
        ListsOf(source).GetValueOrDefault(type);

    public static WorkshopItem? GetWorkshopDocument(WorkshopDocumentSource source, WorkshopShareType type, string? id) =>
        string.IsNullOrEmpty(id) ? null : GetDocuments(source, type)?.Find(item => item.Id == id);

    public static bool ExistWorkshopDocument(WorkshopDocumentSource source, WorkshopShareType type, string? id) =>
        GetWorkshopDocument(source, type, id) != null;

    /// <summary>Returns the document by which the player shares a creation; null if it is not shared.</summary>
    /// <param name="type">The kind of creation.</param>
    /// <param name="localId">The creation's id on this machine.</param>
    public static WorkshopItem? GetSharedDocument(WorkshopShareType type, string? localId) => string.IsNullOrEmpty(localId)
        ? null
        : GetWorkshopDocument(WorkshopDocumentSource.LocalSharing, type, WorkshopKinds.Of(type).GetDocumentId(localId));

    /// <summary>Returns the document by which the player bought a creation; null if the player made it.</summary>
    /// <param name="type">The kind of creation.</param>
    /// <param name="localId">The creation's id on this machine, which may differ from the document's.</param>
    public static WorkshopItem? GetDocumentOfCopy(WorkshopShareType type, string? localId) =>
        GetDocuments(WorkshopDocumentSource.Downloaded, type)?.Find(item => (item.Private?.LocalId ?? item.Id) == localId);

    /// <summary>Removes the document of a bought creation that the player has deleted.</summary>
    public static void ForgetCopy(WorkshopShareType type, string? localId)
    {
        if (GetDocumentOfCopy(type, localId) is { } document)
            RemoveDocument(WorkshopDocumentSource.Downloaded, type, document.Id);
    }

    public static int GetTotalDocumentsCount(WorkshopDocumentSource source) =>
        ListsOf(source).Values.Sum(documents => documents.Count);

    private static Dictionary<WorkshopShareType, List<WorkshopItem>> ListsOf(WorkshopDocumentSource source) => source switch
    {
        WorkshopDocumentSource.LocalSharing => _workshop_documents_local,
        WorkshopDocumentSource.Downloaded => _workshop_documents_downloaded,
        _ => _workshop_documents_unconfirmed,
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
        var upload = VES3.CreatePutRequest(
            VES3Target.PlayerData, S3PathWorkshop(Authentication.SessionId), VES3.MIME_BYTES, page);
        _lastAuthorUpload = _lastAuthorUpload.ContinueWith(_ => upload.Send(), TaskScheduler.Default).Unwrap();
    }
}
