using MessagePack;

namespace Quorvanel.Catalog;

/// <summary>The finished model of a solid item, in blocks: its vertices, and one set of quads for each texture.</summary>
[MessagePackObject]
public sealed class Model3D : IMessagePackSerializationCallbackReceiver
{
    [Key(0)] public Vector3[] vertices = [];
    [Key(1)] public Vector3[] normals = [];
    [Key(2)] public Vector2[] uvs = [];

    /// <summary>The colours of the vertices: red, green, blue and opacity, from 0 to 1.</summary>
    [Key(3)] public Vector4[] colors = [];

    [Key(4)] public Model3DTexture[] textures = [];
    [Key(5)] public Dictionary<Model3DDisplay, Model3DTransform>? transforms;

    /// <summary>Returns how the model is placed in a hand, or null if the model does not define it.</summary>
    public Model3DTransform? Get3DDisplay() => transforms?.GetValueOrDefault(Model3DDisplay.thirdperson_righthand);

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

    /// <summary>The path of the texture within the pack's folder of textures.</summary>
    [Key(1)] public string? path;

    /// <summary>The indices of the faces' vertices, four for each face.</summary>
    [Key(2)] public int[]? indices;

    [Key(3)] public Model3DTextureAnimation? animation;

    /// <summary>An id of the texture that is the same in all models that use it.</summary>
    [IgnoreMember] public string GlobalUnifiedId => $"{pack}_{path}";

    /// <summary>The path of the texture among the game's files, without its extension.</summary>
    [IgnoreMember] public string ResourcePath => $"weapons_3d/{pack}/textures/{path}";

    internal bool Fits(int vertexCount) =>
        indices != null
        && indices.Length % 4 == 0
        && indices.All(index => index >= 0 && index < vertexCount)
        && (animation?.frames is not { Length: > 0 } frames || animation.frameTimes?.Length == frames.Length);
}

/// <summary>The animation of a texture that is a vertical strip of square frames. Times are ticks of 0.05 seconds.</summary>
[MessagePackObject]
public sealed class Model3DTextureAnimation
{
    /// <summary>An entry of <see cref="frames"/> at which no frame is shown.</summary>
    public const int EmptyFrame = -1;

    /// <summary>The duration of each frame that has no duration of its own.</summary>
    [Key(0)] public int time;

    /// <summary>
    /// The order in which the frames are played, counted from the top. Without it they are played from the top down.
    /// </summary>
    [Key(1)] public int[]? frames;

    /// <summary>The duration of each entry of <see cref="frames"/>.</summary>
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

/// <summary>The places where a model can be displayed. Their numbers are stored in files.</summary>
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
