namespace Quorvanel;

/// <summary>Draws a soft glow around each bright block near the camera when it is dark.</summary>
internal sealed class LampHalos : QuadRenderer
{
    private const int MinGlow = 13;
    private const int MaxHalos = 200;
    private const float MaxDistance = 64;
    private const float Radius = 1.8f;

    /// <summary>
    /// How far the layers of a halo are moved from the middle of its block towards the camera. A wall beside the lamp cuts each
    /// layer at another place, so that no sharp edge is visible.
    /// </summary>
    private static readonly float[] _leads = [0.2f, 0.8f, 1.4f];

    private static readonly Color _warm = new(1, 0.56f, 0.2f);

    public LampHalos() => Material = EffectMaterials.Glow;

    protected override void AddQuads(Camera camera)
    {
        var strength = 0.45f * Rendering.Atmosphere.Darkness;
        if (strength == 0 || Rendering.Fog.A > 0 || MapsManager.activedMap is not { } map)
            return;
        var left = MaxHalos;
        foreach (var chunk in map.chunks)
        {
            if (chunk == null)
                continue;
            Vector3 corner = WorldPosition.ToWorldPosition(chunk.position);
            if (new Bounds(corner, corner + Chunk.size).DistanceTo(camera.Transform.Position) > MaxDistance)
                continue;
            foreach (var index in ChunkMasks.Of(chunk).Glowing)
            {
                var isLamp = chunk.blocks[index].block is { glow: >= MinGlow } and not InvisibleBlock;
                if (isLamp && AddHalo(camera, corner + BlockIndex.ToPosition(index) + new Vector3(0.5f), strength) && --left == 0)
                    return;
            }
        }
    }

    private bool AddHalo(Camera camera, Vector3 lamp, float strength)
    {
        var eye = camera.Transform;
        var way = lamp - eye.Position;
        var distance = way.Length();
        // The glow fades out near the camera, where it would fill the view, and far away, where its
        // lamp disappears in the haze.
        var share = MathF.Min((distance - 3) / 4, (MathF.Min(MaxDistance, camera.Far * 0.8f) - distance) / 12);
        if (share <= 0 || Vector3.Dot(way, eye.Forward) <= 0)
            return false;
        var color = _warm.WithAlpha(strength * MathF.Min(share, 1) / _leads.Length);
        foreach (var lead in _leads)
            AddQuad(lamp - way / distance * lead, eye.Right * Radius, eye.Up * Radius, Rect.One, color);
        return true;
    }
}
