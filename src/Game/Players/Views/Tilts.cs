namespace Quorvanel;

/// <summary>How the nodes above camera and hand are thrown out of their rest, and find back.</summary>
internal static class Tilts
{
    /// <param name="rate">The share of the way that it would go in a second, at its first speed.</param>
    public static void EaseTo(this Transform node, Quaternion localRotation, float rate) =>
        node.LocalRotation = Quaternion.Slerp(node.LocalRotation, localRotation, MathF.Min(1, rate * Time.Delta));

    /// <summary>Turns a node on by Euler angles. Each step comes last in its frame, after it was eased back.</summary>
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
