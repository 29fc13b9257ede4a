namespace Quorvanel;

/// <summary>Furniture that the player built from voxels. In a map, it occupies a box of whole blocks.</summary>
public sealed class ItemArtifact : VEItemPersistent, IOwnCraftedItem
{
    public const int MaxBlocks = 4;

    // The poses for a model with a length of one block. Longer ones are scaled down to that.
    private static readonly ItemPose _inFirstPerson = new(Vector3.Zero, new Vector3(0, -30, 15), 1);
    private static readonly ItemPose _inHand = new(new Vector3(0, -2, 0), new Vector3(90, 147, 0), 8);
    private static readonly ItemPose _inHandModern = new(new Vector3(0.33f, -0.12f, 0.24f), new Vector3(60, -90, 0), 0.64f);

    /// <summary>The offsets to try when placing an artifact on a face that points forward, starting with the nearest.</summary>
    private static readonly Vector3i[] _searchPattern =
    [
        new(0, 0),
        new(-1, 0), new(1, 0), new(0, -1), new(0, 1), new(-1, -1), new(-1, 1), new(1, -1), new(1, 1),
        new(-2, 0), new(2, 0), new(0, -2), new(0, 2), new(-2, -1), new(-2, 1), new(2, -1), new(2, 1),
        new(-1, -2), new(1, -2), new(-1, 2), new(1, 2), new(-2, -2), new(-2, 2), new(2, -2), new(2, 2),
    ];

    public ItemArtifact(int id, Texture icon, ItemCraftedData data)
    {
        this.id = id;
        this.icon = icon;
        price = 160;
        Artifact = new ItemCrafted(this, new CraftedFiles(ItemArtifactsManager.PathArtifacts, id), data);
    }

    public int id { get; }

    public ItemCrafted Artifact { get; }

    public string? RecordId => Artifact.data.id;

    public bool IsEmpty => Artifact.IsEmpty;

    public bool IsAvailable => VEPlayerData.Items.IsArtifactPurchased(id);

    public bool IsHD => VoxelsPerBlock(Artifact.data) == ItemArtifactsManager.ARTIFACT_HD_SIZE;

    public static bool IsValidSize(Vector3i blocks) => blocks > Vector3i.zero && blocks <= Vector3i.one * MaxBlocks;

    /// <summary>
    /// Whether a record from a file or another player is an artifact: it has an id, and a valid size and light level.
    /// </summary>
    public static bool IsArtifact(ItemCraftedData data) =>
        data is { id.Length: > 0, yaw: >= 0 and <= Lightmap.MaxLight } && IsValidSize(data.Anchor)
        && data.HasSize(data.Anchor * ItemArtifactsManager.ARTIFACT_NON_HD_SIZE);

    public static int VoxelsPerBlock(ItemCraftedData data) => data.dimension.x / data.anchor_x;

    public void Purchase() => VEPlayerData.Items.PurchaseArtifact(id);

    public void Disown() => VEPlayerData.Items.RemoveArtifact(id);

    public override Action? ShowInPreview(Transform camera, Transform container)
    {
        camera.LocalEuler = new Vector3(20, 0, 0);
        var pose = ItemPose.Identity with { Scale = 1f / VoxelsPerBlock(Artifact.data) };
        return ShowRenderer(Artifact.data.mesh?.CreateRenderer(container), pose);
    }

    public override Action? ShowInHandFpv(Transform container) => ShowHeld(container, _inFirstPerson);

    public override Action? ShowInHand(Transform container, MobMotor motor)
    {
        motor.heldItemRight = ItemPose.RaisedArm;
        return ShowHeld(container, _inHand);
    }

    public override Action? ShowInHandModern(Transform leftHand, Transform rightHand) => ShowHeld(rightHand, _inHandModern);

    /// <summary>
    /// Finds free cells for the artifact at the side of a block, as close to the target as possible. Returns null if there is
    /// no room, or if the player stands there. The caller has to add the result to the map.
    /// </summary>
    /// <param name="manager">The manager of the map.</param>
    /// <param name="target">The free cell in front of the block's side.</param>
    /// <param name="direction">The direction that the artifact will face.</param>
    /// <param name="normal">The normal of the block's side.</param>
    public ChunkDecorationArtifact? PlaceArtifact(MapManager manager, Vector3i target, BlockDirection direction, Vector3i normal)
    {
        if (Artifact.data.mesh?.for_artifact == null)
            return null;
        var size = ItemCraftedMeshArtifact.TurnSize(Artifact.data.Anchor, direction);
        var centred = target - new Vector3i(Depth(normal.x, size.x), Depth(normal.y, size.y), Depth(normal.z, size.z));
        var side = (BoxSide)Math.Max(Array.IndexOf(Vector3i.directions, normal), 0);
        foreach (var shift in _searchPattern)
        {
            var min = centred + BoxSideUtils.TransformVector(side, shift);
            var max = min + size - Vector3i.one;
            if (!(target >= min && target <= max) || !HasRoom(min, max))
                continue;
            return PlayersManager.activeLocalPlayer?.IsIntersectedWithBox(min, min + size) == true
                ? null
                : CreateDecoration(min, size, direction);
        }
        return null;

        // Returns the position of the target within the artifact's box, along one axis.
        static int Depth(int normal, int size) => normal > 0 ? 0 : normal < 0 ? size - 1 : size / 2;

        bool HasRoom(Vector3i min, Vector3i max) => MayBuildAt(min) && MayBuildAt(max) && manager.map.IsRegionBlank(min, max);

        bool MayBuildAt(Vector3i cell) => WorldPosition.Check(cell) && manager.meta?.IsValidCraftPosition(cell) != false;
    }

    private ChunkDecorationArtifact CreateDecoration(Vector3i min, Vector3i size, BlockDirection direction) => new()
    {
        id = Artifact.data.id!,
        direction = direction,
        forward = direction.ToVector3i(),
        blockMin = min,
        blockMax = min + size - Vector3i.one,
        min = min,
        max = min + size,
    };

    /// <summary>Shows the artifact in a hand, held at the middle of its voxels.</summary>
    private Action? ShowHeld(Transform container, ItemPose pose)
    {
        if (Artifact.data.mesh is not { } baked)
            return null;
        var voxels = baked.SharedMesh.Bounds;
        var maxSide = MathF.Max(MathF.Max(voxels.Size.X, voxels.Size.Y), voxels.Size.Z);
        var scale = pose.Scale / MathF.Max(maxSide, VoxelsPerBlock(Artifact.data));
        var middle = Vector3.Transform(voxels.Center * scale, Rotation.FromEuler(pose.Euler));
        return ShowRenderer(baked.CreateRenderer(container), pose with { Position = pose.Position - middle, Scale = scale });
    }
}
