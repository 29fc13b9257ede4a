/*
 * Repeats a workshop operation with a growing number of steps before the kill, until it once ends
 * before the kill comes. KillDuring returns whether that happened, and the loops use this as their
 * end condition. After the restart the tests compare the player's coins, the local copies and the
 * server's listing, and often repeat the operation to show that it can be completed without paying
 * twice. The round counter serves as the number of steps too, so it must grow by one per round.
 * The private helpers at the end share a map, look for a usable copy and query the server.
 */
using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

/// <summary>The game or the server is killed after each step of a shared operation, and then restarted.</summary>
[Collection(GameScene.Name)]
public sealed class KilledWorkshopTests(LocalServer server) : IClassFixture<LocalServer>, IDisposable
{
    /// <summary>
    /// A buyer starts with more than the price, so a purchase never fails for lack of coins and the
    /// expected balance is 100 - 30 = 70.
    /// </summary>
    private const int Price = 30, CoinsBefore = 100;

    private readonly WorkshopPlayers _players = new(server);

    public void Dispose() => _players.Dispose();

    /// <summary>
    /// A new buyer per round first buys for 30 coins, then deletes the copy and gets it again for
    /// nothing, both with a crash after the same number of steps.
    /// </summary>
    [Theory]
    [InlineData(WorkshopShareType.Map, false)]
    [InlineData(WorkshopShareType.Map, true)]
    [InlineData(WorkshopShareType.Skin, false)]
    [InlineData(WorkshopShareType.Weapon, false)]
    [InlineData(WorkshopShareType.Deformation, false)]
    [InlineData(WorkshopShareType.Helmet, false)]
    [InlineData(WorkshopShareType.Artifact, false)]
    [InlineData(WorkshopShareType.Cape, false)]
    public void ABuyerPaysOnceAndOnlyForWhatIsThere(WorkshopShareType type, bool killsServer)
    {
        var author = WorkshopPlayers.NewPlayer();
        _players.Enter(author);
        var id = WorkshopTests.Make(type);
        Assert.Null(_players.Share(type, id, Price));
        var purchases = 0;
        for (var hasEnded = false; !hasEnded;)
        {
            _players.Enter(WorkshopPlayers.NewPlayer());
            VEPlayerData.Coins = CoinsBefore;
            VEPlayerData.SavePlayerData(force_update: true);
            hasEnded = BuyDespiteCrash(CoinsBefore - Price);

            // The second time it is free.
            _players.RunUntil(() => WorkshopManager.PriceFor(_players.Find(type, id)) == 0);
            Assert.True(new WorkshopLocalDocument(
                WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.Downloaded, type, id)!).Delete());
            Assert.False(HasCopy(type, id));
            // The operator &= evaluates its right side even if hasEnded is already false, so the
            // free purchase is tested in every round. The loop ends only when neither of the two
            // purchases was interrupted.
            hasEnded &= BuyDespiteCrash(CoinsBefore - Price);
            purchases++;
        }
        _players.Enter(author);
        // Only the paid purchase of a round counts for the author: four rounds make 4 purchases
        // and 120 coins, although eight were made.
        Assert.Equal(new AuthorSummary(0, purchases, purchases * Price), LoadSummary());
        // At least three rounds mean that purchases were interrupted after 0 and after 1 steps.
        // The upper limit catches an operation that takes far more steps than expected.
        Assert.InRange(purchases, 3, 50);

