namespace Quorvanel;

/// <summary>
/// The murder mystery: one player is secretly the murderer. The detective has a bow to stop the murderer, and all others can only
/// run. Dead players spectate as ghosts.
/// </summary>
public sealed partial class MurderMysteryLogic : RoundLogicWithRecords<MurderMysteryPlayerData>
{
    private const int WeaponDelaySeconds = 20;
    private const char RoleSeparator = '\t';

    private readonly PlayerRole _living;
    private readonly Spectator _ghost;

    public MurderMysteryLogic()
    {
        _living = new PlayerRole { Look = LookHuman, Hand = static () => null };
        _ghost = new Spectator(
            _living with { IsUnseen = true }, () => _gameMap!.map.spawnPosition, MurderMysteryMode.Ghost);
    }

    /// <summary>The time until the first murderer and the first detective can use their weapons; null for all others.</summary>
    public VETimer? timer_weapons { get; private set; }

    /// <summary>The appearance of the local player; null outside a round.</summary>
    public LogicHumanAppearance? HumanAppearance { get; private set; }

    public MurderMysteryRole Role => RoleOf(VEPlayerData.Identify);

    public override GameRules Rules { get; } = new MurderMysteryRules();

    public override int MinPlayersToStart => 3;

    private static HUDMurderMystery LivingPart => Hud.GetPart<HUDMurderMystery>();

    private HUDBaseWithProgress ShownPart => _ghost.IsWatching ? Hud.GetPart<HUDMurderMysteryHidden>() : LivingPart;

    public MurderMysteryRole RoleOf(string? playerId) => _localData.RoleOf(playerId);

    public override byte[] GetParametersForStartGame() =>
        PlayersManager.GetAllPlayersIdShuffled() is [var murderer, var detective, ..]
            ? Records.Encode($"{murderer}{RoleSeparator}{detective}")
            : throw new InvalidOperationException("Players count doesn't meet requirement!");

    /// <summary>Returns the present roles, because the bow may have been passed on.</summary>
    public override byte[] GetParametersForStartGameLater(string playerId) =>
        Records.Encode($"{_localData.currentMurder}{RoleSeparator}{_localData.currentDetective}");

    public override NetworkMsgPlayerAppearanceData? OverridedAppearance() =>
        status is GameStatus.Playing or GameStatus.Summary ? HumanAppearance?.Appearance : null;

    /// <summary>Whether a player takes part in the round. Those who have just joined the room are still loading it.</summary>
    public bool IsTakingPart(PlayerBase player) => GetPlayerData(player.identify) != null;

    public override void OnPlayerKillEnemy(string playerId, string enemyId)
    {
        if (status != GameStatus.Playing || GetPlayerData(enemyId) == null || GetPlayerData(playerId) == null)
            return;
        var isMurdererDead = RoleOf(enemyId) == MurderMysteryRole.Murder;
        if (playerId == VEPlayerData.Identify)
            CountKill(isCorrect: isMurdererDead || Role == MurderMysteryRole.Murder, isAccident: playerId == enemyId);
        if (playerId == enemyId)
            return;
        if (isMurdererDead)
            _hero = playerId;
        else if (NetworkRoom.IsMasterClient && RoleOf(playerId) == MurderMysteryRole.Detective)
            PassBowOn();
    }

    /// <summary>Whether a player can hurt another one. Innocents have no weapons, and all others can hurt everybody.</summary>
    public override bool AreEnemies(PlayerBase attacker, PlayerBase victim) =>
        RoleOf(attacker.identify) != MurderMysteryRole.Innocent && IsTakingPart(victim);

    protected override void OnRoundAnnounced()
    {
        base.OnRoundAnnounced();
        _hero = null;
        if (StartParameters is { Length: > 0 } && Records.TryDecode<string>(StartParameters, "The roles", out var roles)
            && TryReadRoles(roles, out var murderer, out var detective) && PeerLimits.AreNames(murderer, detective))
        {
            _localData.currentMurder = murderer;
            _localData.currentDetective = detective;
        }
    }

