using static VoxelEngine.AudioDestroy;

namespace VoxelEngine;

/// <summary>Blocks that draw nothing. They stop players, give light, or fill the cells of something that others draw.</summary>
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
