/*
 * Declares the panes by block id, where the stained ones share id 160 and take both their name and
 * their two textures from the dye.
 */
using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Glass panes and iron bars.</summary>
internal static class PaneTable
{
    public static BlockType[] Declare() =>
    [
        new(101, Iron, new IronBarsBlock("iron_bars") { name = "Iron Bars" }),
        new(102, Glass, Pane("Glass Pane", "glass", "glass_pane_top")),
        new(160, Glass, Dyes.Each((color, tile) => Pane($"{color} Stained Glass Pane", $"glass_{tile}", $"glass_pane_top_{tile}"))),
    ];

    private static Block Pane(string name, string glass, string edge) => new GlassPaneBlock(glass, edge) { name = name };
}
