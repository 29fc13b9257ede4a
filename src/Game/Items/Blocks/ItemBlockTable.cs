using static Quorvanel.ItemBlockCategory;

namespace Quorvanel;

/// <summary>The ids of the blocks that players can choose, each with all of its sub-types.</summary>
internal static class ItemBlockTable
{
    /// <summary>The blocks for building, by category.</summary>
    public static readonly (ItemBlockCategory Category, byte[] Ids)[] Categories =
    [
        (Solid,
        [
            1, 2, 3, 4, 7, 12, 13, 14, 15, 16, 19, 20, 21, 22, 24, 25, 41, 42, 45, 46, 47, 48, 56, 57, 60, 79, 80, 84, 86,
            87, 88, 97, 98, 99, 100, 103, 110, 121, 129, 133, 137, 152, 153, 165, 168, 169, 170, 172, 173, 174, 179, 201,
            202, 206, 208, 210, 211, 212, 213, 214, 215, 216,
        ]),
        (Tiles, [245, 246, 248, 247]),
        (ColorFul, [35, 95, 159, 171]),
        (Plants, [81, 111, 83, 6, 31, 37, 38, 39, 40, 175]),
        (Trees, [17, 162, 18, 161, 5]),
        (Slabs, [151, 178, 44, 182, 205, 126]),
        (Stairs, [53, 134, 135, 136, 163, 164, 67, 108, 109, 128, 156, 180, 203]),
        (Doors, [64, 193, 194, 195, 196, 197, 71]),
        (Fences, [85, 188, 189, 190, 191, 192, 107, 183, 184, 185, 186, 187, 139, 101, 102, 160]),
        (Decorates, [68, 30, 92, 140]),
        (Rails, [157, 66, 27, 249, 250]),
        (Others, [8, 10, 51, 61, 62, 65, 73, 29, 33, 89, 91, 118, 123, 124, 138, 96, 167]),
        (Electric, [238, 239, 240, 241, 242, 253, 243]),
        (Furniture, [236, 237, 235]),
    ];

    /// <summary>The blocks that players can disguise as, with the price of one disguise.</summary>
    public static readonly (int Price, byte[] Ids)[] Disguises =
    [
        (10,
        [
            1, 2, 3, 4, 5, 7, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21, 22, 24, 25, 35, 41, 42, 45, 46, 47, 48, 56, 57, 60,
            61, 62, 73, 79, 80, 84, 86, 87, 88, 89, 91, 97, 98, 99, 100, 103, 110, 121, 123, 124, 129, 133, 137, 152, 153,
            159, 162, 168, 169, 170, 172, 173, 174,
        ]),
        (15, [95]),
        (20, [6, 30, 31, 83]),
        (25, [37, 38, 39, 40, 44, 81, 126, 175]),
        (30, [85, 151, 160, 188, 189, 190, 191, 192]),
        (35, [51, 92, 101, 102, 139]),
        (50, [118, 138]),
    ];
}
