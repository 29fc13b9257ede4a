namespace VoxelEngine;

/// <summary>A small plant: a sapling, a flower, grass, a mushroom. Everybody walks through it.</summary>
public class CrossBlock : Block
{
    public CrossBlock(string tile) => faces = [Face.TwoSided(tile)];

    public override bool isSolid => false;
    public override bool GivesWay => true;

    public virtual SheetBuilder Shape => CrossShapes.Plant;

    public override void Init()
    {
        builder = new CrossBlockBuilder(this);
        collider = new CrossBlockCollider(this);
        controller = new CrossBlockController(this);
    }
}
