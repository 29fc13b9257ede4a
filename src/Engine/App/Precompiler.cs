using System.Reflection;
using System.Runtime.CompilerServices;

namespace Quorvanel.Engine;

/// <summary>Compiles methods ahead of their first call, which would otherwise stall a frame.</summary>
public static class Precompiler
{
    private const BindingFlags OwnMembers =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>Compiles all methods of these classes, and of the classes nested in them, on another thread.</summary>
    public static Task Prepare(params Type[] classes) => Task.Run(() => Array.ForEach(classes, Compile));

    private static void Compile(Type type)
    {
        foreach (var method in type.GetMethods(OwnMembers).Concat<MethodBase>(type.GetConstructors(OwnMembers)))
        {
            if (!method.IsAbstract && !method.ContainsGenericParameters)
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
        // The compiler puts lambdas and iterators into nested types.
        Array.ForEach(type.GetNestedTypes(OwnMembers), Compile);
    }
}
