using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>Weighted sums of poses, one for each node. A node that nothing was added to has no weight.</summary>
internal sealed class PoseMix(int nodes)
{
    private readonly Sum[] _sums = new Sum[nodes];

    public void Clear() => Array.Clear(_sums);

    public void CopyFrom(PoseMix other) => other._sums.CopyTo(_sums, 0);

    public void Add(int node, in NodePose pose, float weight)
    {
        ref var sum = ref _sums[node];
        // A rotation has two quaternions, which would cancel each other.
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

    /// <summary>Lays the mix over poses, or adds it to them, as far as each node's weight goes.</summary>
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
