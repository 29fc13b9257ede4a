namespace Quorvanel;

/// <summary>A rectangle of a skin in its lowest resolution, from the lower left corner.</summary>
public readonly record struct SkinBlock(int X, int Y, int Width, int Height)
{
    /// <summary>Returns the rectangle for a skin with <paramref name="ratio"/> times the resolution.</summary>
    public SkinBlock Scaled(int ratio) => new(X * ratio, Y * ratio, Width * ratio, Height * ratio);

    public bool Contains(int x, int y) => x >= X && x < X + Width && y >= Y && y < Y + Height;

    /// <summary>Reads the pixels of the rectangle from a skin with <paramref name="ratio"/> times the resolution.</summary>
    public Color32[] Read(Texture skin, int ratio) => VETexture.GetPixelsWithRatio(skin, ratio, X, Y, Width, Height);

    public void Write(Texture skin, int ratio, ReadOnlySpan<Color32> colors) =>
        VETexture.SetPixelsWithRatio(skin, ratio, X, Y, Width, Height, colors);
}

/// <summary>The positions of the body's parts in a square player's skin.</summary>
public static class SkinLayout
{
    /// <summary>The width and height of a skin in its lowest resolution.</summary>
    public const int Size = 64;

    /// <summary>A part of the right hand's underside, which is transparent in skins with slim arms.</summary>
    public static readonly SkinBlock SlimMarker = new(50, 44, 2, 4);

    private static readonly string[] _parts =
        ["bipedHead", "bipedBody", "bipedRightArm", "bipedLeftArm", "bipedRightLeg", "bipedLeftLeg"];

    public static int RatioOf(Texture skin) => Math.Max(1, skin.Width / Size);

    /// <summary>Returns the box of a part, or of its second layer.</summary>
    public static CreatureBox BoxOf(BodyPartEnum part, bool overlay = false, bool slim = false)
    {
        var shape = slim ? PlayerShapes.Slim : PlayerShapes.Wide;
        return overlay && part == BodyPartEnum.Head
            ? shape["bipedHeadwear"].Boxes[0]
            : shape[_parts[(int)part]].Boxes[overlay ? 1 : 0];
    }

    /// <summary>Returns the rectangle that contains all six sides of a box.</summary>
    public static SkinBlock BlockOf(CreatureBox box) =>
        new(box.Net.U, Size - box.Net.V - box.Height - box.Depth, 2 * (box.Width + box.Depth), box.Height + box.Depth);

    /// <summary>Returns the rectangle of one side of a box. The front of the figure is <see cref="VEBoxSide.Back"/>.</summary>
    public static SkinBlock FaceOf(CreatureBox box, VEBoxSide side, bool mirror = false)
    {
        var block = BlockOf(box);
        var (x, y, width, height) = new UnfoldedBox(box.Width, box.Height, box.Depth).PlaceOf(side, mirror);
        return new SkinBlock(block.X + x, block.Y + y, width, height);
    }
}
