namespace VoxelEngine;

/// <summary>
/// Fills the lower half of its cell from edge to edge or, mounted upside down, the upper half: slabs and, with a step on
/// it, stairs.
/// </summary>
public abstract class HalfBlock : ShapedBlock
{
    public override void Init()
    {
        base.Init();
        controller = new HalfBlockController(this);
    }

    public override bool HasFlatTop(DataBlock cell) => true;

    public override bool IsFirmGround(DataBlock cell) => cell.upsideDown;

    public override bool CoversSide(DataBlock cell, BoxSide side, float from = 0, float to = 1) => side switch
    {
        BoxSide.Top => cell.upsideDown,
        BoxSide.Bottom => !cell.upsideDown,
        _ => cell.upsideDown ? from >= 0.5f : to <= 0.5f,
    };
}
