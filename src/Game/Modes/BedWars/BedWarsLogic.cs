namespace Quorvanel;

/// <summary>
/// Bed wars: each team has a base with a bed. Players buy blocks and weapons with the ingots of the generators, and respawn as
/// long as their bed exists. The last team wins.
/// </summary>
public sealed partial class BedWarsLogic : RoundLogic
{
    private const float ShieldSeconds = 8;

    private readonly Spectator _spectator;
    private Teams _teams = new();
    private LogicHumanAppearance? _appearance;

    public BedWarsLogic()
    {
        Rules = new BedWarsRules(this);
        _spectator = new Spectator(
            PlayerRole.Spectator with { Look = OverridedAppearance },
            () => Ground!.GetDeadSpawnPosition(),
            BedWarsMode.Watching);
    }

    public override GameRules Rules { get; }

    public override int MinPlayersToStart => 2 * TeamSize;

    /// <summary>The map of the round; null until it is loaded.</summary>
    public BedWarsGround? Ground { get; private set; }

    /// <summary>The local player's team; <see cref="Teams.None"/> for a spectator.</summary>
    public int OwnTeam => TeamOf(VEPlayerData.Identify);

    /// <summary>The number of teams in this round.</summary>
    public int TeamCount => _teams.Numbers.Count;

    private static int TeamSize => Math.Max(1, NetworkRoom.room?.mode ?? 1);

    /// <summary>Returns the name of a team in its colour.</summary>
    public static string TitleOf(int team) => VEColors.GetPresetTitle(team);

    /// <summary>
    /// Returns a player's team. A player who has left and joined again is a spectator: such players report no team in their
    /// states, whatever the round's table says.
    /// </summary>
    public int TeamOf(string? playerId)
    {
        var team = _teams.Of(playerId?.ToLowerInvariant());
        return PlayersManager.GetRemotePlayer(playerId) is { } player && player.teamId != team ? Teams.None : team;
    }

    /// <exception cref="InvalidDataException">The map belongs to another game.</exception>
    public override bool SetGameMap(MapManager gameMap)
    {
        var meta = MetaOf<BedWarsMapMeta>(gameMap);
        items_system = VEItemsSystemManager.Create(
            new VECurrency(0, WeaponId.Iron, VEColors.green),
            new VECurrency(1, WeaponId.Gold, VEColors.yellow),
            new VECurrency(2, WeaponId.Diamond, VEColors.aqua),
            new VECurrency(3, WeaponId.Crystal, VEColors.darkYellow));
        items_system.GetTitleColor = item => BedWarsShop.GetDisplayNameColor(item);
        items_system.slots.ArmorChanged += WearArmor;
        Ground = new BedWarsGround(gameMap, meta);
        CreateSummoners(meta);
        return base.SetGameMap(gameMap);
    }

    public override void CleanLogic()
    {
        _summoners?.GameObject.Destroy();
        base.CleanLogic();
    }

    /// <summary>Assigns the players to teams in random order, filling one team after another.</summary>
    public override byte[] GetParametersForStartGame()
    {
        var teams = PlayersManager.GetAllPlayersIdShuffled().Select(id => id.ToLowerInvariant()).Chunk(TeamSize);
        return Records.EncodeLZ4(new BedWarsStartGameParameters
        {
            player_teams = teams.Index().ToDictionary(team => team.Index, team => (string?[]?)team.Item),
        });
    }

    public override byte[] GetParametersForStartGameLater(string playerId)
    {
        var parameters = new BedWarsStartGameParameters { mode = 1, player_teams = _playerTeams, summoners = _serverData };
        Ground!.Describe(parameters, SharedMap.Of(_gameMap!).Agreed);
        return Records.EncodeLZ4(parameters);
    }

    public override NetworkMsgPlayerAppearanceData? OverridedAppearance() =>
        status is GameStatus.Playing or GameStatus.Summary ? _appearance?.Appearance : null;

    public override string? GetPlayerSubTitle(PlayerBase player)
    {
        if (status is not (GameStatus.Playing or GameStatus.Summary))
            return null;
        return TeamOf(player.identify) is not Teams.None and var team && !player.isUnseen
            ? TitleOf(team)
            : VELocalization.Get("dead_text");
    }

