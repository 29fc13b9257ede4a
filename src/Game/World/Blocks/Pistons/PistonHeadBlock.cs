namespace VoxelEngine;

/// <summary>Keeps the cell free into which a piston has pushed its plate. The piston draws it.</summary>
public sealed class PistonHeadBlock : Block
{
    public override bool isSolid => false;

    public override void Init() => controller = new PistonHeadBlockController(this);
}
