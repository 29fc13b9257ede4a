namespace VoxelEngine;

/// <summary>
/// Tells the light baker which cell a run of vertices belongs to and how to light them. The runs follow each other in
/// the order of the vertices.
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
