using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>The rails that carts run on. The detector rail is not among them: it is only a decoration.</summary>
internal static class RailTable
{
    public static BlockType[] Declare() =>
    [
        new(66, Iron, new RailBlock("rail_normal") { name = "Rail Block" }),
        new(27, Iron, new PoweredRailBlock("rail_golden_powered") { name = "Powered Rail Block" }),
        new(157, Iron, new ActivatorRailBlock("rail_activator_powered") { name = "Activator Rail Block" }),
        new(249, Iron, new RailLeanBlock("rail_normal") { name = "Rail Lean Block" }),
        new(250, Iron, new RailTurnedBlock("rail_normal_turned") { name = "Rail Turned Block" }),
    ];
}
