using System.Buffers.Text;
using System.Globalization;
using System.Text;

namespace Quorvanel.Server;

/// <summary>The identity of a logged-in player, signed by the server.</summary>
/// <param name="AccountId">The account's id.</param>
/// <param name="SessionId">The account's session id, which is part of its objects' keys.</param>
/// <param name="Identify">The player's id in rooms; null until one was claimed.</param>
/// <param name="PasswordResets">
/// The account's number of password resets at the login. A later reset invalidates the ticket for changes to the account.
/// </param>
internal sealed record Ticket(string AccountId, string SessionId, string? Identify, long PasswordResets)
{
    /// <exception cref="CallRefusedException">The caller has claimed no player.</exception>
    public string ClaimedPlayer() =>
        Identify ?? throw new CallRefusedException(ServiceErrorCode.NotAllowed, "You have not chosen a player.");
}

/// <summary>
/// Writes tickets into tokens and key pairs, and reads them back. Nothing is stored, so any server with the same key can
/// verify them.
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

    /// <summary>Creates a token that is only valid for one purpose.</summary>
    public string Write(string purpose, Ticket ticket, TimeSpan validFor)
    {
        var body = Encode(ticket, time.GetUtcNow() + validFor);
        return $"{body}.{key.Sign(purpose, body)}";
    }

    /// <summary>Returns the ticket of a token; null if the token is forged or has expired.</summary>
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

    /// <param name="accessKey">The unsigned ticket, which anybody could have written.</param>
    /// <param name="provesSecret">
    /// Returns whether the request was signed with a secret key. Only this server can have issued that key.
    /// </param>
    /// <returns>The ticket; null if it is forged or has expired.</returns>
    public Ticket? FromAccessKey(string accessKey, Func<string, bool> provesSecret) =>
        provesSecret(key.Sign(ObjectsPurpose, accessKey)) ? Decode(accessKey) : null;

    private static string Encode(Ticket ticket, DateTimeOffset expires) => Base64Url.EncodeToString(Encoding.ASCII.GetBytes(
        $"{ticket.AccountId},{ticket.SessionId},{ticket.Identify},{ticket.PasswordResets},{expires.ToUnixTimeSeconds()}"));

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
