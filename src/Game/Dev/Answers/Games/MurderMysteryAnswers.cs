namespace Quorvanel;

/// <summary>What scripts may ask about the murder mystery.</summary>
internal static class MurderMysteryAnswers
{
    public static string Tell(string[] words) => NetworkRoom.logic is MurderMysteryLogic mystery
        ? Script.Tell(words, ("role", mystery.Role), ("ghost", PlayersManager.localPlayer.isUnseen))
        : "none";
}
