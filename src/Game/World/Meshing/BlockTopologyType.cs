namespace VoxelEngine;

/// <summary>
/// How a group of vertices is lit: as a whole or a partial side, in the order of <see cref="BoxSide"/>, or
/// with the light of its own cell.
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
