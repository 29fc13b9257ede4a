using MessagePack;

namespace Quorvanel.Catalog;

/// <summary>
/// The model of a gun in the hands of other players, in metres. The origin is the middle of its grip, and it points along +z.
/// </summary>
[MessagePackObject]
public sealed class GunModel : IMessagePackSerializationCallbackReceiver
{
    [Key(0)] public Model3D body = new();

    /// <summary>The projectile that sticks out of the gun while it is loaded.</summary>
    [Key(1)] public Model3D? projectile;

    [Key(2)] public Vector3 muzzle;

    /// <summary>The point at which spent casings are ejected.</summary>
    [Key(3)] public Vector3 ejector;

    void IMessagePackSerializationCallbackReceiver.OnBeforeSerialize() { }

    void IMessagePackSerializationCallbackReceiver.OnAfterDeserialize()
    {
        if (body is not { vertices.Length: > 0 })
            throw new InvalidDataException("The gun has no body.");
    }
}
