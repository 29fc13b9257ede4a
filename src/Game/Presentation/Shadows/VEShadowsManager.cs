namespace VoxelEngine;

/// <summary>
/// Draws the round shadows below everything that moves, in one draw call. A shadow is cut into one piece for each block
/// below it, so it follows steps.
/// </summary>
public static class VEShadowsManager
{
    /// <summary>
    /// Half the length of a shadow's edge: on the ground, and for owners at a height of <see cref="HEIGHT_MAX"/> or more.
    /// </summary>
    public const float RADIUS_MAX = 0.58f, RADIUS_MIN = 0.28f;

    public const float HEIGHT_MAX = 3;

    /// <summary>The maximum distance between a shadow and its owner.</summary>
    private const float MaxDistance = 8;

    private static Batch? _batch;

    private static Dictionary<Component, List<VEShadowRect>> Shadows
    {
        get
        {
            InitShadowsManager();
            return _batch!.Shadows;
        }
    }

    public static void InitShadowsManager()
    {
        if (_batch is { IsDestroyed: false })
            return;
        _batch = VEPersistent.instance.CreateChild<Batch>("Shadows");
        _batch.Material = VEResources.shadowMaterial;
    }

    /// <summary>Moves an owner's shadow to the ground below the owner. Without a map, the shadow is removed.</summary>
    /// <param name="deltaHeight">How far above the owner's position the search for the ground starts.</param>
    public static void UpdateShadow(Component owner, Map? map, float deltaHeight)
    {
        if (map == null)
        {
            _batch?.Shadows.Remove(owner);
            return;
        }
        if (!Shadows.TryGetValue(owner, out var pieces))
            Shadows[owner] = pieces = [];
        pieces.Clear();

        var place = owner.Transform.Position;
        var raised = place + new Vector3(0, deltaHeight, 0);
        var (min, max) = (Vector3i.Floor(raised - new Vector3(RADIUS_MAX)), Vector3i.Floor(raised + new Vector3(RADIUS_MAX)));
        for (var z = min.z; z <= max.z; z++)
        {
            for (var x = min.x; x <= max.x; x++)
                AddColumnShadows(map, x, z, raised, pieces);
        }
        for (var i = pieces.Count - 1; i >= 0; i--)
        {
            if (Vector3.DistanceSquared(place, pieces[i].position) > MaxDistance * MaxDistance)
                pieces.RemoveAt(i);
        }
    }

    /// <summary>Returns the pieces of an owner's shadow, as of the last update.</summary>
    public static IReadOnlyList<VEShadowRect> GetShadow(Component owner) => Shadows.GetValueOrDefault(owner) ?? [];

    private static void AddColumnShadows(Map map, int x, int z, Vector3 from, List<VEShadowRect> pieces)
    {
        var ground = new Vector3i(x, MapUtils.GetMaxYBelow(map, x, z, (int)MathF.Min(MathF.Floor(from.Y), Map.MaskY)), z);
        if (ground.y < 0)
            return;
        var radius = float.Lerp(RADIUS_MAX, RADIUS_MIN, Math.Clamp((from.Y - ground.y - 1) / HEIGHT_MAX, 0, 1));
        var square = new Rect(from.X - radius, from.Z - radius, 2 * radius, 2 * radius);
        var cell = map.GetBlock(ground);
        cell.block!.collider.GetShadows(map, cell, ground, square, pieces);
    }

    private sealed class Batch : QuadRenderer, IAfterUpdate
    {
        public Dictionary<Component, List<VEShadowRect>> Shadows { get; } = [];

        /// <summary>Removes the shadows of owners that were destroyed or switched off.</summary>
        public void AfterUpdate()
        {
            foreach (var owner in Shadows.Keys)
            {
                if (owner.IsDestroyed || !owner.GameObject.IsActiveInHierarchy)
                    Shadows.Remove(owner);
            }
        }

        protected override void AddQuads(Camera camera)
        {
            foreach (var pieces in Shadows.Values)
            {
                foreach (var piece in pieces)
                {
                    var right = Vector3.UnitX * (piece.xMax - piece.xMin) / 2;
                    var forward = Vector3.UnitZ * (piece.zMax - piece.zMin) / 2;
                    AddQuad(piece.position, right, forward, piece.uvRect, Color32.White, Vector3.UnitY);
                }
            }
        }
    }
}
