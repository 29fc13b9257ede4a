namespace Quorvanel;

/// <summary>
/// The base for the rules of a room's game. Each member has an instance while in the room. Games override its members; the
/// sequence of waiting room, round and summary is the same for all.
/// </summary>
public abstract partial class LogicBase
{
    /// <summary>
    /// The clock of the round. The master's clock is authoritative, and the others are synchronised with it.
    /// </summary>
    public readonly VETimer timer = new();

    public GameStatus status;

    /// <summary>The result of the last round; null while a round is running, or if the result could not be read.</summary>
    public NetworkMsgFinish? paramFinishGame;

    /// <summary>Whether there is a result to show in a summary.</summary>
    public bool HasFinishParameters => paramFinishGame is { groups.Count: > 0 };

    /// <summary>The inventory, in games that have one.</summary>
    public VEItemsSystemManager? items_system { get; protected set; }

    /// <summary>The game's rules for weapons, damage and building.</summary>
    public virtual GameRules Rules { get; } = new();

    /// <summary>Whether the game has rounds.</summary>
    public virtual bool HasRounds => true;

    public virtual int MinPlayersToStart => 2;

    /// <summary>
    /// Whether a player who joins during a round receives enough data to run it as the master. If not, and that player
    /// becomes the master while joining, the round ends without a result.
    /// </summary>
    public virtual bool CanLatecomerLead => true;

    /// <summary>Called when the player enters the room. Its maps are not loaded yet.</summary>
    public virtual void InitLogic() => Hud.shortcuts.SetShortcutsLabelPosition(higher: false);

    /// <summary>Called when the player has left the room.</summary>
    public virtual void CleanLogic()
    {
        VEAudioPlayer.instance?.StopAllAudios();
        CleanPaintings();
        items_system?.GameObject.Destroy();
        items_system = null;
        DestroyMaps();
    }

    /// <summary>Returns the HUD's buttons in the waiting room, from right to left.</summary>
    public virtual string[] GetWaitingRoomExtraButton() => [HUDButtons.BTN_MENU, HUDButtons.BTN_PLAYERS, HUDButtons.BTN_AOV];

    /// <summary>
    /// Runs a whole round with its summary, also for players who join during the round. It
    /// begins and ends on a black screen, and the waiting room follows. It is stopped when
    /// the player leaves the room; after an exception, the player is returned to the lobby.
    /// </summary>
    public abstract IEnumerator<Wait> StartGameLogic();

    /// <summary>Returns the data that the master sends to all players at the start of a round.</summary>
    public virtual byte[]? GetParametersForStartGame() => null;

    /// <summary>Returns the data that the master sends to a player who joins during a round.</summary>
    public virtual byte[]? GetParametersForStartGameLater(string playerId) => null;

    /// <summary>
    /// Receives the data from the master before the round begins on this machine. It is not validated, and may be missing.
    /// </summary>
    public virtual void SetParametersForStartGame(byte[]? parameters) { }

    /// <summary>
    /// Returns the local player's data for the game, which is sent to
    /// the others five times a second during a round and its summary.
    /// </summary>
    public virtual byte[]? GetGameRelatedData() => null;

    /// <summary>Receives the data that another player has sent. It is not validated, but never empty.</summary>
    public virtual void SetGameRelatedData(string playerId, byte[] data) { }

    /// <summary>Handles an action of another player that only this game knows.</summary>
    public virtual void HandleLogicRelatedAction(RemotePlayer player, NetworkMsgPlayerLogicRelated action) { }

    /// <summary>Returns the player that a line of fire hits: the nearest one who can be hit.</summary>
    public virtual HitPlayerInformation? GetHitPlayerInformation(PlayerBase attacker, Segment segment) =>
        status == GameStatus.Playing && !attacker.isUnseen
            ? PlayersManager.GetHitPlayerInformation(segment, other => CanBeHit(attacker, other))
            : null;

    /// <summary>
    /// Whether a player can hurt another one; by default nobody can. All weapons ask this: in the attacker's game to find out whom
    /// they hit, in the victim's before it subtracts the damage, and in those of the others to show it.
    /// </summary>
    public virtual bool AreEnemies(PlayerBase attacker, PlayerBase victim) => false;

    /// <summary>Called when an explosive of the local player has exploded.</summary>
    public virtual void HandleExplorsionHitPlayers(Vector3 center, float radius, float damage) { }

    public virtual bool ReceiveFallDamageDuringGame() => false;

    /// <summary>The share of damage that the local player is protected from, from 0 to 1.</summary>
    public virtual float GetProtection() => Player.defense;

    /// <summary>Handles a click on a block that has a special function in this game.</summary>
    /// <returns>Whether the click was used; null if the block has its usual function.</returns>
    public virtual bool? ClickBlock(Map map, Vector3i pos) => null;

    /// <summary>Called when another player has turned into a block, or back.</summary>
    /// <param name="information">The block and its cell; null if the player is no longer a block.</param>
    /// <returns>Whether the player now occupies a cell of the map.</returns>
    public virtual bool AddBlockChangingAction(RemotePlayer player, BlockInformation? information) => false;

    /// <summary>Builds the mesh for a player who looks like a block, but does not occupy a cell of the map.</summary>
    public virtual void BuildBlockAsStaticStatus(MeshBuilder builder, Vector3i blockPos, Block block) { }

    /// <summary>Called when another player has broken a block.</summary>
    public virtual void OnRemotePlayerDestroyBlock(Vector3i position, DataBlock broken) { }

    /// <summary>
    /// Called when a block that the local player has placed is gone, because
    /// another player was the first to build there.
    /// </summary>
    public virtual void OnOwnBlockRefused(ItemBlock material) { }

    /// <summary>Called when a player has made additional kills.</summary>
    public virtual void OnPlayerKillEnemies(string playerId, int kills) { }

    /// <summary>Called when another player was killed. The parameters are the ids of the killer and of the victim.</summary>
    public virtual void OnPlayerKillEnemy(string playerId, string enemyId) { }

    /// <summary>Shows an effect for another player who has come back to life, or has arrived from another map.</summary>
    public virtual void PlayRespawnEffect(RemotePlayer player, Vector3 position) =>
        VEParticlesManager.instance.SpawnParticles("BeamUpBlue", position, life: 2);

    public virtual void OnRemotePlayerDisconnected(string playerId) { }

    /// <summary>Whether an attack can hit a player: an enemy who is alive, on the same map, and not shielded.</summary>
    protected bool CanBeHit(PlayerBase attacker, PlayerBase other) => other != attacker && other.IsAlive
        && !other.isUntouchable && other.standOnMap == attacker.standOnMap && AreEnemies(attacker, other);

    /// <summary>Returns the appearance that the game gives the local player; null for the player's own choice.</summary>
    public virtual NetworkMsgPlayerAppearanceData? OverridedAppearance() => null;

    /// <summary>Returns the line below a player's name.</summary>
    public virtual string? GetPlayerSubTitle(PlayerBase player) => null;
}
