namespace VoxelEngine;

/// <summary>A block that fills its cell: stone, planks, wool, glass.</summary>
public class CubeBlock : SidedBlock
{
    private bool _isTransparent;

    /// <summary>A single transparent face makes the whole block transparent.</summary>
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

/// <summary>A collider that fills the whole cell.</summary>
public class CubeBlockCollider(Block block) : BlockCollider(block)
{
    public override Bounds GetBounds(Map map, DataBlock cell, Vector3i pos) => new(pos, pos + Vector3i.one);

    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result) =>
        result.Add(Box.MinSize(pos, Vector3.One));
}

/// <summary>A cube with a front: furnaces, pumpkins, dispensers.</summary>
public class DirectedCubeBlock : CubeBlock
{
    public override bool isDirected => true;
}

/// <summary>A cube that absorbs no light.</summary>
public class GlassBlock : CubeBlock
{
    public override byte lightAlpha => AirAlpha;
}
