namespace Quorvanel;

/// <summary>The size of the local player's body for collisions, and the offset of the eyes from their usual height.</summary>
/// <param name="ClimbsLikeTall">Whether the body can step up as high as a person, although it is small.</param>
public readonly record struct BodySize(float Height, float Radius, float EyeOffset, bool ClimbsLikeTall = false)
{
    private const float MinHeight = 0.45f, MinWidth = 0.4f, MinWidthRiding = 0.8f;

    public static readonly BodySize Usual = new(1.65f, 0.32f, EyeOffset: 0);
    public static readonly BodySize Disguise = new(0.98f, 0.32f, EyeOffset: -0.65f, ClimbsLikeTall: true);

    /// <summary>Returns the size of a block figure with its scales, and with its mount if it has one.</summary>
    public static BodySize Of(NetworkMsgPlayerAppearancePlayer figure)
    {
        var scales = VEPlayerData.Profile.GetScalesAsArray(figure.scale) ?? [Vector3.One, Vector3.One, Vector3.One, Vector3.One];
        var (head, body, arms, legs) = (scales[0], scales[1], scales[2], scales[3]);
        var isRiding = !string.IsNullOrEmpty(figure.mobRiding);

        var height = MathF.Max(MobBase.PixelSize * (8 * head.Y + 12 * body.Y + (isRiding ? 0 : 12 * legs.Y)), MinHeight);
        height += ItemMobsManager.GetMeta(figure.mobRiding)?.asRidingSaddlePos.Y ?? 0;
        var shoulders = VEMath.IsZero(body.X) || VEMath.IsZero(arms.X) ? 0 : body.X + arms.X;
        var width = 8 * MobBase.PixelSize * MathF.Max(shoulders, MathF.Max(head.X, legs.X));
        width = MathF.Max(width, isRiding ? MinWidthRiding : MinWidth);
        return new BodySize(height, width / 2, height - Usual.Height);
    }
}
