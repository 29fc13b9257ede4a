/*
 * Plays authors and buyers against a local server and checks that coins, downloads and the
 * player's own creations stay as they should. A test enters as one player, shares or uploads
 * something, enters as another and then buys, upgrades or lists it. Do runs one workshop request
 * and returns its error, with null for success. ShareHelmet publishes in the regular way, while
 * Upload writes files straight into the current player's storage. The server is shared by the
 * tests of this class, so each test makes new players.
 */
using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

/// <summary>Documents of a malicious author must cost nobody coins, and must not change the player's own things.</summary>
[Collection(GameScene.Name)]
public sealed class HostileWorkshopTests(LocalServer server) : IClassFixture<LocalServer>, IDisposable
{
    private readonly WorkshopPlayers _players = new(server);

    public void Dispose() => _players.Dispose();

    /// <summary>
    /// These strings select the branches in Upload. A string without a branch there produces a
    /// sound helmet, so a new case needs its own.
    /// </summary>
    [Theory]
    [InlineData("nothing")]
    [InlineData("noise")]
    [InlineData("a cape")]
    [InlineData("an empty helmet")]
    [InlineData("too many voxels")]
    [InlineData("a damaged icon")]
    [InlineData("an endless icon")]
    public void ADamagedDocumentIsNeitherCountedNorPaid(string content)
    {
        var author = WorkshopPlayers.NewPlayer();
        _players.Enter(author);
        var id = ShareHelmet();
        // The document is first shared properly and then overwritten, so its listing is regular
        // and only the content is damaged.
        Upload(id, content);

        _players.Enter(WorkshopPlayers.NewPlayer());
        VEPlayerData.Coins = 1000;
        var document = _players.Find(WorkshopShareType.Helmet, id);
        Assert.Equal("ws_damaged", _players.Do(finished => WorkshopManager.PurchaseDocument(document, finished)));

        Assert.Equal((1000, 0), (VEPlayerData.Coins, ItemCraftedArmorsManager.Helmets3rd.Count));
        // The document is fetched again, because the counter in the earlier copy could not show a
        // change.
        Assert.Equal(0, _players.Find(WorkshopShareType.Helmet, id).Download);
    }

    [Fact]
    public void NothingIsPaidIfTheListOfBoughtThingsCanNotBeSaved()
    {
        _players.Enter(WorkshopPlayers.NewPlayer());
        var id = ShareHelmet();
        _players.Enter(WorkshopPlayers.NewPlayer());
        VEPlayerData.Coins = 1000;
        var document = _players.Find(WorkshopShareType.Helmet, id);
        // A directory at the path of the list makes it impossible to write the file there.
        Directory.CreateDirectory(WorkshopManager.PathWorkshopDownloaded);
        _players.Scene.ExpectError("workshop_downloaded.dat could not be written");

        Assert.Equal("save_unwritable", _players.Do(finished => WorkshopManager.PurchaseDocument(document, finished)));

        // The coins are untouched and the helmet is not left behind, so a failure late in the
        // purchase takes back the earlier steps.
        Assert.Equal((1000, 0), (VEPlayerData.Coins, ItemCraftedArmorsManager.Helmets3rd.Count));
    }

