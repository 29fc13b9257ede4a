namespace Quorvanel;

/// <summary>What the server's operator has set for all players. It comes with each login.</summary>
public static class TitleData
{
    private static IReadOnlyDictionary<string, string> _values = new Dictionary<string, string>();

    /// <summary>Every how many returns to the lobby an ad may be shown.</summary>
    public static int ToLobbyAd => int.TryParse(_values.GetValueOrDefault("ToLobbyAd"), out var interval) ? interval : 1;

    public static string? TermsOfUsePage => _values.GetValueOrDefault(AccountCalls.TermsOfUseKey);

    public static string? PrivacyPolicyPage => _values.GetValueOrDefault(AccountCalls.PrivacyPolicyKey);

    public static void Apply(IReadOnlyDictionary<string, string> values)
    {
        _values = values;
        VEVersion.HandleVersion(values.GetValueOrDefault("LatestVersion"));
    }
}
