/*
 * Maps script query names to the static methods that answer them, each taking the query's words
 * and returning text. Register stores only references to these methods, so none of them runs, and
 * no game mode needs to be active, until a script asks.
 */
namespace Quorvanel;

/// <summary>Registers the script queries of all game modes.</summary>
internal static class GameQueries
{
    public static void Register()
    {
        Script.Queries["disguise"] = DisguiseQueries.Describe;
        Script.Queries["maze"] = MazeRunnerQueries.Describe;
        Script.Queries["battle"] = BuildBattleQueries.Describe;
        Script.Queries["mystery"] = MurderMysteryQueries.Describe;
        Script.Queries["impostor"] = ImpostorQueries.Describe;
        Script.Queries["party"] = BlockPartyQueries.Describe;
        Script.Queries["royale"] = BattleRoyaleQueries.Describe;
        Script.Queries["teams"] = TwoTeamsQueries.Describe;
        Script.Queries["gun"] = TwoTeamsQueries.DescribeGun;
        Script.Queries["bedwars"] = BedWarsQueries.Describe;
        Script.Queries["items"] = BedWarsQueries.DescribeItems;
        Script.Queries["tnt"] = TNTRunQueries.Describe;
    }
}
