namespace VoxelEngine;

/// <summary>
/// Vines on the walls around a cell. Each bit of the sub-type stands for a wall: front, left, back, right. Without any,
/// they hang behind the way they face, as somebody has planted them.
/// </summary>
public class VinesBlock : Block
{
    public string unifiedFace
    {
        set => faces = [new Face(BlockMaterial.Standard_Alpha_CullOff, value)];
    }

    public override bool isSolid => false;

    public override void Init()
    {
        builder = new VinesBlockBuilder(this);
        controller = new DirectedBlockController(this);
    }
}
