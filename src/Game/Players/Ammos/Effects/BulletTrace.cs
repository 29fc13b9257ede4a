/*
 * Moves a thin glowing box along the path of a shot. ShowBulletTrace sets the start, direction and
 * limits, and Update then advances the box each frame until it has covered the distance or its
 * time is up.
 */
namespace Quorvanel;

/// <summary>The streak that shows another player's shot. It becomes inactive at its end.</summary>
public sealed class BulletTrace : VEComponent, IUpdate
{
    private const float Speed = 350, Life = 0.4f, Thickness = 0.03f;

    private static readonly Material _traceMaterial = new(Shaders.Additive) { Color = new Color32(255, 214, 130) };
    private static Mesh? _traceMesh;

    private MeshRenderer _trace = null!;
    private float _distanceLeft;
    private double _endTime;

    protected override void InitVEComponent()
    {
        // The mesh is built once and shared by all traces, as is the material, so changing either
        // would alter every streak.
        _traceMesh ??= VEBoxBuilder.Instance.BuildSimpleBox(1);
        _trace = CreateChild<MeshRenderer>("Tracer");
        _trace.Transform.LocalScale = new Vector3(Thickness, Thickness, 1);
        _trace.Mesh = _traceMesh;
        _trace.Material = _traceMaterial;
    }

    /// <param name="endPos">The point that the shot hit, or null if it hit nothing.</param>
    public void ShowBulletTrace(Vector3 pos, Vector3 dir, Vector3? endPos = null)
    {
        position = pos;
        forward = dir;
        // Without a hit only the time limit ends the streak, after about 350 * 0.4 = 140 blocks.
        _distanceLeft = endPos is { } end ? Vector3.Distance(pos, end) : float.MaxValue;
        _endTime = Time.Real + Life;
        // It stays hidden until the first Update has moved it a step away from the start.
        _trace.IsVisible = false;
    }

    public void Update()
    {
        position += forward * Speed * Time.Delta;
        _distanceLeft -= Speed * Time.Delta;
        _trace.IsVisible = true;
        active = _distanceLeft > 0 && Time.Real < _endTime;
    }
}
