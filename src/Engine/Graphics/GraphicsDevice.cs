using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>The interface to the graphics card. <see cref="Rendering"/> decides what is drawn and in which order.</summary>
public abstract class GraphicsDevice
{
    /// <summary>Starts drawing a camera's view: sets target and viewport, and clears them.</summary>
    internal abstract void Begin(in CameraView view);

    internal abstract void Draw(in DrawCall call);

    /// <summary>Called when a camera has drawn all of <see cref="Queue.Landscape"/> and nothing else yet.</summary>
    internal virtual void LandscapeDrawn() { }

    /// <summary>Frees unused resources now, instead of before the next frame.</summary>
    internal virtual void FreeUnused() { }

    /// <summary>Uploads a mesh before it is first drawn.</summary>
    internal virtual void Prepare(Mesh mesh) { }

    /// <summary>Uploads a texture before it is first drawn.</summary>
    internal virtual void Prepare(Texture texture) { }

    /// <summary>Copies a render texture from the graphics card to an array of pixels.</summary>
    internal abstract void Read(RenderTexture source, Span<Color32> pixels);

    /// <summary>Returns a screenshot of the window.</summary>
    internal abstract Texture ReadWindow();

    /// <summary>Shows the finished frame in the window.</summary>
    internal abstract void Present();
}

/// <summary>What a device needs to know of the camera that draws.</summary>
/// <param name="HazeDistance">The distance at which things have faded into the sky; 0 for no haze.</param>
internal readonly record struct CameraView(
    RenderTexture? Target, Rect Viewport, Clear Clear, Color Background, Matrix4x4 View, Matrix4x4 Projection, Vector3 Position,
    float HazeDistance = 0);

/// <summary>Draws one part of a mesh with its material.</summary>
/// <param name="renderer">The renderer whose shader values and layer are used; null for a quad that fills the whole view.</param>
internal readonly ref struct DrawCall(
    Mesh mesh, int subMesh, Material material, in Matrix4x4 world, Renderer? renderer = null)
{
    public readonly Mesh Mesh = mesh;
    public readonly int SubMesh = subMesh;
    public readonly Material Material = material;
    public readonly ref readonly Matrix4x4 World = ref world;
    public readonly Renderer? Renderer = renderer;
}

/// <summary>A graphics device that draws nothing: for tests, and for players without a screen.</summary>
public class NullDevice : GraphicsDevice
{
    internal override void Begin(in CameraView view) { }

    internal override void Draw(in DrawCall call) => call.Mesh.DropData();

    internal override void Read(RenderTexture source, Span<Color32> pixels) => pixels.Clear();

    internal override Texture ReadWindow() => new(Screen.Width, Screen.Height);

    internal override void Present() { }
}
