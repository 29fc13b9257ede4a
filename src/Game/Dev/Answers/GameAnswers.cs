/*
 * Binds the words that scripts ask with to the functions that answer them, so Register has to run
 * before a script asks.
 */
namespace Quorvanel;

/// <summary>What scripts may ask about each of the games.</summary>
internal static class GameAnswers
{
    public static void Register()
    {
        Script.Answers["disguise"] = DisguiseAnswers.Tell;
        Script.Answers["maze"] = MazeRunnerAnswers.Tell;
        Script.Answers["battle"] = BuildBattleAnswers.Tell;
        Script.Answers["mystery"] = MurderMysteryAnswers.Tell;
        Script.Answers["impostor"] = ImpostorAnswers.Tell;
        Script.Answers["party"] = BlockPartyAnswers.Tell;
        Script.Answers["royale"] = BattleRoyaleAnswers.Tell;
        Script.Answers["teams"] = TwoTeamsAnswers.Tell;
        // The gun has a word of its own because TellGun looks only at the local player, whatever
        // game is on, while "teams" needs a game with two sides.
        Script.Answers["gun"] = TwoTeamsAnswers.TellGun;
        Script.Answers["bedwars"] = BedWarsAnswers.Tell;
        Script.Answers["items"] = BedWarsAnswers.TellItems;
        Script.Answers["tnt"] = TNTRunAnswers.Tell;
    }
}
