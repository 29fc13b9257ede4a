namespace Quorvanel;

/// <summary>The ids by which other players know this one.</summary>
public static partial class SocialManager
{
    private static string? _account_id;
    private static string? _qrv_id;

    /// <summary>Null while the player is offline.</summary>
    public static string? GetAccountId() => _account_id;

    /// <summary>The number that others type to find him; null until it is known.</summary>
    public static string? GetQrvId() => _qrv_id;

    /// <summary>Takes the ids of an account, and has a public number drawn if it has none.</summary>
    /// <param name="account">Null if the login has failed.</param>
    public static void OnLogin(AccountInfo? account)
    {
        _account_id = account?.AccountId;
        _qrv_id = account?.DisplayName;
        if (account != null && string.IsNullOrEmpty(_qrv_id))
            VEPersistent.instance.StartTask(ObtainQrvId(account.AccountId));
    }

    /// <summary>If it fails, the next login tries again.</summary>
    private static IEnumerator<Wait> ObtainQrvId(string account_id)
    {
        var drawing = CloudTableManager.Client.DrawPublicIdAsync();
        yield return Wait.For(drawing);
        if (drawing.Result.Value is not { } number)
            yield break;
        var naming = Backend.Accounts.SetDisplayNameAsync(number);
        yield return Wait.For(naming);
        if (!naming.Result.Failed && _account_id == account_id)
            _qrv_id = number;
    }
}
