/*
 * Tests the object storage from signing to deletion. Apart from the signature test, which needs no
 * server, each test starts its own RunningServer and shares no state with the others. Players act
 * through OnlinePlayer, whose PutAsync and DeleteAsync return null or an error message, and whose
 * uploads name the versions that the same player has sent before, so that overwriting works
 * without further care. Tests that must control the named versions or the signature build their
 * requests in a local PutAsync instead.
 */
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using static Quorvanel.Services.ObjectBucket;

namespace Quorvanel.Server.Tests;

public sealed class ObjectTests
{
    /// <summary>
    /// Compared with the server's message word for word, so a new wording there has to be repeated
    /// here. The same text is expected for foreign objects, for malformed keys and for rooms that
    /// the player has left.
    /// </summary>
    private const string Denied = "This login has no access to it.";

    /// <summary>
    /// Each row pins a complete signature for fixed keys, address and time, so that any change in
    /// how the signer arranges or hashes its input shows up here, even if the server were changed
    /// in step with it.
    /// </summary>
    [Theory]
    [InlineData("PUT", "hello", "image/jpeg", "a70ee85594ee2b18916ec50c9d2ba55505b023f51db5def0fa4e6627b7c1c5b3")]
    [InlineData("GET", "", "text/plain", "44de46a9dd09dd4ea9fbb0cb1c4c301a8f1e0f3de5b4df14f20989c429a50029")]
    public void SignaturesAreThoseOfAnotherImplementation(string method, string body, string type, string signature)
    {
        // The GET row has no content, but its hash is still signed.
        var bytes = Encoding.ASCII.GetBytes(body);
        const string address = "https://quorvanel.sfo2.storage.test/rooms/r1/icon.jpg";
        using var request = new HttpRequestMessage(new HttpMethod(method), address)
        {
            Content = new ByteArrayContent(bytes) { Headers = { ContentType = new(type) } },
        };
        // One second before midnight UTC at the end of a month: a signer that used local time
        // could put another day and month into the signature.
        var time = new DateTimeOffset(2024, 1, 31, 23, 59, 59, TimeSpan.Zero);

        RequestSigner.Sign(request, RequestSigner.Hash(bytes), "sfo2", new KeyPair("TESTKEY", "TESTSECRET"), time);

        // NonValidated gives the header as it was added, without parsing it. The comparison covers
        // the signature at its end, not the fields before it.
        Assert.EndsWith($"Signature={signature}", request.Headers.NonValidated["Authorization"].ToString());
    }

    [Fact]
    public async Task ABackupIsItsOwnersAlone()
    {
        await using var server = await RunningServer.StartAsync();
        var owner = await server.NewPlayerAsync();
        var other = await server.NewPlayerAsync();
        // The odd length is no multiple of a usual buffer size, so a last, partly filled block
        // must survive too.
        var backup = RandomNumberGenerator.GetBytes(1_000_003);
        Assert.True((await owner.GetAsync(PlayerData, owner.BackupKey)).IsNotFound);
        // An object without content is valid. The next upload can replace it because the helper
        // remembered the hash of the empty array and names it.
        Assert.Null(await owner.PutAsync(PlayerData, owner.BackupKey, []));
        Assert.Null(await owner.PutAsync(PlayerData, owner.BackupKey, backup));

        Assert.Equal(Denied, (await other.GetAsync(PlayerData, owner.BackupKey)).Error?.Message);
        // If this shorter upload got through, the owner would read 500,000 bytes below instead of
        // 1,000,003.
        Assert.Equal(Denied, await other.PutAsync(PlayerData, owner.BackupKey, backup[..500_000]));
        Assert.Equal(Denied, await other.DeleteAsync(PlayerData, owner.BackupKey));

        // Shows that the three refused calls have not only reported an error but also left the
        // object as it was.
        Assert.Equal(backup, (await owner.GetAsync(PlayerData, owner.BackupKey)).Data);
        Assert.Null(await owner.DeleteAsync(PlayerData, owner.BackupKey));
        Assert.True((await owner.GetAsync(PlayerData, owner.BackupKey)).IsNotFound);
    }

