namespace Quorvanel;

/// <summary>Tilts the nodes of camera and hand, and returns them to their rest pose.</summary>
internal static class Tilts
{
    /// <param name="rate">The rate in 1/s at which the node approaches the rotation.</param>
    public static void EaseTo(this Transform node, Quaternion localRotation, float rate) =>
        node.LocalRotation = Quaternion.Slerp(node.LocalRotation, localRotation, MathF.Min(1, rate * Time.Delta));

    /// <summary>
    /// Turns a node by Euler angles. Each step runs at the end of the frame, after the node was moved towards its rest pose.
    /// </summary>
    public static IEnumerator<Wait> TiltBy(this Transform node, Vector3 degrees, float seconds)
    {
        var start = node.LocalRotation;
        var end = start * Rotation.FromEuler(degrees);
        for (var share = 0f; share < 1;)
        {
            share = MathF.Min(1, share + Time.Delta / seconds);
            node.LocalRotation = Quaternion.Slerp(start, end, share);
            yield return Wait.EndOfFrame;
        }
    }
}
