using System.Text.Json;

namespace Quorvanel;

/// <summary>Every text that a player reads, by its key, in the language that he chose.</summary>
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

    /// <summary>Setting it loads its texts; panels show them when they are shown the next time.</summary>
    public static VELanguage Language
    {
        get => Named(Preferences.Get(Preference, "en")) ?? Languages[0];
        set
        {
            Preferences.Set(Preference, value.name);
            LoadTexts();
        }
    }

    /// <summary>Loads the texts of the chosen language; on the first start that of the computer.</summary>
    public static void LoadTexts()
    {
        if (!Preferences.Has(Preference))
            Preferences.Set(Preference, LanguageOfTheComputer().name);
        _texts = Read(Language);
        if (_texts_english.Count == 0)
            _texts_english = Read(Languages[0]);
    }

    public static string Get(string id) => _texts.GetValueOrDefault(id, Missing);

    /// <param name="force_english">For texts that must be the same for all players.</param>
    public static string Get(bool force_english, string id) =>
        (force_english ? _texts_english : _texts).GetValueOrDefault(id, Missing);

    /// <summary>Fills values into the places {0}, {1} and so on.</summary>
    public static string Get(string id, params object?[] param) => Get(false, id, param);

    public static string Get(bool force_english, string id, params object?[] param) =>
        string.Format(Get(force_english, id), param);

    private static VELanguage? Named(string name) => Array.Find(Languages, language => language.name == name);

    private static VELanguage LanguageOfTheComputer()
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
