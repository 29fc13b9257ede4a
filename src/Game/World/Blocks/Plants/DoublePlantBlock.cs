namespace VoxelEngine;

/// <summary>A plant two cells high. The additional flag marks its upper half.</summary>
public sealed class DoublePlantBlock : Block
{
    public DoublePlantBlock(string lowerTile, string upperTile) => faces =
        [Face.TwoSided(lowerTile), Face.TwoSided(upperTile)];

    public override bool isSolid => false;
    public override bool GivesWay => true;

    public override void Init()
    {
        builder = new DoublePlantBlockBuilder(this);
        collider = new DoublePlantBlockCollider(this);
        controller = new DoublePlantBlockController(this);
    }
}
