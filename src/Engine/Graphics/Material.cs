using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>The look of a surface: a shader with a texture, a colour and shader values.</summary>
public sealed class Material(Shader shader)
{
    private static int _count;
    private int? _queue;

    public string Name { get; set; } = shader.Name;
    public Shader Shader { get; set; } = shader;
    public Color Color { get; set; } = Color.White;
    public Texture? Texture { get; set; }
    public Vector2 TextureScale { get; set; } = Vector2.One;
    public Vector2 TextureOffset { get; set; }

    /// <summary>The place in the drawing order, see <see cref="Queue"/>; that of the shader unless set.</summary>
    public int Queue
    {
        get => _queue ?? Shader.Queue;
        set => _queue = value;
    }

    /// <summary>A material with which the same meshes are drawn first; its queue must be lower.</summary>
    public Material? FirstPass { get; set; }

    /// <summary>The distance beyond which meshes are drawn without their first pass, because nobody sees a difference.</summary>
    public float FirstPassDistance { get; set; } = float.PositiveInfinity;

    /// <summary>Further textures for the shader, by their names there.</summary>
    public Dictionary<ShaderValue, Texture> Textures { get; } = [];

    public ShaderValues Values { get; } = new();

    internal int Number { get; } = Interlocked.Increment(ref _count);

    internal Material? FirstPassFrom(float distance) => distance > FirstPassDistance ? null : FirstPass;

    public Material Copy()
    {
        var copy = new Material(Shader)
        {
            Name = Name,
            Color = Color,
            Texture = Texture,
            TextureScale = TextureScale,
            TextureOffset = TextureOffset,
            FirstPass = FirstPass,
            FirstPassDistance = FirstPassDistance,
            _queue = _queue,
        };
        copy.Values.CopyFrom(Values);
        foreach (var (name, texture) in Textures)
            copy.Textures[name] = texture;
        return copy;
    }
}