    /// <summary>On a slow line, a timeout could not be told from progress that the system's buffers hide.</summary>
    [Fact]
    public async Task AnUploadShowsNoProgressWhileTheLineStandsStill()
    {
        await using var server = await RunningServer.StartAsync();
        using var line = new StoppedLine(server.Address);
        var player = await server.NewDeviceAsync();
        // The link is opened to the line's address, not the server's, so that what the player
        // sends passes through the line.
        await player.Link.OpenAsync(line.Address, null).Succeeds();
        await player.LogInAsync();
        // Stopped only after the login, which needs the server's answers.
        line.Stop();

        var upload = player.Objects.Put(PlayerData, player.BackupKey, "application/octet-stream", new byte[8_000_000]);
        // Not awaited yet, because the upload cannot end before the line resumes.
        var sending = upload.Send();
        // Waits until the progress is above zero and has not grown for half a second. With
        // readings of 0, 0.03 and 0.03, the loop passes the first two and ends at the third. Zero
        // does not count as standing still, since the sending may not have begun.
        for (var last = -1f; upload.Progress == 0 || upload.Progress > last; await Task.Delay(500))
            last = upload.Progress;
        // The content is large so that the part which fits into buffers along the way remains
        // small beside it.
        Assert.InRange(upload.Progress, 0, 0.1);

        line.Resume();
        // The same request must survive the pause and finish, without being sent anew by the test.
        await sending;
        Assert.Null(upload.Error);
    }

    [Fact]
    public async Task ABackupReplacesOnlyTheVersionThatItNames()
    {
        await using var server = await RunningServer.StartAsync();
        var player = await server.NewPlayerAsync();
        await PutAsync("first");

        // Naming no version means that nothing is expected to be stored, which is wrong by now.
        Assert.True((await PutAsync("a stranger to it")).IsOutdated);
        // Names a version that the server has not stored yet.
        Assert.True((await PutAsync("of another", "second")).IsOutdated);
        var known = (await player.GetAsync(PlayerData, player.BackupKey)).Version!;
        Assert.Equal(VersionOf("first"), known);
        // One match among the named versions is enough. A player who does not know whether an
        // upload arrived can thus name both it and the one before.
        Assert.Null((await PutAsync("second", "lost on its way", "first")).Error);

        // Of many computers that know the same version, one wins.
        var rivals = await Task.WhenAll(Enumerable.Range(0, 6).Select(i => PutAsync($"third {i}", "second")));
        // Returns the index of the one request without an error. All six name "second", which is
        // gone as soon as one of them is stored, so the other five must fail.
        var winner = Assert.Single(Enumerable.Range(0, 6), i => rivals[i].Error == null);
        var stored = await player.GetAsync(PlayerData, player.BackupKey);
        Assert.Equal(VersionOf($"third {winner}"), stored.Version);
        // The version must belong to the stored bytes, so data of one rival under the version of
        // another would fail here.
        Assert.Equal(stored.Version, RequestSigner.Hash(stored.Data));

        Assert.Null(await player.DeleteAsync(PlayerData, player.BackupKey));
        // After the deletion, an upload that names no version is accepted again.
        Assert.Null((await PutAsync("fourth")).Error);

        // Does not use the player's own PutAsync, which would add the versions sent before and so
        // hide what is tested here.
        async Task<ObjectRequest> PutAsync(string text, params string[] replaced)
        {
            var request = player.Objects.Put(PlayerData, player.BackupKey, "text/plain", Encoding.ASCII.GetBytes(text));
            request.Replaces = [.. replaced.Select(VersionOf)];
            await request.Send();
            return request;
        }

        // A version is the hash of the content, so the test can name it without asking the server.
        static string VersionOf(string text) => RequestSigner.Hash(Encoding.ASCII.GetBytes(text));
    }

