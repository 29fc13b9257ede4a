namespace VoxelEngine;

/// <summary>An invisible block in the cells of a placed artifact. The artifact itself is drawn as a whole.</summary>
public sealed class ArtifactBlock : Block
{
    public override bool HasFlatTop(DataBlock cell) => false;

    public override void Init() => collider = new ArtifactBlockCollider(this);
}

/// <summary>A collider with the boxes of the artifact's voxels. Shadows fall through them onto the floor of the cell.</summary>
public sealed class ArtifactBlockCollider(ArtifactBlock block) : BlockCollider(block)
{
    /// <summary>A box outside the world, for cells without voxels: a cell without any box would count as full.</summary>
    private static readonly Box _nowhere = Box.MinSize(new Vector3(-4 * Map.SizeX), Vector3.One);

    public override void GetColliders(Map map, DataBlock cell, Vector3i pos, List<Box> result)
    {
        if (map.GetArtifact(pos) is not { } artifact)
            return;
        if (map.artifacts_mesh.GetValueOrDefault(artifact.id)?.for_artifact is not { } collision)
            return;
        var boxes = collision.GetColliders(artifact.direction, pos - artifact.blockMin);
        foreach (var box in boxes)
            result.Add(box.TransformBox(pos));
        if (boxes.IsEmpty)
            result.Add(_nowhere);
    }

    public override Bounds GetBounds(Map map, DataBlock cell, Vector3i pos) => new(pos, pos + Vector3i.one);

    public override void GetShadows(Map map, DataBlock cell, Vector3i pos, in Rect square, List<VEShadowRect> result) =>
        AddShadow(pos.y, new Rect(pos.x, pos.z, 1, 1), square, result);
}
