namespace Quorvanel.Catalog;

/// <summary>Where the parts of a dog are in one pose. Those along its middle give y, z and their pitch in degrees.</summary>
/// <param name="Body">The rear half of the trunk.</param>
/// <param name="Mane">Shoulders and chest.</param>
/// <param name="Tail">Null if that is fixed to the body.</param>
internal sealed record DogPose(
    (double Y, double Z, double Pitch) Body,
    (double Y, double Z, double Pitch) Mane,
    (double Y, double Z, double Pitch) Nape,
    (double Y, double Z) Head,
    (double Y, double Z, double Pitch) Collar,
    DogLegs FrontLegs,
    DogLegs BackLegs,
    DogTail? Tail);

/// <summary>A pair of legs, so far from the middle.</summary>
/// <param name="Splay">How far they point outward when they are folded.</param>
/// <param name="LeftSplay">That of the left one, where it differs.</param>
internal sealed record DogLegs(double X, double Y, double Z, double Pitch = 0, double Splay = 0, double? LeftSplay = null);

/// <param name="Pitches">One for each joint, from the root to the tip.</param>
internal sealed record DogTail(double Y, double Z, params double[] Pitches);

/// <summary>The shape of a dog, with its three poses: where each of its parts is in them.</summary>
public sealed class DogBreed : CreatureShape
{
    private readonly DogPose[] _poses;
    private readonly TailChain? _tail;

    /// <param name="poses">Standing, sitting and lying.</param>
    /// <param name="tail">For a tail of several joints.</param>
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
