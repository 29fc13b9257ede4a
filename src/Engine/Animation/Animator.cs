using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// Plays a controller on its own object and those below it, in game time, after the frame's updates. It sets the local
/// position and rotation of the nodes that the clips name; their scale stays the owner's.
/// </summary>
public sealed class Animator : Component, IAfterUpdate
{
    private AnimationController _controller = new([]);
    private float[] _parameters = [];
    private LayerPlayer[] _layers = [];
    private (Transform? Node, Vector3 Position, Quaternion Rotation)[] _rest = [];
    private NodePose[] _poses = [];

    /// <summary>Begins a controller. The nodes rest as they stand now; those that the model lacks are left out.</summary>
    public void Bind(AnimationController controller)
    {
        _controller = controller;
        _parameters = new float[controller.ParameterCount];
        _poses = new NodePose[controller.Nodes.Count];
        _layers = Array.ConvertAll(controller.Layers, graph => new LayerPlayer(this, controller, graph));
        _rest =
        [
            .. controller.Nodes
                .Select(name => name.Length == 0 ? Transform : Transform.FindBelow(name))
                .Select(node => (node, node?.LocalPosition ?? default, node?.LocalRotation ?? default)),
        ];
    }

    public float GetFloat(string name) => _parameters[_controller.IndexOf(name)];
    public int GetInteger(string name) => (int)GetFloat(name);
    public bool GetBool(string name) => GetFloat(name) != 0;

    public void SetFloat(string name, float value) => _parameters[_controller.IndexOf(name)] = value;
    public void SetInteger(string name, int value) => SetFloat(name, value);
    public void SetBool(string name, bool value) => SetFloat(name, value ? 1 : 0);

    /// <summary>It stays set until a transition uses it up.</summary>
    public void SetTrigger(string name) => SetBool(name, true);

    public void ResetTrigger(string name) => SetBool(name, false);

    /// <summary>The name of the state that plays; during a fade, of the one that is coming.</summary>
    public string GetState(int layer = 0) => _layers[layer].State.Name;

    /// <summary>How far the state has run: 0 at its start, 1 at its end, and on from there.</summary>
    public float GetProgress(int layer = 0) => (float)_layers[layer].Progress;

    /// <summary>The state's clip, of a blend the heaviest; null for a state without a motion.</summary>
    public AnimationClip? GetClip(int layer = 0) => _layers[layer].Clip;

    /// <summary>Plays a state from its start, also the one that is playing.</summary>
    public void Play(string state, int layer = 0) => _layers[layer].Play(state, 0);

    /// <summary>Fades to a state, unless it is playing already.</summary>
    public void CrossFade(string state, float seconds = 0.3f, int layer = 0)
    {
        if (GetState(layer) != state)
            _layers[layer].Play(state, seconds);
    }

    /// <summary>Clears all parameters and shows the first state of each layer, as for a model that is used again.</summary>
    public void Rewind()
    {
        Array.Clear(_parameters);
        foreach (var layer in _layers)
            layer.Rewind();
        Advance(0);
    }

    /// <summary>Takes the transitions that are due, lets time pass and poses the nodes. No time shows a change at once.</summary>
    public void Advance(float seconds)
    {
        Array.Fill(_poses, NodePose.Rest);
        foreach (var layer in _layers)
            layer.Advance(seconds, _poses);
        for (var i = 0; i < _rest.Length; i++)
        {
            if (_rest[i].Node is not { } node)
                continue;
            node.LocalPosition = _rest[i].Position + _poses[i].Offset;
            node.LocalRotation = _rest[i].Rotation * _poses[i].Rotation;
        }
    }

    void IAfterUpdate.AfterUpdate() => Advance(Time.Delta);
}