    protected override IEnumerable<Wait> PlayRound()
    {
        PanelsManager.HideAllUIPanels();
        HumanAppearance = new LogicHumanAppearance(with_armors: true, with_tails: true);
        timer_weapons = Role == MurderMysteryRole.Innocent ? null : new VETimer(WeaponDelaySeconds);
        SetPlayerStandOnMap(StandOnMapCategory.Game);
        if (HasDroppedOut)
            _ghost.Begin();
        else
            BecomeLiving();
        FadeIn();

        while (IsPlaying)
        {
            CountDownToWeapon();
            if (_ghost.IsWatching)
                _ghost.KeepInWorld();
            else if (DieIfKilled())
                NoteOwnDeath();
            else if (HasSeenOwnDeath)
                yield return RoomTasks.Start(BehindFade(_ghost.Begin));
            if (IsReferee && !IsLiving(_localData.currentDetective) && IsLiving(_localData.currentMurder))
                PassBowOn();
            Referee();
            ShownPart.UpdateRemainingTimeProgress(timer);
            yield return Wait.Frame;
        }
    }

    protected override IEnumerable<Wait> ClearRound()
    {
        HumanAppearance = null;
        timer_weapons = null;
        return [];
    }

    protected override void OnRecordReceived(string playerId, MurderMysteryPlayerData record)
    {
        if (playerId != NetworkRoom.MasterClientId)
            return;
        var namesDetective = !string.IsNullOrEmpty(record.currentDetective);
        ApplyRoles(record.currentMurder, namesDetective ? record.currentDetective : _localData.currentDetective);
    }

    private static bool TryReadRoles(string roles, out string murderer, out string detective)
    {
        var fields = new FieldReader(roles, RoleSeparator);
        return fields.TryRead(out murderer) & fields.TryRead(out detective);
    }

    private NetworkMsgPlayerAppearanceData? LookHuman() => HumanAppearance?.RefreshFromProfile();

    private bool IsLiving(PlayerBase player) => player.IsAlive && IsTakingPart(player);

    private bool IsLiving(string? playerId) => PlayersManager.GetPlayerById(playerId) is { } player && IsLiving(player);

    private bool IsLivingInnocent(PlayerBase player) => IsLiving(player) && RoleOf(player.identify) == MurderMysteryRole.Innocent;

    /// <summary>
    /// Gives the bow to a random innocent. If none is left, the detective stays the same. Called on the master only.
    /// </summary>
    private void PassBowOn()
    {
        if (PlayersManager.GetPlayersAny(IsLivingInnocent) is { } heir)
            ApplyRoles(_localData.currentMurder, heir.identify);
    }

    /// <summary>Applies the present roles, and tells the local player about changes.</summary>
    private void ApplyRoles(string? murderer, string? detective)
    {
        var formerRole = Role;
        var formerDetective = _localData.currentDetective;
        _localData.currentMurder = murderer;
        _localData.currentDetective = detective;
        if (Role != formerRole && LivingPart.active)
        {
            // Fireworks belong to the player, not to the role.
            if (Player.equipedItem is not ItemWeapon { IsFireworks: true })
                Player.TakeUsualItem();
            LivingPart.ReCreateShortcuts(Role, timer_weapons);
            // A player who has just lost the bow is still reading the reason on the banner.
            if (Role != MurderMysteryRole.Innocent)
                LivingPart.ShowLocalPlayerRoleInformation(Role);
        }
        else if (formerDetective != null && formerDetective != detective)
        {
            ShowBanner("detective_changed", IsLiving(formerDetective) ? "mm_previous_failed" : "detective_changed_tips");
        }
    }

    private void BecomeLiving()
    {
        EnterRole(_living with { HidesHeldItem = Role == MurderMysteryRole.Murder }, MurderMysteryMode.Living);
        LivingPart.ShowLocalPlayerRoleInformation(Role);
        RestoreHealth();
    }

    private void CountKill(bool isCorrect, bool isAccident)
    {
        if (isCorrect)
        {
            _localData.killsCorrect++;
            return;
        }
        _localData.killsWrong++;
        if (!isAccident)
            ShowBanner("mm_kill_wrong", "mm_kill_wrong_tips");
    }

    private void CountDownToWeapon()
    {
        if (timer_weapons is not { secondsLeft: > 0 } delay)
            return;
        delay.UpdateTimer();
        if (LivingPart.active)
            LivingPart.UpdateWeaponMask(delay);
    }

    private void NoteOwnDeath()
    {
        _localData.killedTime = NetworkRoom.ServerTime;
        _localData.killedPosition = Player.position;
        _localData.killedRotation = Player.TpvControllerDeadAngle;
        OnPlayerKillEnemy(Player.killedBy!, VEPlayerData.Identify);
    }
}
