/*
 * Turns a device key, or a user name and password, into signed credentials, and lets a logged-in
 * account get new ones for a player id. The three calls meet in IssueAsync, which claims the
 * player id for the account if necessary and then signs the ticket. A device login makes an
 * account if its session id is unknown, while a password login adds the device to an existing
 * account. Attempts are counted before the work that they limit.
 */
using System.Net;

namespace Quorvanel.Server;

/// <summary>The calls that log in and return credentials.</summary>
internal sealed class LoginService(
    AccountStore accounts, Tickets tickets, AttemptLimits limits, Dictionary<string, string> titleData, ILogger log)
{
    /// <summary>The maximum size of what the server stores for each player id, above all the presence.</summary>
    private const int MaxPlayerBytes = 2 << 10;

    public void Map(CallRoutes calls)
    {
        calls.MapOpen(AccountCalls.LoginWithDevice, LoginWithDeviceAsync);
        calls.MapOpen(AccountCalls.LoginWithPassword, LoginWithPasswordAsync);
        // The ticket can't be changed after signing, so choosing a player means issuing new
        // credentials with the id in them.
        calls.Map(
            AccountCalls.ClaimPlayer, async (caller, from, id) => await IssueAsync(from, await accounts.OfAsync(caller), id));
    }

    private async Task<LoginResponse> LoginWithDeviceAsync(IPAddress from, DeviceLogin login)
    {
        CallRefusedException.Unless(AccountRules.IsId(login.SessionId), "The session id is no GUID.");
        CheckDeviceKey(login.DeviceKey);
        // The device check below also follows a creation. If two devices send the same new session
        // id at once, both get the account that was stored, and only a device registered for it
        // passes.
        var account = await accounts.FindBySessionAsync(login.SessionId) ?? await CreateAsync(from, login);
        if (!await accounts.HasDeviceAsync(account, login.DeviceKey))
        {
            log.LogWarning("{Address} tried account {Account} with a device that is not its own.", from, account.Id);
            throw new CallRefusedException(ServiceErrorCode.DeviceNotRegistered, "This device is not logged in to that account.");
        }
        return new LoginResponse(account.Info, await IssueAsync(from, account, login.Identify), titleData);
    }

    private async Task<Account> CreateAsync(IPAddress from, DeviceLogin login)
    {
        limits.CountNewAccount(from);
        var isNew = await accounts.CreateAsync(login.SessionId, login.DeviceKey);
        // Read back whether or not this call made the account, so a request that came second
        // continues with the existing one. Only the log line depends on which it was.
        var account = (await accounts.FindBySessionAsync(login.SessionId))!;
        if (isNew)
            log.LogInformation("Account {Account} was made for {Address}.", account.Id, from);
        return account;
    }

    private async Task<LoginResponse> LoginWithPasswordAsync(IPAddress from, PasswordLogin login)
    {
        CheckDeviceKey(login.DeviceKey);
        // One exception serves malformed input, an unknown name and a wrong password, so the
        // response does not tell them apart.
        var wrong = new CallRefusedException(ServiceErrorCode.InvalidUsernameOrPassword, "User name or password is wrong.");
        if (!AccountRules.IsUserName(login.UserName) || !AccountRules.IsPassword(login.Password))
            throw wrong;
        // Comes after the format check, so malformed names use up no attempts, and before the
        // lookup and the costly hash.
        limits.CountPassword(from, login.UserName);
        var account = await accounts.FindByUserNameAsync(login.UserName);
        // Match also runs without an account, to take the same time. AddDeviceAsync runs only
        // after a match, and if it returns false the login is refused like a wrong password.
        if (!Passwords.Match(account?.PasswordHash, login.Password) || !await accounts.AddDeviceAsync(account!, login.DeviceKey))
        {
            // The typed name is not logged, because people type their password there by mistake.
            log.LogWarning("{Address} gave a wrong password for account {Account}.", from, account?.Id ?? "(none)");
            throw wrong;
        }
        log.LogInformation("{Address} logged in to account {Account} by password.", from, account!.Id);
        // A password login carries no player id, so its ticket has none until ClaimPlayer is
        // called.
        return new LoginResponse(account.Info, await IssueAsync(from, account, null), titleData);
    }

    private async Task<Credentials> IssueAsync(IPAddress from, Account account, string? playerId)
    {
        // A null id is valid here and skips the claim.
        CallRefusedException.Unless(playerId == null || AccountRules.IsId(playerId), "The player's id is no GUID.");
        if (playerId != null && !await accounts.OwnsPlayerAsync(account, playerId))
        {
            // Only an id that the account does not own yet is counted, with 2,048 bytes charged
            // before the claim. Logging in again with an owned id costs nothing.
            limits.CountRow(from, MaxPlayerBytes);
            if (!await accounts.ClaimPlayerAsync(account, playerId))
                throw new CallRefusedException(ServiceErrorCode.NotAllowed, "This player belongs to another account.");
        }
        return tickets.Issue(account.TicketFor(playerId));
    }

    /// <summary>
    /// Both logins call this before they touch the store, so a malformed key is reported as an
    /// invalid request and not as a failed login.
    /// </summary>
    private static void CheckDeviceKey(string key) =>
        CallRefusedException.Unless(AccountRules.IsSecret(key), "A device key has 64 hexadecimal digits.");
}
