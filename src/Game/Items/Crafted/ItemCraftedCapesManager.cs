namespace Quorvanel;

/// <summary>The capes that the player at this machine has built.</summary>
public static class ItemCraftedCapesManager
{
    /// <summary>What the name of a crafted cape begins with, unlike that of a skin.</summary>
    public const string NamePrefix = "cape_3rd_";

    private static readonly Dictionary<string, ItemCraftedCape> _capes = [];

    public static ItemCraftedCape? GetCapeCraftedByName(string? name) => name == null ? null : _capes.GetValueOrDefault(name);
}
