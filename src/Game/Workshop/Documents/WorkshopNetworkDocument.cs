using System.Text.Json;

namespace Quorvanel;

/// <summary>A document in the workshop's listings. Its icon and description are downloaded in the background.</summary>
public sealed class WorkshopNetworkDocument : WorkshopDocument
{
    /// <summary>The maximum size of an icon. The largest is that of a map without a screenshot.</summary>
    private const int MaxIconPixels = 640 * 360;

    /// <summary>The maximum size of an icon's file. Lists keep the files of all their icons in memory.</summary>
    private const int MaxIconBytes = MaxIconPixels * 4;

    private const int MaxDownloads = 6;

    // The content, which a purchase needs, does not wait for the icons of a list.
    private static readonly SemaphoreSlim _iconDownloads = new(MaxDownloads), _contentDownloads = new(MaxDownloads);

    private IWorkshopContent? _content;

    /// <summary>Creates a listed document.</summary>
    /// <param name="item">The document's data, as <see cref="Filter"/> returns it.</param>
    public WorkshopNetworkDocument(WorkshopItem item) : base(item) =>
        VEPersistent.instance.StartTask(LoadDocumentIconAndMetaData());

    public override Texture? skin_texture => _content?.Skin;

    /// <summary>
    /// Whether the author has published a newer version than the one that the player has bought. Another author may list a
    /// document with the same id.
    /// </summary>
    public bool NewVersionAvailable =>
        WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.Downloaded, share_type, id) is { Public: var bought }
        && bought.AuthorId == AuthorId && bought.Version < Version;

    /// <summary>Whether a downloaded file of the document is damaged, so that it can't be bought.</summary>
    public bool IsDamaged { get; private set; }

    /// <summary>The validated content; null until it is downloaded.</summary>
    internal IWorkshopContent? Content => _content;

    public override IEnumerator<Wait> PreparePreviewData() =>
        share_type is WorkshopShareType.Map ? Nothing() : DownloadDocumentData();

    /// <summary>Downloads and validates the content, unless that has been done.</summary>
    public IEnumerator<Wait> DownloadDocumentData()
    {
        if (_content != null || share_type == WorkshopShareType.Skin)
            yield break;
        var (version, name, kind) = (Version, Name, WorkshopKinds.Of(share_type));
        var fetching = FetchAsync(WorkshopRules.DataFile, _contentDownloads, bytes => kind.Read(bytes, name));
        yield return Wait.For(fetching);
        if (version != Version || !fetching.Result.IsFetched)
            yield break;
        _content = fetching.Result.Value;
        IsDamaged |= _content == null;
    }

    public override bool IsPreviewReady() => share_type == WorkshopShareType.Map ? icon != null : _content != null;

    public override ItemCraftedData? PreviewModelData() => _content?.Model;

    public override ItemDeformation? PreviewDeformationData() => _content?.Body;

    /// <summary>Removes offensive words and private data from a document's texts. Thread-safe.</summary>
    public static WorkshopItem Filter(WorkshopItem item) => item with
    {
        Private = null,
        Public = item.Public with
        {
            Name = Clean(item.Public.Name, WorkshopRules.MaxNameLength),
            Owner = Clean(item.Public.Owner, WorkshopRules.MaxAuthorLength),
        },
    };

    /// <summary>Updates the document's data. For a new version, the icon and the content are downloaded again.</summary>
    /// <param name="listed">The data as <see cref="Filter"/> returns it. It is ignored if the list has an older version.</param>
    internal void Refresh(WorkshopItem listed)
    {
        if (listed.Public.Version < Version)
            return;
        var hasNewVersion = listed.Public.Version > Version;
        document = listed with { Private = document.Private };
        if (!hasNewVersion)
            return;
        _content = null;
        IsDamaged = false;
        VEPersistent.instance.StartTask(LoadDocumentIconAndMetaData());
    }

    /// <summary>
    /// Limits the length of an author's text and filters its words. A text of megabytes would freeze the interface.
    /// </summary>
    private static string Clean(string? text, int maxLength) =>
        VEWordFilter.FilterWord(text?[..Math.Min(text.Length, maxLength)]) ?? "";

    private static IEnumerator<Wait> Nothing()
    {
        yield break;
    }

    private IEnumerator<Wait> LoadDocumentIconAndMetaData()
    {
        var (version, listed) = (Version, document);
        var fetching = FetchAsync(WorkshopRules.IconFile, _iconDownloads, bytes => ReadIcon(bytes, listed));
        yield return Wait.For(fetching);
        if (version != Version || !fetching.Result.IsFetched)
            yield break;
        IsDamaged |= fetching.Result.Value == null;
        if (fetching.Result.Value is not { } found)
            yield break;
        icon = found.Icon;
        Notes = found.Notes;
        _content ??= found.Skin;
    }

    /// <summary>
    /// Downloads one of the document's files and parses it on another thread. The number of parallel downloads is limited.
    /// </summary>
    private async Task<(bool IsFetched, T? Value)> FetchAsync<T>(string file, SemaphoreSlim downloads, Func<byte[], T?> read)
        where T : class
    {
        var request = VES3.CreateGetRequest(ObjectBucket.PlayerData, $"{WorkshopManager.S3PathWorkshopDocument(this)}/{file}");
        await downloads.WaitAsync().ConfigureAwait(false);
        try
        {
            await request.Send().ConfigureAwait(false);
            return request.Error == null ? (true, read(request.Data)) : default;
        }
        finally
        {
            downloads.Release();
        }
    }

    private static IconObject? ReadIcon(byte[] bytes, WorkshopItem listed)
    {
        if (!Records.TryDecode<WorkshopBytes>(bytes, "An icon of the workshop", out var record)
            || record is not { bytes: { } image, json: { } json } || ReadNotes(json) is not { } notes)
        {
            return null;
        }
        if (listed.Type == WorkshopRules.SkinType)
        {
            return WorkshopKinds.Of(WorkshopShareType.Skin).Read(image, listed.Public.Name) is { Skin: { } skin } content
                ? new IconObject(
                    Images.DecodeLater(Images.EncodePng(ItemSkin.CreateSkinPreviewForPlayer(skin)))!, notes, content)
                : null;
        }
        if (image.Length > MaxIconBytes || !Images.CanDecode(image, MaxIconPixels))
            return null;
        var icon = Images.DecodeLater(image)!;
        if (listed.Type == nameof(WorkshopShareType.Map))
            icon.Filter = TextureFilter.Smooth;
        return new IconObject(icon, notes, null);
    }

    /// <summary>
    /// Parses the document's notes. The id of the local copy is removed, because it must not come from the author.
    /// </summary>
    private static WorkshopNotes? ReadNotes(string json)
    {
        try
        {
            var notes = ServiceJson.Read<WorkshopNotes>(System.Text.Encoding.UTF8.GetBytes(json));
            return new WorkshopNotes(Clean(notes.Description, WorkshopRules.MaxDescriptionLength), notes.VersionTime);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private sealed record IconObject(Texture Icon, WorkshopNotes Notes, IWorkshopContent? Skin);
}
