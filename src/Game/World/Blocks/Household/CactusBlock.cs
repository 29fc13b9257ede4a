/*
 * Connects the cactus with its own builder, collider and controller. Its faces are stored in the
 * order side, top, bottom, which code that indexes them must follow.
 */
namespace VoxelEngine;

public sealed class CactusBlock : Block
{
    public CactusBlock(string side, string top, string bottom) => faces = [MakeFace(side), MakeFace(top), MakeFace(bottom)];

    public override void Init()
    {
        builder = new CactusBlockBuilder(this);
        collider = new CactusBlockCollider(this);
        controller = new CactusBlockController(this);
    }

    private static Face MakeFace(string tile) => new(BlockMaterial.Standard_Alpha_CullOff, tile);
}
