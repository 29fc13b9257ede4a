namespace Quorvanel;

/// <summary>The catalogue of the armour that comes with the game.</summary>
public static class ItemDefaultArmorsManager
{
    private static readonly ArmorPart[] _parts = Enum.GetValues<ArmorPart>();
    private static readonly Dictionary<string, ItemArmorMeshes> _armor_meshes = [];

    /// <summary>The pieces for each part of the body, in the order of their suits.</summary>
    public static IReadOnlyDictionary<ArmorPart, List<ItemDefaultArmor>> Armors { get; }
        = _parts.ToDictionary(part => part, _ => new List<ItemDefaultArmor>());

    public static IEnumerable<ItemDefaultArmor> Pieces => Armors.Values.SelectMany(pieces => pieces);

    public static void InitItemDefaultArmorsManager()
    {
        _armor_meshes.Clear();
        foreach (var pieces in Armors.Values)
            pieces.Clear();
        foreach (var suit in ArmorSuit.All)
            RegisterArmor(suit.Id, suit.Material, suit.Defences, suit.Prices);
        ItemIcons.Attach("armors", Pieces, piece => $"{piece.id}");
    }

    public static ItemArmorMeshes? GetArmorMeshes(string material) => _armor_meshes.GetValueOrDefault(material);

    /// <summary>Adds the four pieces of a suit. The id is that of the helmet.</summary>
    public static void RegisterArmor(int id, string material, float[] defenses, int[] prices)
    {
        if (defenses.Length != _parts.Length || prices.Length != _parts.Length)
            throw new ArgumentException($"The armor: {material} parameters is incorrect!");
        _armor_meshes.Add(material, new ItemArmorMeshes(material));
        foreach (var (i, part) in _parts.Index())
            Armors[part].Add(new ItemDefaultArmor(id + i, part, material) { price = prices[i], defence = defenses[i] });
    }
}
