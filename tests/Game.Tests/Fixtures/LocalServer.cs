namespace Quorvanel.Game.Tests;

/// <summary>A server whose clock the tests advance.</summary>
public sealed class LocalServer() : TemporaryServer("--ScriptedClock=true");
