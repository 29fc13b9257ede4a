namespace Quorvanel;

/// <summary>Settings that the server's operator has made for all players. They are updated at each login.</summary>
public static class TitleData
{
    private static IReadOnlyDictionary<string, string> _values = new Dictionary<string, string>();

    public static string? TermsOfUsePage => _values.GetValueOrDefault(AccountCalls.TermsOfUseKey);

    public static string? PrivacyPolicyPage => _values.GetValueOrDefault(AccountCalls.PrivacyPolicyKey);

    public static void Apply(IReadOnlyDictionary<string, string> values)
    {
        _values = values;
        VEVersion.HandleVersion(values.GetValueOrDefault(AccountCalls.LatestVersionKey));
    }
}
