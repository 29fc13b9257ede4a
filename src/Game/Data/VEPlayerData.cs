namespace Quorvanel;

/// <summary>What belongs to the player at this machine.</summary>
public static partial class VEPlayerData
{
    /// <summary>The folder of the player's own files.</summary>
    public static string SessionPath => Path.Combine(Folders.Data, "players_data", "local");

    public static int Coins
    {
        get => Preferences.Get("coins", 0);
        set => Preferences.Set("coins", value);
    }

    /// <summary>The id of the cart that the player has chosen; empty if he never did.</summary>
    public static string Cart
    {
        get => Preferences.Get("cart", "");
        set => Preferences.Set("cart", value);
    }

    /// <summary>Writes what has changed since the last time.</summary>
    public static void SavePlayerData(bool force_update) => Preferences.Save();
}
