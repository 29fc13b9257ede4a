using System.Collections.Concurrent;

namespace Quorvanel.Engine;

/// <summary>The name of a shader's number or texture, in a form that is fast to look up. Create it once and keep it.</summary>
public readonly record struct ShaderValue
{
    private static readonly ConcurrentDictionary<string, int> _numbers = [];
    private static int _count;

    public ShaderValue(string name) => Number = _numbers.GetOrAdd(name, _ => Interlocked.Increment(ref _count));

    internal int Number { get; }

    public static implicit operator ShaderValue(string name) => new(name);
}
