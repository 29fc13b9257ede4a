/*
 * Tests accounts from the client's side against a real server that each test starts for itself,
 * with limits set through command line arguments where needed. OnlinePlayer bundles the client's
 * services, and Succeeds and FailsWith unwrap a response or check its error code. Mails are read
 * back through ReceiveMailAsync, and PassTime moves the server's clock so that expiry can be
 * tested without waiting. The helpers at the end sign up the player anna, ask for a recovery link
 * and post the form behind it.
 */
using System.Net;
using System.Net.Http.Headers;
using System.Text.RegularExpressions;
using static Quorvanel.Services.ServiceErrorCode;

namespace Quorvanel.Server.Tests;

public sealed class AccountTests
{
    private const string Password = "secret_1";
    /// <summary>
    /// The capital letter matters: the server is asked for this address in upper case and shows it
    /// in lower case.
    /// </summary>
    private const string Email = "Anna@example.org";

    [Fact]
    public async Task KnowingAnotherPlayersIdsGivesNoAccess()
    {
        await using var server = await RunningServer.StartAsync();
        var owner = await server.NewPlayerAsync();
        var thief = await server.NewPlayerAsync();

        // The session id alone must not open an account; it has to come with a device key that is
        // registered for it. The thief has the owner's id but only a key of their own.
        await thief.Accounts.LoginWithDeviceAsync(owner.SessionId, thief.DeviceKey).FailsWith(DeviceNotRegistered);
        await thief.Accounts.ClaimPlayerAsync(owner.Identify).FailsWith(NotAllowed);
        // The owner still reaches the same account, so the failed attempts changed nothing.
        var again = await owner.Accounts.LoginWithDeviceAsync(owner.SessionId, owner.DeviceKey).Succeeds();
        Assert.Equal(owner.Account, again.Account);
    }

    /// <summary>
    /// Guid.Parse would accept the last two texts, in upper case and without hyphens. IsId has to
    /// be stricter, or one account could be named by several texts.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("../../key")]
    [InlineData("6F9619FF-8B86-D011-B42D-00C04FC964FF")]
    [InlineData("6f9619ff8b86d011b42d00c04fc964ff")]
    public void OnlyOneFormOfGuidIsAnId(string text) => Assert.False(AccountRules.IsId(text));

    [Fact]
    public async Task SimultaneousSignupsWithOneIdCreateOneAccount()
    {
        await using var server = await RunningServer.StartAsync();
        var device = await server.NewDeviceAsync();
        // The eight calls share one session id, but each brings its own secret. Whichever arrives
        // first creates the account, and the others then count as unknown devices. The query is
        // lazy, so WhenAll is what starts them, all together.
        var logins = Enumerable.Range(0, 8).Select(_ =>
            device.Link.CallAsync(AccountCalls.LoginWithDevice, new DeviceLogin(device.SessionId, AccountRules.NewSecret())));

        var responses = await Task.WhenAll(logins);

        Assert.Single(responses, response => !response.Failed);
        Assert.All(responses.Where(response => response.Failed), response => Assert.Equal(DeviceNotRegistered, response.Error!.Code));
    }

    [Fact]
    public async Task APasswordBringsTheAccountToAnotherDevice()
    {
        await using var server = await RunningServer.StartAsync("--Title:LatestVersion=9.1");
        var anna = await SignUpAsync(server);
        var other = await server.NewPlayerAsync();

        await anna.Accounts.AddUserNameAsync("anna2", Password, Email).FailsWith(AccountAlreadyNamed);
        // Names are compared without regard to case, so ANNA is taken once anna exists.
        await other.Accounts.AddUserNameAsync("ANNA", Password, Email).FailsWith(UsernameNotAvailable);
        await other.Accounts.AddUserNameAsync("bob", Password, Email).FailsWith(InvalidRequest);
        var wrongName = await other.Accounts.LoginWithPasswordAsync("nobody", Password, other.DeviceKey);
        var wrongPassword = await other.Accounts.LoginWithPasswordAsync("anna", "secret_2", other.DeviceKey);
        Assert.Equal(InvalidUsernameOrPassword, wrongName.Error?.Code);
        // The two responses must be equal as a whole, not just in their code, or a caller could
        // find out which names exist.
        Assert.Equal(wrongName, wrongPassword);

        var login = await other.Accounts.LoginWithPasswordAsync("Anna", Password, other.DeviceKey).Succeeds();
        // The name is kept in lower case, however it was typed at signup or login.
        Assert.Equal(anna.Account with { UserName = "anna" }, login.Account);
        Assert.Equal("9.1", login.TitleData["LatestVersion"]);
        // Logging in with the password registered the other device's key for anna's account, so
        // from now on that key opens it without a password.
        await other.Accounts.LoginWithDeviceAsync(anna.SessionId, other.DeviceKey).Succeeds();
    }

