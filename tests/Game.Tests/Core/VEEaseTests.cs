/*
 * Runs the public curves of VEEase, found by reflection, through the same checks of their ends and
 * smoothness, and compares a few with known values.
 */
using System.Reflection;

namespace Quorvanel.Game.Tests;

public class VEEaseTests
{
    /// <summary>
    /// A new public static method is tested without being listed here. It needs a name without
    /// overloads and the parameters start, end and time, or the lookup or the delegate fails.
    /// </summary>
    public static TheoryData<string> Curves =>
        [.. typeof(VEEase).GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly).Select(m => m.Name)];

    [Theory]
    [MemberData(nameof(Curves))]
    public void EachCurveGoesFromStartToEndWithoutAJump(string name)
    {
        var curve = typeof(VEEase).GetMethod(name)!.CreateDelegate<Func<float, float, float, float>>();

        Assert.Equal((3, 3), (curve(3, 8, -0.1f), curve(3, 8, 0)));
        Assert.Equal((8, 8), (curve(3, 8, 1), curve(3, 8, 1.1f)));
        // The range is open below zero because curves such as BackIn first move backwards.
        for (var t = 0f; t < 1; t += 0.001f)
            Assert.InRange(curve(0, 1, t + 0.001f) - curve(0, 1, t), -0.05f, 0.05f);
    }

    [Theory]
    [InlineData(nameof(VEEase.QuadIn), 0.5f, 0.25f)]
    [InlineData(nameof(VEEase.QuadInOut), 0.25f, 0.125f)]
    [InlineData(nameof(VEEase.BackIn), 0.4f, -0.0993517f)]
    public void CurvesHaveTheirShape(string name, float t, float expected) =>
        Assert.Equal(expected, (float)typeof(VEEase).GetMethod(name)!.Invoke(null, [0f, 1f, t])!, 1e-4f);
}
