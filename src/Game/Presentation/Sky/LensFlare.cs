using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// A lens flare: a row of faint spots from a distant light through the middle of the view, while nothing hides the light. It
/// is a component of the light, and does not appear on screenshots.
/// </summary>
internal sealed class LensFlare : QuadRenderer, IUpdate
{
    private const float FadePerSecond = 6;
    private const float SightDistance = 128;

    private static readonly Rect _disc = new(0, 0, 0.5f, 1), _ring = new(0.5f, 0, 0.5f, 1);

    /// <summary>
    /// Place is the position on the line through the middle of the view: 1 at the light, 0 in the middle, negative beyond it.
    /// </summary>
    private static readonly (float Place, float Size, Rect Shape, Color Color)[] _spots =
    [
        (0.62f, 0.030f, _disc, new(1, 0.85f, 0.5f, 0.22f)),
        (0.38f, 0.055f, _disc, new(1, 0.6f, 0.4f, 0.12f)),
        (-0.22f, 0.022f, _disc, new(0.6f, 1, 0.7f, 0.20f)),
        (-0.48f, 0.070f, _disc, new(0.5f, 0.7f, 1, 0.12f)),
        (-0.85f, 0.120f, _ring, new(1, 0.75f, 0.6f, 0.13f)),
    ];

    private float _strength;

    public LensFlare()
    {
        Material = EffectMaterials.Smooth(Shaders.Additive, "Effects/flare");
        Order = 1;
    }

    public void Update() => _strength = VEMath.MoveTowards(_strength, IsLightSeen() ? 1 : 0, FadePerSecond * Time.RealDelta);

    protected override void AddQuads(Camera camera)
    {
        var eye = camera.Transform;
        var facing = Vector3.Dot(-Transform.Forward, eye.Forward);
        var strength = _strength * Math.Clamp((facing - 0.7f) * 6, 0, 1);
        if (strength == 0 || camera != VECamera.CurrentCamera || camera.Target != null)
            return;

        // The spots are drawn just behind the near plane, where nothing can hide them.
        var distance = camera.Near * 1.1f;
        var toLight = -Transform.Forward / facing - eye.Forward;
        foreach (var (place, size, shape, color) in _spots)
        {
            var center = eye.Position + (eye.Forward + toLight * place) * distance;
            AddQuad(center, eye.Right * size * distance, eye.Up * size * distance, shape, color.WithAlpha(color.A * strength));
        }
    }

    private bool IsLightSeen()
    {
        var toLight = -Transform.Forward;
        if (VECamera.cameraTransform is not { } eye || toLight.Y < 0.04f || Rendering.Fog.A > 0)
            return false;
        return MapsManager.activedMap is { } map
            && MapRaycast.Raycast(map, new Ray(eye.Position, toLight), SightDistance, out _, out _).isEmpty;
    }
}
