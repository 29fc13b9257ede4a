namespace VoxelEngine;

/// <summary>
/// How a group of vertices is lit: the six full faces and the six partial faces in the order of <see cref="BoxSide"/>,
/// and between them the groups that take the light of their own cell.
/// </summary>
public enum BlockTopologyType : byte
{
    FrontFace,
    BackFace,
    RightFace,
    LeftFace,
    TopFace,
    BottomFace,
    Vertex,
    FrontFacePartial,
    BackFacePartial,
    RightFacePartial,
    LeftFacePartial,
    TopFacePartial,
    BottomFacePartial,
}
