namespace Quorvanel;

/// <content>
/// Buying documents. The content is downloaded and validated first; then the author is
/// credited, the copy installed, and the price paid. If the game is stopped in between, the
/// open order is continued at the next start, so that nobody pays twice or for nothing.
/// </content>
public static partial class WorkshopManager
{
    /// <summary>The ids of the documents that the account has ever bought on the present server.</summary>
    private static readonly HashSet<string> _paid = [];

    /// <summary>Buys a document, and installs a copy of its content.</summary>
    public static void PurchaseDocument(WorkshopNetworkDocument document, Action<WorkshopResult> finished) =>
        RunInTurn(ending => Purchase(document, ending), finished);

    /// <summary>
    /// Replaces a bought copy by the author's newer version, free of charge. A copy that the player has changed is kept.
    /// </summary>
    public static void UpgradeDocument(WorkshopNetworkDocument document, Action<WorkshopResult> finished) =>
        RunInTurn(ending => Upgrade(document, ending), finished);

    /// <summary>Returns what the player has to pay for a document: nothing if the account has bought it before.</summary>
    public static int PriceFor(WorkshopDocument document) => _paid.Contains(document.id) ? 0 : document.Price;

    private static IEnumerator<Wait> Purchase(WorkshopNetworkDocument document, WorkshopEnding ending)
    {
        if (ExistWorkshopDocument(WorkshopDocumentSource.Downloaded, document.share_type, document.id))
        {
            ending.Succeed();
            yield break;
        }
        if (VEPlayerData.Coins < PriceFor(document))
        {
            ending.Fail("no_coins");
            yield break;
        }
        yield return VEPersistent.instance.StartTask(document.DownloadDocumentData());
        if (document is not { Content: { } content, icon: { } icon })
        {
            ending.Fail(document.IsDamaged ? WorkshopResult.Damaged : WorkshopResult.Unreachable);
            yield break;
        }

        var order = VEPlayerData.Orders.Open(OrderSubject(Mark(document.document)), document.Price);
        if (!VEPlayerData.SavePlayerData(force_update: false))
        {
            ending.Fail(WorkshopResult.Unwritable);
            yield break;
        }
        var call = Backend.Table.Workshop.PurchaseAsync(new DocumentPurchase(
            order.Id, document.share_type_string, document.id, document.AuthorId, document.Price, document.Version));
        yield return Wait.For(call);
        if (call.Result.Failed)
        {
            if (!WorkshopEnding.IsRefusal(call.Result.Error))
                yield break;
            VEPlayerData.Orders.Close(order);
            yield return VEPersistent.instance.StartTask(Refresh(document, ending));
            yield break;
        }
        _paid.Add(document.id);

        // Save the list before installing the copy. Otherwise a half-installed copy would never be found if the game is stopped.
        var copyId = content.ChooseId(document.id);
        if (!AddDocument(WorkshopDocumentSource.Downloaded, Describe(document, content, copyId)) || !Install(content, icon, copyId))
        {
            RemoveDocument(WorkshopDocumentSource.Downloaded, document.share_type, document.id);
            ending.Fail(WorkshopResult.Unwritable);
            yield break;
        }
        Pay(order, call.Result.Value.Coins);
        ending.Succeed();
        DownloadsChanged?.Invoke();
    }

    private static IEnumerator<Wait> Upgrade(WorkshopNetworkDocument document, WorkshopEnding ending)
    {
        if (!document.NewVersionAvailable)
        {
            ending.Succeed();
            yield break;
        }
        yield return VEPersistent.instance.StartTask(document.DownloadDocumentData());
        if (document is not { Content: { } content, icon: { } icon })
        {
            ending.Fail(document.IsDamaged ? WorkshopResult.Damaged : WorkshopResult.Unreachable);
            yield break;
        }
        // If the player has changed the old copy, it stays, and the new version is installed beside it.
        string? copyId = null;
        WorkshopItem? changed = null;
        var bought = GetWorkshopDocument(WorkshopDocumentSource.Downloaded, document.share_type, document.id);
        if (bought?.Private is { LocalId: { } localId } notes && WorkshopKinds.Of(document.share_type).Find(localId) is { } copy)
        {
            var fingerprint = copy.GetFingerprint();
            yield return Wait.For(fingerprint);
            // If the game was stopped before the list was saved, the copy is the new version already.
            if (IsUnchanged(copy, fingerprint.Result, notes.LocalFingerprint) || fingerprint.Result == content.Fingerprint)
                copyId = localId;
            else
                changed = bought;
        }
        copyId ??= content.ChooseId(document.id);
        if (!Install(content, icon, copyId))
        {
            ending.Fail(WorkshopResult.Unwritable);
            yield break;
        }
        // The changed copy gets a document of its own. Otherwise, it would count as made by the player, who could sell it.
        if (changed != null)
            AddDocument(WorkshopDocumentSource.Downloaded, changed with { Id = Guid.NewGuid().ToString() });
        AddDocument(WorkshopDocumentSource.Downloaded, Describe(document, content, copyId));
        ending.Succeed();
        DownloadsChanged?.Invoke();
    }

