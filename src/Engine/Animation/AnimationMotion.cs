namespace Quorvanel.Engine;

/// <summary>What a state plays: an <see cref="AnimationClip"/>, or an <see cref="AnimationBlend"/> of several.</summary>
public abstract class AnimationMotion
{
    internal abstract IEnumerable<AnimationClip> Clips { get; }

    /// <summary>Lists the clips that play with the animator's numbers as they are, and shares a weight among them.</summary>
    internal abstract void Weigh(Animator animator, float weight, List<(AnimationClip Clip, float Weight)> playing);
}
