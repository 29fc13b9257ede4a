/*
 * Gives scripts the role in a murder mystery and whether the local player is unseen, or "none"
 * elsewhere.
 */
namespace Quorvanel;

/// <summary>Script queries about the murder mystery.</summary>
internal static class MurderMysteryQueries
{
    public static string Describe(string[] words) => NetworkRoom.logic is MurderMysteryLogic mystery
        ? Script.Describe(words, ("role", mystery.Role), ("ghost", PlayersManager.localPlayer.isUnseen))
        : "none";
}