        // Called with 70 both times: the first call goes from 100 to 70 coins, the second stays at
        // 70 because the document is already paid for.
        bool BuyDespiteCrash(int coinsAfter)
        {
            var coinsBefore = VEPlayerData.Coins;
            var document = _players.Find(type, id);
            var hasEnded = _players.KillDuring(
                finished => WorkshopManager.PurchaseDocument(document, finished), purchases, killsServer);

            // Right after the restart, coins and copy must agree: either the copy is there and
            // paid for, or neither has happened.
            Assert.Equal(HasCopy(type, id) ? coinsAfter : coinsBefore, VEPlayerData.Coins);
            document = _players.Find(type, id);
            // The price is not known at once after a restart. Without a copy, wait until it is the
            // expected one, 30 in the first call and 0 in the second, before buying again.
            _players.RunUntil(() => HasCopy(type, id) || WorkshopManager.PriceFor(document) == coinsBefore - coinsAfter);
            Assert.Null(_players.Do(finished => WorkshopManager.PurchaseDocument(document, finished)));
            // Another restart loads the player from disk, so the last check covers what was saved
            // and not only what was in memory.
            _players.Restart(Authentication.SessionId);
            Assert.Equal((coinsAfter, true), (VEPlayerData.Coins, HasCopy(type, id)));
            return hasEnded;
        }
    }

    /// <summary>
    /// Rebuilds the state in which an order is open but its coins are not yet taken. If the map is
    /// listed in the player's record, the next start takes the 30 coins; if not, the coins stay at
    /// 100 and the map's file is removed.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APurchaseInterruptedByACrashIsPaidOrRemovedAtTheNextStart(bool isListed)
    {
        var id = ShareMap(WorkshopPlayers.NewPlayer());
        _players.Enter(WorkshopPlayers.NewPlayer());
        VEPlayerData.Coins = CoinsBefore;
        Assert.Null(_players.Do(finished =>
            WorkshopManager.PurchaseDocument(_players.Find(WorkshopShareType.Map, id), finished)));

        // Restores the player's record as of before its last save, or as of before the map was listed in it.
        var copy = ThirdPartyMapsManager.GetMap(
            WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.Downloaded, WorkshopShareType.Map, id)!.Private!.LocalId!)!;
        if (!isListed)
            VEPlayerData.RemoveMap(copy.data.id);
        VEPlayerData.Coins = CoinsBefore;
        // The order names its document as type and id, joined by a slash. It is saved together
        // with the old balance, so the restart finds both.
        VEPlayerData.Orders.Open($"{WorkshopShareType.Map}/{id}", Price);
        VEPlayerData.SavePlayerData(force_update: true);

        // The second start must change nothing more: an order that was settled twice would leave
        // 40 coins.
        for (var start = 0; start < 2; start++)
        {
            _players.Restart(Authentication.SessionId);
            Assert.Equal(isListed ? CoinsBefore - Price : CoinsBefore, VEPlayerData.Coins);
            Assert.Equal((isListed, isListed), (HasCopy(WorkshopShareType.Map, id), File.Exists(copy.DataPath)));
        }
    }

    /// <summary>
    /// Restarts the game in the middle of a deletion, when the player has confirmed it but the copy
    /// is not yet gone. Even then the game must know which document the copy came from, or the
    /// player could pass it off as their own.
    /// </summary>
    [Fact]
    public void ACopyBelongsToItsAuthorUntilItIsDeleted()
    {
        var id = ShareMap(WorkshopPlayers.NewPlayer());
        _players.Enter(WorkshopPlayers.NewPlayer());
        VEPlayerData.Coins = CoinsBefore;
        Assert.Null(_players.Do(finished =>
            WorkshopManager.PurchaseDocument(_players.Find(WorkshopShareType.Map, id), finished)));
        var copy = WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.Downloaded, WorkshopShareType.Map, id)!.Private!.LocalId;

        // Starts as true, so the test also fails if the callback is never run.
        var isOwn = true;
        ShareGuard.AskToDelete(WorkshopShareType.Map, copy, "delete_map_warning", () =>
        {
            _players.Restart(Authentication.SessionId);
            isOwn = WorkshopManager.GetDocumentOfCopy(WorkshopShareType.Map, copy) == null;
        });
        // Answers the question with yes, which runs the callback above. Only after that may the
        // link between copy and document be gone.
        PanelsManager.GetUIPanel<PanelPopupYesNo>().OnButtonYes!();

        Assert.False(isOwn);
        Assert.Null(WorkshopManager.GetDocumentOfCopy(WorkshopShareType.Map, copy));
    }

    /// <summary>
    /// Every round a new buyer brings the author 30 coins, and their withdrawal is interrupted one
    /// step later than in the round before.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EarningsArePaidOnce(bool killsServer)
    {
        var author = WorkshopPlayers.NewPlayer();
        var id = ShareMap(author);
        var withdrawals = 0;
        for (var hasEnded = false; !hasEnded;)
        {
            _players.Enter(WorkshopPlayers.NewPlayer());
            VEPlayerData.Coins = CoinsBefore;
            Assert.Null(_players.Do(finished =>
                WorkshopManager.PurchaseDocument(_players.Find(WorkshopShareType.Map, id), finished)));
            _players.Enter(author);

            // The old value of withdrawals is the number of steps, and the increased one is the
            // number of payments expected below: the first round kills after 0 steps and expects
            // 30 coins.
            hasEnded = _players.KillDuring(
                finished => WorkshopManager.WithdrawEarnings(Price, finished), withdrawals++, killsServer);

            // Coins that are still on the server were not withdrawn before the crash, so the
            // author asks again. If none are left, the interrupted withdrawal must already have
            // reached the player, which the next check shows.
            if (LoadSummary().Coins > 0)
                Assert.Null(_players.Do(finished => WorkshopManager.WithdrawEarnings(Price, finished)));
            _players.Restart(author);
            Assert.Equal((withdrawals * Price, 0), (VEPlayerData.Coins, LoadSummary().Coins));
        }
        Assert.InRange(withdrawals, 2, 50);
    }

    [Fact]
    public void AWithdrawalThatAnOlderVersionBeganIsFinished()
    {
        var author = WorkshopPlayers.NewPlayer();
        var id = ShareMap(author);
        _players.Enter(WorkshopPlayers.NewPlayer());
        VEPlayerData.Coins = CoinsBefore;
        Assert.Null(_players.Do(finished =>
            WorkshopManager.PurchaseDocument(_players.Find(WorkshopShareType.Map, id), finished)));
        _players.Enter(author);
        Preferences.Set("last_server", "home");
        VEPlayerData.Orders.Open("earnings", Price);

        // The order of the two values matters: loading the summary is what completes the open
        // order, so the player's coins must be read after it.
        Assert.Equal((0, Price), (LoadSummary().Coins, VEPlayerData.Coins));
    }

    /// <summary>
    /// Sharing is interrupted at a later step each round, with a new map. A map may be missing from
    /// the listing afterwards, but if it is listed, another player must be able to load its icon
    /// and buy it.
    /// </summary>
    [Fact]
    public void ListedDocumentsHaveTheirContent()
    {
        var (author, reader) = (WorkshopPlayers.NewPlayer(), WorkshopPlayers.NewPlayer());
        _players.Enter(author);
        var steps = 0;
        for (var hasEnded = false; !hasEnded;)
        {
            _players.Enter(author);
            var map = ThirdPartyMapsManager.CreateMap(DayTimeButton.Day, GameIds.Home, 20, 20, "Meadow")!.data;
            var document = WorkshopManager.CreateDocumentForSharing(WorkshopShareType.Map, map.id, map.updated);
            document.Name = "Mine";

            hasEnded = _players.KillDuring(finished => WorkshopManager.ShareDocument(document, finished), steps++);

            _players.Enter(reader);
            VEPlayerData.Coins = CoinsBefore;
            WorkshopNetworkDocument? listed = null;
            Assert.Null(_players.Do(finished => WorkshopManager.FindDocument(WorkshopShareType.Map, map.id, (result, found) =>
            {
                listed = found;
                finished(result);
            })));
            // The crash came before the map was listed. That is a valid outcome, and the next
            // round goes one step further.
            if (listed == null)
                continue;
            _players.RunUntil(() => listed.IsIconAndMetaReady);
            Assert.Null(_players.Do(finished => WorkshopManager.PurchaseDocument(listed, finished)));

            _players.Enter(author);
            // The author's game may have been killed before it heard that the sharing succeeded,
            // so it has to learn this after the restart.
            _players.RunUntil(() => IsKnownAsShared(map.id));
        }
        Assert.InRange(steps, 4, 50);
    }

    /// <summary>
    /// Interrupts first an update and then a removal, both after the same number of steps. The
    /// result of the first is ignored, since only a removal that ends in time finishes the loop.
    /// </summary>
    [Fact]
    public void TheAuthorKnowsWhatIsListed()
    {
        var author = WorkshopPlayers.NewPlayer();
        var steps = 0;
        for (var hasEnded = false; !hasEnded;)
        {
            var id = ShareMap(author);
            var shared = new WorkshopLocalDocument(
                WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.LocalSharing, WorkshopShareType.Map, id)!);
            _players.KillDuring(finished => WorkshopManager.UpdateDocument(shared, "Better", "", Price, finished), steps);
            ExpectSameAsListed(id);

            // Read again, because the update may have given the document a new name and version,
            // and the restart has reloaded the list.
            shared = new WorkshopLocalDocument(
                WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.LocalSharing, WorkshopShareType.Map, id)!);
            hasEnded = _players.KillDuring(finished => WorkshopManager.UnShareDocument(shared.document, finished), steps++);
            ExpectSameAsListed(id);
        }
        Assert.InRange(steps, 2, 50);
    }

    private static bool IsKnownAsShared(string id) =>
        WorkshopManager.ExistWorkshopDocument(WorkshopDocumentSource.LocalSharing, WorkshopShareType.Map, id);

    /// <summary>
    /// A copy counts only if the document names a local id, the thing with that id exists and, for
    /// a map, its data file can be read. A half-installed map is therefore no copy.
    /// </summary>
    private static bool HasCopy(WorkshopShareType type, string documentId) =>
        WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.Downloaded, type, documentId)?.Private?.LocalId is { } localId
        && WorkshopKinds.Of(type).Find(localId) is { } copy
        && (type != WorkshopShareType.Map || RecordFile.Read<Map>(ThirdPartyMapsManager.GetMap(localId)!.DataPath) != null);

    /// <summary>
    /// Waits until no document is unconfirmed, then compares the author's list with the server's.
    /// After a removal both are null, which counts as equal too.
    /// </summary>
    private void ExpectSameAsListed(string id)
    {
        _players.RunUntil(() => WorkshopManager.GetTotalDocumentsCount(WorkshopDocumentSource.Unconfirmed) == 0);
        WorkshopNetworkDocument? listed = null;
        Assert.Null(_players.Do(finished => WorkshopManager.FindDocument(WorkshopShareType.Map, id, (result, found) =>
        {
            listed = found;
            finished(result);
        })));
        var known = WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.LocalSharing, WorkshopShareType.Map, id);
        Assert.Equal((listed?.Name, listed?.Version), (known?.Public.Name, known?.Public.Version));
    }

    private string ShareMap(string author)
    {
        _players.Enter(author);
        var map = ThirdPartyMapsManager.CreateMap(DayTimeButton.Day, GameIds.Home, 20, 20, "Meadow")!.data.id;
        Assert.Null(_players.Share(WorkshopShareType.Map, map, Price));
        return map;
    }

    /// <summary>
    /// Asks the server about the player who is logged in now, so the author must be entered first.
    /// </summary>
    private AuthorSummary LoadSummary()
    {
        AuthorSummary? summary = null;
        Assert.Null(_players.Do(finished => WorkshopManager.LoadSummary(Authentication.SessionId, (result, loaded) =>
        {
            summary = loaded;
            finished(result);
        })));
        return summary!;
    }
}
