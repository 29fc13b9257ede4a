namespace Quorvanel;

public static partial class VEPlayerData
{
    /// <summary>The id of the texture pack that the player has chosen; empty if he never did.</summary>
    public static string Atlas
    {
        get => Preferences.Get("atlas", "");
        set => Preferences.Set("atlas", value);
    }

    /// <summary>What the player owns.</summary>
    public static partial class Items
    {
        public static bool IsAtlasPurchased(string id) => Preferences.Has(AtlasKey(id));

        public static void PurchaseAtlas(string id) => Preferences.Set(AtlasKey(id), 1);

        private static string AtlasKey(string id) => $"atlas_{id.ToLowerInvariant()}";
    }
}
