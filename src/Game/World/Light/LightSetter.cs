namespace VoxelEngine;

/// <summary>Gives the light of one cell to everything that is drawn on an object and below it: a painting, an artifact.</summary>
public sealed class LightSetter : VEComponent
{
    private static readonly ShaderValue _light = "_Light";

    private Renderer[] _renderers = [];

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _renderers = [.. GameObject.GetComponentsBelow<Renderer>()];
    }

    /// <param name="light">Sunlight in red and the light of lamps in green, as in the meshes of chunks.</param>
    public void SetLight(Color32 light)
    {
        var value = new Vector4(light.R, light.G, light.B, light.A) / byte.MaxValue;
        foreach (var renderer in _renderers)
            (renderer.Values ??= new ShaderValues()).Set(_light, value);
    }
}
