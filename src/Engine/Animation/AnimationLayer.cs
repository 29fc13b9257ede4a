namespace Quorvanel.Engine;

/// <summary>States of which one plays at a time. A layer moves only the nodes that its playing clips name.</summary>
/// <param name="States">The first is where an animator begins.</param>
/// <param name="Transitions">The first that holds is taken.</param>
public sealed record AnimationLayer(IReadOnlyList<AnimationState> States, params AnimationTransition[] Transitions)
{
    /// <summary>Whether its poses come on top of those of the layers before it, instead of replacing them.</summary>
    public bool IsAdditive { get; init; }
}
