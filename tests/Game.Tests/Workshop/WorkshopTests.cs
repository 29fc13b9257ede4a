/*
 * Plays authors and buyers in turn on one machine against a local server, to check what a shared
 * document becomes on both sides. A typical test makes a thing with Make, shares it, enters
 * another player who finds and buys it, and compares the two sides through Content. Change gives a
 * thing new content and a later time, while Visit and Save store it again as an editor would. The
 * type-specific branches sit in these helpers, so the same test runs for maps, skins and crafted
 * items. Other tests cover the workshop panel, several servers, and failures such as an unwritable
 * save.
 */
using System.Collections.Concurrent;
using System.Diagnostics.Tracing;
using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class WorkshopTests(LocalServer server) : IClassFixture<LocalServer>, IDisposable
{
    /// <summary>
    /// Shared by the tests of this class and only ever increased. Added as minutes to the present
    /// time, it makes a change newer than the one before, even if both happen within a second.
    /// </summary>
    private static int _changes;

    private readonly WorkshopPlayers _players = new(server);

    public void Dispose() => _players.Dispose();

    /// <summary>
    /// Follows one document through its life: sold for 30, changed by the author, upgraded by the
    /// buyer at no cost, deleted, and fetched again with no coins left.
    /// </summary>
    [Theory]
    [InlineData(WorkshopShareType.Map)]
    [InlineData(WorkshopShareType.Skin)]
    [InlineData(WorkshopShareType.Weapon)]
    [InlineData(WorkshopShareType.Helmet)]
    [InlineData(WorkshopShareType.Artifact)]
    [InlineData(WorkshopShareType.Cape)]
    [InlineData(WorkshopShareType.Deformation)]
    public void ASharedDocumentCanBeBoughtAndUpgradedForFree(WorkshopShareType type)
    {
        var (author, buyer) = (WorkshopPlayers.NewPlayer(), WorkshopPlayers.NewPlayer());
        _players.Enter(author);
        var id = Make(type);
        Assert.Null(_players.Share(type, id, price: 30));
        // The buyer's copy of a map carries the name it was sold under, "Mine", and not "Meadow",
        // so the expected content is built with that name.
        var made = Content(type, id, name: "Mine");

        _players.Enter(buyer);
        VEPlayerData.Coins = 100;
        var document = _players.Find(type, id);
        Assert.Equal(("Mine", "As good as new", 30), (document.Name, document.Description, document.Price));
        Assert.Null(_players.Do(finished => WorkshopManager.PurchaseDocument(document, finished)));
        // Reloads the buyer from disk, so coins and copy are checked as they were saved.
        _players.Restart(buyer);
        var copy = WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.Downloaded, type, id)!.Private!.LocalId!;
        Assert.Equal(70, VEPlayerData.Coins);
        Assert.Equal(made, Content(type, copy));
        Assert.Equal("no_second_share", _players.Share(type, copy));

        _players.Enter(author);
        // Moves the thing's time past the shared version, which is what HasNewVersion has to
        // notice.
        Change(type, id);
        var shared = new WorkshopLocalDocument(
            WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.LocalSharing, type, id)!);
        Assert.True(shared.HasNewVersion());
        Assert.Null(_players.Do(finished => WorkshopManager.UpdateDocument(shared, "Better", "New", 40, finished)));
        var changed = Content(type, id, name: "Better");
        Assert.NotEqual(made, changed);

        _players.Enter(buyer);
        // Merely visiting a copy saves it with a later time. This must not count as a change of
        // the buyer's own, so the upgrade below has to replace the content under the same local
        // id.
        Visit(type, copy);
        document = _players.Find(type, id);
        Assert.True(document.NewVersionAvailable);
        Assert.Null(_players.Do(finished => WorkshopManager.UpgradeDocument(document, finished)));
        _players.Restart(buyer);
        Assert.Equal(70, VEPlayerData.Coins);
        Assert.Equal(changed, Content(type, copy));
        Assert.False(_players.Find(type, id).NewVersionAvailable);

        // Who has bought it once gets it again for free.
        VEPlayerData.Coins = 0;
        Assert.True(new WorkshopLocalDocument(
            WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.Downloaded, type, id)!).Delete());
        var again = _players.Find(type, id);
        // The game learns only some time after finding the document that this player has paid for
        // it. Buying before that would ask for the full price, which a player with 0 coins does
        // not have.
        _players.RunUntil(() => WorkshopManager.PriceFor(again) == 0);
        Assert.Null(_players.Do(finished => WorkshopManager.PurchaseDocument(again, finished)));
        // The repeated purchase costs nothing and leaves the download count at 1.
        Assert.Equal((0, 1), (VEPlayerData.Coins, _players.Find(type, id).Download));
    }

    /// <summary>
    /// The same document is known on two servers with different version times. Restarting on one of
    /// them must not mix up the two entries.
    /// </summary>
    [Fact]
    public void AnUpdateOnOneServerLeavesTheOthersWithTheOldVersion()
    {
        Preferences.Set("last_server", "home");
        var author = WorkshopPlayers.NewPlayer();
        _players.Enter(author);
        var id = Make(WorkshopShareType.Weapon);
        Assert.Null(_players.Share(WorkshopShareType.Weapon, id));
        var shared = Shared();

        Preferences.Set("last_server", "abroad");
        // Adds the entry of the second server under the same id, with a version time that differs
        // from the one at home, so a mix-up would show in the final comparison.
        WorkshopManager.AddDocument(
            WorkshopDocumentSource.LocalSharing, shared with { Private = shared.Private! with { VersionTime = "later" } });
        Preferences.Set("last_server", "home");
        // Each start moves the documents of the present server to the end of the list.
        for (var start = 0; start < 2; start++)
        {
            // The wait lets the documents arrive from the server before the list is saved. Two
            // rounds are needed so that the entry at home is moved and written more than once.
            _players.Restart(author);
            _players.Scene.Run(1);
            WorkshopManager.SaveDocuments(WorkshopDocumentSource.LocalSharing);
        }

        Assert.Equal(shared.Private.VersionTime, Shared().Private!.VersionTime);

        // Reads the entry anew on every call, so the last check sees the list after the restarts
        // and not the record kept in the outer variable.
        WorkshopItem Shared() =>
            WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.LocalSharing, WorkshopShareType.Weapon, id)!;
    }

    /// <summary>
    /// Deleting the player's folder leaves the same state as a first login on another machine: the
    /// account exists, but nothing is stored locally.
    /// </summary>
    [Fact]
    public void ThePriceCanBeChangedOnAnotherComputer()
    {
        var author = WorkshopPlayers.NewPlayer();
        _players.Enter(author);
        var id = Make(WorkshopShareType.Weapon);
        Assert.Null(_players.Share(WorkshopShareType.Weapon, id));

        // The order matters: the player is dropped from memory and pending writes are finished
        // first, so that nothing puts files back into the folder after it is deleted.
        VEPlayerData.ForgetPlayerData();
        AtomicFile.Finish();
        Directory.Delete(VEPlayerData.SessionPath, recursive: true);
        _players.Restart(author);
        // With the folder gone, the list of shared documents can only come from the server, some
        // time after the login.
        _players.RunUntil(() => WorkshopManager.GetTotalDocumentsCount(WorkshopDocumentSource.LocalSharing) > 0);
        var shared = new WorkshopLocalDocument(WorkshopManager.GetDocuments(WorkshopDocumentSource.LocalSharing)[0]);
        Assert.Null(_players.Do(finished =>
            WorkshopManager.UpdateDocument(shared, shared.Name, shared.Description, 40, finished)));

        _players.Enter(WorkshopPlayers.NewPlayer());
        var listed = _players.Find(WorkshopShareType.Weapon, id);
        // The description was not known locally either, so it must have survived the round trip
        // through the server.
        Assert.Equal((40, "As good as new"), (listed.Price, listed.Description));
    }

    /// <summary>
    /// A buyer's own changes are kept when the document is installed again: the changed copy stays
    /// as it is, and a second copy appears as the author made it.
    /// </summary>
    [Theory]
    [InlineData(WorkshopShareType.Map)]
    [InlineData(WorkshopShareType.Artifact)]
    [InlineData(WorkshopShareType.Deformation)]
    public void WhatABuyerChangesStaysAndTheDocumentIsAsItWasSold(WorkshopShareType type)
    {
        var author = WorkshopPlayers.NewPlayer();
        _players.Enter(author);
        var id = Make(type);
        Assert.Null(_players.Share(type, id));
        var made = Content(type, id, name: "Mine");

        var buyer = WorkshopPlayers.NewPlayer();
        _players.Enter(buyer);
        VEPlayerData.Coins = 1000;
        var document = _players.Find(type, id);
        Assert.Null(_players.Do(finished => WorkshopManager.PurchaseDocument(document, finished)));
        var copy = WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.Downloaded, type, id)!.Private!.LocalId!;
        // GetMap finds something only for a map, which is changed by renaming alone. Its file
        // stays the same, but Content includes the name, so the two still differ.
        if (ThirdPartyMapsManager.GetMap(copy) is { } map)
            ThirdPartyMapsManager.ChangeMap(map, map.data.game, "My own name", map.data.day_night);
        else
            Change(type, copy);
        var changed = Content(type, copy);
        Assert.NotEqual(made, changed);

        // Installed beside the changed copy, the same document is as the author has made it.
        var sold = WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.Downloaded, type, id)!;
        // Version 0 makes the installed document look older than the listed one, so that
        // UpgradeDocument has something to do although the author has published nothing new.
        WorkshopManager.AddDocument(
            WorkshopDocumentSource.Downloaded, sold with { Public = sold.Public with { Version = 0 } });
        // On a full disk, no copy without a document is left, which the player could share.
        _players.Scene.ExpectError("could not be written");
        var (count, record) = (Count(type), Path.Combine(VEPlayerData.SessionPath, "data.dat"));
        // A folder under the name of the unfinished file blocks the saving of the player's record,
        // which has the same effect as a full disk.
        var obstacle = Directory.CreateDirectory(AtomicFile.UnfinishedPath(record));
        Assert.Equal("save_unwritable", _players.Do(finished => WorkshopManager.UpgradeDocument(document, finished)));
        // The copy that was already installed when the save failed must be taken back, so the
        // count is the same as before.
        Assert.Equal(count, Count(type));
        obstacle.Delete();
        Assert.Null(_players.Do(finished => WorkshopManager.UpgradeDocument(document, finished)));
        var second = WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.Downloaded, type, id)!.Private!.LocalId!;
        // After the obstacle is gone the same call succeeds. The first copy keeps the buyer's
        // change, and the document now points to a second one with the original content.
        Assert.Equal((changed, made), (Content(type, copy), Content(type, second)));
        // The changed copy is no longer the one its document points to, yet it still may not be
        // shared as the buyer's own work.
        Assert.Equal("no_second_share", _players.Share(type, copy));
    }

    /// <summary>
    /// A map holds the author's piece of furniture. A buyer's changed copy of it must not be taken
    /// for a newer version of the same piece, so refreshing the map finds nothing to replace.
    /// </summary>
    [Fact]
    public void FurnitureThatABuyerChangesDoesNotReplaceTheAuthorsInAMap()
    {
        _players.Enter(WorkshopPlayers.NewPlayer());
        var id = Make(WorkshopShareType.Artifact);
        Assert.Null(_players.Share(WorkshopShareType.Artifact, id));
        var map = new Map();
        Assert.True(map.CheckAndAddArtifactData(ItemArtifactsManager.GetArtifact(id)!.Artifact.data));

        _players.Enter(WorkshopPlayers.NewPlayer());
        VEPlayerData.Coins = 1000;
        var document = _players.Find(WorkshopShareType.Artifact, id);
        Assert.Null(_players.Do(finished => WorkshopManager.PurchaseDocument(document, finished)));
        // The buyer is a new player, so the bought artifact is the only one there, and its own
        // record id is the one to change.
        Change(WorkshopShareType.Artifact, Assert.Single(ItemArtifactsManager.Artifacts).RecordId!);

        Assert.False(map.RefreshArtifacts());
    }

    /// <summary>
    /// A new player has earned nothing, so a withdrawal of 10 is refused by the server. The error
    /// must say that the coins were collected, and the balance must stay at 0.
    /// </summary>
    [Fact]
    public void EarningsThatWereCollectedElsewhereAreNoLostConnection()
    {
        _players.Enter(WorkshopPlayers.NewPlayer());
        Assert.Equal("ws_collected", _players.Do(finished => WorkshopManager.WithdrawEarnings(10, finished)));
        Assert.Equal(0, VEPlayerData.Coins);
    }

    /// <summary>
    /// The same skin is saved a second time under a name with spaces, Cyrillic letters and a number
    /// sign. Only that one is shared, so the lookup must tell the two names apart although their
    /// pictures are equal.
    /// </summary>
    [Fact]
    public void ASkinIsSharedWhateverItsFileIsCalled()
    {
        var author = WorkshopPlayers.NewPlayer();
        _players.Enter(author);
        var id = Make(WorkshopShareType.Skin);
        var skin = ItemSkinsManager.GetSkinFromLocal(ItemSkin.PlayerKind, id)!.skin;
        const string name = "Мой скин №1";
        Assert.NotNull(ItemSkinsManager.AddSkinCustomized(ItemSkin.PlayerKind, skin, name));
        Assert.Null(_players.Share(WorkshopShareType.Skin, name, price: 30));
        Assert.NotNull(WorkshopManager.GetSharedDocument(WorkshopShareType.Skin, name));
        Assert.Null(WorkshopManager.GetSharedDocument(WorkshopShareType.Skin, id));
    }

    /// <summary>
    /// Of four capes, "green" matches "Green" and "Dark green", whatever the case of the letters.
    /// The icons of the other two must not be requested.
    /// </summary>
    [Fact]
    public void ASearchByNameOnlyDownloadsTheIconsOfWhatItFinds()
    {
        _players.Enter(WorkshopPlayers.NewPlayer());
        foreach (var each in (string[])["Red", "Green", "Blue", "Dark green"])
            Assert.Null(_players.Share(WorkshopShareType.Cape, Make(WorkshopShareType.Cape), name: each));
        _players.Enter(WorkshopPlayers.NewPlayer());
        // Starts to listen before the workshop panel is opened, so a request for an unfiltered
        // list would be noticed too.
        using var downloads = new IconDownloads();

        var workshop = PanelsManager.ShowUIPanel<PanelWorkshop>();
        workshop.HighlightButton(1);
        var tab = workshop.GameObject.GetComponentsBelow<PanelWorkshopTabOnline>().Single().GameObject;
        // Chooses the type as a player does: opens the chooser, clicks the box around the
        // translated label and confirms with the only button.
        tab.GetComponentsBelow<Button>().Single(button => button.GameObject.Name == "ShareType").Click();
        var types = PanelsManager.GetUIPanel<PanelWorkshopShareType>().GameObject;
        types.GetComponentsBelow<Label>().Single(label => label.Text == VELocalization.Get("share_type_6"))
            .GameObject.GetComponentInParents<TouchBox>()!.Click();
        types.GetComponentsBelow<Button>().Single().Click();
        var name = tab.GetComponentsBelow<TextInput>().Single();
        // Text goes to the input that has the focus, so it is set before typing. It is taken away
        // again before the results are awaited.
        _players.Scene.RunFrame(() => Focus.Set(name));
        _players.Scene.Type("green");
        _players.Scene.RunFrame(() => Focus.Set(null));
        var cards = tab.GetComponentsBelow<WorkshopCard>().ToArray();
        WorkshopDocument[] found = [];
        _players.RunUntil(() =>
        {
            // Cards that are hidden or still waiting are skipped, since they show no result yet.
            // Two finished cards end the wait.
            found = [.. cards.Where(card => card is { active: true, IsWaiting: false }).Select(card => card.Document!)];
            return found.Length == 2;
        });

        Assert.Equal(["Dark green", "Green"], found.Select(document => document.Name).Order());
        // Sorted lists are compared and not sets, so an icon that was requested twice would fail
        // the test as well.
        Assert.Equal(found.Select(document => document.id).Order(), downloads.DocumentIds.Order());
    }

    /// <summary>
    /// A row is loaded while the price is 30, and then the author raises it to 40. Using the old
    /// row afterwards must yield the newer price and not overwrite it.
    /// </summary>
    [Fact]
    public void ARowThatWasLoadedEarlierDoesNotBringBackAnOldPrice()
    {
        const WorkshopShareType type = WorkshopShareType.Cape;
        _players.Enter(WorkshopPlayers.NewPlayer());
        var id = Make(type);
        Assert.Null(_players.Share(type, id, price: 30));
        IReadOnlyList<InfiniteListCellData>? rows = null;
        _players.Scene.Finish(
            WorkshopManager.SearchDocuments(5, type, WorkshopSortType.Latest).LoadNextPage(page => rows = page));
        var shared = new WorkshopLocalDocument(
            WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.LocalSharing, type, id)!);
        Assert.Null(_players.Do(finished => WorkshopManager.UpdateDocument(shared, "Mine", "", 40, finished)));
        Assert.Equal(40, _players.Find(type, id).Price);

        Assert.Equal(40, rows!.Cast<WorkshopRow>().Select(row => row.LoadDocument()).Single(row => row.id == id).Price);
    }

    /// <summary>Saves a thing without changes, as leaving a map or an editor does.</summary>
    private static void Visit(WorkshopShareType type, string id)
    {
        // Except for maps, saving with a later time is all that a visit does.
        if (type != WorkshopShareType.Map)
        {
            Save(type, id, DateTime.Now.AddMinutes(++_changes));
            return;
        }
        var meta = ThirdPartyMapsManager.GetMap(id)!;
        var map = RecordFile.Read<Map>(meta.DataPath)!;
        // A visit to a map moves the spawn position and so changes the bytes of the file, but it
        // is not an edit by the player. An upgrade may still replace such a map.
        map.spawnPosition += System.Numerics.Vector3.One;
        RecordFile.Write(meta.DataPath, map);
        meta.data.updated = DateTime.Now;
    }

    /// <summary>Lets the player create something of a type, and returns its id.</summary>
    internal static string Make(WorkshopShareType type)
    {
        // Maps and skins are ready once created. The crafted items below are passed through Change
        // first, so they are returned with a coloured block and an update time of their own.
        if (type == WorkshopShareType.Map)
            return ThirdPartyMapsManager.CreateMap(DayTimeButton.Day, GameIds.Home, 20, 20, "Meadow")!.data.id;
        if (type == WorkshopShareType.Skin)
            return ItemSkinsManager.AddSkinCustomized(ItemSkin.PlayerKind, PanelCraftSkinUtils.CreateBlankSkin())!.name;
        IOwnCraftedItem item = type switch
        {
            WorkshopShareType.Weapon => ItemWeaponsManager.CreateWeaponCrafted(),
            WorkshopShareType.Helmet => ItemCraftedArmorsManager.CreateHelmetCrafted(),
            WorkshopShareType.Artifact => ItemArtifactsManager.CreateArtifact(1, 1, 1),
            WorkshopShareType.Cape => ItemCraftedCapesManager.CreateCapeCrafted(),
            _ => ItemDeformationsManager.CreateDeformation(is_4_legs: false),
        };
        Change(type, item.RecordId!);
        return item.RecordId!;
    }

    /// <summary>
    /// Counts the things of the player who is logged in. It expects a map, an artifact or a
    /// deformation, since any other type would be counted as the last.
    /// </summary>
    private static int Count(WorkshopShareType type) => type switch
    {
        WorkshopShareType.Map => ThirdPartyMapsManager.GetMapsCount(GameIds.Home),
        WorkshopShareType.Artifact => ItemArtifactsManager.Artifacts.Count,
        _ => ItemDeformationsManager.Deformations3rd.Count,
    };

    /// <summary>Changes a shared thing, one minute after the last change.</summary>
    private static void Change(WorkshopShareType type, string id)
    {
        var later = DateTime.Now.AddMinutes(++_changes);
        if (type == WorkshopShareType.Map)
        {
            var meta = ThirdPartyMapsManager.GetMap(id)!;
            var map = RecordFile.Read<Map>(meta.DataPath)!;
            // Always sets the same block, so a second change to the same map would differ in its
            // time only.
            map.SetBlock(new Vector3i(5, 5, 5), new DataBlock(BlockId.Stone));
            RecordFile.Write(meta.DataPath, map);
            meta.data.updated = later;
            return;
        }
        if (type == WorkshopShareType.Skin)
        {
            // A skin takes its time from the moment it is saved, so the computed later time is not
            // used for it.
            var skin = (ItemSkinCustomized)ItemSkinsManager.GetSkinFromLocal(ItemSkin.PlayerKind, id)!;
            PanelCraftSkinUtils.FillBodyPart(skin.skin, BodyPartEnum.Head, new Color32(9, 8, 7, 255));
            // Versions are distinguished by their time in seconds.
            Thread.Sleep(1100);
            skin.SaveSkinToDisk();
            return;
        }
        var thing = WorkshopKinds.Of(type).Find(id)!;
        // A deformation has no single model, so its head stands in for the whole body.
        var data = thing.Model ?? thing.Body!.DeformationData.body_parts[BodyPartEnum.Head];
        // Climbs from the origin to the first blank place, so repeated changes stack up: if the
        // origin and the place above it are filled, the new block goes two above the origin. Every
        // call thus adds to the pixel count, which Content compares.
        var free = Vector3i.zero;
        while (!data.IsBlank(free))
            free += Vector3i.up;
        data.AddBlock(free, new Color(1, 0.5f, 0.25f));
        Save(type, id, later);
    }

    /// <summary>Saves a skin or a crafted item, as its editor does when it closes.</summary>
    private static void Save(WorkshopShareType type, string id, DateTime time)
    {
        // The given time is ignored for a skin, which is dated by its own saving.
        if (type == WorkshopShareType.Skin)
        {
            ((ItemSkinCustomized)ItemSkinsManager.GetSkinFromLocal(ItemSkin.PlayerKind, id)!).SaveSkinToDisk();
            return;
        }
        if (ItemDeformationsManager.GetDeformation(id) is { } body)
        {
            body.SaveToDisk();
            // Set after saving, so the time the caller asked for is the one that remains in
            // memory.
            body.DeformationData.updated = time;
            return;
        }
        ItemCrafted[] worn =
        [
            .. ItemWeaponsManager.Weapons3rd.Select(weapon => weapon.Weapon),
            .. ItemCraftedArmorsManager.Helmets3rd.Select(helmet => helmet.Helmet),
            .. ItemCraftedCapesManager.Capes3rd.Select(cape => cape.Cape),
        ];
        // An artifact is looked up first, then weapons, helmets and capes by their id. An id that
        // is found nowhere makes the next line throw, so callers must pass an existing thing.
        var item = ItemArtifactsManager.GetArtifact(id)?.Artifact ?? Array.Find(worn, item => item.data.id == id)!;
        item.SaveData();
        item.data.updated = time;
    }

    /// <summary>Describes a shared thing by the parts that must be the same for every player.</summary>
    /// <param name="name">The name under which the author sells a map; null for that of the map itself.</param>
    private static string Content(WorkshopShareType type, string id, string? name = null)
    {
        var thing = WorkshopKinds.Of(type).Find(id)!;
        // A map is compared by name and by every byte of its file, a skin by its encoded picture,
        // and anything else by the summary of its parts below.
        if (ThirdPartyMapsManager.GetMap(id) is { } map)
            return (name ?? map.data.name) + Convert.ToHexString(File.ReadAllBytes(map.DataPath));
        if (thing.Skin is { } skin)
            return Convert.ToHexString(Images.EncodePng(skin));
        // A crafted item counts as a single part, a deformation as all of its body parts.
        ItemCraftedData[] parts = thing.Model is { } model ? [model] : [.. thing.Body!.DeformationData.body_parts.Values];
        // A part is described by its size, its colour at the origin and its number of pixels.
        // Chunks that are null add nothing to the sum. Local ids and times are left out, because
        // they differ between author and buyer.
        return string.Join(' ', parts.Select(part =>
            $"{part.dimension} {part.GetColor(Vector3i.zero)} {part.chunks.Sum(chunk => chunk?.pixels_count)}"));
    }

    /// <summary>Lists the documents whose icons the game requests.</summary>
    private sealed class IconDownloads : EventListener
    {
        /// <summary>
        /// Requests run on several threads and may report at the same time, hence the concurrent
        /// queue. The base constructor may already raise events, but C# runs this initializer
        /// before it.
        /// </summary>
        public ConcurrentQueue<string> DocumentIds { get; } = [];

        protected override void OnEventSourceCreated(EventSource source)
        {
            // Called for sources that exist already as well as for later ones, so it does not
            // matter whether the game has used HTTP before.
            if (source.Name == "System.Net.Http")
                EnableEvents(source, EventLevel.Informational);
        }

        protected override void OnEventWritten(EventWrittenEventArgs written)
        {
            // The fourth payload value of RequestStart is the path of the request. A path such as
            // "/x/abc/" followed by the icon's file name yields the id "abc"; requests for other
            // files are ignored.
            if (written.EventName == "RequestStart" && $"{written.Payload![3]}".Split('/') is [.., var id, WorkshopRules.IconFile])
                DocumentIds.Enqueue(id);
        }
    }
}
