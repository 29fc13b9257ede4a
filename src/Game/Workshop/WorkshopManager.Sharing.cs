namespace Quorvanel;

/// <content>
/// Publishing documents. The files are uploaded before the database lists the document, and nothing changes on this machine
/// before the database has confirmed it. So an interrupted upload leaves no listed document without its content.
/// </content>
public static partial class WorkshopManager
{
    /// <summary>Shares a creation in the workshop.</summary>
    public static void ShareDocument(WorkshopLocalDocument document, Action<WorkshopResult> finished) =>
        RunInTurn(ending => Share(document, ending), finished);

    /// <summary>Publishes the next version of a shared document. Files that have not changed are not uploaded again.</summary>
    public static void UpdateDocument(
        WorkshopLocalDocument document, string name, string description, int price, Action<WorkshopResult> finished) =>
        RunInTurn(ending => Update(document, name, description, price, ending), finished);

    /// <summary>Withdraws a document from the workshop. Players who have bought it keep their copies.</summary>
    public static void UnShareDocument(WorkshopItem item, Action<WorkshopResult> finished) =>
        RunInTurn(ending => Unshare(item, ending), finished);

    private static IEnumerator<Wait> Share(WorkshopLocalDocument document, WorkshopEnding ending)
    {
        if (GetDocumentOfCopy(document.share_type, document.id) != null)
        {
            ending.Fail("no_second_share");
            yield break;
        }
        // Save the player's record first. Otherwise a new creation could be listed in the workshop, but lost on this machine.
        if (!VEPlayerData.SavePlayerData(force_update: false))
        {
            ending.Fail(WorkshopResult.Unwritable);
            yield break;
        }
        yield return VEPersistent.instance.StartTask(UploadAndList(document, ending));
        if (!ending.IsForbidden)
            yield break;
        // Others see the ids of creations in rooms, and somebody has shared a document under this one.
        document.ChangeId();
        yield return VEPersistent.instance.StartTask(UploadAndList(document, ending));
    }

    private static IEnumerator<Wait> UploadAndList(WorkshopLocalDocument document, WorkshopEnding ending)
    {
        var notes = new WorkshopNotes(
            VEWordFilter.FilterWord(document.Description), WorkshopTime.FormatVersion(document.NewVersionTime),
            document.document.Private?.LocalId);
        var upload = new WorkshopEnding();
        yield return VEPersistent.instance.StartTask(Upload(document, notes, hasNewContent: true, upload));
        if (upload.Error != null)
        {
            ending.Fail(upload.Error);
            yield break;
        }
        yield return VEPersistent.instance.StartTask(
            Publish(document, notes, workshop => workshop.ShareAsync(Describe(document, document.Name, document.Price)), ending));
    }

    private static IEnumerator<Wait> Update(
        WorkshopLocalDocument document, string name, string description, int price, WorkshopEnding ending)
    {
        var shared = GetWorkshopDocument(WorkshopDocumentSource.LocalSharing, document.share_type, document.id);
        if (shared == null)
        {
            (document.Name, document.Description, document.Price) = (name, description, price);
            yield return VEPersistent.instance.StartTask(Share(document, ending));
            yield break;
        }
        var hasNewContent = document.HasNewVersion();
        var known = Unmark(shared.Private) ?? new WorkshopNotes();
        var notes = known with
        {
            Description = VEWordFilter.FilterWord(description),
            VersionTime = hasNewContent ? WorkshopTime.FormatVersion(document.NewVersionTime) : known.VersionTime,
        };
        // A document that was shared on another computer has no known description.
        if (notes != known with { Description = known.Description ?? "" })
        {
            var upload = new WorkshopEnding();
            yield return VEPersistent.instance.StartTask(Upload(document, notes, hasNewContent, upload));
            if (upload.Error != null)
            {
                ending.Fail(upload.Error);
                yield break;
            }
        }
        yield return VEPersistent.instance.StartTask(
            Publish(document, notes, workshop => workshop.UpdateAsync(Describe(document, name, price)), ending));
    }

