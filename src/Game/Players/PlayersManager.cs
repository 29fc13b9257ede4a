namespace Quorvanel;

/// <summary>Who plays.</summary>
public static class PlayersManager
{
    /// <summary>The player at this machine; null while nobody is in a world.</summary>
    public static LocalPlayer? localPlayer;

    /// <summary>Whether somebody is as asked for.</summary>
    public static bool ExistPlayers(Predicate<PlayerBase> isWanted) => localPlayer != null && isWanted(localPlayer);
}
