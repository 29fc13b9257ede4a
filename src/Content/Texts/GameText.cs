namespace Quorvanel.Content;

/// <summary>One text a player reads, in every language of the game.</summary>
/// <param name="Key">What the game asks for.</param>
/// <param name="File">Where the text is written.</param>
/// <param name="Translations">The text by language code.</param>
internal sealed record GameText(string Key, string File, Dictionary<string, string> Translations);
