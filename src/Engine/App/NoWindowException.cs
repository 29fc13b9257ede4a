namespace Quorvanel.Engine;

/// <summary>The game can't be shown on this machine; the message tells a player why.</summary>
public sealed class NoWindowException(string message) : Exception(message);
