namespace Quorvanel.Engine;

/// <summary>
/// A set of animation states, one of which plays at a time. A layer moves only the nodes that its playing clips name.
/// </summary>
/// <param name="States">All states; an animator starts in the first.</param>
/// <param name="Transitions">All transitions; if several are possible at once, the first is taken.</param>
public sealed record AnimationLayer(IReadOnlyList<AnimationState> States, params AnimationTransition[] Transitions)
{
    /// <summary>Whether the layer's poses are added to those of the layers before it, instead of replacing them.</summary>
    public bool IsAdditive { get; init; }
}
