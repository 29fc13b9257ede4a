/*
 * Sets the sky, the ambient light and the shader values for day or night. Enabling it installs the
 * sky material and starts with day; after that, Update flips the state on a key press, and Show
 * applies all values together.
 */
namespace VoxelEngine;

/// <summary>The light and the sky of a day, or after the key N those of a night.</summary>
internal sealed class DayAndNight : Component, IUpdate
{
    private static readonly ShaderValue _zenith = "Zenith", _horizon = "Horizon", _ground = "Ground", _viewDistance = "ViewDistance";

    private bool _isNight;

    public void Update()
    {
        if (Input.WasPressed(Key.N))
            Show(!_isNight);
    }

    protected override void OnEnable()
    {
        Rendering.Sky = new Material(Shaders.Sky);
        Show(isNight: false);
    }

    private void Show(bool isNight)
    {
        _isNight = isNight;
        Rendering.Ambient = isNight ? new Color(0.2f, 0.2f, 0.2f) : new Color(0.85f, 0.85f, 0.85f);
        Rendering.Values.Set(_zenith, isNight ? new Vector4(0.02f, 0.03f, 0.09f, 0) : new Vector4(0.29f, 0.56f, 0.89f, 0));
        Rendering.Values.Set(_horizon, isNight ? new Vector4(0.10f, 0.13f, 0.24f, 0) : new Vector4(0.80f, 0.90f, 0.97f, 0));
        Rendering.Values.Set(_ground, isNight ? new Vector4(0.05f, 0.07f, 0.14f, 0) : new Vector4(0.62f, 0.74f, 0.84f, 0));
        // Needs a Camera on the same object. Far is read only here, so set it before adding this
        // component.
        Rendering.Values.Set(_viewDistance, GameObject.GetComponent<Camera>()!.Far);
    }
}
