namespace Quorvanel;

/// <summary>Creates flat images from parts of skins, in the skin's own resolution.</summary>
internal static class SkinPortraits
{
    private const int HeadSize = 8;
    private const int IconSize = 16;
    private const int FigureSize = 32;

    public static Texture Bust(Texture skin)
    {
        var figure = WholeFigure(PanelCraftSkinUtils.ConvertLegencySkin(skin));
        var ratio = SkinLayout.RatioOf(skin);
        var bust = new SkinBlock((FigureSize - IconSize) / 2, FigureSize - IconSize, IconSize, IconSize);
        return new Texture(IconSize * ratio, IconSize * ratio, bust.Read(figure, ratio));
    }

    /// <summary>Creates an image of the whole figure from the front. It is transparent for a skin that is not square.</summary>
    public static Texture WholeFigure(Texture skin)
    {
        var ratio = SkinLayout.RatioOf(skin);
        var figure = VETexture.CreateTexture(FigureSize * ratio, FigureSize * ratio);
        if (skin.Width != skin.Height)
            return figure;
        var slim = ItemSkin.IsSlimPlayerSkin(skin);
        Show(BodyPartEnum.Head, 12, 24);
        Show(BodyPartEnum.Body, 12, 12);
        Show(BodyPartEnum.RightArm, slim ? 9 : 8, 12);
        Show(BodyPartEnum.LeftArm, 20, 12);
        Show(BodyPartEnum.RightLeg, 12, 0);
        Show(BodyPartEnum.LeftLeg, 16, 0);
        return figure;

        void Show(BodyPartEnum part, int x, int y)
        {
            var front = SkinLayout.FaceOf(SkinLayout.BoxOf(part, overlay: false, slim), VEBoxSide.Back);
            (front with { X = x, Y = y }).Write(figure, ratio, BothLayers(skin, part, VEBoxSide.Back));
        }
    }

    /// <summary>Creates an image of one side of the head, including the second layer.</summary>
    public static Texture Head(Texture skin, VEBoxSide side)
    {
        var size = HeadSize * SkinLayout.RatioOf(skin);
        return new Texture(size, size, BothLayers(PanelCraftSkinUtils.ConvertLegencySkin(skin), BodyPartEnum.Head, side));
    }

    public static Texture Cape(Texture skin)
    {
        var ratio = Math.Max(1, skin.Width / PlayerShapes.Cape.SkinWidth);
        var outside = new SkinBlock(1, 0, 10, 16);
        var icon = VETexture.CreateTexture(IconSize * ratio, IconSize * ratio);
        (outside with { X = 3 }).Write(icon, ratio, outside.Read(skin, ratio));
        return icon;
    }

    private static Color32[] BothLayers(Texture skin, BodyPartEnum part, VEBoxSide side)
    {
        var ratio = SkinLayout.RatioOf(skin);
        var slim = ItemSkin.IsSlimPlayerSkin(skin);
        var first = SkinLayout.FaceOf(SkinLayout.BoxOf(part, overlay: false, slim), side).Read(skin, ratio);
        var second = SkinLayout.FaceOf(SkinLayout.BoxOf(part, overlay: true, slim), side).Read(skin, ratio);
        // As on the figure, the first layer has no holes.
        return [.. first.Zip(second, (below, above) => above.A > 0 ? above : below with { A = byte.MaxValue })];
    }
}
