namespace VoxelEngine;

/// <summary>Renders objects to images with a transparent background.</summary>
internal static class Cutout
{
    /// <summary>Renders what a camera sees, transparent where it sees nothing.</summary>
    public static Texture Take(Camera camera, int width, int height)
    {
        var target = new RenderTexture(width, height);
        var usual = (camera.Target, camera.Viewport, camera.Clear, camera.Background);
        camera.Target = target;
        camera.Viewport = Rect.One;
        camera.Clear = Clear.Color;
        var image = new Texture(width, height, WithoutBackground(DrawOn(Color.Black), DrawOn(Color.White)));
        (camera.Target, camera.Viewport, camera.Clear, camera.Background) = usual;
        target.Destroy();
        return image;

        Color32[] DrawOn(Color color)
        {
            camera.Background = color;
            camera.Render();
            target.Read();
            return target.Pixels.ToArray();
        }
    }

    /// <summary>Crops an image to its visible content, and scales that. An empty image becomes a small white square.</summary>
    /// <param name="image">The image to crop. It is not changed.</param>
    /// <param name="dimension">The length of the result's longer side, in pixels.</param>
    /// <param name="isSquare">Whether the shorter side is filled up with transparent margins.</param>
    /// <param name="enlarges">Whether content that is smaller than the dimension is scaled up to it.</param>
    public static Texture Trim(Texture image, int dimension, bool isSquare, bool enlarges)
    {
        if (Crop(image) is not { } content)
            return VETexture.CreateTexture(4, 4, Color.White);
        var side = Math.Max(content.Width, content.Height);
        if (isSquare)
        {
            var square = VETexture.CreateTexture(side, side);
            square.WriteBlock((side - content.Width) / 2, (side - content.Height) / 2, content.Width, content.Height,
                content.Pixels);
            content = square;
        }
        if (side == dimension || side < dimension && !enlarges)
            return content;
        return TextureUtility.Scale(content, Scaled(content.Width), Scaled(content.Height))!;

        int Scaled(int length) => (length * dimension + side - 1) / side;
    }

    /// <summary>
    /// Calculates the opacity of each pixel from the same image on black and on white: the more transparent
    /// it is, the more they differ.
    /// </summary>
    private static Color32[] WithoutBackground(Color32[] onBlack, Color32[] onWhite)
    {
        var pixels = new Color32[onBlack.Length];
        for (var i = 0; i < pixels.Length; i++)
        {
            Color black = onBlack[i];
            var alpha = 1 - (onWhite[i].R - onBlack[i].R) / 255f;
            if (alpha > 0)
                pixels[i] = new Color(black.R / alpha, black.G / alpha, black.B / alpha, alpha);
        }
        return pixels;
    }

    private static Texture? Crop(Texture image)
    {
        var visible = Bounds.Empty;
        for (var i = 0; i < image.Pixels.Length; i++)
        {
            if (image.Pixels[i].A > 0)
                visible = visible.Union(new Vector3(i % image.Width, i / image.Width, 0));
        }
        return visible.IsEmpty
            ? null
            : TextureUtility.Crop(image, new Rect(visible.Min.X, visible.Min.Y, visible.Size.X + 1, visible.Size.Y + 1));
    }
}
