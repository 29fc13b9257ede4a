namespace Quorvanel;

/// <summary>
/// Cops and robbers: two teams fight with guns until one team is dead, for the most kills, or for each other's flag.
/// </summary>
public sealed partial class VavoRIdudeLogic : LogicBaseWithFpvGuns<VavoRIdudePlayerData>, ITwoTeamsGame
{
    private const float ShieldSeconds = 5, SpawnScatter = 2, BannerRoom = 1;
    private const int SpawnAttempts = 20;

    private static readonly string[] _robbers = ["t4", "te2", "Outlaw", "Escaped_Prisoner", "at"];
    private static readonly string[] _cops = ["USA_Solider", "ct", "ct2", "ct3"];

    private readonly TeamFlags _flags;
    private readonly Spectator _spectator;

    /// <summary>The appearance of the local player; null outside a round.</summary>
    private LogicHumanAppearance? _human_appearance;

    public VavoRIdudeLogic()
    {
        _flags = new TeamFlags(Sides);
        var role = new PlayerRole
        {
            Look = LookHuman,
            Hand = static () => null,
            IsUnseen = true,
            View = AngleOfView.FirstPerson,
        };
        _spectator = new Spectator(role, FindSpawnPoint, CopsAndRobbersMode.Watching);
    }

    public TwoTeams Sides { get; } = new();

    public override GameRules Rules { get; } = new CopsAndRobbersRules();

    /// <summary>The shortcut bar with the player's guns.</summary>
    public GunBar Guns { get; } = new();

    /// <summary>The place where the local player's team buys ammunition.</summary>
    public AmmoPoint AmmoPoint => _ammoPoints.GetValueOrDefault(Sides.LocalTeam);

    /// <summary>Whether the local player carries the other team's flag.</summary>
    public bool CarriesFlag => _flags.CarriedBy(VEPlayerData.Identify) != null;

    private static CopsAndRobbersVariant Variant => (CopsAndRobbersVariant)NetworkRoom.room!.mode;

    private static bool IsSurvival => Variant == CopsAndRobbersVariant.Survival;

    private static bool HasFlags => Variant == CopsAndRobbersVariant.CaptureTheFlag;

    public override string[] GetWaitingRoomExtraButton() => [.. base.GetWaitingRoomExtraButton(), HUDButtons.BTN_GUNS];

    public override bool ReceiveFallDamageDuringGame() => true;

    public override bool SetGameMap(MapManager gameMap)
    {
        Sides.ReadBases(gameMap);
        return base.SetGameMap(gameMap);
    }

    public TeamLook LookOf(TeamId team)
    {
        var name = VELocalization.Get(team == TeamId.Blue ? "cops" : "crims");
        return team == TeamId.Blue
            ? new TeamLook(name, name, "IconCops", static (header, kills) => header.SetHeaderCops(kills))
            : new TeamLook(name, name, "IconCrims", static (header, kills) => header.SetHeaderCrims(kills));
    }

    /// <summary>Returns the player's appearance in the game. A player who carries a flag wears it on the back.</summary>
    public override NetworkMsgPlayerAppearanceData? OverridedAppearance()
    {
        if (status != GameStatus.Playing || _human_appearance?.Appearance is not { } look)
            return null;
        look.banner = HasFlags ? _flags.CarriedBy(VEPlayerData.Identify) : null;
        return look;
    }

    public override void PlayRespawnEffect(RemotePlayer player, Vector3 position)
    {
        var isRed = status == GameStatus.Playing && Sides.TeamOf(player.identify) == TeamId.Red;
        VEParticlesManager.instance.SpawnParticles(isRed ? "BeamUpRed" : "BeamUpBlue", position, life: 2);
    }