    [Fact]
    public async Task ABackupThatIsNotInTheDatabaseHasTheSameVersion()
    {
        await using var server = await RunningServer.StartOnAsync([]);
        var player = await server.NewPlayerAsync();
        Assert.Null(await player.PutAsync(PlayerData, player.BackupKey, [1]));
        // Removes the record behind the running server's back while the object itself remains
        // stored.
        using (var database = SqlDatabase.Sqlite(Path.Combine(server.Folder, "server.db")))
            await database.ExecuteAsync($"DELETE FROM backups");

        Assert.Equal(RequestSigner.Hash([1]), (await player.GetAsync(PlayerData, player.BackupKey)).Version);
        // This upload names the hash of [1]. It can succeed only if the server compares it with a
        // version that it still knows without the record.
        Assert.Null(await player.PutAsync(PlayerData, player.BackupKey, [2]));
    }

    [Fact]
    public async Task TheWorkshopIsReadByAllAndStaysWithinTheQuota()
    {
        await using var server = await RunningServer.StartAsync("--Limits:QuotaMegabytes=1");
        var author = await server.NewPlayerAsync();
        var reader = await server.NewPlayerAsync();
        var folder = $"players/{author.SessionId}/workshop";
        // The # must be escaped in the address, or the rest of the key would be cut off as a
        // fragment.
        var key = $"{folder}/ws#map/{OnlinePlayer.NewId()}/data.bin";

        Assert.Null(await author.PutAsync(PlayerData, key, new byte[600_000]));
        // Together the two uploads have 1,300,000 bytes, more than the quota. The second fits
        // because it replaces the first, whose size must no longer count.
        Assert.Null(await author.PutAsync(PlayerData, key, new byte[700_000]));
        // 700,000 and 400,000 bytes exceed a megabyte whether it is counted as 1,000,000 or
        // 1,048,576. UploadAsync is used because the test needs the error code, which PutAsync
        // drops.
        var refused = await author.UploadAsync(PlayerData, $"{folder}/share.json", new byte[400_000]);
        Assert.Equal(ServiceErrorCode.StorageFull, refused.Error?.Code);
        Assert.Equal(Denied, await reader.PutAsync(PlayerData, key, [1]));
        // In the workshop, not even the author may delete.
        Assert.Equal(Denied, await author.DeleteAsync(PlayerData, key));
        Assert.Equal(700_000, (await reader.GetAsync(PlayerData, key)).Data.Length);

        // Keys that leave the allowed patterns: some lack the folder or extend a valid key, others
        // hide a step upwards, an empty segment, an encoded slash or a reserved Windows device
        // name.
        string[] otherKeys =
        [
            "", "key", $"{author.BackupKey}.old", folder, $"{folder}/..\\data.dat", $"{folder}//a", $"{folder}/..%2Fa", $"{folder}/nul.bin",
        ];
        foreach (var otherKey in otherKeys)
            Assert.Equal(Denied, await author.PutAsync(PlayerData, otherKey, [1]));
    }

    [Fact]
    public async Task NoObjectLiesBelowAnother()
    {
        await using var server = await RunningServer.StartAsync();
        var author = await server.NewPlayerAsync();
        var folder = $"players/{author.SessionId}/workshop";
        Assert.Null(await author.PutAsync(PlayerData, $"{folder}/map.dat", [1]));
        Assert.Null(await author.PutAsync(PlayerData, $"{folder}/maps/1/map.dat", [1]));

        // The first key would need map.dat to be a folder, and the second would put an object
        // where a folder already is.
        Assert.Contains("below", await author.PutAsync(PlayerData, $"{folder}/map.dat/icon.jpg", [1]));
        Assert.Contains("below", await author.PutAsync(PlayerData, $"{folder}/maps", [1]));

        // Sharing the first letters with map.dat is not lying below it; the check must respect the
        // slashes.
        Assert.Null(await author.PutAsync(PlayerData, $"{folder}/map.dat2", [1]));
        Assert.Null(await author.PutAsync(PlayerData, $"{folder}/map.dat", [2]));
    }

