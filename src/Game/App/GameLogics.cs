namespace Quorvanel;

/// <summary>The games that can be played in rooms. One that is not listed here is not offered.</summary>
public static class GameLogics
{
    private static readonly Dictionary<string, Func<LogicBase>> _table = new()
    {
        [GameIds.BlockParty] = () => new BlockPartyLogic(),
        [GameIds.Disguise] = () => new QuorvanelLogic(),
        [GameIds.MazeRunner] = () => new MazeRunnerLogic(),
        [GameIds.MurderMystery] = () => new MurderMysteryLogic(),
        [GameIds.BuildBattle] = () => new BuildBattleLogic(),
        [GameIds.Parkour] = () => new ParkourLogic(),
        [GameIds.RolePlay] = () => new RolePlayLogic(),
        [GameIds.TntRun] = () => new TNTRunLogic(),
    };

    public static bool Has(string gameId) => _table.ContainsKey(gameId);

    /// <summary>The rules for a room; null if its game is unknown.</summary>
    public static LogicBase? Create(NetworkRoomData room) =>
        room.IsCrafting ? new CraftingLogic() : _table.GetValueOrDefault(room.game)?.Invoke();
}
