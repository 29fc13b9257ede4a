namespace Quorvanel;

/// <summary>
/// The flags of both teams. The master alone decides who carries them. While nobody does, a banner stands at the base.
/// </summary>
internal sealed class TeamFlags(TwoTeams sides)
{
    private const float ReachSquared = 4;

    private readonly Flag _red = new(TeamId.Red, TeamBanners.RedName), _blue = new(TeamId.Blue, TeamBanners.BlueName);

    public string? RedCarrier => _red.Carrier;

    public string? BlueCarrier => _blue.Carrier;

    /// <summary>Returns both flags to their bases for a new round.</summary>
    public void Begin(MapManager manager)
    {
        foreach (var flag in (ReadOnlySpan<Flag>)[_red, _blue])
        {
            var cell = sides.BaseOf(flag.Team);
            flag.Carrier = null;
            flag.Banner ??= TeamBanner.Create(manager, flag.Skin);
            flag.Banner.PlaceAt(cell with { y = MapUtils.GetMaxYBelow(manager.map, cell) + 1 });
        }
    }

    public void Hide()
    {
        _red.Banner?.IsShown = false;
        _blue.Banner?.IsShown = false;
    }

    /// <summary>Applies the carriers that the master has sent.</summary>
    public void Receive(string? redCarrier, string? blueCarrier)
    {
        if (!PeerLimits.AreNames(redCarrier, blueCarrier))
            return;
        _red.Carrier = redCarrier;
        _blue.Carrier = blueCarrier;
    }

    /// <summary>
    /// Updates who carries the flags: an enemy at its base takes a flag, and that of a dead or missing carrier returns. Called on
    /// the master only.
    /// </summary>
    public void UpdateCarriers()
    {
        UpdateCarrier(_blue);
        UpdateCarrier(_red);
    }

    /// <summary>Returns the team that has brought the other team's flag to its own base.</summary>
    public TeamId FindWinner() => HasArrived(_blue) ? TeamId.Red : HasArrived(_red) ? TeamId.Blue : TeamId.Invalid;

    /// <summary>
    /// Shows the banners of flags that are at their bases, and tells the player when a flag was taken or returned.
    /// </summary>
    public void Announce()
    {
        Announce(_red);
        Announce(_blue);
    }

    /// <summary>Returns the skin of the flag that a player carries; null for none.</summary>
    public string? CarriedBy(string? playerId) =>
        string.IsNullOrEmpty(playerId) ? null : playerId == _red.Carrier ? _red.Skin : playerId == _blue.Carrier ? _blue.Skin : null;

    private void UpdateCarrier(Flag flag)
    {
        if (!flag.IsAtHome && !IsThief(PlayersManager.GetPlayerById(flag.Carrier), flag))
            flag.Carrier = null;
        else if (flag.IsAtHome)
            flag.Carrier = PlayersManager.AllPlayers.FirstOrDefault(player => IsThief(player, flag) && IsAt(player, flag.Team))?.identify;
    }

    private bool IsThief(PlayerBase? player, Flag flag) =>
        player is { IsAlive: true } && sides.TeamOf(player.identify) == TwoTeams.Opponent(flag.Team);

    private bool IsAt(PlayerBase player, TeamId team)
    {
        var way = player.position - (sides.BaseOf(team) + new Vector3(0.5f, 0, 0.5f));
        return (way with { Y = 0 }).LengthSquared() <= ReachSquared;
    }

    private bool HasArrived(Flag flag) => PlayersManager.GetPlayerById(flag.Carrier) is { } carrier
        && IsThief(carrier, flag) && IsAt(carrier, TwoTeams.Opponent(flag.Team));

    private void Announce(Flag flag)
    {
        if (flag.Banner is not { } banner || banner.IsShown == flag.IsAtHome)
            return;
        banner.IsShown = flag.IsAtHome;
        var isOwn = sides.LocalTeam == flag.Team;
        var (sound, text) = (flag.IsAtHome, isOwn) switch
        {
            (true, true) => ("flag_returned", "own_flag_returned"),
            (true, false) => ("flag_returned", "enemy_flag_returned"),
            (false, true) => ("friend_flag_taken", "own_flag_taken"),
            (false, false) when flag.Carrier == VEPlayerData.Identify => ("enemy_flag_taken", "enemy_flag_taken_self"),
            _ => ("enemy_flag_taken", "enemy_flag_taken"),
        };
        VEAudioPlayer.instance?.Play2DSound(sound);
        PanelHUD.Instance.messages.AddSystemMessage(VELocalization.Get(text));
    }

    private sealed class Flag(TeamId team, string skin)
    {
        public TeamId Team => team;

        public string Skin => skin;

        public TeamBanner? Banner { get; set; }

        public string? Carrier { get; set; }

        public bool IsAtHome => string.IsNullOrEmpty(Carrier);
    }
}
