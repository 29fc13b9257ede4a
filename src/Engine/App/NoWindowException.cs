namespace Quorvanel.Engine;

/// <summary>Thrown when no window can be opened on this machine; the message tells the player why.</summary>
public sealed class NoWindowException(string message) : Exception(message);
