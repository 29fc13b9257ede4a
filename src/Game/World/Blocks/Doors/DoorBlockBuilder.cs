namespace VoxelEngine;

/// <summary>
/// Draws each half of a door in its own cell, where it takes the light of that cell. What a half has to know of the other
/// lies above or below it.
/// </summary>
public sealed class DoorBlockBuilder(DoorBlock block) : BlockBuilder(block)
{
    private static readonly Box _half = Box.MinMax(new Vector3(0, 0, _13P), Vector3.One);

    /// <summary>
    /// Side by side: the front, the back, the two edges, top and bottom. The handle is at the same place on both sides, so
    /// that one of them shows it mirrored.
    /// </summary>
    private static readonly Vector2[] _texCoords = CreateTexCoords(false), _invTexCoords = CreateTexCoords(true);

    /// <summary>A closed door that looks at whoever sees it as an item.</summary>
    public override void Build(MeshBuilder builder)
    {
        BuildHalf(builder, BlockPosition.zero, BlockDirection.Backward, 1, _texCoords);
        BuildHalf(builder, new BlockPosition(0, 1, 0), BlockDirection.Backward, 0, _texCoords);
    }

    public override void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        var isLower = cell.GetBit(DoorBlock.MainPartMask);
        var (lower, upper) = isLower ? (cell, next) : (prev, cell);
        var isMirrored = lower.GetBit(DoorBlock.DoorStateMask) != upper.GetBit(DoorBlock.RightHandMask);
        BuildHalf(builder, pos, DoorBlock.GetFinalBlockDirection(lower, upper), isLower ? 1 : 0, isMirrored ? _invTexCoords : _texCoords);
    }

    private void BuildHalf(MeshBuilder builder, BlockPosition pos, BlockDirection dir, int face, Vector2[] texCoords) =>
        CustomBoxBuilder.BuildBox(builder, _half, pos, dir, _block.faces[face], texCoords);

    private static Vector2[] CreateTexCoords(bool isMirrored)
    {
        var (leaf, mirroredLeaf) = (BuildUtils.CreateFaceTexCoords(0, 0, 1, 1), BuildUtils.CreateFaceTexCoords(1, 0, 0, 1));
        var (edge, mirroredEdge) = (BuildUtils.CreateFaceTexCoords(0, 0, _3P, 1), BuildUtils.CreateFaceTexCoords(_3P, 0, 0, 1));
        var end = BuildUtils.CreateFaceTexCoords(0, 0, 1, _3P);
        return isMirrored
            ? [.. mirroredLeaf, .. leaf, .. mirroredEdge, .. edge, .. end, .. end]
            : [.. leaf, .. mirroredLeaf, .. edge, .. mirroredEdge, .. end, .. end];
    }
}
