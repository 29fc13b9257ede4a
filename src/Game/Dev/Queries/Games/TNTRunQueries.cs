/*
 * Reports the progress of a TNT run to scripts.
 */
namespace Quorvanel;

/// <summary>Script queries about the TNT run.</summary>
internal static class TNTRunQueries
{
    /// <summary>
    /// Each set bit in the bytes of Floors counts as one block: bytes 3 and 1 give 2 + 1 = 3.
    /// </summary>
    public static string Describe(string[] words) => NetworkRoom.logic is TNTRunLogic logic
        ? Script.Describe(
            words,
            ("remaining", logic.RemainingPlayers), ("blocks", logic.Floors.ToBytes().Sum(flags => byte.PopCount(flags))),
            ("rank", PanelsManager.GetShownPanel<PanelPopupRank>()?.parameters?[0] ?? "none"))
        : "none";
}
