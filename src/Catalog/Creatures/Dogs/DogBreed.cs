namespace Quorvanel.Catalog;

/// <summary>
/// The positions of a dog's parts in one pose. The parts along the middle of its body have y, z and their pitch in degrees.
/// </summary>
/// <param name="Body">The rear half of the trunk.</param>
/// <param name="Mane">The shoulders and the chest.</param>
/// <param name="Tail">The joints of the tail; null if it is fixed to the body.</param>
internal sealed record DogPose(
    (double Y, double Z, double Pitch) Body,
    (double Y, double Z, double Pitch) Mane,
    (double Y, double Z, double Pitch) Nape,
    (double Y, double Z) Head,
    (double Y, double Z, double Pitch) Collar,
    DogLegs FrontLegs,
    DogLegs BackLegs,
    DogTail? Tail);

/// <summary>The position of a pair of legs. X is the distance of each leg from the middle of the body.</summary>
/// <param name="Splay">The degrees by which the legs point outward when they are folded.</param>
/// <param name="LeftSplay">The splay of the left leg, if it differs from that of the right one.</param>
internal sealed record DogLegs(double X, double Y, double Z, double Pitch = 0, double Splay = 0, double? LeftSplay = null);

/// <param name="Pitches">The pitch of each joint of the tail in degrees, from the root to the tip.</param>
internal sealed record DogTail(double Y, double Z, params double[] Pitches);

/// <summary>The shape of a breed of dogs, with the positions of its parts while it stands, sits and lies.</summary>
public sealed class DogBreed : CreatureShape
{
    private readonly DogPose[] _poses;
    private readonly TailChain? _tail;

    /// <param name="poses">The poses in which the dog stands, sits and lies, in this order.</param>
    /// <param name="tail">The joints of the tail, if it has several.</param>
    internal DogBreed(string name, DogPose[] poses, Action<DogBuilder> describe, TailChain? tail = null, int skinHeight = 64)
        : base(name, 64, skinHeight, shape => describe(new DogBuilder(shape, Placements(poses[0], tail), tail)))
    {
        _poses = poses;
        _tail = tail;
    }

    public IReadOnlyDictionary<string, PartPlacement> Standing => field ??= Placements(_poses[0], _tail);
    public IReadOnlyDictionary<string, PartPlacement> Sitting => field ??= Placements(_poses[1], _tail);
    public IReadOnlyDictionary<string, PartPlacement> Prone => field ??= Placements(_poses[2], _tail);

    private static Dictionary<string, PartPlacement> Placements(DogPose pose, TailChain? tail)
    {
        var parts = new Dictionary<string, PartPlacement>
        {
            ["body"] = InMiddle(pose.Body),
            ["mane"] = InMiddle(pose.Mane),
            ["nape"] = InMiddle(pose.Nape),
            ["head"] = InMiddle((pose.Head.Y, pose.Head.Z, 0)),
            ["collar"] = InMiddle(pose.Collar),
            ["legRF"] = RightLeg(pose.FrontLegs),
            ["legLF"] = LeftLeg(pose.FrontLegs),
            ["legRR"] = RightLeg(pose.BackLegs),
            ["legLR"] = LeftLeg(pose.BackLegs),
        };
        if (pose.Tail == null)
            return parts;
        foreach (var (joint, placement) in (tail ?? TailChain.Stiff).rotateTail(pose.Tail).Index())
            parts[TailChain.PartName(joint)] = placement;
        return parts;
    }

    private static PartPlacement InMiddle((double Y, double Z, double Pitch) part) =>
        CreatureBuilder.Place((0, part.Y, part.Z), (part.Pitch, 0, 0));

    private static PartPlacement RightLeg(DogLegs legs) =>
        CreatureBuilder.Place((-legs.X, legs.Y, legs.Z), (legs.Pitch, legs.Splay, 0));

    private static PartPlacement LeftLeg(DogLegs legs) => RightLeg(legs with { Splay = legs.LeftSplay ?? legs.Splay }).Mirrored;
}
