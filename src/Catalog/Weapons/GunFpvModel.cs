using MessagePack;

namespace Quorvanel.Catalog;

/// <summary>
/// A gun and the hands that hold it, as the player sees them. Lengths are metres; the origin is the middle of the grip, and the
/// gun points along +z.
/// </summary>
[MessagePackObject]
public sealed class GunFpvModel : IMessagePackSerializationCallbackReceiver
{
    /// <summary>Each after its parent.</summary>
    [Key(0)] public GunFpvPart[] parts = [];

    [Key(1)] public GunMotion[] motions = [];

    /// <summary>The origin as seen from the eye: at the hip, and while aiming.</summary>
    [Key(2)] public Vector3 atHip;

    /// <inheritdoc cref="atHip"/>
    [Key(3)] public Vector3 atEye;

    /// <summary>The field of view while aiming, in degrees.</summary>
    [Key(4)] public float zoomFov;

    [Key(5)] public Vector3 muzzle;

    /// <summary>Where spent casings come out.</summary>
    [Key(6)] public Vector3 ejector;

    /// <summary>Seconds from the start of a throw until the projectile leaves the hand.</summary>
    [Key(7)] public float projectileLeaves;

    /// <summary>Seconds from there, or from the start of a reload, until the next one is seen.</summary>
    [Key(8)] public float projectileReturns;

    void IMessagePackSerializationCallbackReceiver.OnBeforeSerialize() { }

    void IMessagePackSerializationCallbackReceiver.OnAfterDeserialize()
    {
        if (parts is not { Length: > 0 } || !parts.Index().All(each => HasParent(each.Item, each.Index)))
            throw new InvalidDataException("A part of the gun hangs on none before it.");
        if (motions?.All(motion => motion?.IsWhole == true) != true)
            throw new InvalidDataException("A motion of the gun is empty.");
    }

    private bool HasParent(GunFpvPart? part, int index) => part?.name != null
        && (part.parent == null || parts.Take(index).Any(other => other.name == part.parent));
}

/// <summary>A node of the model, with what moves rigidly with it.</summary>
[MessagePackObject]
public sealed class GunFpvPart
{
    /// <summary>The nodes that the game knows.</summary>
    public const string Whole = "Gun", RightHand = "RightHand", LeftHand = "LeftHand", Projectile = "Projectile";

    private const string Forearm = "Forearm";

    [Key(0)] public string name = "";

    /// <summary>Null for the node that carries all others.</summary>
    [Key(1)] public string? parent;

    [Key(2)] public Vector3 position;

    /// <summary>Null for a node that only carries others.</summary>
    [Key(3)] public Model3D? model;

    /// <summary>For a forearm: where its elbow is from the eye. It leads there from wherever the hand goes.</summary>
    [Key(4)] public Vector3? elbow;

    /// <summary>Whether it wears the skin of the player, and isn't metal.</summary>
    [IgnoreMember] public bool IsSkin => name is RightHand or LeftHand || elbow != null;

    public static string ForearmOf(string hand) => hand + Forearm;
}
