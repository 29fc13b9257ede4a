namespace Quorvanel;

/// <summary>A rectangle of a skin at its lowest resolution, from the lower left corner.</summary>
public readonly record struct SkinBlock(int X, int Y, int Width, int Height)
{
    /// <summary>The same rectangle in a skin that has <paramref name="ratio"/> times that resolution.</summary>
    public SkinBlock Scaled(int ratio) => new(X * ratio, Y * ratio, Width * ratio, Height * ratio);

    public bool Contains(int x, int y) => x >= X && x < X + Width && y >= Y && y < Y + Height;

    /// <summary>Its pixels in a skin that has <paramref name="ratio"/> times that resolution.</summary>
    public Color32[] Read(Texture skin, int ratio) => VETexture.GetPixelsWithRatio(skin, ratio, X, Y, Width, Height);

    public void Write(Texture skin, int ratio, ReadOnlySpan<Color32> colors) =>
        VETexture.SetPixelsWithRatio(skin, ratio, X, Y, Width, Height, colors);
}

/// <summary>Where the parts of the body lie in a square skin of a player.</summary>
public static class SkinLayout
{
    /// <summary>The side of a skin at its lowest resolution.</summary>
    public const int Size = 64;

    /// <summary>The end of the right hand's underside. A slim skin leaves it clear.</summary>
    public static readonly SkinBlock SlimMarker = new(50, 44, 2, 4);

    private static readonly string[] _parts =
        ["bipedHead", "bipedBody", "bipedRightArm", "bipedLeftArm", "bipedRightLeg", "bipedLeftLeg"];

    public static int RatioOf(Texture skin) => Math.Max(1, skin.Width / Size);

    /// <summary>The box of a part, or the one of its second layer.</summary>
    public static CreatureBox BoxOf(BodyPartEnum part, bool overlay = false, bool slim = false)
    {
        var shape = slim ? PlayerShapes.Slim : PlayerShapes.Wide;
        return overlay && part == BodyPartEnum.Head
            ? shape["bipedHeadwear"].Boxes[0]
            : shape[_parts[(int)part]].Boxes[overlay ? 1 : 0];
    }

    /// <summary>All six faces of a box.</summary>
    public static SkinBlock BlockOf(CreatureBox box) =>
        new(box.Net.U, Size - box.Net.V - box.Height - box.Depth, 2 * (box.Width + box.Depth), box.Height + box.Depth);

    /// <summary>One face of a box. That of the figure's front is <see cref="VEBoxSide.Back"/>.</summary>
    public static SkinBlock FaceOf(CreatureBox box, VEBoxSide side, bool mirror = false)
    {
        var block = BlockOf(box);
        var (x, y, width, height) = new UnfoldedBox(box.Width, box.Height, box.Depth).PlaceOf(side, mirror);
        return new SkinBlock(block.X + x, block.Y + y, width, height);
    }
}