    private static IEnumerator<Wait> Unshare(WorkshopItem item, WorkshopEnding ending)
    {
        AddDocument(WorkshopDocumentSource.Unconfirmed, item);
        var call = Backend.Table.Workshop.UnshareAsync(item.Type, item.Id);
        yield return Wait.For(call);
        var type = Enum.Parse<WorkshopShareType>(item.Type);
        if (call.Result.Failed)
        {
            ForgetUnconfirmed(type, item.Id, call.Result.Error);
            ending.Fail(call.Result.Error);
            yield break;
        }
        MarkUnlisted(type, item.Id);
        ending.Succeed();
    }

    /// <summary>Uploads the icon and the notes, and the content if it has changed.</summary>
    private static IEnumerator<Wait> Upload(
        WorkshopLocalDocument document, WorkshopNotes notes, bool hasNewContent, WorkshopEnding ending)
    {
        yield return VEPersistent.instance.StartTask(document.PreparePreviewData());
        ending.Fail(WorkshopResult.Unreadable);
        if (document is not { Creation: { } creation, icon: { } icon })
            yield break;
        var isSkin = document.share_type == WorkshopShareType.Skin;
        var export = isSkin || hasNewContent ? creation.Export() : Task.FromResult<byte[]?>([]);
        yield return Wait.For(export);
        if (export.Result is not { } content)
            yield break;

        ending.Fail(WorkshopResult.Unreachable);
        var isMap = document.share_type == WorkshopShareType.Map;
        var image = isSkin ? content : isMap ? Images.EncodeJpeg(icon) : Images.EncodePng(icon);
        var folder = S3PathWorkshopDocument(Authentication.SessionId, document.share_type_string, document.id);
        var upload = UploadAsync(
            (WorkshopRules.IconFile, Records.Encode(new WorkshopBytes { bytes = image, json = ToJson(notes) })),
            (WorkshopRules.DataFile, isSkin ? [] : content));
        yield return Wait.For(upload);
        if (upload.Result is { } error)
            ending.Fail(error);
        else
            ending.Succeed();

        async Task<ServiceError?> UploadAsync(params (string Name, byte[] Bytes)[] files)
        {
            foreach (var (name, bytes) in files.Where(file => file.Bytes.Length > 0))
            {
                var request = VES3.CreatePutRequest(ObjectBucket.PlayerData, $"{folder}/{name}", bytes);
                await request.Send().ConfigureAwait(false);
                if (request.Error == null)
                    continue;
                Log.Warning($"{name} of a workshop document could not be uploaded: {request.Error.Message}");
                return request.Error;
            }
            return null;
        }
    }

    /// <summary>Lists a document in the database, and stores it on this machine as it was listed.</summary>
    private static IEnumerator<Wait> Publish(
        WorkshopLocalDocument document, WorkshopNotes notes, Func<WorkshopClient, Task<ServiceResult<WorkshopItem>>> publish,
        WorkshopEnding ending)
    {
        yield return VEPersistent.instance.StartTask(WaitForTable());
        if (CloudTableManager.Table is not { } table)
            yield break;
        AddDocument(WorkshopDocumentSource.Unconfirmed, document.document with { Private = notes });
        var call = publish(table.Workshop);
        yield return Wait.For(call);
        if (call.Result.Failed)
        {
            Log.Warning($"The workshop refused a document: {call.Result.Error.Message}");
            ForgetUnconfirmed(document.share_type, document.id, call.Result.Error);
            ending.Fail(call.Result.Error);
            yield break;
        }
        document.document = call.Result.Value with { Private = notes };
        MarkListed(document.share_type, document.document);
        ending.Succeed();
    }

    /// <summary>
    /// Waits in the background until the database can be reached, then finds out what the player has shared and bought there. Stops
    /// when the player changes.
    /// </summary>
    private static IEnumerator<Wait> RefreshOnceOnline()
    {
        var folder = _folder;
        while (_folder == folder && CloudTableManager.Table == null)
            yield return Wait.RealSeconds(ConfirmPollSeconds);
        if (_folder != folder)
            yield break;
        RunInTurn(RefreshShared, _ => { });
        RunInTurn(RefreshPaid, _ => { });
    }

