using System.Reflection;
using System.Runtime.CompilerServices;

namespace Quorvanel.Engine;

/// <summary>Compiles code before it is needed. Otherwise each method is compiled at its first call, which stalls the frame.</summary>
public static class Precompiler
{
    private const BindingFlags OwnMembers =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>Compiles all code of these classes, and of those within them, on another thread.</summary>
    public static Task Prepare(params Type[] classes) => Task.Run(() => Array.ForEach(classes, Compile));

    private static void Compile(Type type)
    {
        foreach (var method in type.GetMethods(OwnMembers).Concat<MethodBase>(type.GetConstructors(OwnMembers)))
        {
            if (!method.IsAbstract && !method.ContainsGenericParameters)
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
        // The compiler puts lambdas and iterators there.
        Array.ForEach(type.GetNestedTypes(OwnMembers), Compile);
    }
}
