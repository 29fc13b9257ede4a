namespace Quorvanel;

/// <content>
/// Buying documents. The content is downloaded and validated first; then the author is credited, the copy installed, and the price
/// paid. An order is open from before the first of these steps until after the last. If the game is stopped or the disk is full
/// in between, the copy is paid at the next start if it is complete, and removed otherwise. Then the order stays open, and if the
/// player buys the document again, that is the same purchase.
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

    /// <summary>
    /// Returns what the player has to pay for a document. If the account has bought it before, that is nothing, or what an
    /// interrupted purchase has left to pay.
    /// </summary>
    public static int PriceFor(WorkshopDocument document) => !_paid.Contains(document.id)
        ? document.Price
        : VEPlayerData.Orders.Find(OrderSubject(Mark(document.document)))?.Coins ?? 0;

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

        var order = VEPlayerData.Orders.Open(OrderSubject(Mark(document.document)), PriceFor(document));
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
            ending.Fail(call.Result.Error);
            if (!WorkshopEnding.IsRefusal(call.Result.Error))
                yield break;
            VEPlayerData.Orders.Close(order);
            yield return VEPersistent.instance.StartTask(Refresh(document, ending));
            yield break;
        }
        _paid.Add(document.id);
        order = VEPlayerData.Orders.Confirm(order, call.Result.Value.Coins);

        // Save the price and the list before installing the copy. Otherwise, if the game is stopped, a complete copy could be paid
        // with another price, and a half-installed one would never be found.
        var copyId = content.ChooseId(document.id);
        var copy = Mark(Describe(document, content, copyId));
        if (!VEPlayerData.SavePlayerData(force_update: false) || !AddDocument(WorkshopDocumentSource.Downloaded, copy)
            || !Install(content, icon, copyId))
        {
            TakeBack(copy);
            ending.Fail(WorkshopResult.Unwritable);
            yield break;
        }
        Pay(order);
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
            // Without a document, a new copy would count as made by the player.
            if (copyId != bought?.Private?.LocalId)
                TakeBack(Describe(document, content, copyId));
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
    /// Installs the content as one of the player's creations, and returns whether all of it is on the disk: its files, and what
    /// the player's record says about it.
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

    /// <summary>Finishes purchases that were interrupted: owns and pays for complete copies, and removes the others.</summary>
    private static void FinishPurchases()
    {
        foreach (var item in _documents[WorkshopDocumentSource.Downloaded].ToArray())
        {
            var copy = WorkshopKinds.Of(Enum.Parse<WorkshopShareType>(item.Type)).Find(IdOfCreation(item));
            copy?.Own();
            if (VEPlayerData.Orders.Find(OrderSubject(item)) is not { } order)
                continue;
            if (copy != null)
                Pay(order);
            else
                TakeBack(item);
        }
    }

    /// <summary>
    /// Removes an incomplete copy, which is not paid. Its order stays open: the server has credited the author, and won't do so
    /// again if the player buys the document later.
    /// </summary>
    private static void TakeBack(WorkshopItem item)
    {
        var (kind, copyId) = (WorkshopKinds.Of(Enum.Parse<WorkshopShareType>(item.Type)), IdOfCreation(item));
        kind.Find(copyId)?.Delete();
        kind.DeleteRemains(copyId);
        RemoveDocument(WorkshopDocumentSource.Downloaded, item);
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
    private static void Pay(CoinOrder order)
    {
        VEPlayerData.TryPay(Math.Clamp(order.Coins, 0, VEPlayerData.Coins));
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
