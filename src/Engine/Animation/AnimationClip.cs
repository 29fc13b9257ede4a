namespace Quorvanel.Engine;

/// <summary>Writes the pose of each node of a clip at a phase from 0 to 1.</summary>
public delegate void PoseFormula(float phase, Span<NodePose> poses);

/// <summary>
/// A movement of named nodes. Its keys or formulas are worked out once, when it first plays, so they may be slow.
/// </summary>
/// <param name="length">In seconds.</param>
/// <param name="nodes">Names of objects below the animator; an empty one stands for the animator's own.</param>
public sealed class AnimationClip(string name, float length, IReadOnlyList<string> nodes, PoseFormula formula) : AnimationMotion
{
    private readonly int _steps = Math.Max(1, (int)MathF.Ceiling(length * Time.FramesPerSecond));
    private NodePose[]? _samples;

    public AnimationClip(string name, float length, params AnimationTrack[] tracks)
        : this(name, length, Array.ConvertAll(tracks, track => track.Node), (phase, poses) =>
        {
            for (var i = 0; i < tracks.Length; i++)
                poses[i] = tracks[i].PoseAt(phase);
        })
    {
    }

    public string Name => name;
    public float Length => length;
    public IReadOnlyList<string> Nodes => nodes;

    /// <summary>Whether it begins again at its end. If not, its last pose is held.</summary>
    public bool Loops { get; init; }

    internal override IEnumerable<AnimationClip> Clips => [this];

    internal override void Weigh(Animator animator, float weight, List<(AnimationClip Clip, float Weight)> playing) =>
        playing.Add((this, weight));

    /// <param name="slots">Where each of the clip's nodes is in the mix.</param>
    /// <param name="progress">How often the clip has run through.</param>
    internal void AddTo(PoseMix mix, int[] slots, double progress, float weight)
    {
        var samples = _samples ??= Sample();
        var phase = Loops ? progress - Math.Floor(progress) : Math.Clamp(progress, 0, 1);
        var step = Math.Min((int)(phase * _steps), _steps - 1);
        var share = (float)(phase * _steps - step);
        for (var node = 0; node < slots.Length; node++)
        {
            mix.Add(slots[node], samples[step * slots.Length + node], weight * (1 - share));
            mix.Add(slots[node], samples[(step + 1) * slots.Length + node], weight * share);
        }
    }

    private NodePose[] Sample()
    {
        var samples = new NodePose[(_steps + 1) * nodes.Count];
        Array.Fill(samples, NodePose.Rest);
        for (var step = 0; step <= _steps; step++)
            formula((float)step / _steps, samples.AsSpan(step * nodes.Count, nodes.Count));
        return samples;
    }
}
