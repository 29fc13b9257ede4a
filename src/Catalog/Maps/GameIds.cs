namespace Quorvanel.Catalog;

/// <summary>
/// The ids of the game modes and of the classes of maps. They name folders, and are saved with maps and sent with rooms.
/// </summary>
public static class GameIds
{
    public const string
        HomeTemplate = "HT", Home = "HM", Lobby = "LB", Disguise = "QV", BlockParty = "BP", TntRun = "TR", BuildBattle = "BB",
        CopsAndRobbers = "CC", MazeRunner = "MZ", MurderMystery = "MM", BedWars = "BW", RolePlay = "RP", Parkour = "PK",
        Snowball = "SB", BattleRoyale = "SR", Impostors = "AI";
}
