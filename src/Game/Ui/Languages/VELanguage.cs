namespace Quorvanel;

/// <summary>A language of the game.</summary>
/// <param name="name">The code of the language, which is also the localization key of its name.</param>
/// <param name="flag">The sprite of the flag.</param>
/// <param name="system">The language's code in the operating system.</param>
public sealed record VELanguage(string name, string flag, string system);
