using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// Plays an animation controller on its own object and those below, in game time, after the frame's updates. It sets the
/// local position and rotation of the nodes that the clips name, and never their scale.
/// </summary>
public sealed class Animator : Component, IAfterUpdate
{
    private AnimationController _controller = new([]);
    private float[] _parameters = [];
    private LayerPlayer[] _layers = [];
    private (Transform? Node, Vector3 Position, Quaternion Rotation)[] _rest = [];
    private NodePose[] _poses = [];

    /// <summary>
    /// Starts to play a controller. The current poses become the rest poses; nodes that the model lacks are ignored.
    /// </summary>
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

    /// <summary>Sets a trigger, which stays set until a transition uses it.</summary>
    public void SetTrigger(string name) => SetBool(name, true);

    public void ResetTrigger(string name) => SetBool(name, false);

    /// <summary>Returns the name of the state that plays in a layer; during a cross-fade, that of the new state.</summary>
    public string GetState(int layer = 0) => _layers[layer].State.Name;

    /// <summary>Returns how far a layer's state has played: 0 at its start, 1 at its end, and more when it repeats.</summary>
    public float GetProgress(int layer = 0) => (float)_layers[layer].Progress;

    /// <summary>
    /// Returns the clip that plays in a layer, of a blend the one with the most weight; null for a state without a motion.
    /// </summary>
    public AnimationClip? GetClip(int layer = 0) => _layers[layer].Clip;

    /// <summary>Plays a state from its start, even if it is playing already.</summary>
    public void Play(string state, int layer = 0) => _layers[layer].Play(state, 0);

    /// <summary>Cross-fades to a state, unless it is playing already.</summary>
    public void CrossFade(string state, float seconds = 0.3f, int layer = 0)
    {
        if (GetState(layer) != state)
            _layers[layer].Play(state, seconds);
    }

    /// <summary>Clears all parameters and returns each layer to its first state, for a model that is reused.</summary>
    public void Rewind()
    {
        Array.Clear(_parameters);
        foreach (var layer in _layers)
            layer.Rewind();
        Advance(0);
    }

    /// <summary>
    /// Takes the transitions that are due, advances the clips and poses the nodes. With 0 seconds it only applies changes.
    /// </summary>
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
