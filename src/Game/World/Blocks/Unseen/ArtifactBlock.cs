namespace VoxelEngine;

/// <summary>Fills the cells of a placed artifact, which is drawn as a whole.</summary>
public sealed class ArtifactBlock : Block
{
    public override bool HasFlatTop(DataBlock cell) => false;

    public override void Init() => collider = new ArtifactBlockCollider(this);
}
