namespace VoxelEngine;

/// <summary>Reeds, which players can stack to any height.</summary>
public sealed class SugarCanesBlock(string tile) : CrossBlock(tile)
{
    public override bool IsReplaceable => false;

    public override SheetBuilder Shape => CrossShapes.Reeds;

    public override void Init()
    {
        base.Init();
        controller = new SugarCanesBlockController(this);
    }
}

/// <summary>Allows reeds on cubes and on other reeds. They remain when the ground is removed.</summary>
public sealed class SugarCanesBlockController(SugarCanesBlock block) : BlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) =>
        map.GetBlock(pos + Vector3i.down).block is CubeBlock or SugarCanesBlock;
}
