/*
 * Declares the five rail types, all built by one helper, so that their blocks differ only in name,
 * tile and kind.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>What carts run on. The detector rail is no such rail: it only lies there.</summary>
internal static class RailTable
{
    /// <summary>
    /// Straight and lean rails share one tile, so the kind has to tell them apart.
    /// </summary>
    public static BlockType[] Declare() =>
    [
        new(66, Iron, Rail("Rail Block", "rail_normal", RailKind.Straight)),
        new(27, Iron, Rail("Powered Rail Block", "rail_golden_powered", RailKind.Powered)),
        new(157, Iron, Rail("Activator Rail Block", "rail_activator_powered", RailKind.Activator)),
        new(249, Iron, Rail("Rail Lean Block", "rail_normal", RailKind.Lean)),
        new(250, Iron, Rail("Rail Turned Block", "rail_normal_turned", RailKind.Turned)),
    ];

    /// <summary>
    /// The single two-sided face is the whole face list.
    /// </summary>
    private static Block Rail(string name, string tile, RailKind kind) =>
        new RailBlock(kind) { name = name, faces = [Face.TwoSided(tile)] };
}
