using System.Net;
using MailKit.Net.Smtp;
using MailKit.Security;
using MimeKit;

namespace Quorvanel.Server;

/// <summary>
/// Sends mail through the operator's mail server. Without one, each mail is written to a file in the outbox folder.
/// </summary>
internal sealed class Mailer(MailSettings? settings, string outbox, ILogger log)
{
    private const int PortWithTlsAtOnce = 465;

    /// <summary>The folder in which mails are written; null if they are sent.</summary>
    public string? Outbox => settings == null ? outbox : null;

    /// <summary>
    /// Sends a mail in the background. Waiting for the mail server would reveal by delay or error which addresses are known.
    /// </summary>
    public void Send(string receiver, string subject, string text)
    {
        // The game uses this domain for players who gave no address.
        if (receiver.EndsWith(".invalid", StringComparison.OrdinalIgnoreCase))
            return;
        if (settings != null)
        {
            _ = Task.Run(() => DeliverAsync(settings, receiver, subject, text));
            return;
        }
        CreateOutbox();
        var path = Path.Combine(outbox, $"{DateTime.UtcNow:yyyyMMdd-HHmmss}-{Guid.NewGuid():N}.txt");
        File.WriteAllText(path, $"To: {receiver}\nSubject: {subject}\n\n{text}\n");
        log.LogInformation("No mail server is set: a mail lies in {Path}.", path);
    }

    /// <summary>Creates the outbox for this user only: whoever can read the mails can take over the accounts.</summary>
    private void CreateOutbox()
    {
        var folder = Directory.CreateDirectory(outbox);
        if (!OperatingSystem.IsWindows())
            folder.UnixFileMode = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
    }

    private async Task DeliverAsync(MailSettings server, string receiver, string subject, string text)
    {
        try
        {
            var body = new TextPart("plain") { Text = text };
            using var mail = new MimeMessage(
                [MailboxAddress.Parse(server.From)], [MailboxAddress.Parse(receiver)], subject, body);
            using var smtp = new SmtpClient();
            await smtp.ConnectAsync(server.Host, server.Port, SecurityOf(server));
            if (server.UserName != null)
                await smtp.AuthenticateAsync(server.UserName, server.Password ?? "");
            await smtp.SendAsync(mail);
            await smtp.DisconnectAsync(quit: true);
        }
        catch (Exception problem)
        {
            log.LogError("A mail could not be sent through {Host}: {Reason}", server.Host, problem.Message);
        }
    }

    private static SecureSocketOptions SecurityOf(MailSettings server)
    {
        if (server.Port == PortWithTlsAtOnce)
            return SecureSocketOptions.SslOnConnect;
        var isLocal = server.Host == "localhost" || (IPAddress.TryParse(server.Host, out var ip) && IPAddress.IsLoopback(ip));
        return isLocal ? SecureSocketOptions.None : SecureSocketOptions.StartTls;
    }
}
