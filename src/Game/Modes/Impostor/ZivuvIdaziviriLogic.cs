namespace Quorvanel;

/// <summary>
/// The impostor game: two impostors hide among the crew of a spaceship. The crew wins by
/// finishing all tasks, or by voting the impostors out in meetings. The impostors win as
/// soon as they are half of the living. Dead players continue with tasks as ghosts.
/// </summary>
public sealed partial class ZivuvIdaziviriLogic : RoundLogicWithRecords<ZivuvIdaziviriPlayerData>
{
    private const int Impostors = 2, KnifeRestSeconds = 20;

    /// <summary>
    /// The height above a seat's cell at which players appear: above the chair at the start of a round, on it in a meeting.
    /// </summary>
    private const float StartHeight = 1.5f, SeatHeight = 0.625f;

    private readonly PlayerRole _living, _impostor, _ghost;
    private readonly CrewTasks _tasks = new();
    private readonly CrewBodies _bodies = new();

    private ZivuvIdaziviriMasterPlayerData _masterData = new();

    /// <summary>Whether the round is shown. It is false while the round is being prepared.</summary>
    private bool _hasArrived;

    private double _passTime, _deathTime;

    public ZivuvIdaziviriLogic()
    {
        _living = new PlayerRole { Look = () => HumanAppearance?.Appearance, Hand = static () => null };
        _impostor = _living with { HidesHeldItem = true };
        _ghost = _living with { IsUnseen = true };
        Rules = new ImpostorRules(StrikeAsImpostor);
    }

    /// <summary>The roles and colours of all players, which no screen may show before the summary.</summary>
    public ZivuvIdaziviriServerData Parts { get; private set; } = new();

    /// <summary>Whether the local player is a living impostor.</summary>
    public bool IsImpostor
    {
        get => _localData.IsImpostor;
        private set => _localData.IsImpostor = value;
    }

    /// <summary>The time until the knife can be used; null for players without a knife.</summary>
    public VETimer? ImpostorWeaponTimer { get; private set; }

    /// <summary>The spacesuit in the local player's colour; null outside a round.</summary>
    public LogicHumanAppearance? HumanAppearance { get; private set; }

    public override GameRules Rules { get; }

    public override int MinPlayersToStart => 6;

    /// <summary>The share of the crew's tasks that are finished, from 0 to 1.</summary>
    public float CompletedTasksPercent => MathF.Min(1, (float)_masterData.FinishedTasks / TaskGoal);

    public bool IsGhost => ReferenceEquals(Player.Role, _ghost);

    public IReadOnlyList<ZivuvIdaziviriTask> Tasks => _tasks.Held;

    /// <summary>The stage of the meeting that the local player attends.</summary>
    public MeetingStage Stage => _meeting?.Stage ?? MeetingStage.None;

    protected override string GameAtlas => "ai";

    private static int TaskGoal => 8 * (NetworkRoom.room!.capacity - 1);

    private static HUDZivuvIdaziviri LivingPart => Hud.GetPart<HUDZivuvIdaziviri>();

    private ZivuvIdaziviriMapMeta Ship => MetaOf<ZivuvIdaziviriMapMeta>(_gameMap!);

    /// <summary>Draws the impostors apart from the colours, which everybody sees.</summary>
    public override byte[] GetParametersForStartGame() => Records.Encode(ZivuvIdaziviriServerData.AssignRoles(
        PlayersManager.GetAllPlayersIdShuffled(), impostors: [.. PlayersManager.GetAllPlayersIdShuffled().Take(Impostors)]));

    /// <summary>
    /// Returns the data for players who join later. It contains all roles, so that they can become the master.
    /// </summary>
    public override byte[] GetParametersForStartGameLater(string playerId)
    {
        Parts.AddLatecomer(playerId, PlayersManager.AllPlayers.Select(player => player.teamId));
        return Records.Encode(Parts);
    }

    public override NetworkMsgPlayerAppearanceData? OverridedAppearance() =>
        status is GameStatus.Playing or GameStatus.Summary ? HumanAppearance?.Appearance : null;

    /// <summary>Whether a player can hurt another one. Only living impostors can, and nobody during a meeting.</summary>
    public override bool AreEnemies(PlayerBase attacker, PlayerBase victim) =>
        _meeting == null && attacker.IsAlive && Parts.IsImpostor(attacker.identify) && victim.teamId > 0;

    /// <summary>Shows the body of a player who was killed by another one. The player is hidden.</summary>
    public override void OnPlayerKillEnemy(string playerId, string enemyId)
    {
        if (status != GameStatus.Playing || playerId == enemyId
            || PlayersManager.GetPlayerById(enemyId) is not { teamId: > 0 } victim)
        {
            return;
        }
        _bodies.Place(VEColors.GetColorNameFromIndex(victim.teamId - 1), victim);
        if (victim is RemotePlayer other)
            other.isHidden = true;
    }

    public override void OnRemotePlayerDisconnected(string playerId)
    {
        base.OnRemotePlayerDisconnected(playerId);
        _lastRecords.Remove(playerId);
        Parts.Leave(playerId);
        ReturnVotes(Parts.ColorOf(playerId));
    }

    public override void CleanLogic()
    {
        _tasks.Destroy();
        _bodies.Destroy();
        base.CleanLogic();
    }

