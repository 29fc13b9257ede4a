namespace Quorvanel;

/// <summary>
/// All players: the local one, and the others in the room. They are pooled from the start, so that the game does not stutter when
/// somebody joins. Methods for all players begin with the local one.
/// </summary>
public static class PlayersManager
{
    private const int RemotePlayersCapacity = 26;

    private static readonly List<RemotePlayer> _remotePlayersCache = [];
    private static readonly Dictionary<string, RemotePlayer> _remotePlayers = [];

    /// <summary>The local player, whose object is active while the player is in a world.</summary>
    public static LocalPlayer localPlayer { get; set; } = null!;

    /// <summary>The local player while in a world; otherwise null.</summary>
    public static LocalPlayer? activeLocalPlayer => localPlayer is { IsDestroyed: false, active: true } ? localPlayer : null;

    /// <summary>The other players in the room by their ids.</summary>
    public static IReadOnlyDictionary<string, RemotePlayer> remotePlayers => _remotePlayers;

    /// <summary>All players, beginning with the local one.</summary>
    public static IEnumerable<PlayerBase> AllPlayers => [localPlayer, .. _remotePlayers.Values];

    public static void InitPlayersManager()
    {
        Map.Players = new MapPlayers();
        var container = VEPersistent.instance.CreateChild("PlayersManager");
        localPlayer = Create<LocalPlayer>(container);
    }

    /// <summary>Fills the pool of remote players.</summary>
    public static void CreateRemotePlayers()
    {
        for (var i = 0; i < RemotePlayersCapacity; i++)
            _remotePlayersCache.Add(Create<RemotePlayer>(localPlayer.Transform.Parent!));
    }

    /// <summary>Clears the lists of players after their objects were destroyed.</summary>
    public static void ClearPlayers()
    {
        localPlayer = null!;
        _remotePlayers.Clear();
        _remotePlayersCache.Clear();
    }

    /// <summary>Adds a player. One who is there already is updated, and stays muted, dead or in a team.</summary>
    /// <param name="id">The player's id according to the room service. The one in the profile can't be trusted.</param>
    /// <exception cref="InvalidOperationException">The maximum number of players is reached.</exception>
    public static void OnRemotePlayerConnected(
        string id, NetworkMsgPlayerData profile, NetworkMsgPlayerAppearanceData? appearance)
    {
        var player = GetRemotePlayer(id) ?? _remotePlayersCache.Find(player => !player.active)
            ?? throw new InvalidOperationException("Cannot find remote player!");
        player.active = true;
        profile.identify = id;
        _remotePlayers[id] = player;
        var wasNamed = player.nickName != null;
        player.InitRemotePlayer(profile, appearance);
        if (!wasNamed && !NetworkRoom.WasHereBefore(id))
            Announce("player_join", player);
        SocialManager.UpdateFriend(player);
    }

    public static void OnRemotePlayerRefreshed(string id, NetworkMsgPlayerData profile) =>
        GetRemotePlayer(id)?.RefreshRemotePlayer(profile);

    public static void OnRemotePlayerDisconnected(string id)
    {
        if (_remotePlayers.Remove(id, out var player))
        {
            Announce("player_leave", player);
            // The player's last actions in the game still count.
            player.FinishActions();
            Release(player);
        }
        ItemSkinsManager.CleanRemoteSkinsForPlayer(id);
        NetworkRoom.logic?.OnRemotePlayerDisconnected(id);
    }

    /// <summary>Removes all players from the world, including the local one.</summary>
    public static void OnAllPlayersDisconnected()
    {
        ExecuteForAllPlayers(Release);
        _remotePlayers.Clear();
    }

    public static int GetRemotePlayersCount() => _remotePlayers.Count;

    public static int GetAllPlayersCount() => _remotePlayers.Count + 1;

    public static int GetAllPlayersCountPredicate(Func<PlayerBase, bool> isWanted) => AllPlayers.Count(isWanted);

    public static List<PlayerBase> GetPlayers(Func<PlayerBase, bool> isWanted) => [.. AllPlayers.Where(isWanted)];

    public static List<RemotePlayer> GetRemotePlayers(Func<RemotePlayer, bool> isWanted) =>
        [.. _remotePlayers.Values.Where(isWanted)];

    public static bool ExistPlayers(Func<PlayerBase, bool> isWanted) =>
        activeLocalPlayer is { } player && isWanted(player) || _remotePlayers.Values.Any(isWanted);

    public static bool IsSeatTaken(Vector3i chair) =>
        ExistPlayers(player => player.IsAlive && player.IsSitDown && player.FeetCell == chair);

    /// <summary>Returns a random player who matches a condition, or null if there is none.</summary>
    public static PlayerBase? GetPlayersAny(Func<PlayerBase, bool> isWanted) =>
        GetPlayers(isWanted) is { Count: > 0 } wanted ? wanted.GetRandomItem() : null;

    public static List<string> GetAllPlayersIdShuffled()
    {
        string[] ids = [VEPlayerData.Identify, .. _remotePlayers.Keys];
        GameRandom.Shared.Shuffle(ids);
        return [.. ids];
    }

    public static RemotePlayer? GetRemotePlayer(string? id) => _remotePlayers.GetValueOrDefault(id ?? "");

    public static PlayerBase? GetPlayerById(string? id) => id == VEPlayerData.Identify ? localPlayer : GetRemotePlayer(id);

    public static void ExecuteForAllPlayers(Action<PlayerBase> action) => AllPlayers.ExecuteForEach(action);

    /// <summary>Returns the first hit of a segment on a player who matches a condition.</summary>
    public static HitPlayerInformation? GetHitPlayerInformation(Segment segment, Func<PlayerBase, bool> isWanted)
    {
        HitPlayerInformation? nearest = null;
        var nearestDistance = float.PositiveInfinity;
        if (activeLocalPlayer is { } local)
            Try(local);
        foreach (var player in _remotePlayers.Values)
            Try(player);
        return nearest;

        void Try(PlayerBase player)
        {
            if (!isWanted(player) || segment.Enter(player.boundingBox) is not { } point)
                return;
            var towardShooter = segment.Start - point;
            if (towardShooter.LengthSquared() >= nearestDistance)
                return;
            nearestDistance = towardShooter.LengthSquared();
            nearest = new HitPlayerInformation(player, point, towardShooter);
        }
    }

    public static T Create<T>(Transform container) where T : PlayerBase, new()
    {
        var place = container.CreateChild(typeof(T).Name).GameObject;
        place.IsActive = false;
        var player = place.AddComponent<T>();
        player.CleanVEComponent();
        return player;
    }

    private static void Release(PlayerBase player)
    {
        player.CleanVEComponent();
        player.active = false;
    }

    /// <summary>Announces a player, unless the name is unknown because no profile has arrived.</summary>
    private static void Announce(string textKey, PlayerBase player)
    {
        if (player.nickName is { } name)
            PanelHUD.Instance.messages.AddSystemMessage(VELocalization.Get(textKey, VEColors.Highlight(name)));
    }
}
