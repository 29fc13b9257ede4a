using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Wires, and the dust that only looks like one.</summary>
internal static class WireTable
{
    public static BlockType[] Declare() =>
    [
        new(242, Iron, new WireBlock("wire_red") { name = "Red Wire Block" }, new WireBlock("wire_blue") { name = "Blue Wire Block" }),
        new(55, Iron, new RedStoneWireBlock("redstone_dust_cross", "redstone_dust_cross_overlay") { name = "Redstone Wire" }),
    ];
}
