/*
 * Declares the wire blocks; both coloured wires share id 242 and differ by sub-type.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>What carries power, and what looks like it.</summary>
internal static class WireTable
{
    public static BlockType[] Declare() =>
    [
        new(242, Iron, Wire("Red Wire Block", "wire_red"), Wire("Blue Wire Block", "wire_blue")),
        new(55, Iron, new RedStoneWireBlock { name = "Redstone Wire", dotTexture = "redstone_dust_cross", lineTexture = "redstone_dust_cross_overlay" }),
    ];

    /// <summary>
    /// "wire_red" gives "wire_red_core" for the core, and WireBlock appends "_a" to both names for
    /// the powered pictures.
    /// </summary>
    private static Block Wire(string name, string texture) =>
        new WireBlock { name = name, FaceStr = $"{texture}_core", FaceWireStr = texture };
}
