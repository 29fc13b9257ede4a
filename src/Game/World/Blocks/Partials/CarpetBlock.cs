namespace VoxelEngine;

/// <summary>Needs something to lie on.</summary>
public class CarpetBlock : PartialBlock
{
    public override void Init()
    {
        base.Init();
        controller = new GroundedBlockController(this);
    }
}
