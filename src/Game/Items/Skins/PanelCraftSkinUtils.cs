namespace Quorvanel;

/// <summary>Creates and converts skins of players.</summary>
public static class PanelCraftSkinUtils
{
    private static readonly VEBoxSide[] _sides = Enum.GetValues<VEBoxSide>();

    /// <summary>Creates a white skin with wide arms and no second layer.</summary>
    public static Texture CreateBlankSkin()
    {
        var skin = VETexture.CreateTexture(SkinLayout.Size, SkinLayout.Size);
        foreach (var part in Enum.GetValues<BodyPartEnum>())
            FillBodyPart(skin, part, Color32.White);
        skin.Apply();
        return skin;
    }

    /// <summary>Paints all sides of a part's first layer. The caller uploads the change.</summary>
    public static void FillBodyPart(Texture skin, BodyPartEnum part, Color32 color)
    {
        if (!Enum.IsDefined(part))
            return;
        foreach (var side in _sides)
            Fill(skin, SkinLayout.FaceOf(SkinLayout.BoxOf(part), side), color);
    }

    /// <summary>Marks a skin as one with arms of three pixels, or of four.</summary>
    public static void ChangeSkinSlim(Texture skin, bool slim)
    {
        if (skin.Width == skin.Height && skin.Width >= SkinLayout.Size)
            Fill(skin, SkinLayout.SlimMarker, slim ? default : Color32.White);
        skin.Apply();
    }

    /// <summary>Doubles the resolution of a skin.</summary>
    public static void ChangeSkinHD(Texture skin) => Resize(skin, skin.Width * 2, skin.Height * 2);

    /// <summary>Halves the resolution. Of four pixels, the lower left one is kept.</summary>
    public static void ChangeSkinNonHD(Texture skin) => Resize(skin, skin.Width / 2, skin.Height / 2);

    /// <summary>Converts one of the player's skins to the square format, and saves the file.</summary>
    public static ItemSkinCustomized ConvertLegencySkin(ItemSkinCustomized itemSkin)
    {
        var square = ConvertLegencySkin(itemSkin.skin);
        if (square == itemSkin.skin)
            return itemSkin;
        itemSkin.skin.Replace(square.Width, square.Height, square.Pixels.ToArray());
        itemSkin.SaveSkinToDisk();
        return itemSkin;
    }

    /// <summary>
    /// Converts a skin of the old format, with half the height, to the square format. Any other image is returned unchanged.
    /// </summary>
    public static Texture ConvertLegencySkin(Texture skin)
    {
        if (skin.Width != 2 * skin.Height || skin.Width % SkinLayout.Size != 0)
            return skin;
        // The old format is the upper half of the square one.
        var square = VETexture.CreateTexture(skin.Width, skin.Width);
        square.Name = skin.Name;
        square.WriteBlock(0, skin.Height, skin.Width, skin.Height, skin.Pixels);
        CopyMirrored(square, SkinLayout.BoxOf(BodyPartEnum.RightArm), SkinLayout.BoxOf(BodyPartEnum.LeftArm));
        CopyMirrored(square, SkinLayout.BoxOf(BodyPartEnum.RightLeg), SkinLayout.BoxOf(BodyPartEnum.LeftLeg));
        square.Apply();
        return square;
    }

    /// <summary>Paints a limb as the mirror image of the opposite one. The caller uploads the change.</summary>
    public static void CopyMirrored(Texture skin, CreatureBox from, CreatureBox to)
    {
        var ratio = SkinLayout.RatioOf(skin);
        foreach (var side in _sides)
        {
            var face = SkinLayout.FaceOf(from, side, mirror: true);
            var pixels = face.Read(skin, ratio);
            for (var first = 0; first < pixels.Length; first += face.Width * ratio)
                Array.Reverse(pixels, first, face.Width * ratio);
            SkinLayout.FaceOf(to, side).Write(skin, ratio, pixels);
        }
    }

    private static void Fill(Texture skin, SkinBlock block, Color32 color)
    {
        var ratio = SkinLayout.RatioOf(skin);
        block.Write(skin, ratio, [.. Enumerable.Repeat(color, block.Width * block.Height * ratio * ratio)]);
    }

    private static void Resize(Texture skin, int width, int height)
    {
        var pixels = new Color32[width * height];
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
                pixels[y * width + x] = skin[x * skin.Width / width, y * skin.Height / height];
        }
        skin.Replace(width, height, pixels);
    }
}
