/*
 * Serves as the room's logic and turns the events it is told of into lines of text in Calls, which
 * a test can compare. Play makes it the logic of a running game, Craft that of a crafting room.
 * Both replace the static NetworkRoom.logic and need MapsManager.activedMapManager to be set
 * before.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

/// <summary>A game on the playground's map, which records the events that it receives.</summary>
internal sealed class WatchedGame(GameRules? rules = null) : LogicBase
{
    /// <summary>An action that this game fails to handle.</summary>
    public const byte FailingAction = 255;

    public override GameRules Rules { get; } = rules ?? new GameRules();

    public List<string> Calls { get; } = [];

    public override bool AreEnemies(PlayerBase attacker, PlayerBase victim) => true;

    public static WatchedGame Play(string game, GameRules? rules = null)
    {
        // The status is set directly, since StartGameLogic only throws here and cannot bring the
        // game to this point.
        var logic = new WatchedGame(rules) { status = GameStatus.Playing };
        NetworkRoom.room = new NetworkRoomData { game = game, allowPaintings = true };
        NetworkRoom.logic = logic;
        logic.SetGameMap(MapsManager.activedMapManager!);
        return logic;
    }

    /// <summary>Makes the playground the map of a crafting room.</summary>
    public static void Craft()
    {
        NetworkRoom.logic = new WatchedGame();
        NetworkRoom.logic.SetCraftingMap(MapsManager.activedMapManager!);
        PlayersManager.localPlayer.standOnMap = StandOnMapCategory.Crafting;
    }

    public override IEnumerator<Wait> StartGameLogic() => throw new NotSupportedException();

    public override void OnPlayerKillEnemies(string playerId, int kills) => Calls.Add($"{playerId} +{kills}");

    public override void OnPlayerKillEnemy(string playerId, string enemyId) => Calls.Add($"{playerId} killed {enemyId}");

    public override void PlayRespawnEffect(RemotePlayer player, Vector3 position) => Calls.Add($"{player.identify} is back");

    /// <summary>
    /// Only the first byte is recorded, so the data must not be empty.
    /// </summary>
    public override void SetGameRelatedData(string playerId, byte[] data) => Calls.Add($"{playerId} tells {data[0]}");

    public override void HandleLogicRelatedAction(RemotePlayer player, NetworkMsgPlayerLogicRelated action)
    {
        // Throws before anything is recorded, so a failed action leaves no line in Calls.
        if (action.action == FailingAction)
            throw new NotSupportedException();
        Calls.Add($"{player.identify} does {action.action}");
    }
}
