using System.Reflection;
using System.Runtime.CompilerServices;

namespace Quorvanel.Engine;

/// <summary>Compiles code before it is needed. Otherwise each method is compiled at its first call, which stalls the frame.</summary>
public static class Precompiler
{
    private const BindingFlags OwnMethods =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>Compiles all methods of these classes on another thread.</summary>
    public static Task Prepare(params Type[] classes) => Task.Run(() =>
    {
        foreach (var method in classes.SelectMany(type => type.GetMethods(OwnMethods)))
        {
            if (!method.IsAbstract && !method.ContainsGenericParameters)
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
    });
}
