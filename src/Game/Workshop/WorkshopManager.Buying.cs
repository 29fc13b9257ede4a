namespace Quorvanel;

/// <content>
/// Buying. The content is fetched and checked first; then the author is credited, the copy installed, and the price taken.
/// A game that is stopped on the way goes on from its open order, so that nobody pays twice or for nothing.
/// </content>
public static partial class WorkshopManager
{
    /// <summary>Buys a document for its price, and installs it beside what the player has.</summary>
    public static void PurchaseDocument(WorkshopNetworkDocument document, Action<WorkshopResult> finished) =>
        RunInTurn(ending => Purchase(document, ending), finished);

    /// <summary>Replaces a bought copy by the author's newer version, for nothing. A copy that the player changed stays.</summary>
    public static void UpgradeDocument(WorkshopNetworkDocument document, Action<WorkshopResult> finished) =>
        RunInTurn(ending => Upgrade(document, ending), finished);

    private static IEnumerator<Wait> Purchase(WorkshopNetworkDocument document, WorkshopEnding ending)
    {
        if (ExistWorkshopDocument(WorkshopDocumentSource.Downloaded, document.share_type, document.id))
        {
            ending.Succeed();
            yield break;
        }
        if (VEPlayerData.Coins < document.Price)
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

        var order = VEPlayerData.Orders.Open(OrderSubject(document.document), document.Price);
        if (!VEPlayerData.SavePlayerData(force_update: false))
        {
            ending.Fail(WorkshopResult.Unreadable);
            yield break;
        }
        var call = CloudTableManager.Client.Workshop.PurchaseAsync(new DocumentPurchase(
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

        if (!Install(document, content, icon, replaced: null))
        {
            ending.Fail(WorkshopResult.Unreadable);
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
        // What the player has worked on since is the player's own, and stays.
        string? replaced = null;
        var notes = GetWorkshopDocument(WorkshopDocumentSource.Downloaded, document.share_type, document.id)?.Private;
        if (notes?.LocalId is { } localId && WorkshopKinds.Of(document.share_type).Find(localId) is { } copy)
        {
            var fingerprint = copy.GetFingerprint();
            yield return Wait.For(fingerprint);
            replaced = fingerprint.Result == notes.LocalFingerprint ? localId : null;
        }
        if (!Install(document, content, icon, replaced))
        {
            ending.Fail(WorkshopResult.Unreadable);
            yield break;
        }
        ending.Succeed();
        DownloadsChanged?.Invoke();
    }

    /// <summary>Puts the content among the player's things and its document into the list of bought ones.</summary>
    /// <param name="replaced">The id of the copy whose place it takes.</param>
    private static bool Install(WorkshopNetworkDocument document, IWorkshopContent content, Texture icon, string? replaced)
    {
        if (content.Install(icon, document.id, replaced) is not { } localId)
            return false;
        // The entry of a map and what is owned lie in the player's record: they are safe before the list names the copy.
        VEPlayerData.SavePlayerData(force_update: false);
        var notes = (document.document.Private ?? new WorkshopNotes()) with
        {
            LocalId = localId,
            LocalFingerprint = content.Fingerprint,
        };
        AddDocument(WorkshopDocumentSource.Downloaded, document.document with { Private = notes });
        return true;
    }

    /// <summary>Takes the price. The order ends in the same save.</summary>
    private static void Pay(CoinOrder order, int coins)
    {
        VEPlayerData.TryPay(Math.Clamp(coins, 0, VEPlayerData.Coins));
        VEPlayerData.Orders.Close(order);
        VEPlayerData.SavePlayerData(force_update: false);
    }

    /// <summary>The task that finds out why a document can't be bought as the player saw it.</summary>
    private static IEnumerator<Wait> Refresh(WorkshopNetworkDocument document, WorkshopEnding ending)
    {
        var search = CloudTableManager.Client.Workshop.GetAsync(document.share_type_string, document.id);
        yield return Wait.For(search);
        if (search.Result.Value is { } latest)
            document.Refresh(WorkshopNetworkDocument.Filter(latest));
        ending.Fail(WorkshopResult.Changed);
    }

    private static string OrderSubject(WorkshopItem item) => $"{item.Type}/{item.Id}";
}
