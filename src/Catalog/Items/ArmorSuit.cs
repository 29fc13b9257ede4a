namespace Quorvanel.Catalog;

public enum ArmorPart { Helmet, Chestplate, Legs, Boots }

/// <summary>
/// Four pieces of armour of one material. Their ids follow each other in the order of the parts of the body.
/// </summary>
/// <param name="Id">The id of the helmet.</param>
/// <param name="Defences">The percentage of damage that each piece absorbs.</param>
/// <param name="Prices">The price of each piece, in coins.</param>
public sealed record ArmorSuit(int Id, string Material, float[] Defences, int[] Prices)
{
    /// <summary>The names of the mesh files that every material has.</summary>
    public const string HelmetMesh = "helment", ChestplateMesh = "chestplate";
    public const string ArmMesh = "arm", LegMesh = "leg", BootMesh = "boot";

    public static readonly IReadOnlyList<ArmorSuit> All =
    [
        new(302, "Chainmail", [2, 5, 4, 1], [90, 100, 80, 75]),
        new(310, "Diamond", [3, 8, 6, 3], [100, 110, 90, 85]),
        new(314, "Gold", [2, 5, 3, 1], [110, 120, 100, 95]),
        new(306, "Iron", [2, 6, 5, 2], [80, 90, 70, 65]),
        new(298, "Leather", [1, 3, 2, 1], [75, 85, 65, 60]),
        new(600, "Soldier", [4, 9, 7, 4], [120, 130, 110, 105]),
        new(604, "Avatar", [5, 10, 8, 5], [130, 140, 120, 115]),
        new(608, "Legend", [6, 11, 9, 6], [140, 150, 130, 125]),
        new(612, "Stone", [2, 6, 5, 2], [80, 90, 70, 65]),
        new(616, "Metal", [3, 7, 6, 3], [90, 100, 80, 75]),
        new(620, "Scorpio", [3, 8, 6, 3], [100, 110, 90, 85]),
        new(624, "Obsidian", [2, 6, 5, 2], [110, 120, 100, 95]),
        new(628, "Gravitite", [3, 8, 6, 3], [105, 115, 95, 90]),
        new(632, "Neptune", [4, 9, 7, 4], [120, 130, 110, 105]),
        new(636, "Phoenix", [6, 11, 9, 6], [140, 150, 130, 125]),
        new(640, "Zanite", [5, 10, 8, 5], [130, 140, 120, 115]),
        new(644, "GhostFace", [4, 8, 6, 3], [120, 110, 90, 85]),
        new(648, "Maya", [4, 9, 7, 4], [120, 120, 100, 95]),
        new(652, "Mystery", [3, 8, 6, 3], [115, 115, 95, 90]),
        new(656, "RoadRider", [4, 9, 7, 4], [120, 130, 110, 105]),
        new(660, "WildPower", [6, 11, 9, 6], [140, 150, 130, 125]),
        new(664, "Phantom", [5, 10, 8, 5], [130, 140, 120, 115]),
        new(668, "Brave", [3, 8, 6, 3], [100, 110, 90, 85]),
        new(672, "Galaxy", [4, 9, 7, 4], [110, 120, 100, 95]),
        new(676, "Paladin", [3, 8, 6, 3], [105, 115, 95, 90]),
        new(680, "Stalker", [4, 9, 7, 4], [120, 130, 110, 105]),
        new(684, "Saturn", [6, 11, 9, 6], [140, 150, 130, 125]),
    ];
}
