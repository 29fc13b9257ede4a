namespace Quorvanel.Engine;

/// <summary>Plays one animation layer for one animator.</summary>
internal sealed class LayerPlayer(Animator animator, AnimationController controller, StateGraph graph)
{
    /// <summary>
    /// A clip counts as ended a little early, because rounded frame times add up to slightly less than its length.
    /// </summary>
    private const double End = 1 - 1e-5;

    private readonly List<(AnimationClip Clip, float Weight)> _playing = [];
    private readonly PoseMix _pose = new(controller.Nodes.Count), _fadingPose = new(controller.Nodes.Count);
    private StateGraph.Node _current = graph.First;
    private float _fade, _fadeLeft;

    public AnimationState State => _current.State;

    /// <summary>How many times the state's motion has played, fractions included.</summary>
    public double Progress { get; private set; }

    /// <summary>The playing clip that has the most weight.</summary>
    public AnimationClip? Clip
    {
        get
        {
            WeighClips();
            (AnimationClip? Clip, float Weight) heaviest = default;
            foreach (var playing in _playing)
            {
                if (playing.Weight > heaviest.Weight)
                    heaviest = playing;
            }
            return heaviest.Clip;
        }
    }

    public void Rewind() => Play(graph.First.State.Name, 0);

    public void Play(string state, float fade)
    {
        _current = graph[state];
        _fadingPose.CopyFrom(_pose);
        _fade = _fadeLeft = fade;
        Progress = 0;
        State.Entered?.Invoke(animator);
    }

    public void Advance(float seconds, Span<NodePose> poses)
    {
        TakeTransition();
        _fadeLeft = Math.Max(0, _fadeLeft - seconds);
        var length = WeighClips();
        var speed = State.SpeedParameter is { } parameter ? animator.GetFloat(parameter) : 1;
        if (length > 0)
            Progress += seconds * speed / length;
        Mix();
        _pose.ApplyTo(poses, graph.IsAdditive);
    }

    private void TakeTransition()
    {
        foreach (var exit in _current.Exits)
        {
            if (!Holds(exit))
                continue;
            if (exit.Trigger != null)
                animator.ResetTrigger(exit.Trigger);
            Play(exit.To, exit.Fade);
            return;
        }
    }

    private bool Holds(AnimationTransition exit) =>
        (!exit.AtEnd || Progress >= End)
        && (exit.Trigger == null || animator.GetBool(exit.Trigger))
        && (exit.When == null || exit.When(animator));

    /// <summary>Finds the clips that play now, and returns the weighted average of their lengths in seconds.</summary>
    private float WeighClips()
    {
        _playing.Clear();
        State.Motion?.Weigh(animator, 1, _playing);
        var length = 0f;
        foreach (var (clip, weight) in _playing)
            length += clip.Length * weight;
        return length;
    }

    private void Mix()
    {
        var fading = _fadeLeft > 0 ? _fadeLeft / _fade : 0;
        _pose.Clear();
        foreach (var (clip, weight) in _playing)
            clip.AddTo(_pose, controller.SlotsOf(clip), Progress, weight * (1 - fading));
        if (fading > 0)
            _pose.Add(_fadingPose, fading);
    }
}
