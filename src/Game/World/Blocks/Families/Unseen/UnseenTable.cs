using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>
/// Invisible blocks. They stop players, emit light, or reserve the cells of something that is drawn elsewhere.
/// </summary>
internal static class UnseenTable
{
    public static BlockType[] Declare() =>
    [
        new(50, Wood, new InvisibleBlock(stopsPlayers: false) { name = "Torch" }) { Glow = 14 },
        new(76, Stone, new InvisibleBlock(stopsPlayers: false) { name = "Redstone Torch" }) { Glow = 7 },
        new(BlockId.Barrier, Plant, new BarrierBlock { name = "Barrier" }),
        new(BlockId.Artifact, Wood, new ArtifactBlock { name = "Artifact" }),
        new(BlockId.Placehold, Wood, new PlaceholdBlock { name = "Placehold" }),
        new(BlockId.Decoration, Wood, new DecorationBlock { name = "Decoration" }),
    ];
}
