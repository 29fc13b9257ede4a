/*
 * Holds the pictures of a cactus and sets up what draws it, bounds it and decides where it may
 * stand.
 */
namespace VoxelEngine;

public sealed class CactusBlock : Block
{
    public CactusBlock(string side, string top, string bottom) =>
        faces = [Face.TwoSided(side), Face.TwoSided(top), Face.TwoSided(bottom)];

    public override bool CanBlockParticle => true;

    public override void Init()
    {
        builder = new CactusBlockBuilder(this);
        // Full height, but a pixel in from each side: 1 to 15 of 16.
        collider = new TurnedBoxCollider(this, Box.Pixels(1, 0, 1, 15, 16, 15));
        controller = new CactusBlockController(this);
    }
}
