using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// Builds the player's hands around a gun, in the pixels of the gun's drawing: x is right, y up and z forward. They have the
/// texture of the right arm in the player's skin, whose lowest texels are the hand.
/// </summary>
internal sealed class HandModel
{
    private const float SkinSide = 64;

    /// <summary>The length of the forearm. It is so long that its end never becomes visible.</summary>
    private const float ForearmLength = 46;

    /// <summary>Parts of the skin in texels from its upper left corner.</summary>
    private static readonly Patch _palm = new(44, 30, 4, 2), _finger = new(45, 30.5f, 2, 1), _knuckle = new(48, 30, 4, 2);

    private readonly List<(Vector3 Corner, Vector3 Normal, Vector2 Uv, float Shade)> _vertices = [];

    private readonly record struct Patch(float X, float Y, float Width, float Height);

    /// <summary>Returns the right hand around a grip through the origin.</summary>
    /// <param name="lean">The degrees by which the top of the grip leans forward.</param>
    /// <param name="hasTrigger">Whether the index finger lies along the gun.</param>
    public static Model3D AroundGrip(float lean, bool hasTrigger)
    {
        var hand = new HandModel();
        var place = Matrix4x4.CreateRotationX(float.DegreesToRadians(lean));
        hand.Box(_palm, new(2.4f, -5.4f, -4.4f), new(4.6f, 3, 3.4f), place);
        hand.Box(_palm, new(-2.2f, -3.8f, -5.8f), new(0.9f, 2.9f, -3.6f), place);
        hand.Box(_palm, new(0.9f, -4.6f, -5.4f), new(4, 2.2f, -3.4f), place, 0.96f);
        foreach (var finger in (ReadOnlySpan<float>)[-5.5f, -2.7f, 0.1f])
        {
            hand.Box(_finger, new(-3.4f, finger, 2.9f), new(4.8f, finger + 2.6f, 5.3f), place);
            hand.Box(_knuckle, new(-4.9f, finger + 0.1f, -1.6f), new(-2.6f, finger + 2.5f, 4.6f), place, 0.95f);
        }
        if (hasTrigger)
            hand.Box(_finger, new(2.7f, 2.7f, -1), new(4.9f, 5, 6.2f), Matrix4x4.Identity);
        hand.Box(_knuckle, new(-4.8f, 2.9f, -4.8f), new(-2.6f, 5.1f, 3.4f), place);
        hand.Box(_palm, new(-4.2f, 0.4f, -5.6f), new(-2.2f, 3.4f, -1.4f), place, 0.97f);
        return hand.Build();
    }

    /// <summary>
    /// Returns a hand below an object that rests on the origin, with the thumb on one side and the fingers on the other.
    /// </summary>
    public static Model3D FromBelow(bool isLeft)
    {
        var hand = new HandModel();
        var place = Matrix4x4.CreateScale(isLeft ? 1 : -1, 1, 1);
        hand.Box(_palm, new(-4, -3, -4.6f), new(4.2f, -0.1f, 5), place);
        for (var finger = 0; finger < 4; finger++)
        {
            var back = -4.4f + finger * 2.4f;
            hand.Box(_finger, new(3.4f, -2.8f, back), new(5.6f, 3.2f - 0.3f * finger, back + 2.2f), place,
                finger % 2 == 0 ? 1 : 0.95f);
        }
        hand.Box(_knuckle, new(-5.4f, -2.6f, -2.6f), new(-3.2f, 3, 0.4f), place);
        return hand.Build();
    }

    /// <summary>
    /// Returns the forearm: the wrist, which begins in the hand at the origin, and the sleeve on its way to the elbow along
    /// +z.
    /// </summary>
    public static Model3D Forearm()
    {
        const float Wrist = 2.9f, Sleeve = 3.9f, WristLength = 1.4f;
        var arm = new HandModel();
        arm.Box(new(44, 29, 4, 1), new(-Wrist, -Wrist, -1.5f), new(Wrist, Wrist, WristLength), Matrix4x4.Identity);
        arm.Sleeved(new(-Sleeve, -Sleeve, WristLength), new(Sleeve, Sleeve, ForearmLength));
        return arm.Build();
    }

    /// <summary>Adds a box that shows the four sides of the arm, with the cuff at its near end.</summary>
    private void Sleeved(Vector3 min, Vector3 max)
    {
        (VEBoxSide Side, float Column)[] sides =
            [(VEBoxSide.Right, 40), (VEBoxSide.Top, 44), (VEBoxSide.Left, 48), (VEBoxSide.Bottom, 52)];
        foreach (var (side, column) in sides)
        {
            var quad = BoxQuad.Of(min, max, side);
            foreach (var corner in (ReadOnlySpan<Vector3>)[quad.LowerLeft, quad.UpperLeft, quad.UpperRight, quad.LowerRight])
            {
                var across = side is VEBoxSide.Right or VEBoxSide.Left
                    ? (corner.Y - min.Y) / (max.Y - min.Y)
                    : (corner.X - min.X) / (max.X - min.X);
                var texel = new Vector2(column + 4 * across, corner.Z == min.Z ? 29 : 21);
                Add(corner, BoxQuad.NormalOf(side), texel, Matrix4x4.Identity, 1);
            }
        }
        Face(new(44, 28, 4, 1), BoxQuad.Of(min, max, VEBoxSide.Back), BoxQuad.NormalOf(VEBoxSide.Back), Matrix4x4.Identity, 1);
    }

    private void Box(Patch patch, Vector3 min, Vector3 max, Matrix4x4 place, float shade = 1)
    {
        foreach (var side in Enum.GetValues<VEBoxSide>())
            Face(patch, BoxQuad.Of(min, max, side), BoxQuad.NormalOf(side), place, shade);
    }

    private void Face(Patch patch, BoxQuad quad, Vector3 normal, Matrix4x4 place, float shade)
    {
        var (left, right, top, bottom) = (patch.X, patch.X + patch.Width, patch.Y, patch.Y + patch.Height);
        (Vector3 Corner, Vector2 Texel)[] corners =
        [
            (quad.LowerLeft, new(left, bottom)), (quad.UpperLeft, new(left, top)), (quad.UpperRight, new(right, top)),
            (quad.LowerRight, new(right, bottom)),
        ];
        // A mirrored side has its corners in the opposite order.
        if (place.GetDeterminant() < 0)
            (corners[1], corners[3]) = (corners[3], corners[1]);
        foreach (var (corner, texel) in corners)
            Add(corner, normal, texel, place, shade);
    }

    private void Add(Vector3 corner, Vector3 normal, Vector2 texel, Matrix4x4 place, float shade) => _vertices.Add((
        Vector3.Transform(corner, place), Vector3.TransformNormal(normal, place),
        new Vector2(texel.X, SkinSide - texel.Y) / SkinSide, shade));

    private Model3D Build() => new()
    {
        vertices = [.. _vertices.Select(vertex => vertex.Corner * GunGenerator.PixelSize)],
        normals = [.. _vertices.Select(vertex => vertex.Normal)],
        uvs = [.. _vertices.Select(vertex => vertex.Uv)],
        colors = [.. _vertices.Select(vertex => new Vector4(new Vector3(vertex.Shade), 1))],
        textures = [new Model3DTexture { indices = [.. Enumerable.Range(0, _vertices.Count)] }],
    };
}
