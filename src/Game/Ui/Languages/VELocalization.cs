using System.Text.Json;

namespace Quorvanel;

/// <summary>Returns all texts of the game by their keys, in the player's language.</summary>
public static class VELocalization
{
    private const string Preference = "qrv_language";
    private const string Missing = "N/A";

    public static readonly VELanguage[] Languages =
    [
        new("en", "FlagUS", "en"),
        new("de", "FlagDE", "de"),
        new("jp", "FlagJP", "ja"),
        new("ko", "FlagKR", "ko"),
        new("ru", "FlagRU", "ru"),
        new("po", "FlagPO", "pt"),
        new("cn", "FlagCN", "zh"),
        new("fr", "FlagFR", "fr"),
        new("sp", "FlagSP", "es"),
    ];

    private static Dictionary<string, string> _texts = [];
    private static Dictionary<string, string> _texts_english = [];

    /// <summary>The player's language. Setting it loads its texts; panels use them when they are next shown.</summary>
    public static VELanguage Language
    {
        get => Named(Preferences.Get(Preference, "en")) ?? Languages[0];
        set
        {
            Preferences.Set(Preference, value.name);
            LoadTexts();
        }
    }

    /// <summary>Loads the texts of the player's language, which is the operating system's on the first start.</summary>
    public static void LoadTexts()
    {
        // A stored code that is not among the languages is replaced by the one that is used.
        Preferences.Set(Preference, (Preferences.Has(Preference) ? Language : SystemLanguage()).name);
        _texts = Read(Language);
        if (_texts_english.Count == 0)
            _texts_english = Read(Languages[0]);
    }

    public static string Get(string id) => _texts.GetValueOrDefault(id, Missing);

    /// <param name="force_english">Whether the text is English for all players.</param>
    public static string Get(bool force_english, string id) =>
        (force_english ? _texts_english : _texts).GetValueOrDefault(id, Missing);

    /// <summary>Returns a text with values in the places of {0}, {1} and so on.</summary>
    public static string Get(string id, params object?[] param) => Get(false, id, param);

    public static string Get(bool force_english, string id, params object?[] param) =>
        string.Format(Get(force_english, id), param);

    private static VELanguage? Named(string name) => Array.Find(Languages, language => language.name == name);

    private static VELanguage SystemLanguage()
    {
        foreach (var preferred in Window.Main.Languages)
        {
            var code = preferred.Split('-', '_')[0];
            if (Array.Find(Languages, language => language.system == code) is { } language)
                return language;
        }
        return Languages[0];
    }

    private static Dictionary<string, string> Read(VELanguage language) =>
        JsonSerializer.Deserialize<Dictionary<string, string>>(
            Resources.Bytes($"Localization/{language.name}.json") ?? "{}"u8) ?? [];
}