    /// <summary>
    /// Makes the list of shared documents that of the server, which also knows those that were shared on another computer, and
    /// whether an interrupted change has succeeded.
    /// </summary>
    private static IEnumerator<Wait> RefreshShared(WorkshopEnding ending)
    {
        var folder = _folder;
        var call = Backend.Table.Workshop.ListOwnAsync();
        yield return Wait.For(call);
        if (_folder != folder || call.Result.Value is not { } page)
            yield break;
        var (known, unconfirmed) = (_documents[WorkshopDocumentSource.LocalSharing], _documents[WorkshopDocumentSource.Unconfirmed]);
        var before = GetDocuments(WorkshopDocumentSource.LocalSharing);
        var listed = page.Rows.Where(item => WorkshopRules.IsType(item.Type)).Select(Describe).ToArray();
        // Entries of older versions do not say where a document is shared. If it is not here, it belongs to another server.
        for (var i = 0; i < known.Count; i++)
        {
            if (IsHere(known[i]) && known[i].Private?.Server == null)
                known[i] = known[i] with { Private = (known[i].Private ?? new WorkshopNotes()) with { Server = AnotherServer } };
        }
        known.RemoveAll(item => IsHere(item)
            || item.Private?.Server == AnotherServer && Array.Exists(listed, other => IsSame(item, other)));
        known.AddRange(listed);
        ending.Succeed();
        if (unconfirmed.RemoveAll(IsHere) > 0)
            SaveDocuments(WorkshopDocumentSource.Unconfirmed);
        var changed = before.Except(listed).Concat(listed.Except(before)).ToArray();
        if (changed.Length > 0)
            SaveDocuments(WorkshopDocumentSource.LocalSharing);
        foreach (var item in changed.DistinctBy(item => item.Id))
            SharingChanged?.Invoke(Enum.Parse<WorkshopShareType>(item.Type), IdOfCreation(item));

        WorkshopItem Describe(WorkshopItem item)
        {
            var old = known.Find(other => IsSame(other, item) && (IsHere(other) || other.Private?.Server == AnotherServer));
            var change = unconfirmed.Find(other => IsHere(other) && IsSame(other, item));
            var hasSucceeded = change != null && item.Public.Version > (old?.Public.Version ?? 0);
            return Mark(item with { Private = hasSucceeded ? change!.Private : old?.Private });
        }
    }

    /// <summary>Updates the lists for a document that the database has listed.</summary>
    private static void MarkListed(WorkshopShareType type, WorkshopItem item)
    {
        AddDocument(WorkshopDocumentSource.LocalSharing, item);
        RemoveDocument(WorkshopDocumentSource.Unconfirmed, type, item.Id);
        SharingChanged?.Invoke(type, IdOfCreation(item));
    }

    /// <summary>Updates the lists for a document that the database has removed.</summary>
    private static void MarkUnlisted(WorkshopShareType type, string id)
    {
        var shared = GetWorkshopDocument(WorkshopDocumentSource.LocalSharing, type, id);
        RemoveDocument(WorkshopDocumentSource.LocalSharing, type, id);
        RemoveDocument(WorkshopDocumentSource.Unconfirmed, type, id);
        SharingChanged?.Invoke(type, shared == null ? id : IdOfCreation(shared));
    }

    /// <summary>
    /// Removes a document from the unconfirmed ones if the server has
    /// refused the change. After any other error it may have been applied.
    /// </summary>
    private static void ForgetUnconfirmed(WorkshopShareType type, string id, ServiceError error)
    {
        if (WorkshopEnding.IsRefusal(error))
            RemoveDocument(WorkshopDocumentSource.Unconfirmed, type, id);
    }

    private static DocumentPublication Describe(WorkshopLocalDocument document, string name, int price) => new(
        document.share_type_string, document.id, VEWordFilter.FilterWord(name.Trim(), WorkshopRules.MaxNameLength),
        VEPlayerData.PublicName, int.CreateSaturating(Math.Abs((long)price)));
}
