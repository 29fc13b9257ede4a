namespace VoxelEngine;

/// <summary>A block that fills its cell: stone, planks, wool, glass.</summary>
public class CubeBlock : SidedBlock
{
    private bool _isTransparent;

    /// <summary>One face that lets the background through makes the whole block transparent.</summary>
    public override bool isTransparent => _isTransparent;

    public override bool CanBlockParticle => true;

    public override bool IsFirmGround(DataBlock cell) => true;

    public override void Init()
    {
        _isTransparent = Array.Exists(faces, face => face.isTransparent);
        builder = new CubeBlockBuilder(this);
        collider = new CubeBlockCollider(this);
    }
}
