namespace VoxelEngine;

/// <summary>A small plant, such as a sapling, a flower, grass or a mushroom. Players walk through it.</summary>
public class CrossBlock : Block
{
    public CrossBlock(string tile) => faces = [Face.TwoSided(tile)];

    public override bool isSolid => false;
    public override bool IsReplaceable => true;

    public virtual SheetBuilder Shape => CrossShapes.Plant;

    public override void Init()
    {
        builder = new CrossBlockBuilder(this);
        collider = new CrossBlockCollider(this);
        controller = new CrossBlockController(this);
    }
}

public sealed class CrossBlockBuilder(CrossBlock block) : BlockBuilder(block)
{
    private readonly SheetBuilder _shape = block.Shape;

    public override void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next) =>
        _shape.Build(builder, pos, _block.faces[0]);
}

/// <summary>A collider without collisions. The cursor outlines the part of the cell that most plants fill.</summary>
public sealed class CrossBlockCollider(CrossBlock block) : BlockCollider(block)
{
    public override Bounds GetBounds(Map map, DataBlock cell, Vector3i pos) =>
        new(pos + new Vector3(0.1f, 0, 0.1f), pos + new Vector3(0.9f, 0.8f, 0.9f));
}

/// <summary>Allows plants on firm ground only, and removes them when the ground is removed.</summary>
public class CrossBlockController(Block block) : GroundedBlockController(block)
{
    public override void OnAdjacentBlockChanged(Map map, Vector3i pos, Vector3i adjacentPos)
    {
        if (adjacentPos != pos + Vector3i.down || map.GetBlock(adjacentPos).hasValue)
            return;
        OnRemove(map, pos);
        RemoveBlock(map, pos);
    }
}
