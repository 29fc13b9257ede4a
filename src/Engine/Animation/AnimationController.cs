namespace Quorvanel.Engine;

/// <summary>Layers of animation states and the parameters that control them. It is immutable, so animators share it.</summary>
public sealed class AnimationController
{
    private readonly Dictionary<string, int> _parameters = [];
    private readonly Dictionary<AnimationClip, int[]> _slots = [];
    private readonly List<string> _nodes = [];

    /// <param name="parameters">The names of all numbers, flags and triggers that animators can set.</param>
    public AnimationController(IEnumerable<string> parameters, params AnimationLayer[] layers)
    {
        foreach (var name in parameters)
            _parameters.Add(name, _parameters.Count);
        foreach (var clip in layers.SelectMany(layer => layer.States).SelectMany(state => state.Motion?.Clips ?? []))
            _slots[clip] = [.. clip.Nodes.Select(SlotOf)];
        Layers = Array.ConvertAll(layers, layer => new StateGraph(layer));
    }

    internal StateGraph[] Layers { get; }

    /// <summary>The names of all nodes that any clip moves.</summary>
    internal IReadOnlyList<string> Nodes => _nodes;

    internal int ParameterCount => _parameters.Count;

    internal int IndexOf(string parameter) => _parameters.TryGetValue(parameter, out var index)
        ? index
        : throw new ArgumentException($"The animation has no parameter '{parameter}'.");

    /// <summary>Returns the index in <see cref="Nodes"/> of each node of a clip.</summary>
    internal int[] SlotsOf(AnimationClip clip) => _slots[clip];

    private int SlotOf(string node)
    {
        if (!_nodes.Contains(node))
            _nodes.Add(node);
        return _nodes.IndexOf(node);
    }
}
