namespace Quorvanel.Engine;

/// <summary>How one node moves during a clip.</summary>
/// <param name="Node">The name of an object below the animator; empty for the animator's own object.</param>
/// <param name="PoseAt">Returns the node's pose at a phase of the clip, from 0 to 1.</param>
public sealed record AnimationTrack(string Node, Func<float, NodePose> PoseAt)
{
    /// <summary>Creates a track that eases from key to key. The phases of the keys rise from 0 to 1.</summary>
    public static AnimationTrack Keyed(string node, params (float Phase, NodePose Pose)[] keys) => new(node, phase =>
    {
        var next = Array.FindIndex(keys, key => key.Phase > phase);
        if (next <= 0)
            return keys[next == 0 ? 0 : ^1].Pose;
        var (from, to) = (keys[next - 1], keys[next]);
        var share = (phase - from.Phase) / (to.Phase - from.Phase);
        return NodePose.Lerp(from.Pose, to.Pose, share * share * (3 - 2 * share));
    });
}
