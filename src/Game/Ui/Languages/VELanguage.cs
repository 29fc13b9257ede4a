namespace Quorvanel;

/// <summary>A language of the game.</summary>
/// <param name="name">Its code, which is also the key of its own name in the texts.</param>
/// <param name="flag">The sprite of its flag.</param>
/// <param name="system">What the computer calls it.</param>
public sealed record VELanguage(string name, string flag, string system);
