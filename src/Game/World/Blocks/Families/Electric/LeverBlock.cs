namespace VoxelEngine;

/// <summary>A lever on a wall, made of two sticks with a beam across.</summary>
public sealed class LeverBlock() : ButtonBlock("lever_beam")
{
    public override void Init()
    {
        base.Init();
        builder = new LeverBlockBuilder(this);
        collider = new TurnedBoxCollider(this, Box.Pixels(4, 3, 0, 12, 13, 6));
    }
}
