namespace Quorvanel;

/// <summary>Who plays.</summary>
public static class PlayersManager
{
    /// <summary>The player at this machine; null while nobody is in a world.</summary>
    public static LocalPlayer? localPlayer;
}
