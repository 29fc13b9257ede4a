namespace Quorvanel;

/// <summary>What of the local player bumps into blocks, and how far above the usual height his eyes are.</summary>
/// <param name="ClimbsLikeTall">Although it is small, it steps up as high as a person.</param>
public readonly record struct BodySize(float Height, float Radius, float EyeOffset, bool ClimbsLikeTall = false)
{
    /// <summary>A pixel of a skin, in blocks.</summary>
    private const float Pixel = 0.0525f;

    private const float MinHeight = 0.45f, MinWidth = 0.4f, MinWidthRiding = 0.8f;

    public static readonly BodySize Usual = new(1.65f, 0.32f, EyeOffset: 0);
    public static readonly BodySize Disguise = new(0.98f, 0.32f, EyeOffset: -0.65f, ClimbsLikeTall: true);

    /// <summary>Of a block figure with the scales of its parts, on its mount if it has one.</summary>
    public static BodySize Of(NetworkMsgPlayerAppearancePlayer figure)
    {
        var scales = VEPlayerData.Profile.GetScalesAsArray(figure.scale) ?? [Vector3.One, Vector3.One, Vector3.One, Vector3.One];
        var (head, body, arms, legs) = (scales[0], scales[1], scales[2], scales[3]);
        var isRiding = !string.IsNullOrEmpty(figure.mobRiding);

        var height = MathF.Max(Pixel * (8 * head.Y + 12 * body.Y + (isRiding ? 0 : 12 * legs.Y)), MinHeight);
        height += ItemMobsManager.GetMeta(figure.mobRiding)?.asRidingSaddlePos.Y ?? 0;
        var shoulders = VEMath.IsZero(body.X) || VEMath.IsZero(arms.X) ? 0 : body.X + arms.X;
        var width = 8 * Pixel * MathF.Max(shoulders, MathF.Max(head.X, legs.X));
        width = MathF.Max(width, isRiding ? MinWidthRiding : MinWidth);
        return new BodySize(height, width / 2, height - Usual.Height);
    }
}
