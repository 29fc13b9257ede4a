using MessagePack;

namespace Quorvanel.Catalog;

/// <summary>A gun as others see it, in metres. The origin is the middle of its grip, and it points along +z.</summary>
[MessagePackObject]
public sealed class GunModel : IMessagePackSerializationCallbackReceiver
{
    [Key(0)] public Model3D body = new();

    /// <summary>What sticks out of it while it is loaded.</summary>
    [Key(1)] public Model3D? projectile;

    [Key(2)] public Vector3 muzzle;

    /// <summary>Where spent casings come out.</summary>
    [Key(3)] public Vector3 ejector;

    void IMessagePackSerializationCallbackReceiver.OnBeforeSerialize() { }

    void IMessagePackSerializationCallbackReceiver.OnAfterDeserialize()
    {
        if (body is not { vertices.Length: > 0 })
            throw new InvalidDataException("The gun has no body.");
    }
}
