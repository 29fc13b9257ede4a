/*
 * Turns the state of a game between two teams, and of the local player's gun, into text for
 * scripts. Only VavoRIdudeLogic supplies ammunition and a flag; in other such games these read as
 * the zero vector and false.
 */
namespace Quorvanel;

internal static class TwoTeamsQueries
{
    /// <summary>
    /// Describes the local player's team, the bases of both teams, the place that sells ammunition, and both teams' players
    /// and kills.
    /// </summary>
    public static string Describe(string[] words) => NetworkRoom.logic is ITwoTeamsGame { Sides: var sides } game
        ? Script.Describe(
            words,
            ("own", sides.LocalTeam),
            ("base", PlaceOf(sides.BaseOf(sides.LocalTeam))),
            ("enemies", PlaceOf(sides.EnemyBase)),
            ("ammo", (game as VavoRIdudeLogic)?.AmmoPoint.Position ?? Vector3.Zero),
            ("flag", game is VavoRIdudeLogic { CarriesFlag: true }),
            ("players", $"{sides.PlayersOf(TeamId.Red).Count}:{sides.PlayersOf(TeamId.Blue).Count}"),
            ("kills", $"{sides.RedKills}:{sides.BlueKills}"))
        : "none";

    /// <summary>
    /// Depends on the gun alone, not on the room's logic, so it also answers outside a game of two
    /// teams.
    /// </summary>
    public static string DescribeGun(string[] words) => PlayersManager.localPlayer.rig.fpvController.Gun is { } gun
        ? Script.Describe(
            words, ("rounds", gun.Magazine.Rounds), ("full", gun.Magazine.IsFull), ("magazines", gun.Magazine.Spares),
            ("reloading", gun.isReloading))
        : "none";

    /// <summary>
    /// Cell 4 20 7 becomes 4.5 20.1 7.5, the middle of the cell just above its floor.
    /// </summary>
    private static Vector3 PlaceOf(Vector3i cell) => cell + new Vector3(0.5f, 0.1f, 0.5f);
}
