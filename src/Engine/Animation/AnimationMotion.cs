namespace Quorvanel.Engine;

/// <summary>
/// What an animation state plays: an <see cref="AnimationClip"/>, or an <see cref="AnimationBlend"/> of several.
/// </summary>
public abstract class AnimationMotion
{
    internal abstract IEnumerable<AnimationClip> Clips { get; }

    /// <summary>
    /// Adds the clips that play at the animator's current parameters to a list, and splits the weight among them.
    /// </summary>
    internal abstract void Weigh(Animator animator, float weight, List<(AnimationClip Clip, float Weight)> playing);
}
