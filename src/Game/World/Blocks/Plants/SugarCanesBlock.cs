namespace VoxelEngine;

/// <summary>Reeds, which grow as high as somebody stacks them.</summary>
public class SugarCanesBlock : CrossBlock
{
    public override SheetBuilder Shape => CrossShapes.Reeds;

    public override void Init()
    {
        base.Init();
        controller = new SugarCanesBlockController(this);
    }
}
