namespace VoxelEngine;

/// <summary>A beacon: a bright core inside a cube of glass.</summary>
public sealed class BeaconBlock : Block
{
    public BeaconBlock(string outside, string core) => faces = [new Face(BlockMaterial.Standard_Alpha, outside), new Face(core)];

    public override bool CanBlockParticle => true;

    public override void Init()
    {
        builder = new BeaconBlockBuilder(this);
        collider = new CubeBlockCollider(this);
    }
}
