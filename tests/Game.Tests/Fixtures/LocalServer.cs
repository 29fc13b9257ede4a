namespace Quorvanel.Game.Tests;

/// <summary>A server whose clock the tests advance, and on which they create more accounts and send more mail than players may.</summary>
public sealed class LocalServer() : TemporaryServer(
    "--ScriptedClock=true", "--Limits:NewAccountsPerMinute=1000", "--Limits:FriendRequestsPerHour=1000",
    "--Limits:StrangersMessagesPerHour=1000");
