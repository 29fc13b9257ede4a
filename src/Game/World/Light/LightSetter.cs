namespace VoxelEngine;

/// <summary>Lights everything below an object, such as a painting or an artifact, with the light of one cell.</summary>
public sealed class LightSetter : VEComponent
{
    private static readonly ShaderValue _light = "_Light";

    private Renderer[] _renderers = [];

    protected override void InitVEComponent() => _renderers = [.. GameObject.GetComponentsBelow<Renderer>()];

    /// <param name="light">
    /// The sunlight in the red channel and the light of lamps in the green one, as in the meshes of chunks.
    /// </param>
    public void SetLight(Color32 light)
    {
        var value = new Vector4(light.R, light.G, light.B, light.A) / byte.MaxValue;
        foreach (var renderer in _renderers)
            (renderer.Values ??= new ShaderValues()).Set(_light, value);
    }
}
