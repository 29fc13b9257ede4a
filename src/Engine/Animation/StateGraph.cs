/*
 * Sorts a layer's transitions by state once, at construction, so that a LayerPlayer tests only the
 * current node's exits and finds the target by name.
 */
namespace Quorvanel.Engine;

/// <summary>An animation layer prepared for playing: its states by name, each with the transitions that can leave it.</summary>
internal sealed class StateGraph
{
    private readonly Dictionary<string, Node> _nodes;

    public StateGraph(AnimationLayer layer)
    {
        // Exits keep the layer's order, which decides between several that hold at once. Duplicate
        // state names throw here.
        _nodes = layer.States.ToDictionary(
            state => state.Name,
            state => new Node(state, [.. layer.Transitions.Where(transition => Leaves(transition, state))]));
        // A null From names no state, so To stands in for it.
        var named = layer.Transitions.SelectMany(transition => new[] { transition.From ?? transition.To, transition.To });
        if (named.FirstOrDefault(name => !_nodes.ContainsKey(name)) is { } unknown)
            throw new ArgumentException($"A transition names the state '{unknown}', which its layer lacks.");
        First = _nodes[layer.States[0].Name];
        IsAdditive = layer.IsAdditive;
    }

    public Node First { get; }
    public bool IsAdditive { get; }

    public Node this[string state] =>
        _nodes.GetValueOrDefault(state) ?? throw new ArgumentException($"The animation has no state '{state}'.");

    /// <summary>
    /// An untriggered transition from any state is no exit of its own target, which it would
    /// otherwise restart on every advance while its condition holds.
    /// </summary>
    private static bool Leaves(AnimationTransition transition, AnimationState state) => transition.From == null
        ? transition.Trigger != null || transition.To != state.Name
        : transition.From == state.Name;

    public sealed record Node(AnimationState State, AnimationTransition[] Exits);
}
