namespace Quorvanel.Engine;

/// <summary>A texture that cameras draw into. Its pixels in main memory are those that <see cref="Read"/> copied last.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    /// <summary>
    /// Whether the texture has a depth buffer. One that is only filled by <see cref="Rendering.Blit"/> takes half the memory
    /// without.
    /// </summary>
    public bool HasDepth { get; init; } = true;

    /// <summary>Waits for the graphics card and copies what was drawn to <see cref="Texture.Pixels"/>.</summary>
    public void Read() => Rendering.Device.Read(this, Pixels);
}
