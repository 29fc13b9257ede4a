/*
 * Handles a forgotten password in two halves. A call takes a mail address, answers at once and
 * leaves a background task to store a one-time token for each matching account and mail the links.
 * The page behind a link then finds the account by its token, shows a form on GET and sets the
 * password on POST. The two halves share only the tokens in the account store. The running tasks
 * are kept in a dictionary so that disposal can wait for them.
 */
using System.Collections.Concurrent;
using System.Data.Common;
using System.Net;

namespace Quorvanel.Server;

/// <summary>
/// Lets players set a new password with a link that is sent to their mail address, and serves the page behind that link.
/// </summary>
internal sealed class RecoveryService(
    AccountStore accounts, AttemptLimits limits, Mailer mailer, Func<Uri> publicAddress, TimeProvider time, ILogger log)
    : IAsyncDisposable
{
    private const string PagePath = "/accounts/reset";
    private const string PageTitle = "A new password";
    /// <summary>
    /// The mail text says "within an hour" in words, so change both together.
    /// </summary>
    private static readonly TimeSpan _linkLifetime = TimeSpan.FromHours(1);

    /// <summary>
    /// Used as a set: the tasks are the keys, and the values mean nothing. Each task is removed
    /// when it ends.
    /// </summary>
    private readonly ConcurrentDictionary<Task, bool> _sending = [];

    /// <summary>Waits for the mails that are being sent.</summary>
    public async ValueTask DisposeAsync() => await Task.WhenAll(_sending.Keys);

    public void Map(CallRoutes calls, IEndpointRouteBuilder routes)
    {
        calls.MapOpen(AccountCalls.SendRecoveryEmail, SendLinksAsync);
        // Both methods share one path, because the form has no action and so posts back to its own
        // address, token included.
        routes.MapMethods(PagePath, [HttpMethods.Get, HttpMethods.Post], ShowPageAsync);
    }

    /// <summary>Returns before the address is looked up, so that neither time nor error reveals whether it is known.</summary>
    private Task<RecoveryResponse> SendLinksAsync(IPAddress from, string email)
    {
        CallRefusedException.Unless(AccountRules.IsEmail(email), "This is no mail address.");
        // Counted before the task starts, and for unknown addresses too, so that a refusal says
        // nothing about whether an account exists.
        limits.CountMail(from, email);
        var sending = Task.Run(() => TryToMailLinksAsync(from, email));
        // Must come before the continuation is attached. Otherwise a task that ends quickly could
        // be removed before it was added, and would stay in the dictionary.
        _sending.TryAdd(sending, true);
        _ = sending.ContinueWith(ended => _sending.TryRemove(ended, out _), TaskScheduler.Default);
        // A caller on the server's own machine gets the whole path of the outbox, others only its
        // last part: "outbox" for "/data/outbox". Both get null if a mail server is set.
        return Task.FromResult(new RecoveryResponse(IPAddress.IsLoopback(from) ? mailer.Outbox : Path.GetFileName(mailer.Outbox)));
    }

    private async Task TryToMailLinksAsync(IPAddress from, string email)
    {
        try
        {
            await MailLinksAsync(from, email);
        }
        catch (Exception problem) when (problem is DbException or IOException or UnauthorizedAccessException)
        {
            // The caller has long been answered, so the log is the only place where this failure
            // shows.
            log.LogError("A link for a new password could not be sent: {Reason}", problem.Message);
        }
    }

    private async Task MailLinksAsync(IPAddress from, string email)
    {
        var links = new List<string>();
        string? storedEmail = null;
        // Several accounts may share an address. Each gets its own token, but all links go into
        // one mail.
        foreach (var account in await accounts.FindNamedByEmailAsync(email))
        {
            var token = AccountRules.NewSecret();
            // Stored before the mail is sent, so that a link works as soon as it arrives.
            await accounts.AddResetLinkAsync(account, token, time.GetUtcNow(), _linkLifetime);
            storedEmail = account.Email;
            // The path starts with a slash, so only the scheme, host and port of the public
            // address are kept.
            links.Add($"{account.UserName}:\n{new Uri(publicAddress(), $"{PagePath}?token={token}")}");
            log.LogInformation("{Address} asked for a link to reset the password of account {Account}.", from, account.Id);
        }
        // The mail goes to the stored address and not to the typed one: a different address may have the same lower-case
        // form.
        if (storedEmail != null)
            mailer.Send(storedEmail, "A new password for Quorvanel", MailText(links));
    }

    private static string MailText(List<string> links) => $"""
        Hello,

        somebody asked for a new password for your account. You can set one here, once, within an hour:

        {string.Join("\n\n", links)}

        If that was not you, do nothing: your password stays as it is.
        """;

    private async Task ShowPageAsync(HttpContext context)
    {
        try
        {
            // This route does not pass through CallRoutes, so database errors have to be caught
            // here.
            await ResetPasswordAsync(context);
        }
        catch (DbException problem)
        {
            log.LogError("The database failed in {Path}: {Reason}", PagePath, problem.Message);
            const string text = "<p>The server's database does not respond. Please try again later.</p>";
            await PlainPage.WriteAsync(context, PageTitle, text, StatusCodes.Status503ServiceUnavailable);
        }
    }

    private async Task ResetPasswordAsync(HttpContext context)
    {
        var token = context.Request.Query["token"].ToString();
        // The token is checked on GET and POST alike, before anything else about the request is
        // read.
        if (await accounts.FindByResetLinkAsync(token, time.GetUtcNow()) is not { } account)
        {
            await ShowExpiredAsync(context);
        }
        else if (HttpMethods.IsGet(context.Request.Method))
        {
            // Showing the form does not use up the token, so the page can be opened or reloaded
            // before the password is sent.
            await ShowFormAsync(context, account, StatusCodes.Status200OK);
        }
        else if (await ReadPasswordAsync(context.Request) is not { } password)
        {
            // A rejected password leaves the token valid, and the player can try again in the same
            // form.
            await ShowFormAsync(context, account, StatusCodes.Status400BadRequest);
        }
        else if (await accounts.ResetPasswordAsync(account, token, Passwords.Hash(password)))
        {
            log.LogInformation("The password of account {Account} was reset.", account.Id);
            await PlainPage.WriteAsync(context, PageTitle, "<p>Your password is set. Log in with it on each device.</p>");
        }
        else
        {
            // The token was valid at the lookup above but no longer when the password was to be
            // stored, for example because a second request used it in between.
            await ShowExpiredAsync(context);
        }
    }

    /// <summary>Reads the new password from the form; returns null if it breaks the rules.</summary>
    private static async Task<string?> ReadPasswordAsync(HttpRequest request)
    {
        try
        {
            // A request without a form gives null, and a form without the field gives an empty
            // string. Both go through the same rule check.
            var password = request.HasFormContentType ? (await request.ReadFormAsync())["password"].ToString() : null;
            return AccountRules.IsPassword(password) ? password : null;
        }
        catch (Exception problem) when (problem is InvalidDataException or IOException or ArgumentException or NotSupportedException)
        {
            // A form that is broken or cut off counts as an invalid password, so the form is shown
            // again with status 400.
            return null;
        }
    }

    /// <summary>
    /// The text starts with two dollar signs, so values need double braces and the single ones in
    /// the pattern stay literal. The pattern only helps in the browser; ReadPasswordAsync checks
    /// the password again.
    /// </summary>
    private static Task ShowFormAsync(HttpContext context, Account account, int status) => PlainPage.WriteAsync(
        context,
        PageTitle,
        $$"""
        <p>For <b>{{WebUtility.HtmlEncode(account.UserName)}}</b>. A password has 6 to 16 letters (a–z, A–Z), digits and _.</p>
        <form method="post">
        <input type="password" name="password" pattern="\w{6,16}" autocomplete="new-password" aria-label="New password" required>
        <button>Set password</button>
        </form>
        """,
        status);

    private static Task ShowExpiredAsync(HttpContext context) => PlainPage.WriteAsync(
        context,
        PageTitle,
        "<p>This link was used or has expired. Ask for a new one in the game.</p>",
        StatusCodes.Status410Gone);
}
