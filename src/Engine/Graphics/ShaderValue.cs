using System.Collections.Concurrent;

namespace Quorvanel.Engine;

/// <summary>The name of a number or picture that shaders take from materials. Look it up once and keep it.</summary>
public readonly record struct ShaderValue
{
    private static readonly ConcurrentDictionary<string, int> _numbers = [];
    private static readonly ConcurrentDictionary<int, string> _names = [];

    public ShaderValue(string name)
    {
        Number = _numbers.GetOrAdd(name, _ => _numbers.Count + 1);
        _names[Number] = name;
    }

    internal int Number { get; }

    public string Name => _names[Number];

    public static implicit operator ShaderValue(string name) => new(name);
}
