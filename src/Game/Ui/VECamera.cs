namespace Quorvanel;

/// <summary>Gives access to the camera that shows the world, and takes screenshots with any camera.</summary>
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

    /// <summary>Returns whether a point of the world lies within the camera's view.</summary>
    public static bool PositionInViewport(Vector3 pos) =>
        CurrentCamera?.WorldToViewport(pos) is { X: >= 0 and <= 1, Y: >= 0 and <= 1, Z: >= 0 };

    /// <summary>Returns a small, blurred screenshot of the camera's view. The next call reuses its texture.</summary>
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

    /// <summary>Returns a small, blurred copy of an image, to be shown all over the screen.</summary>
    public static RenderTexture Blur(Texture image, RenderTexture? into = null)
    {
        var soft = into ?? new RenderTexture(Math.Max(1, Screen.Width / 8), Math.Max(1, Screen.Height / 8));
        soft.Filter = TextureFilter.Smooth;
        var (width, height) = (soft.Width, soft.Height);
        var other = new RenderTexture(width, height) { Filter = TextureFilter.Smooth };
        Rendering.Blit(image, soft);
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

    /// <summary>Takes a screenshot of the given size from the middle of a camera's view.</summary>
    public static Texture CaptureScreeshot(Camera camera, int width, int height)
    {
        // The image is drawn at twice its size and then reduced, which smooths its edges.
        var scale = MathF.Max((float)width / Screen.Width, (float)height / Screen.Height) * 2;
        var drawn = new RenderTexture((int)MathF.Ceiling(Screen.Width * scale), (int)MathF.Ceiling(Screen.Height * scale));
        Draw(camera, drawn);
        drawn.Read();
        var middle = new Texture(width * 2, height * 2, drawn.ReadBlock(
            (drawn.Width - width * 2) / 2, (drawn.Height - height * 2) / 2, width * 2, height * 2));
        drawn.Destroy();
        var image = TextureUtility.Scale(middle, width, height)!;
        foreach (ref var pixel in image.Pixels)
            pixel = pixel with { A = 255 };
        return image;
    }

    /// <summary>
    /// Takes a square screenshot of what a camera shows, with a transparent background and cropped to its content. It has at most
    /// <paramref name="dimension"/> pixels on a side.
    /// </summary>
    public static Texture CaptureScreeshot(Camera camera, int dimension)
    {
        var aspect = VEConfiguration.ScreenWidthF / VEConfiguration.ScreenHeightF;
        var image = Cutout.Take(camera, (int)(aspect * dimension), dimension);
        return Cutout.Trim(image, dimension, isSquare: true, enlarges: false);
    }

    private static void Draw(Camera camera, RenderTexture target)
    {
        var usual = camera.Target;
        camera.Target = target;
        camera.Render();
        camera.Target = usual;
    }
}