    /// <summary>
    /// Whether a bought copy is as it was installed. Earlier versions of the game have stored the time of the last
    /// change for crafted items, and only the first half of the fingerprint for maps.
    /// </summary>
    private static bool IsUnchanged(IWorkshopCreation copy, string fingerprint, string? installed) =>
        installed != null
        && (fingerprint.StartsWith(installed, StringComparison.Ordinal) || installed == WorkshopTime.Format(copy.Updated));

    /// <summary>
    /// Installs the content as one of the player's creations. Maps and owned items are also stored in the player's record.
    /// </summary>
    private static bool Install(IWorkshopContent content, Texture icon, string copyId) =>
        content.Install(icon, copyId) && VEPlayerData.SavePlayerData(force_update: false);

    /// <summary>Creates the list's entry for a bought copy.</summary>
    private static WorkshopItem Describe(WorkshopNetworkDocument document, IWorkshopContent content, string copyId) =>
        document.document with
        {
            Private = (document.document.Private ?? new WorkshopNotes()) with
            {
                LocalId = copyId,
                LocalFingerprint = content.Fingerprint,
            },
        };

    /// <summary>Finishes purchases that were interrupted: owns and pays for complete copies, and deletes half-installed ones.</summary>
    private static void FinishPurchases()
    {
        foreach (var item in _documents[WorkshopDocumentSource.Downloaded].ToArray())
        {
            var (type, copyId) = (Enum.Parse<WorkshopShareType>(item.Type), IdOfCreation(item));
            var copy = WorkshopKinds.Of(type).Find(copyId);
            copy?.Own();
            if (VEPlayerData.Orders.Find(OrderSubject(item)) is not { } order)
                continue;
            if (copy != null)
            {
                Pay(order, order.Coins);
                continue;
            }
            // Keep the order open: the server has credited the author, and
            // won't do so again if the player buys the document later.
            WorkshopKinds.Of(type).DeleteRemains(copyId);
            RemoveDocument(WorkshopDocumentSource.Downloaded, item);
        }
    }

    private static IEnumerator<Wait> RefreshPaid(WorkshopEnding ending)
    {
        var folder = _folder;
        var call = Backend.Table.Workshop.ListPurchasesAsync();
        yield return Wait.For(call);
        if (_folder != folder || call.Result.Value is not { } paid)
            yield break;
        _paid.UnionWith(paid);
        ending.Succeed();
    }

    /// <summary>Takes the price from the player's coins. The order is closed in the same save.</summary>
    private static void Pay(CoinOrder order, int coins)
    {
        VEPlayerData.TryPay(Math.Clamp(coins, 0, VEPlayerData.Coins));
        VEPlayerData.Orders.Close(order);
        VEPlayerData.SavePlayerData(force_update: false);
    }

    /// <summary>
    /// Fetches the document's current listing, after it could not be bought with the price and version that the player saw.
    /// </summary>
    private static IEnumerator<Wait> Refresh(WorkshopNetworkDocument document, WorkshopEnding ending)
    {
        var search = Backend.Table.Workshop.GetAsync(document.share_type_string, document.id);
        yield return Wait.For(search);
        if (search.Result.Value is { } latest)
            document.Refresh(WorkshopNetworkDocument.Filter(latest));
        ending.Fail(WorkshopResult.Changed);
    }

    /// <summary>Returns the subject of the order for a document, which belongs to the server that lists it.</summary>
    private static string OrderSubject(WorkshopItem item) => $"{item.Type}/{item.Id}{AtServer(item.Private?.Server)}";

    private static string AtServer(string? server) => server == null ? "" : $"@{server}";
}
