using MessagePack;

namespace VoxelEngine;

/// <summary>
/// Tells the light baker which cell a run of vertices belongs to and how to light them. The runs follow each other in
/// the order of the vertices.
/// </summary>
[MessagePackObject]
public struct BlockTopology(BlockPosition pos, BlockTopologyType type, ushort vertexCount)
{
    [Key(0)] public BlockPosition pos = pos;
    [Key(1)] public BlockTopologyType type = type;
    [Key(2)] public ushort vertexCount = vertexCount;

    public BlockTopology(BlockPosition pos, BlockTopologyType type, int vertexCount)
        : this(pos, type, (ushort)vertexCount) { }

    public BlockTopology(BlockPosition pos, BoxSide side, bool partial)
        : this(pos, ToType(side, partial), (ushort)4) { }

    private static BlockTopologyType ToType(BoxSide side, bool partial) =>
        (BlockTopologyType)((int)side + (partial ? (int)BlockTopologyType.FrontFacePartial : 0));
}
