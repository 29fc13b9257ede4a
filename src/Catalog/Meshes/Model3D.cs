using MessagePack;

namespace Quorvanel.Catalog;

/// <summary>The finished model of a solid item, in blocks: its vertices, and one set of quads for each texture.</summary>
[MessagePackObject]
public sealed class Model3D : IMessagePackSerializationCallbackReceiver
{
    [Key(0)] public Vector3[] vertices = [];
    [Key(1)] public Vector3[] normals = [];
    [Key(2)] public Vector2[] uvs = [];

    /// <summary>Red, green, blue and opacity, from 0 to 1.</summary>
    [Key(3)] public Vector4[] colors = [];

    [Key(4)] public Model3DTexture[] textures = [];
    [Key(5)] public Dictionary<Model3DDisplay, Model3DTransform>? transforms;

    /// <summary>How the model lies in a hand, if it says so.</summary>
    public Model3DTransform? Get3DDisplay() => transforms?.GetValueOrDefault(Model3DDisplay.thirdperson_righthand);

    /// <summary>How the model stands in the interface, if it says so.</summary>
    public Model3DTransform? Get2DDisplay() => transforms?.GetValueOrDefault(Model3DDisplay.gui);

    void IMessagePackSerializationCallbackReceiver.OnBeforeSerialize() { }

    void IMessagePackSerializationCallbackReceiver.OnAfterDeserialize()
    {
        if (vertices is not { Length: > 0 and <= VEMeshSerializer.MaxCount } || textures is not { Length: > 0 })
            throw new InvalidDataException("The model is empty or too large.");
        if (normals?.Length != vertices.Length || uvs?.Length != vertices.Length || colors?.Length != vertices.Length)
            throw new InvalidDataException("The model's lists differ in length.");
        if (!textures.All(texture => texture?.Fits(vertices.Length) == true))
            throw new InvalidDataException("A texture of the model has faces or frames that don't fit.");
    }
}

/// <summary>One texture of a model, with the faces that show it.</summary>
[MessagePackObject]
public sealed class Model3DTexture
{
    [Key(0)] public string? pack;

    /// <summary>Within the pack's folder of textures.</summary>
    [Key(1)] public string? path;

    /// <summary>Four vertices a face.</summary>
    [Key(2)] public int[]? indices;

    [Key(3)] public Model3DTextureAnimation? animation;

    /// <summary>The same for all models that use this texture.</summary>
    [IgnoreMember] public string GlobalUnifiedId => $"{pack}_{path}";

    /// <summary>The path of the texture among the game's files, without its ending.</summary>
    [IgnoreMember] public string ResourcePath => $"weapons_3d/{pack}/textures/{path}";

    internal bool Fits(int vertexCount) =>
        indices != null
        && indices.Length % 4 == 0
        && indices.All(index => index >= 0 && index < vertexCount)
        && (animation?.frames is not { Length: > 0 } frames || animation.frameTimes?.Length == frames.Length);
}

/// <summary>How a texture that is a vertical strip of square frames is played. Times are ticks of 0.05 seconds.</summary>
[MessagePackObject]
public sealed class Model3DTextureAnimation
{
    /// <summary>Stands in <see cref="frames"/> where none is shown.</summary>
    public const int EmptyFrame = -1;

    /// <summary>How long a frame is shown that has no time of its own.</summary>
    [Key(0)] public int time;

    /// <summary>The order of the frames, counted from the top; without it they are played downward.</summary>
    [Key(1)] public int[]? frames;

    /// <summary>One for each entry of <see cref="frames"/>.</summary>
    [Key(2)] public int[]? frameTimes;
}

/// <summary>The local position, Euler angles and scale of a model where it is displayed.</summary>
[MessagePackObject]
public sealed class Model3DTransform
{
    [Key(0)] public Vector3 position;
    [Key(1)] public Vector3 rotation;
    [Key(2)] public Vector3 scale;
}

/// <summary>Where a model may be displayed. The numbers are stored.</summary>
public enum Model3DDisplay
{
    thirdperson_righthand,
    thirdperson_lefthand,
    firstperson_righthand,
    firstperson_lefthand,
    gui,
    head,
    ground,
    fix,
}
