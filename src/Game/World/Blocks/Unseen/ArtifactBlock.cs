namespace VoxelEngine;

/// <summary>Fills the cells of a placed artifact, which is drawn as a whole.</summary>
public sealed class ArtifactBlock : Block
{
    public override bool HasFlatTop(DataBlock cell) => false;

    public override void Init() => collider = new ArtifactBlockCollider(this);
}

/// <summary>Shadows fall through an artifact onto the floor of its cell.</summary>
public sealed class ArtifactBlockCollider(ArtifactBlock block) : BlockCollider(block)
{
    public override VEShadowRect[]? GetShadows(Map map, DataBlock cell, Vector3i pos, in Rect square) =>
        CalcShadowMap(pos.y, new Rect(pos.x, pos.z, 1, 1), square) is { } shadow ? [shadow] : null;
}
