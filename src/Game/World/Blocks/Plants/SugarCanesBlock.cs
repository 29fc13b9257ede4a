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

/// <summary>Reeds stand on cubes and on each other. Once planted, they need no ground.</summary>
public sealed class SugarCanesBlockController(SugarCanesBlock block) : BlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) =>
        map.GetBlock(pos + Vector3i.down).block is CubeBlock or SugarCanesBlock;
}
