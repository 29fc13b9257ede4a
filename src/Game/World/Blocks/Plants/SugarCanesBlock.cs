namespace VoxelEngine;

/// <summary>Reeds, which grow as high as somebody stacks them.</summary>
public sealed class SugarCanesBlock(string tile) : CrossBlock(tile)
{
    public override bool GivesWay => false;

    public override SheetBuilder Shape => CrossShapes.Reeds;

    public override void Init()
    {
        base.Init();
        controller = new SugarCanesBlockController(this);
    }
}
