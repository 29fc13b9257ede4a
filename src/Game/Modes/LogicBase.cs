namespace Quorvanel;

/// <summary>
/// The rules of a room's game. Every member holds one for as long as he is in the room. This is what a game fills in; how
/// the room goes from round to round is the same for all.
/// </summary>
public abstract partial class LogicBase
{
    /// <summary>The round's clock. The master advances it, and the others follow him.</summary>
    public readonly VETimer timer = new();

    public GameStatus status;

    /// <summary>The result of the last round; null while one is played, or when it could not be read.</summary>
    public NetworkMsgFinish? paramFinishGame;

    /// <summary>Whether there is a result with something to show.</summary>
    public bool HasFinishParameters => paramFinishGame is { groups.Count: > 0 };

    /// <summary>What the players carry and drop, in a game where they do.</summary>
    public VEItemsSystemManager? items_system { get; protected set; }

    /// <summary>What the game makes of weapons, hits and building.</summary>
    public virtual GameRules Rules { get; } = new();

    /// <summary>Whether rounds are played at all.</summary>
    public virtual bool HasRounds => true;

    public virtual int MinPlayersToStart => 2;

    /// <summary>
    /// Whether what a late joiner is told is enough to lead the round. If not, it ends without a result when he becomes the
    /// master on his way in.
    /// </summary>
    public virtual bool CanNewcomerLead => true;

    /// <summary>The room is being entered. Its maps are not there yet.</summary>
    public virtual void InitLogic() => Hud.shortcuts.SetShortcutsLabelPosition(higher: false);

    /// <summary>The room has been left.</summary>
    public virtual void CleanLogic()
    {
        VEAudioPlayer.instance?.UnloadAudioClips();
        CleanPaintings();
        items_system?.GameObject.Destroy();
        items_system = null;
        DestroyMaps();
    }

    /// <summary>The buttons of the HUD in the waiting room, from the right.</summary>
    public virtual string[] GetWaitingRoomExtraButton() => [HUDButtons.BTN_MENU, HUDButtons.BTN_PLAYERS, HUDButtons.BTN_AOV];

    /// <summary>
    /// A whole round with its summary, also for one who joins in the middle. It begins and ends on a dark screen, and the
    /// waiting room follows by itself. It is stopped when the room is left; if it throws, the player is led to the lobby.
    /// </summary>
    public abstract IEnumerator<Wait> StartGameLogic();

    /// <summary>What the master tells everybody at the start of a round.</summary>
    public virtual byte[]? GetParametersForStartGame() => null;

    /// <summary>What he tells one who joins while it is played.</summary>
    public virtual byte[]? GetParametersForStartGameLater(string playerId) => null;

    /// <summary>Takes either, before the round begins here. They are the master's word, unchecked, and may be missing.</summary>
    public virtual void SetParametersForStartGame(byte[]? parameters) { }

    /// <summary>What the game tells the others of the local player, five times a second during a round and its summary.</summary>
    public virtual byte[]? GetGameRelatedData() => null;

    /// <summary>Takes that of another player. It is unchecked, but never empty.</summary>
    public virtual void SetGameRelatedData(string playerId, byte[] data) { }

    /// <summary>Another player did something that only this game knows.</summary>
    public virtual void HandleLogicRelatedAction(RemotePlayer player, NetworkMsgPlayerLogicRelated action) { }

    /// <summary>Whom a player's line of fire hits: the nearest of those who can be hit.</summary>
    public virtual HitPlayerInformation? GetHitPlayerInformation(PlayerBase player, Segment segment) =>
        status == GameStatus.Playing && !Player.isUnseen
            ? PlayersManager.GetHitPlayerInformation(segment, other => CanBeHit(player, other))
            : null;

    /// <summary>Whether a player is an enemy of the local player's.</summary>
    public bool IsEnemy(PlayerBase player) => AreEnemies(Player, player);

    /// <summary>Something of the local player's has exploded.</summary>
    public virtual void HandleExplorsionHitPlayers(Vector3 center, float radius, float damage) { }

    public virtual bool ReceiveFallDamageDuringGame() => false;

    /// <summary>The share of a blow that the local player is spared.</summary>
    public virtual float GetProtection() => Player.defense;

    /// <summary>Whether another player's attack may hurt the local player, whatever the attacker's game has made of it.</summary>
    public virtual bool CanBeHurtBy(PlayerBase attacker) => true;

    /// <summary>The local player clicks a block that does something else in this game.</summary>
    /// <returns>Whether the click was used; null if the block does what it usually does.</returns>
    public virtual bool? ClickBlock(Map map, Vector3i pos) => null;

    /// <summary>Another player stands still as a block, or no longer does.</summary>
    /// <param name="information">The block and its cell; null if the player is none any more.</param>
    /// <returns>Whether the player fills a cell of the map now.</returns>
    public virtual bool AddBlockChangingAction(RemotePlayer player, BlockInformation? information) => false;

    /// <summary>Builds all faces of the block that a player looks like, for one who fills no cell of the map.</summary>
    public virtual void BuildBlockAsStaticStatus(MeshBuilder builder, Vector3i blockPos, Block block) { }

    /// <summary>Another player breaks the block in a cell, which still stands there.</summary>
    public virtual void OnRemotePlayerDestroyBlock(Vector3i position) { }

    /// <summary>Another player has built where the local player did at the same time, and this block must go.</summary>
    public virtual void OnOwnBlockReplaced(DataBlock block) { }

    /// <summary>A player has made this many more kills.</summary>
    public virtual void OnPlayerKillEnemies(string playerId, int kills) { }

    /// <summary>Another player, the enemy, was killed.</summary>
    public virtual void OnPlayerKillEnemy(string playerId, string enemyId) { }

    /// <summary>Another player has come into sight: back to life, or from another map.</summary>
    public virtual void PlayRespawnEffect(RemotePlayer player, Vector3 position) =>
        VEParticlesManager.instance.SpawnParticles("BeamUpBlue", position, life: 2);

    public virtual void OnRemotePlayerDisconnected(string playerId) { }

    /// <summary>Whether a player may hurt another one, who is somebody else. Without a word from the game nobody may.</summary>
    protected virtual bool AreEnemies(PlayerBase attacker, PlayerBase other) => false;

    /// <summary>Whether an attack reaches a player: an enemy who is alive, in sight and not shielded.</summary>
    protected bool CanBeHit(PlayerBase attacker, PlayerBase other) => other != attacker && other.IsAlive
        && !other.isUntouchable && other.standOnMap == attacker.standOnMap && AreEnemies(attacker, other);

    /// <summary>How the others see the local player, if not as he wants.</summary>
    public virtual NetworkMsgPlayerAppearanceData? OverridedAppearance() => null;

    /// <summary>The line below a player's name.</summary>
    public virtual string? GetPlayerSubTitle(PlayerBase player) => null;
}
