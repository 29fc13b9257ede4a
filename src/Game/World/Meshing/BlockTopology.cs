namespace VoxelEngine;

/// <summary>
/// Says which cell a group of vertices belongs to and how it is lit. The groups have the order of the vertices.
/// </summary>
public struct BlockTopology(BlockPosition pos, BlockTopologyType type, ushort vertexCount)
{
    public BlockPosition pos = pos;
    public BlockTopologyType type = type;
    public ushort vertexCount = vertexCount;

    public BlockTopology(BlockPosition pos, BlockTopologyType type, int vertexCount)
        : this(pos, type, (ushort)vertexCount) { }

    public BlockTopology(BlockPosition pos, BoxSide side, bool partial)
        : this(pos, ToType(side, partial), (ushort)4) { }

    private static BlockTopologyType ToType(BoxSide side, bool partial) =>
        (BlockTopologyType)((int)side + (partial ? (int)BlockTopologyType.FrontFacePartial : 0));
}