    [Fact]
    public async Task ARequestThatWasChangedAfterSigningIsRefused()
    {
        await using var server = await RunningServer.StartAsync();
        var player = await server.NewPlayerAsync();
        var other = await server.NewPlayerAsync();
        var keys = player.Link.Credentials!.Keys;
        // Joins the player's access key with a secret that is real but belongs to another login.
        var forged = keys with { SecretKey = other.Link.Credentials!.Keys.SecretKey };
        var now = DateTimeOffset.UtcNow;

        Assert.Equal("OK", await PutAsync(keys, now, sent: [1]));
        Assert.Equal("XAmzContentSHA256Mismatch", await PutAsync(keys, now, sent: [2]));
        Assert.Equal("RequestTimeTooSkewed", await PutAsync(keys, now.AddMinutes(-20), sent: [1]));
        Assert.Equal("SignatureDoesNotMatch", await PutAsync(forged, now, sent: [1]));
        // The refused requests must not have replaced the content of the first.
        Assert.Equal([1], (await player.GetAsync(PlayerData, player.BackupKey)).Data);

        // Signs for the content [1] whatever is sent, so sending [2] gives a signature that is
        // right in itself but does not fit the content.
        async Task<string?> PutAsync(KeyPair pair, DateTimeOffset time, byte[] sent)
        {
            using var request = new HttpRequestMessage(HttpMethod.Put, PlayerData.AddressOf(server.Address, player.BackupKey));
            request.Content = new ByteArrayContent(sent);
            // Names the version that the first call stores, so that the later ones cannot be
            // refused as outdated instead of for their signature.
            request.Headers.Add("If-Match", $"\"{RequestSigner.Hash([1])}\"");
            RequestSigner.Sign(request, RequestSigner.Hash([1]), PlayerData.SigningRegion, pair, time);
            using var response = await player.Link.Http!.SendAsync(request);
            // The server puts the error code into the reason phrase of the status line.
            return response.ReasonPhrase;
        }
    }

    [Fact]
    public async Task ARoomsObjectsAreForItsMembersAndGoWithIt()
    {
        await using var server = await RunningServer.StartAsync();
        var creator = await (await server.NewPlayerAsync()).EnterLobbyAsync();
        var member = await (await server.NewPlayerAsync()).EnterLobbyAsync();
        var stranger = await server.NewPlayerAsync();
        // The name is chosen beforehand, because the icon is uploaded before the room exists.
        var (room, data) = (OnlinePlayer.NewId(), RoomsData(OnlinePlayer.Region));
        var (icon, map, voice) = ($"rooms/{room}/icon.jpg", $"{room}/server.dat", $"voice/{member.Identify}.dat");
        var mapBytes = RandomNumberGenerator.GetBytes(300_000);

        Assert.Null(await creator.PutAsync(RoomsIcons, icon, [7]));
        Assert.Equal(Denied, await stranger.PutAsync(RoomsIcons, icon, [8]));
        await member.JoinAsync(await creator.OpenRoomAsync(name: room));
        Assert.Null(await creator.PutAsync(data, map, mapBytes));
        Assert.Null(await member.PutAsync(data, voice, [9]));

        Assert.Equal(Denied, await member.PutAsync(RoomsIcons, icon, [8]));
        // 300,000 bytes exceed the limit of 256 * 1024. The creator may write the icon, so the
        // answer is the size and not the missing access.
        Assert.Equal("This object has at most 262144 bytes.", await creator.PutAsync(RoomsIcons, icon, mapBytes));
        Assert.Equal(Denied, await member.PutAsync(data, map, [8]));
        Assert.Equal(Denied, await creator.PutAsync(data, voice, [8]));
        Assert.Equal(Denied, (await stranger.GetAsync(data, map)).Error?.Message);
        Assert.Equal(Denied, (await stranger.GetAsync(data, voice)).Error?.Message);
        // The icon can be read from outside the room, unlike the map and the voice.
        Assert.Equal([7], (await stranger.GetAsync(RoomsIcons, icon)).Data);
        Assert.Equal(mapBytes, (await member.GetAsync(data, map)).Data);
        Assert.Equal([9], (await creator.GetAsync(data, voice)).Data);

        member.Rooms.LeaveRoom();
        await member.ReceiveAsync();
        await member.JoinAsync(room);
        // The voice went when its owner left, and returning to the room does not bring it back.
        Assert.True((await creator.GetAsync(data, voice)).IsNotFound);

        creator.Rooms.LeaveRoom();
        await creator.ReceiveAsync();
        // The room lives on with its other member, but having created it gives no rights after
        // leaving.
        Assert.Equal(Denied, await creator.PutAsync(data, map, [8]));
        Assert.Equal(Denied, await creator.PutAsync(RoomsIcons, icon, [8]));

        member.Rooms.LeaveRoom();
        await member.ReceiveAsync();
        Assert.True((await stranger.GetAsync(RoomsIcons, icon)).IsNotFound);
        // The memory may be released a little after the last member has left, so the test waits
        // for it.
        await creator.ReceiveUntilAsync(() => server.RoomMemory == 0);
    }

