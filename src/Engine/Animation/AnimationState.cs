namespace Quorvanel.Engine;

/// <summary>One thing a layer can be doing. Without a motion it leaves the layers below as they are.</summary>
public sealed record AnimationState(string Name, AnimationMotion? Motion = null)
{
    /// <summary>A state named after its clip.</summary>
    public AnimationState(AnimationClip clip) : this(clip.Name, clip) { }

    /// <summary>The number by which its speed is multiplied.</summary>
    public string? SpeedParameter { get; init; }

    /// <summary>Runs each time an animator comes into this state.</summary>
    public Action<Animator>? Entered { get; init; }
}
