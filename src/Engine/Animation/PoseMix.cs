using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>The weighted sum of poses for each node of a controller. A node that no pose was added to has weight 0.</summary>
internal sealed class PoseMix(int nodes)
{
    private readonly Sum[] _sums = new Sum[nodes];

    public void Clear() => Array.Clear(_sums);

    public void CopyFrom(PoseMix other) => other._sums.CopyTo(_sums, 0);

    public void Add(int node, in NodePose pose, float weight)
    {
        ref var sum = ref _sums[node];
        // Two quaternions, q and -q, stand for each rotation. Added together they would cancel each other.
        var isOpposite = Quaternion.Dot(sum.Rotation, pose.Rotation) < 0;
        sum.Rotation += pose.Rotation * (isOpposite ? -weight : weight);
        sum.Offset += pose.Offset * weight;
        sum.Weight += weight;
    }

    public void Add(PoseMix other, float weight)
    {
        for (var node = 0; node < _sums.Length; node++)
        {
            if (other._sums[node].Weight > 0)
                Add(node, other._sums[node].Mean, other._sums[node].Weight * weight);
        }
    }

    /// <summary>Blends the mix into poses, or adds it to them, as strongly as each node's weight says.</summary>
    public void ApplyTo(Span<NodePose> poses, bool isAdditive)
    {
        const float Whole = 0.999f;
        for (var node = 0; node < _sums.Length; node++)
        {
            ref var sum = ref _sums[node];
            if (sum.Weight <= 0)
                continue;
            var (below, pose) = (poses[node], sum.Mean);
            if (isAdditive)
                pose = new NodePose(below.Offset + pose.Offset, below.Rotation * pose.Rotation);
            poses[node] = sum.Weight > Whole ? pose : NodePose.Lerp(below, pose, sum.Weight);
        }
    }

    private struct Sum
    {
        public Quaternion Rotation;
        public Vector3 Offset;
        public float Weight;

        public readonly NodePose Mean => new(Offset / Weight, Quaternion.Normalize(Rotation));
    }
}
