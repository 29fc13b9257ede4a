namespace VoxelEngine;

/// <summary>A plant two cells high. The additional flag marks its upper half.</summary>
public class DoublePlantBlock : Block
{
    public DoublePlantBlock() => faces = new Face[2];

    public string bottom
    {
        set => faces[0] = new Face(BlockMaterial.Standard_Alpha_CullOff, value);
    }

    public string top
    {
        set => faces[1] = new Face(BlockMaterial.Standard_Alpha_CullOff, value);
    }

    public override bool isSolid => false;

    public override void Init()
    {
        builder = new DoublePlantBlockBuilder(this);
        collider = new DoublePlantBlockCollider(this);
        controller = new DoublePlantBlockController(this);
    }
}
