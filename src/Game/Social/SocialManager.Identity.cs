namespace Quorvanel;

/// <summary>The ids by which other players know this one.</summary>
public static partial class SocialManager
{
    private static string? _account_id;
    private static string? _qrv_id;

    /// <summary>Returns the id of the player's account; null while the player is offline.</summary>
    public static string? GetAccountId() => _account_id;

    /// <summary>Returns the public number by which other players can find this one; null until it is known.</summary>
    public static string? GetQrvId() => _qrv_id;

    /// <summary>Stores the ids of an account after a login, and requests a public number if the account has none.</summary>
    /// <param name="account">The account; null if the login has failed.</param>
    public static void OnLogin(AccountInfo? account)
    {
        _account_id = account?.AccountId;
        _qrv_id = account?.QrvId;
        if (account != null && string.IsNullOrEmpty(_qrv_id))
            VEPersistent.instance.StartTask(ObtainQrvId(account.AccountId));
    }

    /// <summary>Requests a public number. If that fails, the next login tries again.</summary>
    private static IEnumerator<Wait> ObtainQrvId(string account_id)
    {
        var drawing = Backend.Table.DrawQrvIdAsync();
        yield return Wait.For(drawing);
        if (drawing.Result.Value is not { } number)
            yield break;
        var naming = Backend.Accounts.SetQrvIdAsync(number);
        yield return Wait.For(naming);
        if (!naming.Result.Failed && _account_id == account_id)
            _qrv_id = number;
    }
}
