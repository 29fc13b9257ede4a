using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// The hands of a player around a gun, in the pixels of the gun's drawing: x is right, y up and z forward. They wear the right arm
/// of the player's skin, which the lowest texels of show the hand.
/// </summary>
internal sealed class HandModel
{
    private const float SkinSide = 64;

    /// <summary>How long the forearm is. Its end must never come into view.</summary>
    private const float ForearmLength = 46;

    /// <summary>Parts of the skin in texels from its upper left corner.</summary>
    private static readonly Patch _palm = new(44, 30, 4, 2), _finger = new(45, 30.5f, 2, 1), _knuckle = new(48, 30, 4, 2);

    private readonly List<(Vector3 Corner, Vector3 Normal, Vector2 Uv, float Shade)> _vertices = [];

    private readonly record struct Patch(float X, float Y, float Width, float Height);

    /// <summary>The right hand around an upright grip through the origin, with a finger on the trigger.</summary>
    public static Model3D AroundGrip()
    {
        var hand = new HandModel();
        var rake = Matrix4x4.CreateRotationX(float.DegreesToRadians(14));
        hand.Box(_palm, new(2.4f, -5.6f, -4.6f), new(4.8f, 3.4f, 3.4f), rake);
        hand.Box(_palm, new(-2.6f, -5.4f, -6.6f), new(4.2f, 3.2f, -3.6f), rake);
        foreach (var finger in (ReadOnlySpan<float>)[-5.5f, -2.7f, 0.1f])
        {
            hand.Box(_finger, new(-3.4f, finger, 2.9f), new(4.6f, finger + 2.6f, 5.3f), rake);
            hand.Box(_knuckle, new(-4.9f, finger + 0.1f, -1.6f), new(-2.6f, finger + 2.5f, 4.6f), rake, 0.95f);
        }
        hand.Box(_finger, new(2.7f, 2.7f, -1), new(4.9f, 5, 6.2f), Matrix4x4.Identity);
        hand.Box(_knuckle, new(-4.9f, 3, -5.6f), new(-2.7f, 5.2f, 3.4f), Matrix4x4.Identity);
        hand.Forearm(wrist: new(1.4f, -1.4f, -5), elbow: new(0.34f, -0.5f, -1));
        return hand.Build();
    }

    /// <summary>The left hand below a fore-end that rests on the origin, fingers up on its right side.</summary>
    public static Model3D BelowForeEnd()
    {
        var hand = new HandModel();
        hand.Box(_palm, new(-4, -3, -4.6f), new(4.2f, -0.1f, 5), Matrix4x4.Identity);
        for (var finger = 0; finger < 4; finger++)
        {
            var back = -4.4f + finger * 2.4f;
            hand.Box(_finger, new(3.4f, -2.8f, back), new(5.6f, 3.2f - 0.3f * finger, back + 2.2f), Matrix4x4.Identity,
                finger % 2 == 0 ? 1 : 0.95f);
        }
        hand.Box(_knuckle, new(-5.4f, -2.6f, -2.6f), new(-3.2f, 3, 0.4f), Matrix4x4.Identity);
        hand.Forearm(wrist: new(-0.6f, -2.6f, -3.4f), elbow: new(-0.5f, -0.62f, -1));
        return hand.Build();
    }

    /// <summary>A wrist that leaves the hand, and the sleeve on its way to the elbow.</summary>
    private void Forearm(Vector3 wrist, Vector3 elbow)
    {
        const float Wrist = 3.1f, Sleeve = 4.1f, WristLength = 5;
        var back = Vector3.Normalize(elbow);
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, -back));
        var up = Vector3.Cross(-back, right);
        var place = new Matrix4x4(
            right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, -back.X, -back.Y, -back.Z, 0, wrist.X, wrist.Y, wrist.Z, 1);
        Box(new(44, 29, 4, 1), new(-Wrist, -Wrist, -WristLength), new(Wrist, Wrist, 1.5f), place);
        Sleeved(new(-Sleeve, -Sleeve, -ForearmLength), new(Sleeve, Sleeve, -WristLength), place);
    }

    /// <summary>A box that shows the four sides of the arm, the cuff in front.</summary>
    private void Sleeved(Vector3 min, Vector3 max, Matrix4x4 place)
    {
        (VEBoxSide Side, float Column)[] sides =
            [(VEBoxSide.Right, 40), (VEBoxSide.Top, 44), (VEBoxSide.Left, 48), (VEBoxSide.Bottom, 52)];
        foreach (var (side, column) in sides)
        {
            var quad = BoxQuad.Of(min, max, side);
            ReadOnlySpan<Vector3> corners = [quad.LowerLeft, quad.UpperLeft, quad.UpperRight, quad.LowerRight];
            foreach (var corner in corners)
            {
                var across = side is VEBoxSide.Right or VEBoxSide.Left
                    ? (corner.Y - min.Y) / (max.Y - min.Y)
                    : (corner.X - min.X) / (max.X - min.X);
                Add(corner, BoxQuad.NormalOf(side), new(column + 4 * across, corner.Z == max.Z ? 29 : 21), place, 1);
            }
        }
        Face(new(44, 28, 4, 1), BoxQuad.Of(min, max, VEBoxSide.Front), BoxQuad.NormalOf(VEBoxSide.Front), place, 1);
    }

    private void Box(Patch patch, Vector3 min, Vector3 max, Matrix4x4 place, float shade = 1)
    {
        foreach (var side in Enum.GetValues<VEBoxSide>())
            Face(patch, BoxQuad.Of(min, max, side), BoxQuad.NormalOf(side), place, shade);
    }

    private void Face(Patch patch, BoxQuad quad, Vector3 normal, Matrix4x4 place, float shade)
    {
        var (left, right) = (patch.X, patch.X + patch.Width);
        Add(quad.LowerLeft, normal, new(left, patch.Y + patch.Height), place, shade);
        Add(quad.UpperLeft, normal, new(left, patch.Y), place, shade);
        Add(quad.UpperRight, normal, new(right, patch.Y), place, shade);
        Add(quad.LowerRight, normal, new(right, patch.Y + patch.Height), place, shade);
    }

    private void Add(Vector3 corner, Vector3 normal, Vector2 texel, Matrix4x4 place, float shade) => _vertices.Add((
        Vector3.Transform(corner, place), Vector3.TransformNormal(normal, place),
        new Vector2(texel.X, SkinSide - texel.Y) / SkinSide, shade));

    private Model3D Build() => new()
    {
        vertices = [.. _vertices.Select(vertex => vertex.Corner * GunMaker.PixelSize)],
        normals = [.. _vertices.Select(vertex => vertex.Normal)],
        uvs = [.. _vertices.Select(vertex => vertex.Uv)],
        colors = [.. _vertices.Select(vertex => new Vector4(new Vector3(vertex.Shade), 1))],
        textures = [new Model3DTexture { indices = [.. Enumerable.Range(0, _vertices.Count)] }],
    };
}
