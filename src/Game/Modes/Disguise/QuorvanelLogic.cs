namespace Quorvanel;

/// <summary>
/// The hiding game. Hiders look like blocks, and turn into real blocks while they stand still. One seeker hunts them, together
/// with all players who have died. Roles are not stored: a player who looks like a block is a hider.
/// </summary>
public sealed partial class QuorvanelLogic : RoundLogic
{
    /// <summary>The text in a result that tells which side has won.</summary>
    public const string HidersWon = "HIDERS", SeekersWon = "SEEKERS";

    private const int SurvivalMode = 1;
    private const int SeekerWaitSeconds = 20, HiderWeaponSeconds = 240;
    private const int PointsPerKill = 2, PointsForSurviving = 8;

    /// <summary>The time until hiders in a survival room get a weapon.</summary>
    public readonly VETimer hider_weapon_timer = new();

    // Seekers always hold their weapon, even if the player's profile hides it.
    private static readonly PlayerRole _seeker = new() { Hand = static () => Weapon };

    private readonly PlayerRole _hider;
    private readonly VETimer _seekerTimer = new();
    private readonly Stillness _stillness = new();

    public QuorvanelLogic() =>
        _hider = new PlayerRole { Look = LookLikeBlock, Hand = () => HasHiderWeapon ? Weapon : null };

    /// <summary>The block as which the local player is disguised while hiding.</summary>
    public ItemBlock PlayerBlock { get; private set; } = null!;

    /// <summary>The timer that sets how long the local player must stand still to turn into a real block.</summary>
    public ItemQuorvanelTimer PlayerTimer { get; private set; } = ItemQuorvanelTimersManager.Timers[0];

    /// <summary>Whether hiders get a weapon, and hits cost health instead of killing at once.</summary>
    public static bool IsSurvival => NetworkRoom.room?.mode == SurvivalMode;

    public override GameRules Rules { get; } = new DisguiseRules();

    protected override double SecondsToSettle => 1.5;

    private static HUDQuorvanelHider HiderPart => Hud.GetPart<HUDQuorvanelHider>();

    private static HUDQuorvanelSeeker SeekerPart => Hud.GetPart<HUDQuorvanelSeeker>();

    private static HUDQuorvanel ShownPart => Player.isBlock ? HiderPart : SeekerPart;

    private static ItemWeapon Weapon => ItemWeaponsManager.GetWeapon(VEPlayerData.Weapon);

    private static bool IsWaiting => Player.standOnMap == StandOnMapCategory.WaitingRoom;

    private bool HasHiderWeapon => IsSurvival && hider_weapon_timer.secondsLeft < 1;

    /// <summary>
    /// Whether the local player starts as a seeker. That includes players who join during the round, who receive no start data.
    /// </summary>
    private bool IsFirstSeeker =>
        StartParameters is not { Length: > 0 } || !Records.TryDecode<string>(StartParameters, "The seeker", out var seeker)
        || seeker == "" || seeker == Player.identify;

    public override byte[] GetParametersForStartGame() => Records.Encode(PlayersManager.AllPlayers.GetRandomItem().identify);

    public override byte[]? GetParametersForStartGameLater(string playerId) => null;

    /// <summary>Shows the respawn effect, except for hiders, whom its beam would reveal.</summary>
    public override void PlayRespawnEffect(RemotePlayer player, Vector3 position)
    {
        if (!player.isBlock)
            base.PlayRespawnEffect(player, position);
    }

    /// <summary>Consumes a block and disguises the player as it, until the end of the round.</summary>
    public void ChooseBlock(ItemBlock block)
    {
        block.Consume();
        PlayerBlock = block;
        HiderPart.ShowDisguise(PlayerBlock, PlayerTimer);
    }

    /// <summary>Consumes a timer and uses it until the end of the round.</summary>
    public void ChooseTimer(ItemQuorvanelTimer timer)
    {
        timer.Consume();
        PlayerTimer = timer;
        HiderPart.ShowDisguise(PlayerBlock, PlayerTimer);
    }

    public override bool AreEnemies(PlayerBase attacker, PlayerBase victim) => attacker.isBlock != victim.isBlock;

