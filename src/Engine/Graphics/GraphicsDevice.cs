using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>What draws. The loop says what is seen, in which order; the device only carries it out.</summary>
public abstract class GraphicsDevice
{
    /// <summary>Begins what a camera draws in this frame: target, viewport and clearing.</summary>
    internal abstract void Begin(in CameraView view);

    internal abstract void Draw(in DrawCall call);

    /// <summary>Is told when a camera has drawn all of <see cref="Queue.Landscape"/>, and nothing else yet.</summary>
    internal virtual void LandscapeDrawn() { }

    /// <summary>Frees now what would else be freed before the next frame.</summary>
    internal virtual void FreeUnused() { }

    /// <summary>Takes over the data of a mesh before it is drawn.</summary>
    internal virtual void Prepare(Mesh mesh) { }

    /// <summary>Copies what cameras drew into a texture.</summary>
    internal abstract void Read(RenderTexture source, Span<Color32> pixels);

    /// <summary>Copies what the window shows, and gives its size.</summary>
    internal abstract Texture ReadWindow();

    /// <summary>Shows the finished frame in the window.</summary>
    internal abstract void Present();
}

/// <summary>The target of a camera, what is cleared there, and where the camera stands.</summary>
/// <param name="HazeDistance">Things dissolve into the sky towards it; 0 if they don't.</param>
internal readonly record struct CameraView(
    RenderTexture? Target, Rect Viewport, Clear Clear, Color Background, Matrix4x4 View, Matrix4x4 Projection, Vector3 Position,
    float HazeDistance = 0);

/// <summary>One part of a mesh with its material.</summary>
/// <param name="renderer">Whose numbers and layer hold; none for what fills the whole view.</param>
internal readonly ref struct DrawCall(
    Mesh mesh, int subMesh, Material material, in Matrix4x4 world, Renderer? renderer = null)
{
    public readonly Mesh Mesh = mesh;
    public readonly int SubMesh = subMesh;
    public readonly Material Material = material;
    public readonly ref readonly Matrix4x4 World = ref world;
    public readonly Renderer? Renderer = renderer;
}

/// <summary>Draws nothing: for tests, and for players without a screen.</summary>
public class NullDevice : GraphicsDevice
{
    internal override void Begin(in CameraView view) { }

    internal override void Draw(in DrawCall call) => call.Mesh.DropData();

    internal override void Read(RenderTexture source, Span<Color32> pixels) => pixels.Clear();

    internal override Texture ReadWindow() => new(Screen.Width, Screen.Height);

    internal override void Present() { }
}