    [Fact]
    public async Task ASignupCanBeRepeatedIfItsResponseWasLost()
    {
        await using var server = await RunningServer.StartAsync();
        var anna = await SignUpAsync(server);

        // A named account accepts a second signup only with the same password, which shows that it
        // is the same request again. With another password it is refused.
        await anna.Accounts.AddUserNameAsync("Anna", "secret_2", "other@example.org").FailsWith(AccountAlreadyNamed);
        Assert.Equal("anna", (await anna.Accounts.AddUserNameAsync("Anna", Password, "new@example.org").Succeeds()).UserName);

        // The repeated signup also replaced the email address, so the mail now goes to the new
        // one.
        await anna.Accounts.SendRecoveryEmailAsync("new@example.org").Succeeds();
        Assert.StartsWith("To: new@example.org\n", await server.ReceiveMailAsync());
    }

    [Fact]
    public async Task GuessingPasswordsIsSlowed()
    {
        await using var server = await RunningServer.StartAsync("--Limits:PasswordsPerMinute=1");
        var anna = await SignUpAsync(server);
        var thief = await server.NewDeviceAsync();

        // This wrong guess uses up the single attempt per minute. The next one is refused although
        // its password is right, and writing the name in capitals does not get around the count.
        await thief.Accounts.LoginWithPasswordAsync("anna", "guess_1", thief.DeviceKey).FailsWith(InvalidUsernameOrPassword);
        await thief.Accounts.LoginWithPasswordAsync("ANNA", Password, thief.DeviceKey).FailsWith(TooManyAttempts);
        // Repeating a signup compares passwords too, so it has to count against the same limit.
        await anna.Accounts.AddUserNameAsync("anna", Password, Email).FailsWith(TooManyAttempts);
        // The limit depends on the address a call comes from, so the owner can still log in from
        // elsewhere while someone is guessing. A login with the device key needs no password and
        // is not held up at all.
        using var elsewhere = new OtherAddress(anna);
        var login = new PasswordLogin("anna", Password, anna.DeviceKey);
        Assert.Equal(HttpStatusCode.OK, await elsewhere.CallAsync(AccountCalls.LoginWithPassword, login));
        await anna.Accounts.LoginWithDeviceAsync(anna.SessionId, anna.DeviceKey).Succeeds();
    }

    [Fact]
    public async Task AMailedLinkSetsAPasswordOnceAndShutsOutAllDevices()
    {
        await using var server = await RunningServer.StartAsync();
        var anna = await SignUpAsync(server);
        var device = await server.NewDeviceAsync();
        // An unknown address gets the same answer as a known one, including the outbox, so the
        // response does not reveal who has an account.
        var response = await device.Accounts.SendRecoveryEmailAsync("nobody@example.org").Succeeds();
        Assert.Equal(Path.Combine(server.Folder, "outbox"), response.Outbox);

        var link = await AskForLinkAsync(server, device);
        // Opening the page must not use up the link; only a password that is accepted does.
        Assert.Contains("anna", await device.Link.Http!.GetStringAsync(link));
        // A refused password leaves the link valid, so the user can try again.
        Assert.Equal(HttpStatusCode.BadRequest, await SetPasswordAsync(device, link, "short"));
        // A form in an encoding that the server does not accept must be answered as a bad request,
        // and it must not use up the link either.
        using var oddForm = new StringContent("password=better_2");
        oddForm.Headers.ContentType = MediaTypeHeaderValue.Parse("application/x-www-form-urlencoded; charset=utf-7");
        using var refused = await device.Link.Http.PostAsync(link, oddForm);
        Assert.Equal(HttpStatusCode.BadRequest, refused.StatusCode);
        Assert.Equal(HttpStatusCode.OK, await SetPasswordAsync(device, link, "better_2"));
        Assert.Equal(HttpStatusCode.Gone, await SetPasswordAsync(device, link, "thiefs_3"));

        // The new password ends the logins of all devices. Each service checks tokens for itself,
        // so accounts, friends, rooms, workshop and stored objects are all tried with anna's old
        // login.
        await anna.Accounts.SetContactEmailAsync("thief@example.org").FailsWith(NotLoggedIn);
        await anna.Friends.ReadMailAsync(new MailQuery(DateTime.UnixEpoch)).FailsWith(NotLoggedIn);
        anna.Rooms.Connect(OnlinePlayer.Region, OnlinePlayer.Version);
        await anna.ReceiveAsync();
        // A refused room connection is seen only by its state: after the answer has come in, the
        // client is still not in the lobby.
        Assert.NotEqual(RoomClientState.InLobby, anna.Rooms.State);
        await anna.Table.Workshop.WithdrawAsync(new EarningsWithdrawal(OnlinePlayer.NewId(), 1)).FailsWith(NotLoggedIn);
        await anna.Table.Workshop.UnshareAsync("Map", "castle").FailsWith(NotLoggedIn);
        // PutAsync returns the text of an error, or null if the upload went through.
        Assert.NotNull(await anna.PutAsync(ObjectBucket.PlayerData, anna.BackupKey, [1]));
        // The device key is forgotten as well, so even anna's own device has to log in with the
        // new password.
        await anna.Accounts.LoginWithDeviceAsync(anna.SessionId, anna.DeviceKey).FailsWith(DeviceNotRegistered);
        await device.Accounts.LoginWithPasswordAsync("anna", Password, device.DeviceKey).FailsWith(InvalidUsernameOrPassword);
        await device.Accounts.LoginWithPasswordAsync("anna", "better_2", device.DeviceKey).Succeeds();
    }

