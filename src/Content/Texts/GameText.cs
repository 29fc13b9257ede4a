namespace Quorvanel.Content;

/// <summary>A text that players read, in every language of the game.</summary>
/// <param name="Key">The key by which the game finds the text.</param>
/// <param name="File">The file that contains the text.</param>
/// <param name="Translations">The translations by language code.</param>
internal sealed record GameText(string Key, string File, Dictionary<string, string> Translations);
