namespace VoxelEngine;

/// <summary>
/// The shapes from <see cref="Joints.Model"/>, shared by all blocks that look alike. Their number determines whether a block
/// connects to four neighbours or also to those above and below.
/// </summary>
    public override DataBlock GetLoneNeighbour(BoxSide side) =>
        BoxSideUtils.IsAxisX(side) ? new DataBlock(this) { subId = subId } : DataBlock.empty;
}
