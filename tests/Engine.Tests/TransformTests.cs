/*
 * Checks rotations, the placing of children under their parents, and how activity and destruction
 * pass down a branch of objects. The tests change transforms and objects directly, without a main
 * loop, so effects must show at once. The scene is static, so each test that makes objects clears
 * it first. Vectors are compared by AssertNear, since the angles bring rounding errors.
 */
using System.Numerics;

namespace Quorvanel.Engine.Tests;

public class TransformTests
{
    [Fact]
    public void AnglesTurnAboutZThenXThenY()
    {
        // A positive turn about y takes forward to the right, and one about x takes it down.
        AssertNear(Vector3.UnitX, Vector3.Transform(Vector3.UnitZ, Rotation.FromEuler(0, 90, 0)));
        AssertNear(-Vector3.UnitY, Vector3.Transform(Vector3.UnitZ, Rotation.FromEuler(90, 0, 0)));
        // The x axis is turned up by the rotation about z, then forward by that about x, then right by that about y.
        AssertNear(Vector3.UnitX, Vector3.Transform(Vector3.UnitX, Rotation.FromEuler(90, 90, 90)));
    }

    /// <summary>
    /// With x at 90 or 270, turns about y and z have the same axis and can't be told apart, so
    /// those cases have z = 0.
    /// </summary>
    [Theory]
    [InlineData(10, 200, 300)]
    [InlineData(350, 0, 0)]
    [InlineData(90, 45, 0)]
    [InlineData(270, 120, 0)]
    public void AnglesReadBackAsTheyWereSet(float x, float y, float z)
    {
        var angles = Rotation.ToEuler(Rotation.FromEuler(x, y, z));
        AssertNear(new Vector3(x, y, z), angles, 0.1f);
    }

    [Fact]
    public void ChildFollowsItsParentAndKeepsItsPlaceWhenAsked()
    {
        Scene.Clear();
        var parent = new GameObject("parent").Transform;
        var child = new GameObject("child", parent).Transform;
        child.LocalPosition = new Vector3(0, 0, 1);
        parent.LocalPosition = new Vector3(5, 0, 0);
        parent.LocalScale = new Vector3(2);
        // The child's (0, 0, 1) is doubled by the scale and then moved by 5 along x.
        AssertNear(new Vector3(5, 0, 2), child.Position);

        parent.LocalEuler = new Vector3(0, 90, 0);
        // The turn takes the scaled offset (0, 0, 2) to (2, 0, 0), and 5 + 2 = 7.
        AssertNear(new Vector3(7, 0, 0), child.Position);
        AssertNear(Vector3.UnitX, child.Forward);

        // To stay where it is without its parent, the child must take over the parent's turn and
        // scale, hence the scale of 2 below.
        child.SetParent(null, keepWorld: true);
        AssertNear(new Vector3(7, 0, 0), child.Position);
        AssertNear(new Vector3(2), child.LocalScale);
        child.SetParent(parent, keepWorld: true);
        AssertNear(new Vector3(0, 0, 1), child.LocalPosition);

        // A parent below its own child would make a loop in the tree.
        Assert.Throws<InvalidOperationException>(() => parent.SetParent(child));
        Scene.Clear();
    }

    [Fact]
    public void HooksRunWithTheWholeBranch()
    {
        Scene.Clear();
        var parent = new GameObject("parent");
        var child = new GameObject("child", parent.Transform).AddComponent<TestComponent>();
        parent.IsActive = false;
        // The child is already inactive through its parent, so this adds no second "disable", and
        // the parent's return in the next line adds no "enable".
        child.IsEnabled = false;
        parent.IsActive = true;
        child.IsEnabled = true;
        // Destroying the parent disables the child before it destroys it.
        parent.Destroy();

        Assert.Equal(["enable", "disable", "enable", "disable", "destroy"], child.Seen);
        Assert.True(child.IsDestroyed && child.GameObject.IsDestroyed);
        Assert.Empty(Scene.Roots);
    }

    [Fact]
    public void ADestroyedObjectCannotBeReactivated()
    {
        Scene.Clear();
        var parent = new GameObject("parent");
        var child = new GameObject("child", parent.Transform);
        parent.Destroy();
        // Moving a destroyed child out of its branch must not put it back among the roots.
        child.Transform.SetParent(null);

        Assert.False(child.IsActiveInHierarchy);
        Assert.Empty(Scene.Roots);
    }

    private static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 1e-4f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, $"expected {expected}, got {actual}");
}
