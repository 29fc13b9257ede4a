using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

/// <summary>The real game and the real server, with players who take turns on the same machine.</summary>
internal sealed class WorkshopPlayers : IDisposable
{
    private readonly Dictionary<string, string> _deviceKeys = [];
    private readonly LocalServer _server;

    public WorkshopPlayers(LocalServer server)
    {
        _server = server;
        Startup.Run();
        Enter(NewPlayer());
    }

    public GameScene Scene { get; } = new();

    public static string NewPlayer() => Guid.NewGuid().ToString();

    /// <summary>Logs in another player, who has an own folder and account.</summary>
    public void Enter(string sessionId)
    {
        VEPlayerData.UnloadPlayerData();
        Restart(sessionId);
    }

    /// <summary>Continues as if the game had been killed and started again.</summary>
    public void Restart(string sessionId)
    {
        VEPlayerData.ForgetPlayerData();
        Authentication.OnPlayerLogin(sessionId, sessionId);
        _deviceKeys.TryAdd(sessionId, AccountRules.NewSecret());
        var address = _server.Start().Address;
        Task.Run(async () =>
        {
            Assert.Null((await Backend.Link.OpenAsync(address, null)).Error);
            Assert.Null((await Backend.Accounts.LoginWithDeviceAsync(sessionId, _deviceKeys[sessionId])).Error);
        }).Wait();
        CloudTableManager.InitCloudTable();
        Scene.Finish(VEPlayerData.LoadPlayerData());
    }

    /// <summary>Runs an operation to its end. Its callback must be called exactly once.</summary>
    /// <returns>The key of the error; null if the operation succeeded.</returns>
    public string? Do(Action<Action<WorkshopResult>> operation)
    {
        List<WorkshopResult> results = [];
        operation(results.Add);
        RunUntil(() => results.Count > 0);
        Scene.Run(0.2);
        return Assert.Single(results).Error;
    }

    /// <summary>Starts an operation, kills the game or the server after a number of steps, and restarts both.</summary>
    /// <returns>Whether the operation had ended before that.</returns>
    public bool KillDuring(Action<Action<WorkshopResult>> operation, int steps, bool killsServer = false)
    {
        var endings = 0;
        operation(_ => endings++);
        for (; steps > 0 && endings == 0; steps--)
        {
            Backend.Link.WaitForResponses();
            // Gives other threads time to process the received data.
            Thread.Sleep(10);
            Scene.RunFrame(() => { });
        }
        var hasEnded = endings > 0;
        if (killsServer)
        {
            _server.Kill();
            RunUntil(() => endings > 0);
            Scene.Run(0.5);
            Assert.Equal(1, endings);
        }
        var sessionId = Authentication.SessionId;
        Startup.Reset();
        Startup.Run();
        Restart(sessionId);
        return hasEnded;
    }

    public string? Share(WorkshopShareType type, string id, int price = 100, string name = "Mine")
    {
        var document = WorkshopManager.CreateDocumentForSharing(type, id, WorkshopKinds.Of(type).Find(id)!.Updated);
        (document.Name, document.Price, document.Description) = (name, price, "As good as new");
        return Do(finished => WorkshopManager.ShareDocument(document, finished));
    }

    /// <summary>Finds a document in the workshop as a player does, with its icon.</summary>
    public WorkshopNetworkDocument Find(WorkshopShareType type, string id)
    {
        IReadOnlyList<InfiniteListCellData>? rows = null;
        var search = WorkshopManager.SearchDocuments(5, type, WorkshopSortType.Latest);
        Scene.Finish(search.LoadNextPage(page => rows = page));
        var found = rows!.Cast<WorkshopRow>().Select(row => row.LoadDocument()).Single(document => document.id == id);
        RunUntil(() => found.IsIconAndMetaReady || found.IsDamaged);
        return found;
    }

    public void RunUntil(Func<bool> condition)
    {
        for (var waited = System.Diagnostics.Stopwatch.StartNew(); !condition(); Scene.Run(0.05))
            Assert.True(waited.Elapsed < TimeSpan.FromMinutes(1), "It did not happen.");
    }

    public void Dispose() => Scene.Dispose();
}