    protected override void OnRoundAnnounced()
    {
        base.OnRoundAnnounced();
        _hasArrived = false;
        _meeting = null;
        _lastRecords.Clear();
        _masterData = new ZivuvIdaziviriMasterPlayerData
        {
            MeetingButtonTimeRemains = ZivuvIdaziviriMasterPlayerData.ButtonFreezeSeconds,
        };
        Parts = StartParameters is { Length: > 0 }
            && Records.TryDecode<ZivuvIdaziviriServerData>(StartParameters, "The parts of the round", out var parts) ? parts : new();
        IsImpostor = Parts.IsImpostor(VEPlayerData.Identify) && Parts.TakesPart(VEPlayerData.Identify);
    }

    protected override IEnumerable<Wait> PlayRound()
    {
        PanelsManager.HideAllUIPanels();
        Player.teamId = Parts.ColorOf(VEPlayerData.Identify);
        HumanAppearance = new LogicHumanAppearance(with_armors: false, with_tails: false)
        {
            Skin = $"ai_skin_{VEColors.GetColorNameFromIndex(Player.teamId - 1)}",
        };
        SetPlayerStandOnMap(StandOnMapCategory.Game);
        _tasks.Begin(Ship);
        if (Parts.TakesPart(VEPlayerData.Identify))
            JoinCrew();
        else
            BecomeGhost();
        _hasArrived = true;
        _passTime = Time.Real;
        FadeIn();

        while (IsPlaying)
        {
            var passed = (float)(Time.Real - _passTime);
            _passTime = Time.Real;
            if (_meeting != null)
                AttendMeeting(passed);
            else if (IsGhost)
                KeepGhostOnBoard();
            else if (DieIfKilled())
                NoteOwnDeath();
            else if (HasSeenOwnDeath)
                yield return RoomTasks.Start(BehindFade(BecomeGhost));
            else
                ReportNearbyBody();
            CountDownToKnife();
            _tasks.Update();
            PanelsManager.GetShownPanel<PanelMinimapZivuvIdaziviri>()?.UpdateNav(IsImpostor);
            if (IsReferee)
                UpdateAsMaster(passed);
            Referee();
            yield return Wait.Frame;
        }
    }

    protected override IEnumerable<Wait> ClearRound()
    {
        _meeting = null;
        _hasArrived = false;
        _tasks.End();
        _bodies.HideAll();
        PlayersManager.remotePlayers.Values.ExecuteForEach(player => player.isHidden = false);
        HumanAppearance = null;
        ImpostorWeaponTimer = null;
        return [];
    }

    private void JoinCrew()
    {
        Player.OnRevive();
        TakePlaceAtTable(StartHeight);
        ImpostorWeaponTimer = IsImpostor ? new VETimer(KnifeRestSeconds) : null;
        EnterRole(IsImpostor ? _impostor : _living, ImpostorMode.Living);
        if (IsImpostor)
        {
            LivingPart.ShowAsImpostor();
            return;
        }
        _tasks.CreateTasks(CrewTasks.MaxTasks);
        LivingPart.ShowAsCrewmate();
    }

    /// <summary>
    /// Turns the dead local player into a ghost with tasks, impostors
    /// too. During a meeting, the HUD is changed in the background.
    /// </summary>
    private void BecomeGhost()
    {
        // The player may have become a ghost in a meeting already, or the round may have ended.
        if (IsGhost && !Player.IsKilled && _hasArrived || status != GameStatus.Playing)
            return;
        Player.OnRevive();
        IsImpostor = false;
        ImpostorWeaponTimer = null;
        TakePlaceAtTable(_meeting == null ? StartHeight : SeatHeight);
        if (_meeting == null)
        {
            EnterRole(_ghost, ImpostorMode.Ghost);
        }
        else
        {
            Hud.ShowLayout(ImpostorMode.Ghost);
            Player.TakeRole(_ghost);
        }
        _tasks.CreateTasks(CrewTasks.MaxTasks);
        Hud.GetPart<HUDZivuvIdaziviriHidden>().ShowAsCrewmateHidden();
    }

    private void KeepGhostOnBoard()
    {
        if (!Player.IsKilled && Player.position.Y > 0)
            return;
        Player.OnRevive();
        TakePlaceAtTable(StartHeight);
        Player.TakeRole(_ghost);
    }

    private void TakePlaceAtTable(float height)
    {
        var seats = Ship.Seats;
        var seat = seats[(Player.teamId + seats.Length - 1) % seats.Length];
        Player.Teleport(seat.Position + new Vector3(0.5f, height, 0.5f));
        Player.headDirection = new Vector2(0, seat.Facing.ToAngle() * 90);
    }

    private void NoteOwnDeath()
    {
        _deathTime = Time.Real;
        OnPlayerKillEnemy(Player.killedBy!, VEPlayerData.Identify);
    }

    private void CountDownToKnife()
    {
        if (ImpostorWeaponTimer is not { secondsLeft: > 0 } rest)
            return;
        rest.UpdateTimer();
        LivingPart.UpdateWeaponMask(rest);
    }

    /// <summary>Uses the knife, if the local player is an impostor and the cooldown is over.</summary>
    private bool StrikeAsImpostor()
    {
        if (!IsImpostor || _meeting != null || ImpostorWeaponTimer is { secondsLeft: > 0 })
            return false;
        ImpostorWeaponTimer = new VETimer(KnifeRestSeconds);
        LivingPart.UpdateWeaponMask(ImpostorWeaponTimer);
        Player.RefreshPlayerModelItem(null);
        return true;
    }
}
