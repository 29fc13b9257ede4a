namespace Quorvanel.Engine;

/// <summary>
/// Mixes the two motions whose stops are nearest to a parameter's value, such as walking and running, and keeps them in step.
/// </summary>
/// <param name="stops">The motions with the parameter value at which each plays alone, sorted by value.</param>
public sealed class AnimationBlend(string parameter, params (float Value, AnimationMotion Motion)[] stops) : AnimationMotion
{
    internal override IEnumerable<AnimationClip> Clips => stops.SelectMany(stop => stop.Motion.Clips);

    internal override void Weigh(Animator animator, float weight, List<(AnimationClip Clip, float Weight)> playing)
    {
        var value = animator.GetFloat(parameter);
        var below = 0;
        while (below + 1 < stops.Length && stops[below + 1].Value <= value)
            below++;

        var isBetween = below + 1 < stops.Length && value > stops[below].Value;
        var share = isBetween ? (value - stops[below].Value) / (stops[below + 1].Value - stops[below].Value) : 0;
        stops[below].Motion.Weigh(animator, weight * (1 - share), playing);
        if (isBetween)
            stops[below + 1].Motion.Weigh(animator, weight * share, playing);
    }
}