    [Fact]
    public async Task ALinkGoesToTheStoredAddressWhateverFoldsToIt()
    {
        await using var server = await RunningServer.StartAsync();
        var mike = await server.NewPlayerAsync();
        await mike.Accounts.AddUserNameAsync("mike", Password, "mike@example.org").Succeeds();

        // U+212A is the Kelvin sign, which becomes an ordinary k in lower case. The typed address
        // thus matches the stored one but is a different mailbox. Sending to the typed address
        // would hand the link to whoever owns that mailbox.
        await mike.Accounts.SendRecoveryEmailAsync("mi\u212Ae@example.org").Succeeds();

        Assert.StartsWith("To: mike@example.org\n", await server.ReceiveMailAsync());
    }

    [Fact]
    public async Task LinksTokensAndKeyPairsExpire()
    {
        await using var server = await RunningServer.StartAsync("--Limits:LoginSeconds=600");
        var anna = await SignUpAsync(server);
        var link = await AskForLinkAsync(server, anna);

        // Eleven minutes is just past the 600 seconds a login lasts. The token and the key pair
        // for signing uploads both come from the login and expire with it.
        server.PassTime(TimeSpan.FromMinutes(11));
        await anna.Table.DrawQrvIdAsync().FailsWith(NotLoggedIn);
        Assert.Equal("The signature is wrong, or its key has expired.", await anna.PutAsync(ObjectBucket.PlayerData, anna.BackupKey, [1]));

        // The link is now 71 minutes old and has expired too.
        server.PassTime(TimeSpan.FromHours(1));
        Assert.Equal(HttpStatusCode.Gone, await SetPasswordAsync(anna, link, "better_2"));

        // This device's own clock is now more than an hour behind the server's.
        await anna.LogInAsync();
        // Null means that the upload was accepted, so signing must not depend on the two clocks
        // agreeing.
        Assert.Null(await anna.PutAsync(ObjectBucket.PlayerData, anna.BackupKey, [1]));
    }

    [Fact]
    public async Task ALoginIsRenewedWithItsPlayer()
    {
        await using var server = await RunningServer.StartAsync("--Limits:LoginSeconds=600");
        var player = await server.NewPlayerAsync();
        server.PassTime(TimeSpan.FromMinutes(11));

        // The login ran out a minute ago. Renewing has to replace the credentials that the room
        // client uses as well, or entering the lobby would fail.
        await player.Accounts.RenewAsync();

        await player.EnterLobbyAsync();
    }

