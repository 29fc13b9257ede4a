/*
 * Runs a two-team fight on top of the round loop of RoundLogic. The start data carries the teams,
 * OnRoundAnnounced loads them into Sides, and only then can PlayRound place the player, because
 * base, snowball and role depend on the local team. During the round, records and kill reports
 * update Sides, from which Judge builds the result on the deciding machine.
 */
using MessagePack;

namespace Quorvanel;

[MessagePackObject]
public sealed class SnowballPlayerData : TwoTeamsRecord;

/// <summary>The snowball fight between two teams. Players who were hit twice respawn at their team's base.</summary>
public sealed class SnowballLogic : RoundLogicWithRecords<SnowballPlayerData>, ITwoTeamsGame
{
    private const float ShieldSeconds = 5;
    private const int PointsForWinning = 4, MaxPoints = 120;

    /// <summary>Null until the first round that the player takes part in.</summary>
    private LogicHumanAppearance? _appearance;

    public TwoTeams Sides { get; } = new();

    public override GameRules Rules { get; } = new SnowballRules();

    /// <summary>The snowball in the colour of the local player's team.</summary>
    public ItemWeapon Snowball => ItemWeaponsManager.GetWeapon(Sides.LocalTeam switch
    {
        TeamId.Red => WeaponId.RedSnowball,
        TeamId.Blue => WeaponId.BlueSnowball,
        _ => WeaponId.Snowball,
    });

    public TeamLook LookOf(TeamId team)
    {
        // Each value other than Blue gets the red look, even Invalid, so callers have to rule out
        // players without a team first.
        var name = VELocalization.Get(team == TeamId.Blue ? "color_blue" : "color_red");
        return team == TeamId.Blue
            ? new TeamLook(name, $"[7A96FF]{name}[-]", "IconFlagBlue", static (header, kills) => header.SetHeaderTeamBlue(kills))
            : new TeamLook(name, $"[FF5555]{name}[-]", "IconFlagRed", static (header, kills) => header.SetHeaderTeamRed(kills));
    }

    public override bool SetGameMap(MapManager gameMap)
    {
        Sides.ReadBases(gameMap);
        return base.SetGameMap(gameMap);
    }

    /// <summary>
    /// Must encode the same kind of text as the latecomer's version below, since OnRoundAnnounced
    /// decodes both as a string.
    /// </summary>
    public override byte[] GetParametersForStartGame() => Records.Encode(Sides.Assign());

    public override byte[] GetParametersForStartGameLater(string playerId) => Records.Encode(Sides.AssignLatecomer(playerId));

    public override byte[]? GetGameRelatedData()
    {
        // Has to come before the base call, which encodes _localData; otherwise the record would
        // go out without the current state of Sides.
        Sides.WriteTo(_localData);
        return base.GetGameRelatedData();
    }

    public override void OnPlayerKillEnemies(string playerId, int kills) => Sides.Teams.CountKills(playerId, kills);

    public override NetworkMsgPlayerAppearanceData? OverridedAppearance() =>
        status is GameStatus.Playing or GameStatus.Summary ? _appearance?.Appearance : null;

    /// <summary>
    /// The "or" belongs to the status pattern, so the team test applies in both states.
    /// </summary>
    public override string? GetPlayerSubTitle(PlayerBase player) =>
        status is GameStatus.Playing or GameStatus.Summary && Sides.TeamOf(player.identify) is var team and not TeamId.Invalid
            ? LookOf(team).Title
            : null;

    public override bool AreEnemies(PlayerBase attacker, PlayerBase victim) => Sides.Teams.AreEnemies(attacker, victim);

    protected override void OnRoundAnnounced()
    {
        base.OnRoundAnnounced();
        // If decoding yields null, Begin still receives a text.
        Records.TryDecode<string>(StartParameters ?? [], "The teams", out var teams);
        Sides.Begin(teams ?? "");
        _appearance = new LogicHumanAppearance(with_armors: true, with_tails: true);
    }

    protected override void OnRecordReceived(string playerId, SnowballPlayerData record) => Sides.Receive(playerId, record);

    protected override IEnumerable<Wait> PlayRound()
    {
        SetPlayerStandOnMap(StandOnMapCategory.Game);
        AppearAtBase(shieldSeconds: 0);
        RestoreHealth();
        // The fade is not awaited, so the loop starts at once.
        FadeIn();
        while (IsPlaying)
        {
            DieIfKilled();
            // The move to the base happens behind the fade, and this pass goes on to Referee only
            // after that has finished.
            if (HasSeenOwnDeath)
                yield return RoomTasks.Start(BehindFade(() => AppearAtBase(ShieldSeconds)));
            Referee();
            yield return Wait.Seconds(PassSeconds);
        }
    }

    protected override NetworkMsgFinish? Judge()
    {
        // The round is decided when time is up, or early as soon as one team has no players left.
        if (!IsTimeUp && Sides.PlayersOf(TeamId.Red).Count > 0 && Sides.PlayersOf(TeamId.Blue).Count > 0)
            return null;
        // Points are the kills plus a bonus for the winning team, capped: 7 kills give a winner
        // 11, and 118 give 120 instead of 122.
        var winner = Sides.Leader;
        return Sides.ResultOf(winner, player =>
            Math.Min(player.killed + (Sides.TeamOf(player.identify) == winner ? PointsForWinning : 0), MaxPoints));
    }

    protected override bool HasWon(NetworkMsgFinish result) => TwoTeams.WinnerOf(result) == Sides.LocalTeam;

    protected override IRoundSummary OpenSummary() => PanelsManager.ShowUIPanel<PanelSummaryVavoRIdude>();

    private void AppearAtBase(float shieldSeconds)
    {
        Player.OnRevive();
        Player.Spawn(_gameMap!.map, Sides.BaseOf(Sides.LocalTeam) + new Vector3(0.5f, 1, 0.5f), Sides.EnemyBase);
        // A new role for each appearance carries its own shield time. The lambdas read appearance
        // and snowball when called, not now.
        var role = new PlayerRole
        {
            Look = () => _appearance?.Appearance,
            Hand = () => Snowball,
            UntouchableSeconds = shieldSeconds,
        };
        EnterRole(role, SnowballMode.Layout);
    }
}
