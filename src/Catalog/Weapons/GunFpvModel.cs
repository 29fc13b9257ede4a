using MessagePack;

namespace Quorvanel.Catalog;

/// <summary>
/// The first-person model of a gun, with the hands that hold it. Lengths are metres; the origin is the middle of the grip, and
/// the gun points along +z.
/// </summary>
[MessagePackObject]
public sealed class GunFpvModel : IMessagePackSerializationCallbackReceiver
{
    /// <summary>The nodes of the model, each listed after its parent.</summary>
    [Key(0)] public GunFpvPart[] parts = [];

    [Key(1)] public GunMotion[] motions = [];

    /// <summary>The position of the model's origin, seen from the eye: one at the hip, one while the player aims.</summary>
    [Key(2)] public Vector3 atHip;

    /// <inheritdoc cref="atHip"/>
    [Key(3)] public Vector3 atEye;

    /// <summary>The field of view while aiming, in degrees.</summary>
    [Key(4)] public float zoomFov;

    [Key(5)] public Vector3 muzzle;

    /// <summary>The point at which spent casings are ejected.</summary>
    [Key(6)] public Vector3 ejector;

    /// <summary>Seconds from the start of a throw until the projectile leaves the hand.</summary>
    [Key(7)] public float projectileLeaves;

    /// <summary>Seconds until the next projectile is visible, after a thrown one left the hand or a reload started.</summary>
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

/// <summary>A node of a first-person gun, with the mesh that moves with it.</summary>
[MessagePackObject]
public sealed class GunFpvPart
{
    /// <summary>The names of the nodes that the game looks up.</summary>
    public const string Whole = "Gun", RightHand = "RightHand", LeftHand = "LeftHand", Projectile = "Projectile";

    private const string Forearm = "Forearm";

    [Key(0)] public string name = "";

    /// <summary>The name of the parent node; null for the root.</summary>
    [Key(1)] public string? parent;

    [Key(2)] public Vector3 position;

    /// <summary>The mesh of the node; null if it only carries others.</summary>
    [Key(3)] public Model3D? model;

    /// <summary>
    /// The position of the elbow, seen from the eye, if the node is a forearm. The forearm always points from there to the
    /// hand.
    /// </summary>
    [Key(4)] public Vector3? elbow;

    /// <summary>Whether the node shows the player's skin instead of metal.</summary>
    [IgnoreMember] public bool IsSkin => name is RightHand or LeftHand || elbow != null;

    public static string ForearmOf(string hand) => hand + Forearm;
}