    [Fact]
    public async Task EachAccountHasOneNumberAndOnlyItsOwnIdsInItsProfile()
    {
        await using var server = await RunningServer.StartAsync();
        var anna = await server.NewPlayerAsync();
        var bob = await server.NewPlayerAsync();

        // Six draws at once must give one account the same number six times and use up no others,
        // which is why bob gets the very next one.
        var drawn = await Task.WhenAll(Enumerable.Range(0, 6).Select(_ => anna.Table.DrawQrvIdAsync().Succeeds()));
        Assert.All(drawn, number => Assert.Equal("101002", number));
        Assert.Equal("101003", await bob.Table.DrawQrvIdAsync().Succeeds());
        await bob.Accounts.SetQrvIdAsync("101002").FailsWith(NotAllowed);
        await anna.Accounts.SetQrvIdAsync("101002").Succeeds();

        // The umlaut, the quote with SQL characters and the additional field must all come back
        // unchanged.
        var profile = $$"""{"id":"{{anna.Identify}}","qrv_id":"101002","name":"Änna'); --","vip":true}""";
        await anna.Accounts.SetProfileAsync(new PublicProfile(profile, null)).Succeeds();
        // A null part means that the stored one is kept, so the two calls together give a profile
        // with both.
        await anna.Accounts.SetProfileAsync(new PublicProfile(null, "Knight")).Succeeds();
        await bob.Accounts.SetProfileAsync(new PublicProfile(profile, null)).FailsWith(NotAllowed);
        // With a doubled key, one JSON reader may take the first id and another the last. The text
        // is refused, although one of the two ids is bob's own.
        var twoIds = $$"""{"id":"{{anna.Identify}}","id":"{{bob.Identify}}"}""";
        await bob.Accounts.SetProfileAsync(new PublicProfile(twoIds, null)).FailsWith(InvalidRequest);
        await bob.Accounts.SetProfileAsync(new PublicProfile(null, "a\0b")).FailsWith(InvalidRequest);

        var found = await bob.Accounts.FindByQrvIdAsync("101002").Succeeds();
        Assert.Equal(new PublicProfile(profile, "Knight"), await bob.Accounts.GetProfileAsync(found).Succeeds());
        // Bob has drawn this number but never set it, and a number can be found only after
        // SetQrvIdAsync.
        await bob.Accounts.FindByQrvIdAsync("101003").FailsWith(NotFound);
    }

    [Fact]
    public async Task ThePersonalPageOpensOnlyWithItsOwnToken()
    {
        await using var server = await RunningServer.StartAsync();
        var anna = await SignUpAsync(server);
        var page = await anna.Accounts.GetPrivacyPageAsync().Succeeds();

        Assert.Contains("anna@example.org", await anna.Link.Http!.GetStringAsync(page));
        // Keeps the page's address up to the equals sign and puts the login token in place of the
        // page's own. The token is valid, but not for this purpose.
        using var withLoginToken = await anna.Link.Http.GetAsync($"{page.Split('=')[0]}={anna.Link.Credentials!.Token}");
        Assert.Equal(HttpStatusCode.Gone, withLoginToken.StatusCode);
    }

    [Fact]
    public async Task AServerWithAnotherCertificateIsRefused()
    {
        await using var server = await RunningServer.StartAsync();
        await using var impostor = await RunningServer.StartAsync();
        using var link = new ServerLink();

        // Null stands for a first contact: any certificate is accepted, and its fingerprint is
        // returned so that later calls can insist on it.
        var identity = await link.OpenAsync(server.Address, null).Succeeds();

        Assert.Equal(server.Fingerprint, identity);
        await link.OpenAsync(impostor.Address, identity).FailsWith(CertificateChanged);
        await link.OpenAsync(impostor.Address, "host:127.0.0.1").FailsWith(CertificateChanged);
        // The refusals must not spoil the link: the right server can still be opened with it.
        await link.OpenAsync(server.Address, identity).Succeeds();
    }

    [Fact]
    public async Task AFailedGreetingLeavesNoConnectionForSecrets()
    {
        using var link = new ServerLink();

        // Nothing is expected to listen on port 1, so the greeting fails before a server has been
        // identified.
        await link.OpenAsync(new Uri("https://127.0.0.1:1"), null).FailsWith(ServerUnreachable);

        // Without an Http client no later call can send a password or key to a server that was
        // never checked.
        Assert.Null(link.Http);
    }

    /// <summary>
    /// The name is fixed, so this can be used only once on each server.
    /// </summary>
    private static async Task<OnlinePlayer> SignUpAsync(RunningServer server)
    {
        var anna = await server.NewPlayerAsync();
        await anna.Accounts.AddUserNameAsync("anna", Password, Email).Succeeds();
        return anna;
    }

    /// <summary>
    /// Asks in upper case, so each use also checks that addresses match without regard to case. The
    /// link is the first https address in the mail.
    /// </summary>
    private static async Task<string> AskForLinkAsync(RunningServer server, OnlinePlayer device)
    {
        var response = await device.Accounts.SendRecoveryEmailAsync(Email.ToUpperInvariant()).Succeeds();
        Assert.Equal(Path.Combine(server.Folder, "outbox"), response.Outbox);
        return Regex.Match(await server.ReceiveMailAsync(), @"https://\S+").Value;
    }

    private static async Task<HttpStatusCode> SetPasswordAsync(OnlinePlayer browser, string link, string password)
    {
        using var response = await browser.Link.Http!.PostAsync(link, new FormUrlEncodedContent([new("password", password)]));
        return response.StatusCode;
    }
}