    /// <summary>
    /// Refills the gun in hand for coins. Does nothing if the gun is full, the ammunition point is too far away, or the player
    /// can't pay.
    /// </summary>
    public void BuyAmmunition(int price)
    {
        var gun = Player.rig.fpvController.Gun;
        var canSupply = gun is { IsFullAmmos: false, isReloading: false } && Guns.ChosenGun is { suppliable: true };
        if (!canSupply || !AmmoPoint.IsInReach(Player.position))
            return;
        if (VEPlayerData.TryPay(price))
            gun!.SupplementaryAmmunition();
        else
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Error);
    }

    public override PlayerCondition DescribeCondition()
    {
        var condition = base.DescribeCondition();
        condition.rounds = GunBar.All.ToDictionary(gun => gun.id, gun => assets.GetGunFpvController(gun)?.Magazine.AllRounds ?? 0);
        return condition;
    }

    protected override IEnumerable<Wait> PlayRound()
    {
        _human_appearance = new LogicHumanAppearance(with_armors: true, with_tails: true)
        {
            Skin = (Sides.LocalTeam == TeamId.Red ? _robbers : _cops).GetRandomItem(),
        };
        SetPlayerStandOnMap(StandOnMapCategory.Game);
        _flags.Begin(_gameMap!);
        if (IsSurvival && HasDroppedOut)
            _spectator.Begin();
        else
            Appear(shieldSeconds: 0, FormerCondition?.rounds);
        RestoreHealth();
        yield return FadeIn();
        VEAudioPlayer.instance?.Play3DSoundFollow("PrepareGun1");
        while (IsPlaying)
        {
            if (HasFlags)
                _flags.Announce();
            if (_spectator.IsWatching)
                _spectator.KeepInWorld();
            else
                DieIfKilled();
            if (HasSeenOwnDeath)
                yield return RoomTasks.Start(BehindFade(IsSurvival ? _spectator.Begin : () => Appear(ShieldSeconds)));
            Referee();
            if (HasFlags && IsPlaying && IsReferee)
                _flags.UpdateCarriers();
            yield return Wait.Seconds(PassSeconds);
        }
    }

    protected override IEnumerable<Wait> ClearRound()
    {
        _human_appearance = null;
        _flags.Hide();
        return [];
    }

    private NetworkMsgPlayerAppearanceData? LookHuman() => _human_appearance?.Appearance;

    /// <summary>Lets the player appear at the team's base.</summary>
    /// <param name="shieldSeconds">The duration of the protection from attacks.</param>
    /// <param name="rounds">
    /// The number of rounds for each gun, by its id; null to load all guns fully. A gun that is not in it gets one magazine.
    /// </param>
    private void Appear(float shieldSeconds, Dictionary<string, int>? rounds = null)
    {
        Player.OnRevive();
        Player.Spawn(_gameMap!.map, FindSpawnPoint(), Sides.EnemyBase);
        foreach (var gun in GunBar.All)
            PrepareGunAmmo(gun, rounds?.GetValueOrDefault(gun.id, gun.CommonSettings.ammos));
        var role = new PlayerRole
        {
            Look = LookHuman,
            Hand = Guns.ChooseAny,
            UntouchableSeconds = shieldSeconds,
            View = AngleOfView.FirstPerson,
        };
        EnterRole(role, CopsAndRobbersMode.Playing);
    }

    /// <summary>
    /// Returns a random free position near the team's base, or the base itself if none was found. The position is in front of the
    /// team's banner, which would hide the view towards the enemy's base.
    /// </summary>
    private Vector3 FindSpawnPoint()
    {
        var (center, map) = (Sides.BaseOf(Sides.LocalTeam) + new Vector3(0.5f, 0, 0.5f), _gameMap!.map);
        Vector3 ahead = Sides.EnemyBase - Sides.BaseOf(Sides.LocalTeam);
        for (var attempt = 0; attempt < SpawnAttempts; attempt++)
        {
            var offset = GameRandom.Shared.InsideBox(new(-SpawnScatter, 0, -SpawnScatter), new(SpawnScatter, 0, SpawnScatter));
            if (Vector3.Dot(offset, ahead) < 0)
                offset = -offset;
            var feet = Vector3i.Floor(center + offset);
            if (offset.Length() >= BannerRoom && map.GetBlock(feet).isEmpty && map.GetBlock(feet + Vector3i.up).isEmpty)
                return center + offset;
        }
        return center;
    }
}
