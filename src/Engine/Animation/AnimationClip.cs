namespace Quorvanel.Engine;

/// <summary>Writes the pose of each node of a clip at a phase from 0 (start) to 1 (end).</summary>
public delegate void PoseFormula(float phase, Span<NodePose> poses);

/// <summary>
/// An animation of named nodes. Its keys or formulas are evaluated once, when the clip first plays, so they may be slow.
/// </summary>
/// <param name="length">The clip's length in seconds.</param>
/// <param name="nodes">Names of the animated objects below the animator; an empty name means the animator's own object.</param>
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

    /// <summary>Whether the clip starts again at its end. If not, its last pose is held.</summary>
    public bool Loops { get; init; }

    internal override IEnumerable<AnimationClip> Clips => [this];

    internal override void Weigh(Animator animator, float weight, List<(AnimationClip Clip, float Weight)> playing) =>
        playing.Add((this, weight));

    /// <param name="slots">The index in the mix of each of the clip's nodes.</param>
    /// <param name="progress">How many times the clip has played, fractions included.</param>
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
