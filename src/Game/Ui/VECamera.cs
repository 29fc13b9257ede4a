namespace Quorvanel;

/// <summary>The camera that shows the world, and pictures taken with cameras.</summary>
public static class VECamera
{
    private const int BlurRounds = 3;
    private static readonly ShaderValue _step = "Step";
    private static readonly Material _blur = new(Shaders.Blur);
    private static RenderTexture? _screenshot;
    private static Camera? _camera;

    public static Camera? CurrentCamera => _camera is { IsDestroyed: false } ? _camera : null;

    public static Transform? cameraTransform => CurrentCamera?.Transform;

    public static void SetCamera(Camera? camera) => _camera = camera;

    public static void SetCameraVisible(bool visible)
    {
        if (CurrentCamera is { } camera)
            camera.GameObject.IsActive = visible;
    }

    /// <summary>Whether a point of the world lies within what the camera shows.</summary>
    public static bool PositionInViewport(Vector3 pos) =>
        CurrentCamera?.WorldToViewport(pos) is { X: >= 0 and <= 1, Y: >= 0 and <= 1, Z: >= 0 };

    /// <summary>A small, soft picture of what the camera shows. The next one is drawn into the same texture.</summary>
    public static Texture? CaptureBlurScreeshot()
    {
        if (CurrentCamera is not { GameObject.IsActive: true } camera)
            return _screenshot;
        var drawn = new RenderTexture(Screen.Width / 2, Screen.Height / 2) { Filter = TextureFilter.Smooth };
        Draw(camera, drawn);
        _screenshot = Blur(drawn, into: _screenshot);
        drawn.Destroy();
        return _screenshot;
    }

    /// <summary>A small, soft copy of a picture, to be shown all over the screen.</summary>
    public static RenderTexture Blur(Texture picture, RenderTexture? into = null)
    {
        var soft = into ?? new RenderTexture(Math.Max(1, Screen.Width / 8), Math.Max(1, Screen.Height / 8));
        soft.Filter = TextureFilter.Smooth;
        var (width, height) = (soft.Width, soft.Height);
        var other = new RenderTexture(width, height) { Filter = TextureFilter.Smooth };
        Rendering.Blit(picture, soft);
        for (var round = 1; round <= BlurRounds; round++)
        {
            _blur.Values.Set(_step, new Vector4(round * 2f / width, 0, 0, 0));
            Rendering.Blit(soft, other, _blur);
            _blur.Values.Set(_step, new Vector4(0, round * 2f / height, 0, 0));
            Rendering.Blit(other, soft, _blur);
        }
        other.Destroy();
        return soft;
    }

    /// <summary>A picture of a size, filled by the middle of what a camera shows.</summary>
    public static Texture CaptureScreeshot(Camera camera, int width, int height)
    {
        // Drawn twice as large and then reduced, its edges are smooth.
        var scale = MathF.Max((float)width / Screen.Width, (float)height / Screen.Height) * 2;
        var drawn = new RenderTexture((int)MathF.Ceiling(Screen.Width * scale), (int)MathF.Ceiling(Screen.Height * scale));
        Draw(camera, drawn);
        drawn.Read();
        var middle = new Texture(width * 2, height * 2, drawn.ReadBlock(
            (drawn.Width - width * 2) / 2, (drawn.Height - height * 2) / 2, width * 2, height * 2));
        drawn.Destroy();
        var picture = TextureUtility.Scale(middle, width, height)!;
        foreach (ref var pixel in picture.Pixels)
            pixel = pixel with { A = 255 };
        return picture;
    }

    /// <summary>
    /// A square picture of what stands before a camera, without any background, and cut to what is there. It has at most
    /// <paramref name="dimension"/> pixels on a side.
    /// </summary>
    public static Texture CaptureScreeshot(Camera camera, int dimension)
    {
        var aspect = VEConfiguration.ScreenWidthF / VEConfiguration.ScreenHeightF;
        var target = new RenderTexture((int)(aspect * dimension), dimension);
        var (viewport, clear, background) = (camera.Viewport, camera.Clear, camera.Background);
        (camera.Viewport, camera.Clear) = (Rect.One, Clear.Color);
        var onBlack = DrawOn(Color.Black);
        var onWhite = DrawOn(Color.White);
        (camera.Viewport, camera.Clear, camera.Background) = (viewport, clear, background);
        target.Destroy();
        return CutOut(WithoutBackground(onBlack, onWhite), target.Width, dimension);

        Color32[] DrawOn(Color color)
        {
            camera.Background = color;
            Draw(camera, target);
            target.Read();
            return target.Pixels.ToArray();
        }
    }

    private static void Draw(Camera camera, RenderTexture target)
    {
        var usual = camera.Target;
        camera.Target = target;
        camera.Render();
        camera.Target = usual;
    }

    /// <summary>What is see-through lets white shine through more than black: the difference tells how much.</summary>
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

    private static Texture CutOut(Color32[] pixels, int width, int dimension)
    {
        var (left, right, bottom, top) = (width, -1, pixels.Length / width, -1);
        for (var i = 0; i < pixels.Length; i++)
        {
            if (pixels[i].A == 0)
                continue;
            var (y, x) = Math.DivRem(i, width);
            (left, right, bottom, top) = (Math.Min(left, x), Math.Max(right, x), Math.Min(bottom, y), Math.Max(top, y));
        }
        if (right < 0)
            return VETexture.CreateTexture(4, 4, VEColors.white);

        var (w, h) = (right - left + 1, top - bottom + 1);
        var side = Math.Max(w, h);
        var square = VETexture.CreateTexture(side, side);
        var content = new Texture(width, pixels.Length / width, pixels).ReadBlock(left, bottom, w, h);
        square.WriteBlock((side - w) / 2, (side - h) / 2, w, h, content);
        return side <= dimension ? square : TextureUtility.Scale(square, dimension, dimension)!;
    }
}
