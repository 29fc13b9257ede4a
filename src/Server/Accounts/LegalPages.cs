/*
 * Serves three browser pages: two fixed texts and one that lists what is stored about an account.
 * The page with stored data needs no login header. A logged-in call first returns a relative path
 * whose query holds a signed token, and the page handler finds the account through that token
 * alone. The privacy text is used twice, as its own page and below the stored data.
 */
using System.Net;

namespace Quorvanel.Server;

/// <summary>
/// Shows terms of use and a privacy policy for operators who have not written their own, and a player's stored data.
/// </summary>
internal sealed class LegalPages(AccountStore accounts, Tickets tickets)
{
    public const string TermsPath = "/pages/terms";
    public const string PrivacyPath = "/pages/privacy";

    private const string PersonalPath = "/pages/my-data";
    /// <summary>
    /// Goes into the token's signature, so a login token does not open the page, and a token from
    /// the page's address does not work as a login.
    /// </summary>
    private const string PersonalPurpose = "personal page";
    private static readonly TimeSpan _personalLifetime = TimeSpan.FromMinutes(10);

    private const string Terms = """
        <p>Be fair and friendly to other players. Share only what you made yourself, and nothing that hurts others.</p>
        <p>Keep your password to yourself. Coins have no value outside the game.</p>
        <p>Whoever runs this server may end it, or remove what breaks these rules. Your maps also lie on your own computer.</p>
        """;

    private const string Privacy = """
        <p>This server keeps a random id for your account and, if you sign up, your user name, your mail address, a hash of
        your password and the backup of your game. Of the workshop it keeps what you share, write and buy, and which authors
        you follow. It also keeps your messages to friends, and in which room you were last. Its log notes the network address
        of sign-ups, logins and rooms.</p>
        <p>Other players see your player name, public number and avatar, what you say in rooms, and what you share.
        They never see your user name or mail address.</p>
        <p>The game sends nothing to anybody else. You can erase your backup in the game at any time.</p>
        """;

    public void Map(CallRoutes calls, IEndpointRouteBuilder routes)
    {
        routes.MapGet(TermsPath, context => PlainPage.WriteAsync(context, "Terms of use", Terms));
        routes.MapGet(PrivacyPath, context => PlainPage.WriteAsync(context, "Privacy policy", Privacy));
        routes.MapGet(PersonalPath, ShowPersonalPageAsync);
        // The ticket of the caller is signed again for this page, so the token keeps the reset
        // count of the caller's login.
        calls.Map(AccountCalls.GetPrivacyPage, (caller, _) =>
            Task.FromResult($"{PersonalPath}?token={tickets.Write(PersonalPurpose, caller, _personalLifetime)}"));
    }

    private async Task ShowPersonalPageAsync(HttpContext context)
    {
        const string title = "Your data";
        var ticket = tickets.Read(PersonalPurpose, context.Request.Query["token"].ToString());
        // The order matters: the ticket must exist before its account id is used. A token written
        // at reset count 2 stops working once the account has count 3. A missing, forged or
        // expired token, an unknown account and a later reset all get the same answer.
        if (ticket == null || await accounts.FindAsync(ticket.AccountId) is not { } account
            || account.PasswordResets != ticket.PasswordResets)
        {
            await PlainPage.WriteAsync(context, title, "<p>Open this page from the game again.</p>", StatusCodes.Status410Gone);
            return;
        }
        (string Name, string? Value)[] facts =
        [
            ("Account", account.Id),
            ("Public number", account.QrvId),
            ("User name", account.UserName),
            ("Mail address", account.Email),
            ("Devices", $"{await accounts.CountDevicesAsync(account)}"),
            ("Public profile", account.Profile),
        ];
        // PlainPage inserts the body as it is, so the values are encoded here. The labels are
        // constants and need no encoding.
        var rows = facts.Select(fact => $"<dt>{fact.Name}</dt><dd>{WebUtility.HtmlEncode(fact.Value ?? "none")}</dd>");
        await PlainPage.WriteAsync(context, title, $"<dl>{string.Concat(rows)}</dl>{Privacy}");
    }
}
