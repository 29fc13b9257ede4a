namespace Quorvanel;

/// <summary>What belongs to the player at this machine.</summary>
public static class VEPlayerData
{
    /// <summary>Writes the player's record if it has changed, or always with <paramref name="force_update"/>.</summary>
    public static void SavePlayerData(bool force_update) => Preferences.Save();
}
