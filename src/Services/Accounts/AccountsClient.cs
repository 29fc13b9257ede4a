namespace Quorvanel.Services;

/// <summary>Logs in, renews the login before it expires, and changes the account.</summary>
public sealed class AccountsClient : IDisposable
{
    private static readonly TimeSpan _renewalCheck = TimeSpan.FromSeconds(5);

    private readonly ServerLink _link;
    private readonly Timer _timer;

    // Calls that change the credentials run one after the other. Otherwise a late renewal could restore the previous account.
    private readonly SemaphoreSlim _turn = new(1);
    private DeviceLogin? _login;

    public AccountsClient(ServerLink link)
    {
        _link = link;
        _timer = new Timer(_ => RenewIfDue(), null, _renewalCheck, _renewalCheck);
    }

    /// <summary>
    /// Logs in by session id. This creates the account if there is none; otherwise the device must be one of the account's.
    /// </summary>
    public Task<ServiceResult<LoginResponse>> LoginWithDeviceAsync(string sessionId, string deviceKey) =>
        LoginAsync(AccountCalls.LoginWithDevice, new DeviceLogin(sessionId, deviceKey), deviceKey);

    /// <summary>Logs in with user name and password. If it fails, the previous login stays valid.</summary>
    public Task<ServiceResult<LoginResponse>> LoginWithPasswordAsync(string userName, string password, string deviceKey) =>
        LoginAsync(AccountCalls.LoginWithPassword, new PasswordLogin(userName, password, deviceKey), deviceKey);

    /// <summary>
    /// Sets the player id under which the account enters rooms. It belongs to the account that claimed it first.
    /// </summary>
    public Task<ServiceResult<Credentials>> ClaimPlayerAsync(string playerId) => InTurnAsync(async () =>
    {
        var response = await _link.CallAsync(AccountCalls.ClaimPlayer, playerId).ConfigureAwait(false);
        if (response.Failed)
            return response;
        _login = _login! with { Identify = playerId };
        _link.Adopt(response.Value);
        return response;
    });

    /// <summary>Adds a user name and a password to a guest's account.</summary>
    public Task<ServiceResult<AccountInfo>> AddUserNameAsync(string userName, string password, string email) =>
        _link.CallAsync(AccountCalls.AddUserName, new Signup(userName, password, email));

    public Task<ServiceResult<Nothing>> SetContactEmailAsync(string email) => _link.CallAsync(AccountCalls.SetContactEmail, email);

    /// <summary>Sends a link for a new password by mail, unless the response says where else it lies.</summary>
    public Task<ServiceResult<RecoveryResponse>> SendRecoveryEmailAsync(string email) =>
        _link.CallAsync(AccountCalls.SendRecoveryEmail, email);

    /// <summary>
    /// Sets the account's public number, which must be the one that <see cref="TableClient.DrawQrvIdAsync"/> returned.
    /// </summary>
    public Task<ServiceResult<Nothing>> SetQrvIdAsync(string qrvId) => _link.CallAsync(AccountCalls.SetQrvId, qrvId);

    /// <summary>Returns the id of the account with a public number.</summary>
    public Task<ServiceResult<string>> FindByQrvIdAsync(string qrvId) =>
        _link.CallAsync(AccountCalls.FindByQrvId, qrvId);

    public Task<ServiceResult<PublicProfile>> GetProfileAsync(string accountId) => _link.CallAsync(AccountCalls.GetProfile, accountId);

    public Task<ServiceResult<Nothing>> SetProfileAsync(PublicProfile profile) => _link.CallAsync(AccountCalls.SetProfile, profile);

    /// <summary>
    /// Returns the path of a page that shows all that the server has stored about the account. It is valid for some minutes.
    /// </summary>
    public Task<ServiceResult<string>> GetPrivacyPageAsync() => _link.CallAsync(AccountCalls.GetPrivacyPage, Nothing.Value);

    /// <summary>Fetches new credentials. This also happens by itself after half of the old ones' lifetime.</summary>
    public Task<bool> RenewAsync() => InTurnAsync(async () =>
    {
        if (_login == null || _link.Credentials is not { } old)
            return false;
        var response = await _link.CallAsync(AccountCalls.LoginWithDevice, _login).ConfigureAwait(false);
        var isShutOut = response.Error?.Code == ServiceErrorCode.DeviceNotRegistered;
        if (_link.Credentials == old && (isShutOut || !response.Failed))
            _link.Adopt(response.Value?.Credentials);
        return !response.Failed;
    });

    public void Dispose() => _timer.Dispose();

    private Task<ServiceResult<LoginResponse>> LoginAsync<T>(ServiceCall<T, LoginResponse> call, T request, string deviceKey) =>
        InTurnAsync(async () =>
        {
            var response = await _link.CallAsync(call, request).ConfigureAwait(false);
            if (response.Failed)
                return response;
            _login = new DeviceLogin(response.Value.Account.SessionId, deviceKey);
            _link.Adopt(response.Value.Credentials);
            return response;
        });

    private void RenewIfDue()
    {
        if (_turn.CurrentCount > 0 && _link.Credentials is { } old && _link.Now >= old.Issued + (old.Expires - old.Issued) / 2)
            _ = RenewAsync();
    }

    private Task<T> InTurnAsync<T>(Func<Task<T>> change)
    {
        return _link.Track(RunAsync());

        async Task<T> RunAsync()
        {
            await _turn.WaitAsync().ConfigureAwait(false);
            try
            {
                return await change().ConfigureAwait(false);
            }
            finally
            {
                _turn.Release();
            }
        }
    }
}
