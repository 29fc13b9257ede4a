namespace VoxelEngine;

/// <summary>
/// Draws each half of a door in its own cell, so that it gets the light of that cell. The other cell of the door provides
/// the rest of the door's state.
/// </summary>
public sealed class DoorBlockBuilder(DoorBlock block) : BlockBuilder(block)
{
    /// <summary>The meshes of a half, by direction.</summary>
    private static readonly SheetBuilder[] _halves = Make(isMirrored: false), _mirroredHalves = Make(isMirrored: true);

    /// <summary>Draws a closed door that faces the viewer, for an item.</summary>
    public override void Build(MeshBuilder builder)
    {
        _halves[(int)BlockDirection.Backward].Build(builder, BlockPosition.zero, _block.faces[1]);
        _halves[(int)BlockDirection.Backward].Build(builder, new BlockPosition(0, 1, 0), _block.faces[0]);
    }

    public override void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        var isLower = cell.GetBit(DoorBlock.MainPartMask);
        var (lower, upper) = isLower ? (cell, next) : (prev, cell);
        var isMirrored = lower.GetBit(DoorBlock.DoorStateMask) != upper.GetBit(DoorBlock.RightHandMask);
        var halves = isMirrored ? _mirroredHalves : _halves;
        halves[(int)DoorBlock.GetFinalBlockDirection(lower, upper)].Build(builder, pos, _block.faces[isLower ? 1 : 0]);
    }

    /// <summary>The handle is at the same place on both sides of the leaf, so one side is mirrored.</summary>
    private static SheetBuilder[] Make(bool isMirrored)
    {
        var (leaf, mirroredLeaf) = (BuildUtils.CreateFaceTexCoords(0, 0, 1, 1), BuildUtils.CreateFaceTexCoords(1, 0, 0, 1));
        var (edge, mirroredEdge) = (BuildUtils.CreateFaceTexCoords(0, 0, _3P, 1), BuildUtils.CreateFaceTexCoords(_3P, 0, 0, 1));
        var end = BuildUtils.CreateFaceTexCoords(0, 0, 1, _3P);
        Vector2[] uvs = isMirrored
            ? [.. mirroredLeaf, .. leaf, .. mirroredEdge, .. edge, .. end, .. end]
            : [.. leaf, .. mirroredLeaf, .. edge, .. mirroredEdge, .. end, .. end];
        var half = SheetBuilder.Around(Box.Pixels(0, 0, 13, 16, 16, 16), uvs);
        return Array.ConvertAll(Enum.GetValues<BlockDirection>(), half.Turn);
    }
}
