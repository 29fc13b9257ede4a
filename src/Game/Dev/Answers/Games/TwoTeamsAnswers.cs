/*
 * Describes a game of two teams, and the local player's gun, as named values for scripts. Both
 * answers are "none" when there is nothing to describe: no such game in the room, or no gun in the
 * hand.
 */
namespace Quorvanel;

internal static class TwoTeamsAnswers
{
    /// <summary>The local player's team and its base, the place where it buys ammunition, and the players and kills of both.</summary>
    public static string Tell(string[] words) => NetworkRoom.logic is ITwoTeamsGame { Sides: var sides } game
        ? Script.Tell(
            words,
            ("own", sides.LocalTeam),
            ("base", PlaceOf(sides.BaseOf(sides.LocalTeam))),
            ("enemies", PlaceOf(sides.BaseOf(TwoTeams.Opponent(sides.LocalTeam)))),
            ("ammo", (game as VavoRIdudeLogic)?.AmmoPoint.Position ?? Vector3.Zero),
            ("flag", game is VavoRIdudeLogic { CarriesFlag: true }),
            ("players", $"{sides.PlayersOf(TeamId.Red).Count}:{sides.PlayersOf(TeamId.Blue).Count}"),
            ("kills", $"{sides.RedKills}:{sides.BlueKills}"))
        : "none";

    /// <summary>
    /// Spares is told as a count of its own, apart from the rounds in the magazine now in use.
    /// </summary>
    public static string TellGun(string[] words) => PlayersManager.localPlayer.rig.fpvController.Gun is { } gun
        ? Script.Tell(words, ("rounds", gun.Magazine.Rounds), ("magazines", gun.Magazine.Spares), ("reloading", gun.isReloading))
        : "none";

    /// <summary>
    /// Moves from the cell's corner to the middle of its floor, slightly raised: cell (3, 10, 4)
    /// gives (3.5, 10.1, 4.5).
    /// </summary>
    private static Vector3 PlaceOf(Vector3i cell) => cell + new Vector3(0.5f, 0.1f, 0.5f);
}