    [Theory]
    [InlineData(WorkshopShareType.Map, "maps")]
    [InlineData(WorkshopShareType.Skin, "skins")]
    [InlineData(WorkshopShareType.Artifact, "artifacts")]
    public void WhatCanNotBeSavedIsNotPaidAndIsBoughtLaterForTheSamePrice(WorkshopShareType type, string folder)
    {
        _players.Enter(WorkshopPlayers.NewPlayer());
        var id = WorkshopTests.Make(type);
        Assert.Null(_players.Share(type, id));
        var buyer = WorkshopPlayers.NewPlayer();
        _players.Enter(buyer);
        VEPlayerData.Coins = 1000;
        var document = _players.Find(type, id);
        var path = Path.Combine(VEPlayerData.SessionPath, folder);
        // The real folder is moved aside and a file takes its name, so nothing can be saved below
        // it. Both are put back later for the second attempt.
        if (Directory.Exists(path))
            Directory.Move(path, path + " before");
        File.WriteAllText(path, "");
        _players.Scene.ExpectError("could not be");

        Assert.Equal("save_unwritable", _players.Do(finished => WorkshopManager.PurchaseDocument(document, finished)));
        // The price is still 100 after the failure: the thing does not count as bought and is not
        // offered for free.
        Assert.Equal((1000, 100), (VEPlayerData.Coins, WorkshopManager.PriceFor(document)));
        Assert.Equal(0, WorkshopManager.GetTotalDocumentsCount(WorkshopDocumentSource.Downloaded));

        // The message about the failed save is closed before the purchase is tried again.
        PanelsManager.GetUIPanel<PanelPopupOk>().active = false;
        File.Delete(path);
        if (Directory.Exists(path + " before"))
            Directory.Move(path + " before", path);
        Assert.Null(_players.Do(finished => WorkshopManager.PurchaseDocument(document, finished)));
        // After the restart the game has to load the purchase from disk, which proves that it was
        // really saved.
        _players.Restart(buyer);
        var copy = WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.Downloaded, type, id)!.Private!.LocalId!;
        // Paid exactly once over both attempts: 1000 less 100 leaves 900.
        Assert.Equal((900, true), (VEPlayerData.Coins, WorkshopKinds.Of(type).Find(copy) != null));
    }

    /// <summary>
    /// Among the ids are a path that leaves the folder and a device name reserved by Windows.
    /// </summary>
    [Theory]
    [InlineData("../outside")]
    [InlineData("CON")]
    [InlineData("")]
    public void AMapThatWouldLieElsewhereIsRefused(string id)
    {
        var entry = new VEDataMap3rd { id = id, game = GameIds.Home, name = "Trap", logic = "" };
        var map = new WorkshopBytesArray { meta = Records.EncodeLZ4(entry), bytes = Records.EncodeLZ4(new Map()) };
        Assert.Null(WorkshopKinds.Of(WorkshopShareType.Map).Read(Records.Encode(map), "Meadow"));

        // The same map with a plain id is accepted, so the refusal above came from the id alone.
        entry.id = "sound";
        map.meta = Records.EncodeLZ4(entry);
        Assert.NotNull(WorkshopKinds.Of(WorkshopShareType.Map).Read(Records.Encode(map), "Meadow"));
    }

    [Fact]
    public void APurchaseOrAnUpgradeNeverTakesThePlaceOfThePlayersOwn()
    {
        var (author, buyer) = (WorkshopPlayers.NewPlayer(), WorkshopPlayers.NewPlayer());
        _players.Enter(buyer);
        var own = ItemCraftedArmorsManager.CreateHelmetCrafted();
        // The block at zero marks this helmet, so that a replacement of it can be noticed at the
        // end.
        own.Helmet.data.AddBlock(Vector3i.zero, Color.White);
        own.Helmet.SaveData();
        var ownId = own.RecordId!;

        // The author claims that the content has the buyer's own id, and that it is the installed copy.
        _players.Enter(author);
        var id = ShareHelmet(ownId);
        // With notes given, Upload rewrites only the icon file, so the data with the claimed id
        // from ShareHelmet stays in place.
        Upload(id, "a claim", new WorkshopNotes("", "", LocalId: ownId));

        _players.Enter(buyer);
        VEPlayerData.Coins = 1000;
        Assert.Null(_players.Do(finished =>
            WorkshopManager.PurchaseDocument(_players.Find(WorkshopShareType.Helmet, id), finished)));
        var bought = WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.Downloaded, WorkshopShareType.Helmet, id)!;
        // The purchase must get a local id of its own, although both the content and the notes
        // name the buyer's helmet.
        Assert.NotEqual(ownId, bought.Private!.LocalId);

        // After the player has edited the bought copy, it must count as the player's own.
        var copy = FindHelmet(bought.Private.LocalId!);
        // The block three up marks the edited copy. It must survive the upgrade that follows.
        copy.Helmet.data.AddBlock(Vector3i.up * 3, Color.White);
        copy.Helmet.SaveData();
        _players.Enter(author);
        var shared = WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.LocalSharing, WorkshopShareType.Helmet, id)!;
        // The author publishes a new version, which gives the buyer something to upgrade to.
        Assert.Null(_players.Do(finished =>
            WorkshopManager.UpdateDocument(new WorkshopLocalDocument(shared), "Mine", "New", 100, finished)));
        _players.Enter(buyer);
        Assert.Null(_players.Do(finished =>
            WorkshopManager.UpgradeDocument(_players.Find(WorkshopShareType.Helmet, id), finished)));

        // Three helmets remain: the buyer's own, the edited copy, and the upgrade, which was
        // installed beside them instead of over the copy.
        Assert.Equal(3, ItemCraftedArmorsManager.Helmets3rd.Count);
        Assert.Equal(Color.White, FindHelmet(ownId).Helmet.data.GetColor(Vector3i.zero));
        Assert.Equal(Color.White, FindHelmet(copy.RecordId!).Helmet.data.GetColor(Vector3i.up * 3));
        var document = WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.Downloaded, WorkshopShareType.Helmet, id)!;
        Assert.True(new WorkshopLocalDocument(document).Delete());
        // Deleting the bought document removes only the newly installed helmet and leaves the
        // other two in their order.
        Assert.Equal([ownId, copy.RecordId], ItemCraftedArmorsManager.Helmets3rd.Select(helmet => helmet.RecordId));
    }

    [Fact]
    public void OnlyItsAuthorCanReplaceABoughtThing()
    {
        _players.Enter(WorkshopPlayers.NewPlayer());
        var id = ShareHelmet();
        var buyer = WorkshopPlayers.NewPlayer();
        _players.Enter(buyer);
        VEPlayerData.Coins = 1000;
        var original = _players.Find(WorkshopShareType.Helmet, id);
        Assert.Null(_players.Do(finished => WorkshopManager.PurchaseDocument(original, finished)));

        var thief = WorkshopPlayers.NewPlayer();
        _players.Enter(thief);
        // This helmet is white while the bought one from MakeHelmet is red, so the colour tells
        // below which content is installed.
        Upload(id, "a helmet");
        _players.Enter(buyer);
        original = _players.Find(WorkshopShareType.Helmet, id);
        // The altered document keeps the id but names another author and a far higher version, so
        // by its number alone it would look like an upgrade.
        var claimed = original.document.Public with { AuthorId = thief, Version = 99 };
        var claim = WorkshopManager.CacheAndLoadDocument(original.document with { Public = claimed, Private = null });
        // The call reports no error, so the check of the colour is what shows that the content was
        // not replaced.
        Assert.Null(_players.Do(finished => WorkshopManager.UpgradeDocument(claim, finished)));

        Assert.Equal(new Color(1, 0, 0), Assert.Single(ItemCraftedArmorsManager.Helmets3rd).Helmet.data.GetColor(Vector3i.zero));
        Assert.NotEqual(thief, original.AuthorId);
    }

    [Fact]
    public void AnAuthorsPageListsOnlyThatAuthorsDocuments()
    {
        var (author, thief) = (WorkshopPlayers.NewPlayer(), WorkshopPlayers.NewPlayer());
        _players.Enter(author);
        var id = ShareHelmet();
        // This entry still names its real author; the other player then puts it unchanged into the
        // own list.
        var stolen = WorkshopManager.GetDocuments(WorkshopDocumentSource.LocalSharing)[0];

        _players.Enter(thief);
        WorkshopManager.AddDocument(WorkshopDocumentSource.LocalSharing, stolen);
        WorkshopAuthor? page = null;
        // The list is uploaded in the background.
        for (var tries = 0; page == null && tries < 100; tries++)
        {
            // The page stays null until the uploaded list can be read, so the request is repeated
            // up to 100 times. The result is stored before finished is called, so that it is there
            // when Do returns.
            _players.Do(finished => WorkshopManager.LoadAuthor(thief, (result, loaded) =>
            {
                page = loaded;
                finished(result);
            }));
        }

        var listed = Assert.Single(page!.Documents[WorkshopShareType.Helmet]);
        // The listed entry keeps the id but carries the page owner as its author, not the author
        // written in the copied entry.
        Assert.Equal((id, thief), (listed.Id, listed.Public.AuthorId));
        VEPlayerData.Coins = 1000;
        // The entry can be listed but not bought: the purchase must end with an error and leave
        // the coins alone.
        Assert.NotNull(_players.Do(finished =>
            WorkshopManager.PurchaseDocument(new WorkshopNetworkDocument(listed), finished)));
        Assert.Equal(1000, VEPlayerData.Coins);
    }

    [Fact]
    public void ACreationIsSharedAlthoughAThiefHasTakenItsId()
    {
        var (author, thief) = (WorkshopPlayers.NewPlayer(), WorkshopPlayers.NewPlayer());
        _players.Enter(author);
        var helmet = MakeHelmet();
        _players.Enter(thief);
        // Both the files and the listing are placed under the helmet's id before its maker shares
        // it.
        Upload(helmet.RecordId!, "a helmet");
        List(helmet.RecordId!);

        _players.Enter(author);
        Assert.Null(_players.Share(WorkshopShareType.Helmet, helmet.RecordId!));

        var shared = WorkshopManager.GetSharedDocument(WorkshopShareType.Helmet, helmet.RecordId)!;
        // Looked up by the id of the shared document, since that need not be the local record id
        // once the latter is taken.
        Assert.Equal(author, _players.Find(WorkshopShareType.Helmet, shared.Id).AuthorId);
        Assert.Null(_players.Do(finished =>
            WorkshopManager.UpdateDocument(new WorkshopLocalDocument(shared), "Better", "New", 40, finished)));
        // Fetched again after the update, because the earlier object may still hold the old name
        // and version.
        shared = WorkshopManager.GetSharedDocument(WorkshopShareType.Helmet, helmet.RecordId)!;
        Assert.Equal(("Better", 2), (shared.Public.Name, shared.Public.Version));
        Assert.Null(_players.Do(finished => WorkshopManager.UnShareDocument(shared, finished)));
        // The local id must no longer lead to a shared document, so the whole cycle of sharing,
        // updating and withdrawing works.
        Assert.Null(WorkshopManager.GetSharedDocument(WorkshopShareType.Helmet, helmet.RecordId));
    }

    /// <summary>Lists a document of which the player has no creation.</summary>
    private static void List(string id)
    {
        var document = new DocumentPublication("Helmet", id, "Mine", "Thief", 100);
        // Task.Run moves the request to the thread pool, so blocking on Result does not hold up a
        // continuation that needs the calling thread.
        Assert.Null(Task.Run(() => Backend.Table.Workshop.ShareAsync(document)).Result.Error);
    }

    /// <summary>
    /// Writes a helmet document for the player who is entered now, bypassing the checks of regular
    /// sharing. The content string picks which part is damaged. If notes are given, only the icon
    /// file with those notes is written and the data file stays as it was.
    /// </summary>
    private static void Upload(string id, string content, WorkshopNotes? notes = null)
    {
        var image = content switch
        {
            "a damaged icon" => [1, 2, 3],
            "an endless icon" => Images.EncodePng(new Texture(800, 800)),
            _ => Images.EncodePng(new Texture(64, 64)),
        };
        // A cape is built with its own size, so that it arrives where a helmet is expected.
        var helmet = ItemCraftedData.CreateNew(content == "a cape" ? ItemCraftedCape.Size : ItemCraftedHelmet.Size * 2);
        if (content != "an empty helmet")
            helmet.AddBlock(Vector3i.zero, Color.White);
        if (content == "too many voxels")
        {
            // The checkerboard fills half the cells without two of them touching side to side, so
            // each block shows all six sides.
            Map.ExecuteForBlocks(helmet.min_block, helmet.max_block - Vector3i.one, (x, y, z) =>
            {
                if ((x + y + z & 1) == 0)
                    helmet.AddBlock(new Vector3i(x, y, z), Color.White);
            });
        }
        var json = System.Text.Encoding.UTF8.GetString(ServiceJson.Write(notes ?? new WorkshopNotes("", "")));
        Put(WorkshopRules.IconFile, Records.Encode(new WorkshopBytes { bytes = image, json = json }));
        if (notes == null)
        {
            // The noise is the low byte of each square, the same in every run: 20 squared is 400
            // and gives 144.
            Put(WorkshopRules.DataFile, content switch
            {
                "nothing" => [],
                "noise" => [.. Enumerable.Range(0, 5000).Select(number => (byte)(number * number))],
                _ => Records.EncodeLZ4(helmet),
            });
        }

        void Put(string name, byte[] bytes)
        {
            // The key contains the id of the current session, so the call to Enter before it
            // decides whose storage is written.
            var key = $"{WorkshopManager.S3PathWorkshopDocument(Authentication.SessionId, "Helmet", id)}/{name}";
            var request = VES3.CreatePutRequest(ObjectBucket.PlayerData, key, bytes);
            request.Send().Wait();
            Assert.Null(request.Error);
        }
    }

    private static ItemCraftedHelmetLocal MakeHelmet()
    {
        var helmet = ItemCraftedArmorsManager.CreateHelmetCrafted();
        // Red sets a regular helmet apart from the white ones that Upload makes.
        helmet.Helmet.data.AddBlock(Vector3i.zero, new Color(1, 0, 0));
        helmet.Helmet.SaveData();
        return helmet;
    }

    /// <summary>
    /// Single also fails when two helmets have the same id, so a duplicate does not go unnoticed.
    /// </summary>
    private static ItemCraftedHelmetLocal FindHelmet(string id) =>
        ItemCraftedArmorsManager.Helmets3rd.Single(helmet => helmet.RecordId == id);

    /// <param name="recordId">The id that the content claims to have.</param>
    private string ShareHelmet(string? recordId = null)
    {
        var helmet = MakeHelmet();
        var id = helmet.RecordId!;
        Assert.Null(_players.Share(WorkshopShareType.Helmet, id));
        if (recordId == null)
            return id;
        // A duplicate receives the claimed id, so the author's local helmet keeps its own.
        var content = helmet.Helmet.data.Duplicate();
        content.id = recordId;
        var key = $"{WorkshopManager.S3PathWorkshopDocument(Authentication.SessionId, "Helmet", id)}/{WorkshopRules.DataFile}";
        // Replaces the data file after sharing, so the listing is regular while the content
        // carries the other id.
        VES3.CreatePutRequest(ObjectBucket.PlayerData, key, Records.EncodeLZ4(content)).Send().Wait();
        return id;
    }
}