    public override float GetProtection() => items_system!.slots.GetDefense();

    public override void OnRemotePlayerDestroyBlock(Vector3i position, DataBlock broken)
    {
        if (OwnTeam != Teams.None && Ground!.FindBed(position, broken) == OwnTeam)
            ShowBanner("your_team_bed_destroyed", "cannot_respawn");
    }

    /// <summary>Returns the block to the player's inventory, because it was paid for.</summary>
    public override void OnOwnBlockRefused(ItemBlock material) =>
        items_system!.AddItemIntoInventory(new VEItemInventory(material, stackable: true));

    public override bool AreEnemies(PlayerBase attacker, PlayerBase victim) =>
        TeamOf(attacker.identify) is not Teams.None and var team
        && TeamOf(victim.identify) is not Teams.None and var otherTeam && team != otherTeam;

    /// <summary>
    /// Resets everything for the new round at once, because the first
    /// edits of other players may arrive before the screen is black.
    /// </summary>
    protected override void OnRoundAnnounced()
    {
        if (!Records.TryDecode<BedWarsStartGameParameters>(StartParameters ?? [], "The start of the round", out var parameters))
            parameters = new BedWarsStartGameParameters();
        _appearance = new LogicHumanAppearance(with_armors: false, with_tails: false);
        Ground!.Apply(parameters);
        JoinTeams(parameters);
        BeginSummoners(parameters.summoners);
    }

    protected override IEnumerable<Wait> PlayRound()
    {
        SetPlayerStandOnMap(StandOnMapCategory.Game);
        Player.teamId = OwnTeam;
        if (OwnTeam == Teams.None)
            _spectator.Begin();
        else
            AppearAtBase(shieldSeconds: 0);
        yield return FadeIn();
        if (OwnTeam != Teams.None)
            Hud.information.ShowInformations(VELocalization.Get("set_team", TitleOf(OwnTeam)), VELocalization.Get("protect_bed"));

        while (IsPlaying)
        {
            if (_spectator.IsWatching)
                _spectator.KeepInWorld();
            else if (DieIfKilled())
                items_system!.LocalPlayerDropItemsAll(drop: Player.killedBy != Player.identify);
            if (HasSeenOwnDeath)
                yield return RoomTasks.Start(BehindFade(ComeBack));
            UpdateSummoners();
            Referee();
            yield return Wait.Seconds(PassSeconds);
        }
    }

    protected override void DropLeftovers()
    {
        items_system!.Clean();
        _summoners!.ResetSummoners();
        Ground!.Restore();
    }

    private void JoinTeams(BedWarsStartGameParameters parameters)
    {
        _playerTeams = parameters.player_teams ?? [];
        var bases = ((BedWarsMapMeta)_gameMap!.meta!).TeamsCount;
        _teams = new Teams(Enumerable.Range(0, Math.Min(_playerTeams.Count, bases)));
        foreach (var (team, ids) in _playerTeams)
        {
            foreach (var id in ids?.OfType<string>() ?? [])
                _teams.Join(id, team < bases ? team : 0);
        }
        if (parameters.mode != 0)
            _teams.Leave(VEPlayerData.Identify.ToLowerInvariant());
    }

    private void ComeBack()
    {
        if (Ground!.HasBed(OwnTeam))
        {
            AppearAtBase(ShieldSeconds);
            return;
        }
        _spectator.Begin();
        ShowBanner("be_killed", "try_win_next");
    }

    private void AppearAtBase(float shieldSeconds)
    {
        Player.OnRevive();
        Player.Spawn(_gameMap!.map, Ground!.GetSpawnPosition(OwnTeam), Ground.Middle);
        var role = new PlayerRole
        {
            CanCraft = true,
            CanHardness = true,
            Look = OverridedAppearance,
            Hand = () => items_system?.HeldItem,
            UntouchableSeconds = shieldSeconds,
        };
        EnterRole(role, BedWarsMode.Playing);
    }

    private void WearArmor()
    {
        if (status != GameStatus.Playing || _appearance == null)
            return;
        Player.ChangeClothes(_appearance.RefreshFromItemsSystem(items_system!));
    }
}
