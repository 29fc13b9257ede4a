namespace Quorvanel;

/// <summary>
/// Each team has a base with a bed. Players buy blocks and weapons with what the generators give, and come back as long as
/// their bed stands. The last team wins.
/// </summary>
public sealed partial class BedWarsLogic : RoundLogic
{
    private const double PassSeconds = 0.1;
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
            () => Hud.ShowHUDForBedWarsHidden());
    }

    public override GameRules Rules { get; }

    public override int MinPlayersToStart => 2 * TeamSize;

    /// <summary>Null before the map is there.</summary>
    public BedWarsGround? Ground { get; private set; }

    /// <summary><see cref="Teams.None"/> for one who looks on.</summary>
    public int OwnTeam => TeamOf(VEPlayerData.Identify);

    /// <summary>How many teams play in this round.</summary>
    public int TeamCount => _teams.Numbers.Count;

    private static int TeamSize => Math.Max(1, NetworkRoom.room?.mode ?? 1);

    /// <summary>The name of a team in its colour, which its wool has too.</summary>
    public static string TitleOf(int team) => VEColors.GetPresetTitle(team);

    /// <summary>
    /// The team of a player who takes part in the round. A player who has left and come back is told to have none, and says so
    /// in each state.
    /// </summary>
    public int TeamOf(string? playerId)
    {
        var team = _teams.Of(playerId?.ToLowerInvariant());
        return PlayersManager.GetRemotePlayer(playerId) is { } player && player.teamId != team ? Teams.None : team;
    }

    /// <exception cref="InvalidDataException">It is a map of another game.</exception>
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

    /// <summary>Fills one team after another, in random order.</summary>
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
        PlayersManager.ReplayQueuedEdits();
        var parameters = new BedWarsStartGameParameters { mode = 1, player_teams = _playerTeams, summoners = _serverData };
        Ground!.Describe(parameters);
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

    public override void OnRemotePlayerDestroyBlock(Vector3i position)
    {
        if (OwnTeam != Teams.None && Ground!.FindBed(position) == OwnTeam)
            ShowBanner("your_team_bed_destroyed", "cannot_respawn");
    }

    /// <summary>It was paid for, so the player gets it back.</summary>
    public override void OnOwnBlockReplaced(DataBlock block)
    {
        if (ItemBlocksManager.GetBlock(block.blockID, block.subId) is { } item)
            items_system!.AddItemIntoInventory(new VEItemInventory(item, stackable: true));
    }

    protected override bool AreEnemies(PlayerBase attacker, PlayerBase other) =>
        TeamOf(attacker.identify) is not Teams.None and var team
        && TeamOf(other.identify) is not Teams.None and var otherTeam && team != otherTeam;

    /// <summary>All is made new at once, as the others' first edits may arrive before the screen has gone dark here.</summary>
    protected override void OnRoundAnnounced()
    {
        if (!Records.TryDecode<BedWarsStartGameParameters>(StartParameters ?? [], "The start of the round", out var parameters))
            parameters = new BedWarsStartGameParameters();
        items_system!.Clean();
        _appearance = new LogicHumanAppearance(with_armors: false, with_tails: false);
        Ground!.Restore();
        Ground.Apply(parameters);
        JoinTeams(parameters);
        BeginSummoners(parameters.summoners);
    }

    protected override IEnumerable<Wait> PlayRound()
    {
        SetPlayerStandOnMap(StandOnMapCategory.Game);
        Player.killed = Player.deaded = 0;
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

    protected override IEnumerable<Wait> ClearRound()
    {
        items_system!.Clean();
        _summoners!.ResetSummoners();
        Ground!.Restore();
        _appearance = null;
        return [];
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
        Spawn(_gameMap!.map, Ground!.GetSpawnPosition(OwnTeam));
        Player.headDirection = Ground.GetSpawnView(OwnTeam);
        var role = new PlayerRole
        {
            CanCraft = true,
            CanHardness = true,
            Look = OverridedAppearance,
            Hand = () => items_system?.HeldItem,
            UntouchableSeconds = shieldSeconds,
        };
        EnterRole(role, Hud.ShowHUDForBedWars);
    }

    private void WearArmor()
    {
        if (status != GameStatus.Playing || _appearance == null)
            return;
        Player.appearance = _appearance.RefreshFromItemsSystem(items_system!, with_tails: false);
        Player.RefreshPlayerModel();
    }
}
