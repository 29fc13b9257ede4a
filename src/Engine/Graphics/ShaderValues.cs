/*
 * Keeps pairs of name and value in an array without duplicate names, which setting and reading
 * search from the start.
 */
using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>Named numbers for a shader. They are few, so a short list is faster than a dictionary.</summary>
public sealed class ShaderValues
{
    private (ShaderValue Name, Vector4 Value)[] _values = [];

    public void Set(ShaderValue name, float value) => Set(name, new Vector4(value, 0, 0, 0));

    public void Set(ShaderValue name, Vector4 value)
    {
        for (var i = 0; i < _values.Length; i++)
        {
            if (_values[i].Name != name)
                continue;
            _values[i].Value = value;
            return;
        }
        // A new name costs a copy of the whole array; a known one is overwritten in place above.
        _values = [.. _values, (name, value)];
    }

    public bool TryGet(ShaderValue name, out Vector4 value)
    {
        foreach (ref readonly var known in _values.AsSpan())
        {
            if (known.Name != name)
                continue;
            value = known.Value;
            return true;
        }
        value = default;
        return false;
    }

    public void Clear() => _values = [];

    /// <summary>
    /// The copy is needed because Set writes into the array, which would otherwise change both
    /// objects.
    /// </summary>
    internal void CopyFrom(ShaderValues other) => _values = [.. other._values];
}
