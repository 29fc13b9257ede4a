namespace Quorvanel;

/// <summary>A painting of an album, which can be held in the hand and hung on walls.</summary>
public sealed class ItemPainting : VEItem
{
    // The scale of these poses is the length of the painting's longer side.
    private static readonly ItemPose _inHand = new(new Vector3(0, -1, -5), new Vector3(0, -90, 36), 10);
    private static readonly ItemPose _inModernHand = new(new Vector3(0.2f, 0, 0.45f), new Vector3(-90, 90, 0), 0.8f);
    private static readonly ItemPose _inFirstPerson = new(new Vector3(0.1f, 0.15f, 0.3f), new Vector3(-10, -150, 0), 0.8f);

    public ItemPainting(ItemAlbum album, ItemPaintingMeta meta)
    {
        itemAlbum = album;
        itemPaintingMeta = meta;
        icon = album.texture;
        uvRect = meta.uvRect;
    }

    public ItemAlbum itemAlbum { get; }
    public ItemPaintingMeta itemPaintingMeta { get; }

    public override Action? ShowInPreview(Transform camera, Transform container) =>
        ShowModels(container, ItemPose.Identity, ItemAlbumsManager.FrameMaterial, itemAlbum.material);

    public override Action? ShowInHand(Transform container, MobMotor motor)
    {
        motor.heldItemRight = ItemPose.RaisedArm;
        return ShowHeld(container, _inHand);
    }

    public override Action? ShowInHandModern(Transform leftHand, Transform rightHand) => ShowHeld(rightHand, _inModernHand);

    public override Action? ShowInHandFpv(Transform container) => ShowHeld(container, _inFirstPerson);

    /// <summary>
    /// Finds room for the painting on a wall. Returns the decoration for the caller to add to the
    /// map, or null if it does not fit.
    /// </summary>
    /// <param name="blockPos">The empty cell in front of the side that the player aims at.</param>
    /// <param name="normal">The normal of that side.</param>
    public ChunkDecorationPainting? PlacePainting(Map map, Vector3i blockPos, Vector3i normal)
    {
        if (normal.y != 0 || Math.Abs(normal.x) + Math.Abs(normal.z) != 1)
            return null;
        var along = new Vector3i(normal.z, 0, -normal.x);
        var diagonal = along * (itemPaintingMeta.blockWidth - 1) + Vector3i.up * (itemPaintingMeta.blockHeight - 1);
        foreach (var (x, y) in itemPaintingMeta.searchPatterns)
        {
            var start = blockPos + along * x + Vector3i.up * y;
            var (min, max) = (Vector3i.Min(start, start + diagonal), Vector3i.Max(start, start + diagonal));
            if (HasRoom(map, min, max, normal))
                return CreateDecoration(min, max, new Vector3(normal.x, 0, normal.z));
        }
        return null;
    }

    private static bool HasRoom(Map map, Vector3i min, Vector3i max, Vector3i normal)
    {
        for (var x = min.x; x <= max.x; x++)
        {
            for (var y = min.y; y <= max.y; y++)
            {
                for (var z = min.z; z <= max.z; z++)
                {
                    var cell = new Vector3i(x, y, z);
                    if (!WorldPosition.Check(cell) || map.GetBlock(cell).hasValue || !IsWall(map.GetBlock(cell - normal)))
                        return false;
                }
            }
        }
        return true;

        static bool IsWall(DataBlock cell) => cell.block is { isSolid: true } && cell.blockID != BlockId.Decoration;
    }

    private ChunkDecorationPainting CreateDecoration(Vector3i min, Vector3i max, Vector3 normal)
    {
        // The painting is only a thin slice of its cells, at the wall.
        var free = normal * (1 - ItemPaintingMeta.Thickness);
        return new ChunkDecorationPainting
        {
            albumId = itemAlbum.id,
            paintingId = itemPaintingMeta.id,
            scale = 1,
            forward = normal,
            blockMin = min,
            blockMax = max,
            min = min + Vector3.Max(-free, Vector3.Zero),
            max = max + (Vector3.One - Vector3.Max(free, Vector3.Zero)),
        };
    }

    /// <summary>
    /// Shows the painting in a hand. It needs its own materials, because the player's brightness tints them, and the usual
    /// ones are shared by all paintings on walls.
    /// </summary>
    private Action ShowHeld(Transform container, ItemPose pose)
    {
        var longerSide = Math.Max(itemPaintingMeta.blockWidth, itemPaintingMeta.blockHeight);
        return ShowModels(
            container, pose with { Scale = pose.Scale / longerSide },
            ItemSkinsManager.SkinMaterialWithTexture(ItemAlbumsManager.FrameMaterial.Texture),
            ItemSkinsManager.SkinMaterialWithTexture(itemAlbum.texture));
    }

    private Action ShowModels(Transform container, ItemPose pose, Material frameMaterial, Material contentMaterial)
    {
        var frame = Create(itemPaintingMeta.frameMesh, frameMaterial);
        var content = Create(itemPaintingMeta.contentMesh, contentMaterial);
        return () =>
        {
            VEPool<VERenderer>.instance.Release(frame);
            VEPool<VERenderer>.instance.Release(content);
        };

        VERenderer Create(Mesh mesh, Material material)
        {
            var renderer = VEPool<VERenderer>.instance.Get(container);
            renderer.sharedMesh = mesh;
            renderer.sharedMaterial = material;
            pose.ApplyTo(renderer);
            return renderer;
        }
    }
}
