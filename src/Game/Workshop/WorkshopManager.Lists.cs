using System.Text;
using System.Text.Json;

namespace Quorvanel;

/// <content>The two lists of documents, and their files in the player's folder.</content>
public static partial class WorkshopManager
{
    private static readonly Dictionary<WorkshopShareType, List<WorkshopItem>> _workshop_documents_local = [];
    private static readonly Dictionary<WorkshopShareType, List<WorkshopItem>> _workshop_documents_downloaded = [];
    private static readonly Dictionary<WorkshopShareType, List<WorkshopItem>> _workshop_documents_unconfirmed = [];

    /// <summary>The folder that the lists came from, and the only one they are written to; null while none are loaded.</summary>
    private static string? _folder;

    /// <summary>A later list must not arrive before an earlier one.</summary>
    private static Task _lastAuthorUpload = Task.CompletedTask;

    public static string PathWorkshop => Path.Combine(VEPlayerData.SessionPath, "workshop.dat");

    public static string PathWorkshopDownloaded => Path.Combine(VEPlayerData.SessionPath, "workshop_downloaded.dat");

    /// <summary>Reads all lists.</summary>
    public static void LoadWorkshopDocuments()
    {
        ForgetWorkshopDocuments();
        _folder = VEPlayerData.SessionPath;
        LoadWorkshopDocuments(WorkshopDocumentSource.LocalSharing);
        LoadWorkshopDocuments(WorkshopDocumentSource.Downloaded);
        LoadWorkshopDocuments(WorkshopDocumentSource.Unconfirmed);
    }

    /// <summary>Goes on with what the player was doing when the game was stopped. All that the player has must be loaded.</summary>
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

    /// <summary>Writes a list. That of the shared documents is also uploaded, for the author's page.</summary>
    /// <returns>Whether the file is up to date now.</returns>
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

    /// <summary>Adds a document at the end of its type, in place of an earlier one with its id, and saves the list.</summary>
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

    /// <summary>Removes a document and saves the list. Nothing happens if it is not there.</summary>
    public static void RemoveDocument(WorkshopDocumentSource source, WorkshopShareType type, string id)
    {
        if (GetDocuments(source, type)?.RemoveAll(item => item.Id == id) is not > 0)
            return;
        SaveDocuments(source);
        if (source == WorkshopDocumentSource.Downloaded)
            DownloadsChanged?.Invoke();
    }

    /// <summary>All documents of a source, type after type.</summary>
    public static List<WorkshopItem> GetDocuments(WorkshopDocumentSource source) =>
        [.. ListsOf(source).Values.SelectMany(documents => documents)];

    /// <summary>Null if there has never been one of that type.</summary>
    public static List<WorkshopItem>? GetDocuments(WorkshopDocumentSource source, WorkshopShareType type) =>
        ListsOf(source).GetValueOrDefault(type);

    public static WorkshopItem? GetWorkshopDocument(WorkshopDocumentSource source, WorkshopShareType type, string? id) =>
        string.IsNullOrEmpty(id) ? null : GetDocuments(source, type)?.Find(item => item.Id == id);

    public static bool ExistWorkshopDocument(WorkshopDocumentSource source, WorkshopShareType type, string? id) =>
        GetWorkshopDocument(source, type, id) != null;

    /// <summary>The document by which the player shares a thing; null if it is not shared.</summary>
    /// <param name="type">The kind of the thing.</param>
    /// <param name="localId">Its id here.</param>
    public static WorkshopItem? GetSharedDocument(WorkshopShareType type, string? localId) => string.IsNullOrEmpty(localId)
        ? null
        : GetWorkshopDocument(WorkshopDocumentSource.LocalSharing, type, WorkshopKinds.Of(type).GetDocumentId(localId));

    /// <summary>The document by which the player got a thing; null if the player made it.</summary>
    /// <param name="type">The kind of the thing.</param>
    /// <param name="localId">Its id here, which may differ from the document's.</param>
    public static WorkshopItem? GetDocumentOfCopy(WorkshopShareType type, string? localId) =>
        GetDocuments(WorkshopDocumentSource.Downloaded, type)?.Find(item => (item.Private?.LocalId ?? item.Id) == localId);

    /// <summary>For a bought thing that the player has deleted: its document goes too.</summary>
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

    /// <summary>The documents that can be read and are what they are listed as.</summary>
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
