namespace VoxelEngine;

/// <summary>Crops and resizes textures.</summary>
public static class TextureUtility
{
    /// <summary>Returns a part of a texture, in pixels, or null if the rectangle reaches over its edges.</summary>
    public static Texture? Crop(Texture source, Rect rect)
    {
        var (x, y) = ((int)MathF.Ceiling(rect.X), (int)MathF.Ceiling(rect.Y));
        var (width, height) = ((int)MathF.Ceiling(rect.Width), (int)MathF.Ceiling(rect.Height));
        if (rect is { X: >= 0, Y: >= 0, Width: >= 0, Height: >= 0 } && x + width <= source.Width && y + height <= source.Height)
            return new Texture(width, height, source.ReadBlock(x, y, width, height));
        Log.Warning("Crop is impossible! Crop _rect should be within _source rect");
        return null;
    }

    /// <summary>Returns the whole texture, resized.</summary>
    public static Texture? Scale(Texture source, int width, int height)
    {
        if (width < 1 || height < 1)
        {
            Log.Warning("Scale is impossible! Target size should be at least 1x1");
            return null;
        }
        var scaled = new Texture(width, height);
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
                scaled[x, y] = source.Sample(new Vector2((float)x / width, (float)y / height));
        }
        return scaled;
    }
}
