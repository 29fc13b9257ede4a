namespace Quorvanel.Catalog;

/// <summary>The ids of the classes of maps and games. They name folders, are saved with maps and travel with rooms.</summary>
public static class GameIds
{
    public const string
        HomeTemplate = "HT", Home = "HM", Lobby = "LB", Disguise = "QV", BlockParty = "BP", TntRun = "TR", BuildBattle = "BB",
        CopsAndRobbers = "CC", MazeRunner = "MZ", MurderMystery = "MM", BedWars = "BW", RolePlay = "RP", Parkour = "PK",
        Snowball = "SB", BattleRoyale = "SR", Impostors = "AI";
}
