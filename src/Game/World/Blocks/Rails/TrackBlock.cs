namespace VoxelEngine;

/// <summary>A piece of the track that carts run on: straight, climbing or curved.</summary>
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
