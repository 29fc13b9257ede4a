namespace Quorvanel.Engine;

/// <summary>One state of an animation layer, such as walking. Without a motion it leaves the layers below as they are.</summary>
public sealed record AnimationState(string Name, AnimationMotion? Motion = null)
{
    /// <summary>Creates a state that plays a clip and has the clip's name.</summary>
    public AnimationState(AnimationClip clip) : this(clip.Name, clip) { }

    /// <summary>The name of the parameter by which the state's speed is multiplied; null for normal speed.</summary>
    public string? SpeedParameter { get; init; }

    /// <summary>Called each time an animator enters this state.</summary>
    public Action<Animator>? Entered { get; init; }
}
