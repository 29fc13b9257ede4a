namespace VoxelEngine;

/// <summary>A rail that carts run on: straight, rising or curved.</summary>
public abstract class TrackBlock : Block
{
    protected TrackBlock(string tile) => faces = [Face.TwoSided(tile)];

    public override bool HasFlatTop(DataBlock cell) => false;

    public override void Init()
    {
        builder = new RailBlockBuilder(this);
        collider = new RailBlockCollider(this);
        controller = new RailBlockController(this);
    }
}
