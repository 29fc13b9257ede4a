namespace VoxelEngine;

/// <summary>A carpet, which can only be placed on another block.</summary>
public class CarpetBlock : PartialBlock
{
    public override void Init()
    {
        base.Init();
        controller = new GroundedBlockController(this);
    }
}
