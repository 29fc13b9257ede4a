using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Quorvanel.Server.Tests;

public sealed class MailTests
{
    [Fact]
    public async Task WithAMailServerTheLinkGoesThereAndNotToTheOutbox()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        await using var server = await RunningServer.StartAsync(
            "--Mail:Host=127.0.0.1",
            $"--Mail:Port={((IPEndPoint)listener.LocalEndpoint).Port}",
            "--Mail:From=game@example.org",
            "--PublicAddress=play.example.org");
        var anna = await server.NewPlayerAsync();
        await anna.Accounts.AddUserNameAsync("anna", "secret_1", "anna@example.org").Succeeds();

        Assert.Null((await anna.Accounts.SendRecoveryEmailAsync("anna@example.org").Succeeds()).Outbox);

        var heard = await ReceiveMailAsync(listener).WaitAsync(TimeSpan.FromMinutes(2));
        Assert.Contains("RCPT TO:<anna@example.org>", heard);
        Assert.Contains("https://play.example.org:7460/accounts/reset", heard);
        Assert.Empty(server.ReadMails());
    }

    /// <summary>A mail server that accepts all commands. Returns everything that the client has sent.</summary>
    private static async Task<string> ReceiveMailAsync(TcpListener listener)
    {
        using var client = await listener.AcceptTcpClientAsync();
        using var reader = new StreamReader(client.GetStream());
        await using var writer = new StreamWriter(client.GetStream()) { AutoFlush = true, NewLine = "\r\n" };
        var heard = new StringBuilder();
        var isInText = false;
        await writer.WriteLineAsync("220 ready");
        while (await reader.ReadLineAsync() is { } line and not "QUIT")
        {
            heard.AppendLine(line);
            if (isInText && line != ".")
                continue;
            isInText = line == "DATA";
            await writer.WriteLineAsync(isInText ? "354 go on" : "250 ok");
        }
        return heard.ToString();
    }
}
