/*
 * Sets up the cactus: Init connects the block with its mesh builder, its box collider and a
 * controller that checks the cell below.
 */
namespace VoxelEngine;

public sealed class CactusBlock : Block
{
    /// <summary>
    /// The order matters, because CactusBlockBuilder reads the side, top and bottom as faces 0, 1
    /// and 2.
    /// </summary>
    public CactusBlock(string side, string top, string bottom) =>
        faces = [Face.TwoSided(side), Face.TwoSided(top), Face.TwoSided(bottom)];

    public override bool CanBlockParticle => true;

    public override void Init()
    {
        builder = new CactusBlockBuilder(this);
        collider = new TurnedBoxCollider(this, Box.Pixels(1, 0, 1, 15, 16, 15));
        controller = new CactusBlockController(this);
    }
}

/// <summary>Allows a cactus on cubes and on another cactus.</summary>
public sealed class CactusBlockController(CactusBlock block) : BlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) =>
        map.GetBlock(pos + Vector3i.down).block is CubeBlock or CactusBlock;
}
