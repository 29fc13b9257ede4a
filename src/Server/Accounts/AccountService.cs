/*
 * Handles the account calls: Map ties each call to its handler, which validates the input, counts
 * it against the limits where it has one, and then reads or changes the account through
 * AccountStore. Handlers that change something find the account by the caller's ticket, not by an
 * id in the request. A refusal is thrown as CallRefusedException, before the handler has written
 * anything. Handlers without a result return Nothing.Value.
 */
using System.Data.Common;
using System.Net;
using System.Text;
using System.Text.Json;

namespace Quorvanel.Server;

/// <summary>The calls that change the caller's own account, and read the public data of others.</summary>
internal sealed class AccountService(AccountStore accounts, AttemptLimits limits, ILogger log)
{
    private const int MaxProfileLength = 2000;
    private const int MaxAvatarLength = 9999;

    public void Map(CallRoutes calls)
    {
        calls.Map(AccountCalls.AddUserName, AddUserNameAsync);
        calls.Map(AccountCalls.SetContactEmail, SetContactEmailAsync);
        calls.Map(AccountCalls.SetQrvId, SetQrvIdAsync);
        calls.Map(AccountCalls.SetProfile, SetProfileAsync);
        // Only the id leaves the server; the rest of the account record stays here.
        calls.Map(AccountCalls.FindByQrvId, async (_, qrvId) => Found(await accounts.FindByQrvIdAsync(qrvId)).Id);
        calls.Map(AccountCalls.GetProfile, GetProfileAsync);
    }

    /// <summary>
    /// Names an account that has none yet, and can be repeated with the same name and password if
    /// the response got lost. A repeat with another password falls through to the update, which
    /// matches no row because the name is set, and is refused as already named.
    /// </summary>
    private async Task<AccountInfo> AddUserNameAsync(Ticket caller, IPAddress from, Signup signup)
    {
        CallRefusedException.Unless(AccountRules.IsUserName(signup.UserName), "A user name has 4 to 32 letters and digits.");
        CallRefusedException.Unless(AccountRules.IsPassword(signup.Password), "A password has 6 to 16 letters and digits.");
        CheckEmail(signup.Email);
        // Counted after the format checks, so a mistyped name or password uses up no attempt.
        limits.CountSignup(from);
        var account = await accounts.OfAsync(caller);
        if (signup.UserName.Equals(account.UserName, StringComparison.OrdinalIgnoreCase))
        {
            // Comparing the password is an attempt to log in, so it counts against the same limits
            // for this address and name.
            limits.CountPassword(from, signup.UserName);
            if (Passwords.Match(account.PasswordHash, signup.Password))
            {
                // The response to the first attempt was lost. The player may have typed another mail address since then.
                await accounts.SetEmailAsync(account, signup.Email);
                return account.Info;
            }
        }
        try
        {
            // False means that the account has a name already. A name taken by another account
            // shows up as a duplicate key in the exception below; other database errors pass
            // through.
            if (!await accounts.AddUserNameAsync(account, signup.UserName, Passwords.Hash(signup.Password), signup.Email))
                throw new CallRefusedException(ServiceErrorCode.AccountAlreadyNamed, "This account has a user name already.");
        }
        catch (DbException problem) when (problem.IsDuplicate())
        {
            throw new CallRefusedException(ServiceErrorCode.UsernameNotAvailable, "Somebody else has this user name.");
        }
        log.LogInformation("Account {Account} has signed up.", account.Id);
        // The account is read again, because the record from before the update still lacks the new
        // name.
        return (await accounts.OfAsync(caller)).Info;
    }

    private async Task<Nothing> SetContactEmailAsync(Ticket caller, string email)
    {
        CheckEmail(email);
        // SetEmailAsync also deletes the account's reset links, which went to the old address.
        await accounts.SetEmailAsync(await accounts.OfAsync(caller), email);
        return Nothing.Value;
    }

    private async Task<Nothing> SetQrvIdAsync(Ticket caller, string qrvId)
    {
        var account = await accounts.OfAsync(caller);
        // The only number accepted is the one stored as drawn for this account. Once it is set,
        // FindByQrvId can find the account by it.
        if (qrvId != account.DrawnQrvId)
            throw new CallRefusedException(ServiceErrorCode.NotAllowed, "This number was not drawn for your account.");
        await accounts.SetQrvIdAsync(account, qrvId);
        return Nothing.Value;
    }

    private async Task<PublicProfile> GetProfileAsync(Ticket caller, string accountId)
    {
        var account = Found(await accounts.FindAsync(accountId));
        // The account also holds the password hash and mail address, so just the two public
        // members are copied out.
        return new PublicProfile(account.Profile, account.Avatar);
    }

    private async Task<Nothing> SetProfileAsync(Ticket caller, IPAddress from, PublicProfile profile)
    {
        // Null passes both checks and means that the stored value stays. A profile of 2000
        // characters is accepted, one of 2001 is not.
        CallRefusedException.Unless(profile.Profile is not { Length: > MaxProfileLength }, "The profile is too long.");
        CallRefusedException.Unless(profile.Avatar is not { Length: > MaxAvatarLength }, "The avatar is too large.");
        var account = await accounts.OfAsync(caller);
        if (profile.Profile != null)
        {
            var (playerId, qrvId) = IdsOf(profile.Profile);
            // The number may be missing or empty, but one that is given must be the account's own.
            // The player id must belong to the account in any case.
            var isOwnNumber = string.IsNullOrEmpty(qrvId) || qrvId == account.QrvId;
            if (!isOwnNumber || !await accounts.OwnsPlayerAsync(account, playerId ?? ""))
                throw new CallRefusedException(ServiceErrorCode.NotAllowed, "The ids in the profile are not yours.");
        }
        // Only growth counts, and before the write, so a refusal leaves the old data. If the
        // profile shrinks by 200 bytes and the avatar grows by 50, the sum is -150 and nothing is
        // counted; growth of 1500 bytes counts as 2 kilobytes.
        limits.CountRow(from, GrowthOf(account.Profile, profile.Profile) + GrowthOf(account.Avatar, profile.Avatar));
        await accounts.SetProfileAsync(account, profile);
        return Nothing.Value;

        // Null adds nothing, because the old text is kept.
        static int GrowthOf(string? old, string? text) =>
            text == null ? 0 : Encoding.UTF8.GetByteCount(text) - Encoding.UTF8.GetByteCount(old ?? "");
    }

    private static (string? Identify, string? QrvId) IdsOf(string profile)
    {
        try
        {
            // If two members had the same name, a reader might use the one that was not validated.
            using var json = JsonDocument.Parse(profile, new JsonDocumentOptions { AllowDuplicateProperties = false });
            return (Text("id"), Text("qrv_id"));

            // A missing member or a JSON null gives null. A root that is no object, or an id that
            // is a number, throws InvalidOperationException, which the catch turns into a refusal.
            string? Text(string name) => json.RootElement.TryGetProperty(name, out var value) ? value.GetString() : null;
        }
        catch (Exception problem) when (problem is JsonException or InvalidOperationException)
        {
            throw new CallRefusedException(ServiceErrorCode.InvalidRequest, "The profile is no JSON object with ids as texts.");
        }
    }

    private static void CheckEmail(string email) =>
        CallRefusedException.Unless(AccountRules.IsEmail(email), "This is no mail address.");

    private static Account Found(Account? account) =>
        account ?? throw new CallRefusedException(ServiceErrorCode.NotFound, "There is no such player.");
}
