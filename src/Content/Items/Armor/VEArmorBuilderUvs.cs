using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// The net of one box of armour in its texture, in texels from the lower left. The lower band reads right side, front, left
/// side, back; top and bottom stand above the front and the left side.
/// </summary>
internal readonly record struct VEArmorBuilderUvs(int X, int Y, int Width, int Height, int Depth)
{
    /// <summary>The size of the coarsest texture. Finer ones are whole multiples of it.</summary>
    public const int TextureWidth = 128, TextureHeight = 32;

    public static readonly VEArmorBuilderUvs
        Head = new(0, 16, 8, 8, 8),
        HeadOverlay = Head with { X = 32 },
        Body = new(16, 0, 8, 12, 4),
        BodyOverlay = Body with { X = 80 },
        Arm = new(40, 0, 4, 12, 4),
        ArmOverlay = Arm with { X = 112 },
        Leg = Arm with { X = 64 },
        Boot = Arm with { X = 0 },
        BootOverlay = Arm with { X = 96, Y = 16 };

    public Vector3 Size => new(Width, Height, Depth);

    public VEArmorBuilderUvs Scaled(int scale) => new(X * scale, Y * scale, Width * scale, Height * scale, Depth * scale);

    public VEArmorBuilderUvsFace FaceOf(VEBoxSide side) => side switch
    {
        VEBoxSide.Right => new(X, Y, Depth, Height, Vector3.UnitZ, Vector3.UnitY),
        VEBoxSide.Front => new(X + Depth, Y, Width, Height, -Vector3.UnitX, Vector3.UnitY),
        VEBoxSide.Left => new(X + Depth + Width, Y, Depth, Height, -Vector3.UnitZ, Vector3.UnitY),
        VEBoxSide.Back => new(X + 2 * Depth + Width, Y, Width, Height, Vector3.UnitX, Vector3.UnitY),
        VEBoxSide.Top => new(X + Depth, Y + Height, Width, Depth, -Vector3.UnitX, -Vector3.UnitZ),
        _ => new(X + Depth + Width, Y + Height, Width, Depth, -Vector3.UnitX, -Vector3.UnitZ),
    };
}

/// <summary>The rectangle of one side of a box in the texture, in texels.</summary>
/// <param name="U">The direction on the box in which the columns of the rectangle follow each other.</param>
/// <param name="V">The direction on the box in which the rows of the rectangle follow each other.</param>
internal readonly record struct VEArmorBuilderUvsFace(int X, int Y, int Width, int Height, Vector3 U, Vector3 V)
{
    /// <summary>
    /// Returns the texel that covers a position on the box, which is measured in texels from the box's middle.
    /// </summary>
    public (int X, int Y) TexelAt(Vector3 place) =>
        (X + (int)(Vector3.Dot(place, U) + Width / 2f), Y + (int)(Vector3.Dot(place, V) + Height / 2f));
}
