namespace VoxelEngine;

/// <summary>Optional settings for generating an icon.</summary>
public sealed record VEIconGeneratorParameter
{
    /// <summary>The pitch of the camera, in degrees downwards.</summary>
    public float cameraPitch { get; init; }

    /// <summary>The Euler angles of the light, in degrees.</summary>
    public Vector3 lightDirection { get; init; } = new(0, 15, 0);

    public float lightIntensity { get; init; } = 0.7f;

    /// <summary>The length of the icon's longer side, in pixels.</summary>
    public int dimension { get; init; } = 128;

    /// <summary>Whether the icon keeps the aspect ratio of the model instead of being square.</summary>
    public bool nonSqure { get; init; }
}

/// <summary>Renders icons of models, with a camera and a light of its own.</summary>
public sealed class VEIconGenerator : VEComponent
{
    private const int TargetSize = 256;
    private const float FieldOfView = 45;

    /// <summary>The ambient light for icons. It replaces that of the scene, so that icons are not darker at night.</summary>
    private static readonly Color _ambient = new(0.55f, 0.55f, 0.55f);

    private Camera _camera = null!;
    private Light _light = null!;
    private Transform _container = null!;

    public static VEIconGenerator instance => VEPersistent.GetManager(ref field);

    protected override void InitVEComponent()
    {
        layer = VEConfiguration.LayerScreenCapture;
        _camera = CreateChild<Camera>("Camera");
        _camera.IsEnabled = false;
        _camera.Near = 0.01f;
        _camera.FieldOfView = FieldOfView;
        _camera.LayerMask = 1u << layer;
        _light = CreateChild<Light>("Light");
        _light.LayerMask = _camera.LayerMask;
        _container = CreateChild("Container");
    }

    /// <summary>
    /// Renders an icon of a model, or returns null if the model has no renderer. The model stays attached here
    /// until the caller removes it.
    /// </summary>
    /// <param name="item">The model.</param>
    /// <param name="euler">The rotation of the model in front of the camera.</param>
    /// <param name="parameters">The settings; null for the defaults.</param>
    public Texture? GenerateIcon(Transform item, Vector3 euler, VEIconGeneratorParameter? parameters = null)
    {
        parameters ??= new VEIconGeneratorParameter();
        _container.Normalize();
        item.NormalizeToParent(_container);
        if (!item.GameObject.GetComponentsBelow<Renderer>().Any(renderer => renderer.IsRunning))
            return null;
        if (Bounds.Of(item.GameObject).IsEmpty)
            return VETexture.CreateTexture(parameters.dimension, parameters.dimension, Color.White);

        item.Position -= Bounds.Of(item.GameObject).Center - _container.Position;
        _container.LocalEuler = euler;
        Frame(Bounds.Of(item.GameObject), parameters.cameraPitch);
        _light.Intensity = parameters.lightIntensity;
        _light.Transform.LocalEuler = parameters.lightDirection;
        return Cutout.Trim(Photograph(), parameters.dimension, isSquare: !parameters.nonSqure, enlarges: true);
    }

    /// <summary>Places the camera as near as possible with the whole box in its view.</summary>
    private void Frame(Bounds bounds, float pitch)
    {
        var half = bounds.Size / 2;
        var reach = pitch == 0 ? MathF.Max(half.X, half.Y) : half.Length();
        var distance = reach / MathF.Tan(float.DegreesToRadians(FieldOfView / 2)) + half.Z;
        _camera.Transform.LocalEuler = new Vector3(pitch, 0, 0);
        _camera.Transform.Position = bounds.Center - _camera.Transform.Forward * distance;
    }

    private Texture Photograph()
    {
        var ambient = Rendering.Ambient;
        Rendering.Ambient = _ambient;
        var image = Cutout.Take(_camera, TargetSize, TargetSize);
        Rendering.Ambient = ambient;
        return image;
    }
}
