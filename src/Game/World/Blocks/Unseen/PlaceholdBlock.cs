namespace VoxelEngine;

/// <summary>Keeps the cells free that a painting of a game covers. Nobody notices it.</summary>
public sealed class PlaceholdBlock : Block
{
    public override bool isSolid => false;

    public override void Init() => collider = new PlaceholdBlockCollider(this);
}