    protected override IEnumerable<Wait> PlayRound()
    {
        if (IsFirstSeeker)
            WaitAsSeeker();
        else
            Hide();
        yield return FadeIn();

        while (IsPlaying)
        {
            if (IsWaiting && CountDownWait())
                yield return RoomTasks.Start(BehindFade(Seek));
            if (!IsWaiting)
                ShownPart.UpdateRemainingTimeProgress(timer);
            if (Player.isBlock && !Player.IsKilled)
                KeepHiding();
            DieIfKilled();
            if (HasSeenOwnDeath || IsReferee && HasNoSeeker())
                yield return RoomTasks.Start(BehindFade(WaitAsSeeker));
            Referee();
            yield return Wait.Seconds(PassSeconds);
        }
    }

    protected override NetworkMsgFinish? Judge()
    {
        if (!PlayersManager.ExistPlayers(IsLivingHider))
            return ResultByPoints(PointsOf, SeekersWon);
        return IsTimeUp ? ResultByPoints(PointsOf, HidersWon) : null;
    }

    protected override IRoundSummary OpenSummary() => PanelsManager.ShowUIPanel<PanelSummaryQuorvanel>();

    private static bool IsLivingHider(PlayerBase player) => player.isBlock && !player.IsKilled;

    private static int PointsOf(PlayerBase player) =>
        player.killed * PointsPerKill + (IsLivingHider(player) ? PointsForSurviving : 0);

    /// <summary>Whether all seekers have left. The master then becomes the seeker.</summary>
    private static bool HasNoSeeker() =>
        PlayersManager.GetRemotePlayersCount() > 0 && PlayersManager.AllPlayers.All(IsLivingHider);

    private void Hide()
    {
        SetPlayerStandOnMap(StandOnMapCategory.Game);
        hider_weapon_timer.ResetTimer(HiderWeaponSeconds);
        _stillness.Break();
        PlayerBlock = ItemBlocksManager.BlocksAppearance.GetRandomItem();
        PlayerTimer = ItemQuorvanelTimersManager.Timers[0];
        EnterRole(_hider, DisguiseMode.Hiding);
        HiderPart.UpdateRemainingTimeProgress(timer);
        Player.LeaveFirstPerson();
        ShowBanner("you_are_hider", "hider_task");
    }

    private void KeepHiding()
    {
        var part = HiderPart;
        _stillness.Update(Player, _gameMap!.map, PlayerBlock, PlayerTimer.cdTime);
        part.UpdateHiderBlockStaticStatus(PlayerBlock, _stillness.Timer);
        if (!IsSurvival || hider_weapon_timer.secondsLeft < 1)
            return;
        hider_weapon_timer.UpdateTimer();
        part.UpdateHiderWeaponProgress(hider_weapon_timer);
        if (hider_weapon_timer.secondsLeft < 1)
            Player.TakeUsualItem();
    }

    private NetworkMsgPlayerAppearanceData? LookLikeBlock()
    {
        if (Player.appearanceType == Appearance.StaticBlock)
            Player.SetAppearanceStaticBlock(PlayerBlock);
        else
            Player.SetAppearanceMovingBlock(PlayerBlock);
        return Player.appearance;
    }

    private void WaitAsSeeker()
    {
        _seekerTimer.ResetTimer(SeekerWaitSeconds);
        AppearAsSeeker(StandOnMapCategory.WaitingRoom);
        SeekerPart.UpdateSeekerRemainingTimeProgress(_seekerTimer);
        ShowBanner("you_are_seeker", "seeker_task");
    }

    /// <summary>Updates the seeker's waiting time, and returns whether it is over.</summary>
    private bool CountDownWait()
    {
        _seekerTimer.UpdateTimer();
        SeekerPart.UpdateSeekerRemainingTimeProgress(_seekerTimer);
        return _seekerTimer.secondsLeft < 1;
    }

    private void Seek()
    {
        AppearAsSeeker(StandOnMapCategory.Game);
        SeekerPart.UpdateRemainingTimeProgress(timer);
    }

    private void AppearAsSeeker(StandOnMapCategory category)
    {
        SetPlayerStandOnMap(category);
        // A player who has fallen out of the waiting room is on that map already, so the spawn has to be explicit.
        if (GetMap(category) is { map: var map })
            Player.Spawn(map, map.spawnPosition);
        EnterRole(_seeker, DisguiseMode.Seeking);
    }
}
