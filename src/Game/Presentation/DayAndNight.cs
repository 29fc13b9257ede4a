namespace Quorvanel;

/// <summary>
/// Belongs to the camera that shows the world: the light of the day or of the night, and the sky, into which things
/// dissolve towards the end of the view.
/// </summary>
internal sealed class DayAndNight : Component, IAfterUpdate
{
    public static readonly Color Daylight = new(0.85f, 0.85f, 0.85f);

    private static readonly ShaderValue _zenith = "Zenith", _horizon = "Horizon", _ground = "Ground";
    private static readonly ShaderValue _viewDistance = "ViewDistance";

    private bool _isNight;

    public bool IsNight
    {
        get => _isNight;
        set
        {
            _isNight = value;
            var values = Rendering.Values;
            if (value)
            {
                Rendering.Ambient = new Color(0.2f, 0.2f, 0.2f);
                values.Set(_zenith, new Vector4(0.02f, 0.03f, 0.09f, 0));
                values.Set(_horizon, new Vector4(0.10f, 0.13f, 0.24f, 0));
                values.Set(_ground, new Vector4(0.05f, 0.07f, 0.14f, 0));
            }
            else
            {
                Rendering.Ambient = Daylight;
                values.Set(_zenith, new Vector4(0.29f, 0.56f, 0.89f, 0));
                values.Set(_horizon, new Vector4(0.80f, 0.90f, 0.97f, 0));
                values.Set(_ground, new Vector4(0.62f, 0.74f, 0.84f, 0));
            }
        }
    }

    public void AfterUpdate() => Rendering.Values.Set(_viewDistance, GameObject.GetComponent<Camera>()!.Far);

    protected override void OnEnable()
    {
        Rendering.Sky = new Material(Shaders.Sky);
        IsNight = _isNight;
    }

    protected override void OnDisable() => Rendering.Values.Set(_viewDistance, 0);
}
