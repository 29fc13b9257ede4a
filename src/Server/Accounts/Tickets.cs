using System.Buffers.Text;
using System.Globalization;
using System.Text;

namespace Quorvanel.Server;

/// <summary>Who is logged in, as the server itself has signed it.</summary>
/// <param name="AccountId">The account.</param>
/// <param name="SessionId">Its name in the keys of objects.</param>
/// <param name="PlayerId">The player's id in rooms; null until one was claimed.</param>
/// <param name="PasswordResets">How many the account had had; after another one the ticket can no longer change it.</param>
internal sealed record Ticket(string AccountId, string SessionId, string? PlayerId, long PasswordResets)
{
    /// <exception cref="CallRefusedException">The caller has claimed no player.</exception>
    public string ClaimedPlayer() =>
        PlayerId ?? throw new CallRefusedException(ServiceErrorCode.NotAllowed, "You have not chosen a player.");
}

/// <summary>
/// Writes tickets into tokens and key pairs, and reads them back. Nothing is stored: any server with the same key can
/// check them.
/// </summary>
internal sealed class Tickets(ServerKey key, TimeProvider time, TimeSpan lifetime)
{
    private const string LoginPurpose = "token";
    private const string ObjectsPurpose = "objects";
    private const string Bearer = "Bearer ";

    public Credentials Issue(Ticket ticket)
    {
        var now = time.GetUtcNow();
        var accessKey = Encode(ticket, now + lifetime);
        var keys = new KeyPair(accessKey, key.Sign(ObjectsPurpose, accessKey));
        return new Credentials(Write(LoginPurpose, ticket, lifetime), keys, now, now + lifetime);
    }

    /// <summary>A token that is good for one purpose only.</summary>
    public string Write(string purpose, Ticket ticket, TimeSpan validFor)
    {
        var body = Encode(ticket, time.GetUtcNow() + validFor);
        return $"{body}.{key.Sign(purpose, body)}";
    }

    /// <summary>Null if it is forged or has expired.</summary>
    public Ticket? Read(string purpose, string token) =>
        token.Split('.') is [var body, var signature] && ServerKey.AreEqual(signature, key.Sign(purpose, body))
            ? Decode(body)
            : null;

    /// <inheritdoc cref="Read"/>
    public Ticket? FromHeader(HttpRequest request)
    {
        var header = request.Headers.Authorization.ToString();
        return header.StartsWith(Bearer, StringComparison.Ordinal) ? Read(LoginPurpose, header[Bearer.Length..]) : null;
    }

    /// <param name="accessKey">The ticket in the open, which anybody could write.</param>
    /// <param name="provesSecret">Says whether the request was signed with this secret key, which only we could give.</param>
    /// <returns>Null if it is forged or has expired.</returns>
    public Ticket? FromAccessKey(string accessKey, Func<string, bool> provesSecret) =>
        provesSecret(key.Sign(ObjectsPurpose, accessKey)) ? Decode(accessKey) : null;

    private static string Encode(Ticket ticket, DateTimeOffset expires) => Base64Url.EncodeToString(Encoding.ASCII.GetBytes(
        $"{ticket.AccountId},{ticket.SessionId},{ticket.PlayerId},{ticket.PasswordResets},{expires.ToUnixTimeSeconds()}"));

    private Ticket? Decode(string signedBody)
    {
        var fields = Encoding.ASCII.GetString(Base64Url.DecodeFromChars(signedBody)).Split(',');
        if (fields is not [var account, var session, var player, var resets, var expires])
            return null;
        return long.Parse(expires, CultureInfo.InvariantCulture) > time.GetUtcNow().ToUnixTimeSeconds()
            ? new Ticket(account, session, player == "" ? null : player, long.Parse(resets, CultureInfo.InvariantCulture))
            : null;
    }
}
