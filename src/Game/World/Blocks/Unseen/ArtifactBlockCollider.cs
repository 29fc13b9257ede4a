namespace VoxelEngine;

/// <summary>Shadows fall through an artifact onto the floor of its cell.</summary>
public sealed class ArtifactBlockCollider(ArtifactBlock block) : BlockCollider(block)
{
    public override VEShadowRect[]? GetShadows(Map map, DataBlock cell, Vector3i pos, in Rect square) =>
        CalcShadowMap(pos.y, new Rect(pos.x, pos.z, 1, 1), square) is { } shadow ? [shadow] : null;
}