    [Fact]
    public async Task TheSmallestIconsWithoutARoomTakeMemoryToo()
    {
        await using var server = await RunningServer.StartAsync("--Limits:RoomMegabytes=1");
        var player = await server.NewPlayerAsync();

        var stored = 0;
        // A thousand icons of one byte are far less than a megabyte, so the refusal can come in
        // time only if each icon counts for more than its content. The assertion also ends the
        // loop if no refusal comes.
        while (await player.PutAsync(RoomsIcons, $"rooms/{OnlinePlayer.NewId()}/icon.jpg", [7]) == null)
            Assert.InRange(++stored, 1, 1000);

        // What one player has used up must leave room for another.
        Assert.Null(await (await server.NewPlayerAsync()).PutAsync(RoomsIcons, $"rooms/{OnlinePlayer.NewId()}/icon.jpg", [7]));
    }

    [EnginesFact]
    public async Task AnotherS3ClientWorksWithALoginsKeyPair()
    {
        await using var server = await RunningServer.StartAsync();
        var player = await server.NewPlayerAsync();
        var other = await server.NewPlayerAsync();
        var (sent, fetched) = (Path.Combine(server.Folder, "sent"), Path.Combine(server.Folder, "fetched"));
        // Only one slash is written after the colon, because PathPrefix brings the second. The
        // client then takes the prefix for the bucket and the rest for the key.
        var address = $"s3:/{PathPrefix}/{PlayerData.Name}/{player.BackupKey}";
        await File.WriteAllBytesAsync(sent, RandomNumberGenerator.GetBytes(200_000));

        Assert.True(await RunS3CmdAsync(player, "put", sent, address));
        Assert.False(await RunS3CmdAsync(other, "get", address, fetched));
        // The failed attempt before may have left a file, which the client would not overwrite
        // without --force.
        Assert.True(await RunS3CmdAsync(player, "get", "--force", address, fetched));
        Assert.Equal(await File.ReadAllBytesAsync(sent), await File.ReadAllBytesAsync(fetched));
        Assert.True(await RunS3CmdAsync(player, "del", address));
        Assert.True((await player.GetAsync(PlayerData, player.BackupKey)).IsNotFound);
    }

    /// <summary>
    /// Returns whether the client ended with exit code 0; a refusal by the server and any other
    /// failure both give false.
    /// </summary>
    private static async Task<bool> RunS3CmdAsync(OnlinePlayer player, params string[] command)
    {
        var (host, keys) = (player.Link.Address!.Authority, player.Link.Credentials!.Keys);
        // The empty configuration keeps the user's own settings out. Giving the plain host for
        // buckets too makes the client put the bucket into the path instead of a subdomain.
        string[] words =
        [
            "--config=/dev/null", "--quiet", "--no-check-certificate", $"--region={PlayerData.SigningRegion}", $"--host={host}",
            $"--host-bucket={host}", $"--access_key={keys.AccessKey}", $"--secret_key={keys.SecretKey}", .. command,
        ];
        var start = new ProcessStartInfo("/usr/bin/s3cmd", words);
        // The environment variables may name a proxy, which this client would use even for loopback addresses.
        start.Environment.Clear();
        using var s3cmd = Process.Start(start)!;
        await s3cmd.WaitForExitAsync();
        return s3cmd.ExitCode == 0;
    }
}
