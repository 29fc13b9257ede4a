namespace Quorvanel.Engine;

/// <summary>A texture that cameras draw into. Its pixels here are what was last read back.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    /// <summary>One that is only filled by <see cref="Rendering.Blit"/> needs none, and then takes half the memory.</summary>
    public bool HasDepth { get; init; } = true;

    /// <summary>Copies what was drawn to the pixels, and waits for it.</summary>
    public void Read() => Rendering.Device.Read(this, Pixels);
}
