namespace Quorvanel;

/// <summary>The games that are played in rooms. One that is not listed here is not offered.</summary>
public static class GameLogics
{
    public static IReadOnlyList<GameMode> Modes { get; } =
    [
        BattleRoyaleMode.Mode,
        BedWarsMode.Mode,
        BlockPartyMode.Mode,
        BuildBattleMode.Mode,
        CopsAndRobbersMode.Mode,
        DisguiseMode.Mode,
        ImpostorMode.Mode,
        MazeRunnerMode.Mode,
        MurderMysteryMode.Mode,
        ParkourMode.Mode,
        RolePlayMode.Mode,
        SnowballMode.Mode,
        TNTRunMode.Mode,
    ];

    public static bool Has(string gameId) => FindFactory(gameId) != null;

    /// <summary>Creates the logic for a room; returns null if the room's game is unknown.</summary>
    public static LogicBase? Create(NetworkRoomData room) =>
        room.IsCrafting ? new CraftingLogic() : FindFactory(room.game)?.Invoke();

    private static Func<LogicBase>? FindFactory(string gameId) =>
        Modes.FirstOrDefault(mode => mode.Id == gameId)?.CreateLogic;
}
