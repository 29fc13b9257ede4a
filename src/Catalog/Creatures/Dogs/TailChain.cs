namespace Quorvanel.Catalog;

/// <summary>A dog's tail of several parts, each of which hangs on the one before.</summary>
/// <param name="Lengths">
/// The length of each part: positive if the parts run along their z axis, negative if along their y axis.
/// </param>
internal sealed record TailChain(int Width, params int[] Lengths)
{
    /// <summary>A tail of one part, whose pitch is used as it is.</summary>
    public static readonly TailChain Stiff = new(1, 1);

    public static string PartName(int joint) => joint == 0 ? "tail" : $"tail{joint + 1}";

    /// <summary>
    /// Returns the placement of each joint. It sits at the end of the part before it, pulled back so that the two meet at
    /// their edges.
    /// </summary>
    public IEnumerable<PartPlacement> rotateTail(DogTail pose)
    {
        yield return CreatureBuilder.Place((0, pose.Y, pose.Z), (pose.Pitches[0] + (Lengths[0] < 0 ? 90 : 0), 0, 0));
        for (var joint = 1; joint < Lengths.Length; joint++)
        {
            var pitch = pose.Pitches[joint];
            var (sin, cos) = Math.SinCos(double.DegreesToRadians(Math.Abs(pitch)));
            var along = Math.Abs(Lengths[joint - 1]) - sin * Width / 2;
            var aside = Math.Sign(pitch) * (1 - cos) * Width / 2;
            yield return CreatureBuilder.Place(Lengths[joint - 1] > 0 ? (0, aside, along) : (0, along, aside), (pitch, 0, 0));
        }
    }
}
