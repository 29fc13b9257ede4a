using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>Draws each frame: decides what each camera sees and in which order it is drawn.</summary>
public static class Rendering
{
    /// <summary>The distance up to which cameras draw parts of the sky, whatever their own view distance.</summary>
    public const float SkyDistance = 1100;

    private const int QueueShift = 51;

    internal static readonly Color FirstAmbient = new(0.5f, 0.5f, 0.5f);

    private static readonly Matrix4x4 _identity = Matrix4x4.Identity;
    private static readonly Mesh _wholeView = MakeWholeView();
    private static readonly Matrix4x4 _toPoint = Matrix4x4.CreateScale(0);
    private static readonly Material _copy = new(Shaders.Copy);
    private static readonly List<Camera> _cameras = [];
    private static readonly List<Light> _lights = [];
    private static readonly List<ICameraRendered> _afterCameras = [];
    private static Renderer[] _renderers = new Renderer[256];
    private static int _rendererCount;
    private static Seen[] _seen = new Seen[1024];
    private static ulong[] _keys = new ulong[1024];
    private static int[] _order = new int[1024];

    /// <summary>Ambient light, which reaches every surface equally.</summary>
    public static Color Ambient { get; set; } = FirstAmbient;

    /// <summary>Sunlight and sky of the <see cref="WorldLayers"/>. All other layers are lit as at noon.</summary>
    public static Atmosphere Atmosphere { get; set; } = Atmosphere.Noon;

    /// <summary>A bit for each layer that is lit by the atmosphere and fades into its haze.</summary>
    public static uint WorldLayers { get; set; }

    /// <summary>
    /// The colour of a fog that hides sky and distance on the <see cref="WorldLayers"/>. Its opacity is the fog's density.
    /// </summary>
    public static Color Fog { get; set; }

    /// <summary>The material of the sky, drawn behind everything by cameras that clear to the sky.</summary>
    public static Material? Sky { get; set; }

    /// <summary>Default values for all shaders, used where neither the renderer nor its material sets one.</summary>
    public static ShaderValues Values { get; } = new();

    public static GraphicsDevice Device { get; internal set; } = new NullDevice();

    internal static IReadOnlyList<Light> Lights => _lights;

    internal static void Add(Component component)
    {
        switch (component)
        {
            case Renderer renderer:
                if (_rendererCount == _renderers.Length)
                    Array.Resize(ref _renderers, _rendererCount * 2);
                renderer.Slot = _rendererCount;
                _renderers[_rendererCount++] = renderer;
                break;
            case Camera camera:
                _cameras.Add(camera);
                break;
            case Light light:
                _lights.Add(light);
                break;
        }
        if (component is ICameraRendered afterCamera)
            _afterCameras.Add(afterCamera);
    }

    internal static void Remove(Component component)
    {
        switch (component)
        {
            case Renderer renderer:
                var last = _renderers[--_rendererCount];
                _renderers[renderer.Slot] = last;
                last.Slot = renderer.Slot;
                _renderers[_rendererCount] = null!;
                renderer.Slot = -1;
                break;
            case Camera camera:
                _cameras.Remove(camera);
                break;
            case Light light:
                _lights.Remove(light);
                break;
        }
        if (component is ICameraRendered afterCamera)
            _afterCameras.Remove(afterCamera);
    }

    /// <summary>Draws all running cameras, those with a render texture first.</summary>
    internal static void DrawFrame(GraphicsDevice device)
    {
        // Insertion sort: there are few cameras, they hardly ever change their order, and it needs no copy.
        for (var i = 1; i < _cameras.Count; i++)
        {
            for (var at = i; at > 0 && ComesBefore(_cameras[at], _cameras[at - 1]); at--)
                (_cameras[at], _cameras[at - 1]) = (_cameras[at - 1], _cameras[at]);
        }
        for (var i = 0; i < _cameras.Count; i++)
            Draw(_cameras[i], device);
    }

    /// <summary>
    /// Compiles and uploads what the graphics card needs for a material. Otherwise the first frame that shows it would stall.
    /// </summary>
    public static void Prepare(Material material)
    {
        for (var pass = material; pass != null; pass = pass.FirstPass)
            Device.Draw(new DrawCall(_wholeView, 0, pass, _toPoint));
    }

    /// <summary>Uploads a mesh that will be drawn later.</summary>
    public static void Prepare(Mesh mesh) => Device.Prepare(mesh);

    /// <inheritdoc cref="Prepare(Mesh)"/>
    public static void Prepare(Texture texture) => Device.Prepare(texture);

    /// <summary>
    /// Draws a texture through a material over all of a target, or over the whole window. The material keeps the texture as
    /// its own.
    /// </summary>
    /// <param name="viewport">The part of the target to draw over, from 0 to 1; null for all of it.</param>
    public static void Blit(Texture source, RenderTexture? target, Material? material = null, Rect? viewport = null)
    {
        material ??= _copy;
        material.Texture = source;
        Device.Begin(new CameraView(
            target, viewport ?? Rect.One, Clear.Nothing, default, Matrix4x4.Identity, Matrix4x4.Identity, Vector3.Zero));
        Device.Draw(new DrawCall(_wholeView, 0, material, _identity));
    }

    internal static void Draw(Camera camera, GraphicsDevice device)
    {
        var view = new CameraView(
            camera.Target, camera.Viewport, camera.Clear, camera.Background,
            camera.View, camera.Projection, camera.Transform.Position, HasSky(camera) ? camera.Far : 0);
        var count = Collect(camera, view);
        Array.Sort(_keys, _order, 0, count);
        var landscape = CountBefore(Queue.Landscape + 1, count);
        var beforeSky = CountBefore(Queue.Sky, count);

        device.Begin(view);
        DrawSeen(device, 0, landscape);
        if (landscape > 0)
            device.LandscapeDrawn();
        DrawSeen(device, landscape, beforeSky);
        if (HasSky(camera))
            device.Draw(new DrawCall(SkyDome.Mesh, 0, Sky!, _identity));
        DrawSeen(device, beforeSky, count);
        for (var i = 0; i < _afterCameras.Count; i++)
            _afterCameras[i].CameraRendered(camera);
    }

    private static int CountBefore(int queue, int count)
    {
        var before = 0;
        while (before < count && (int)(_keys[before] >> QueueShift) < queue)
            before++;
        return before;
    }

    private static bool HasSky(Camera camera) => camera.Clear == Clear.Sky && Sky != null;

    private static void DrawSeen(GraphicsDevice device, int from, int to)
    {
        for (var i = from; i < to; i++)
        {
            var (renderer, subMesh, material) = _seen[_order[i]];
            device.Draw(new DrawCall(renderer.DrawnMesh!, subMesh, material, renderer.World, renderer));
        }
    }

    private static bool ComesBefore(Camera one, Camera other) =>
        (one.Target == null, one.Order).CompareTo((other.Target == null, other.Order)) < 0;

    private static int Collect(Camera camera, in CameraView view)
    {
        var frustum = new Frustum(view.View * view.Projection);
        var forward = camera.Transform.Forward;
        var count = 0;
        for (var i = 0; i < _rendererCount; i++)
        {
            var renderer = _renderers[i];
            if ((camera.LayerMask & 1u << renderer.GameObject.Layer) == 0 || !renderer.IsVisible)
                continue;
            renderer.Prepare(camera);
            if (renderer.DrawnMesh is not { SubMeshCount: > 0 } mesh)
                continue;
            var bounds = renderer.Bounds;
            if (renderer.Material?.Queue is > Queue.Sky and <= Queue.LastInSky)
            {
                if (!HasSky(camera) || Fog.A > 0)
                    continue;
                if (renderer.Material.Shader.FollowsCamera)
                    bounds = new Bounds(bounds.Min + view.Position, bounds.Max + view.Position);
                bounds = bounds.ScaleAbout(view.Position, camera.Far / SkyDistance);
            }
            var gap = camera.IsOrthographic ? 0 : bounds.DistanceTo(view.Position);
            if (gap > camera.Far || !frustum.Sees(bounds))
                continue;

            var distance = Vector3.Dot(bounds.Center - view.Position, forward);
            var parts = Math.Min(mesh.SubMeshCount, renderer.Materials.Length);
            for (var part = 0; part < parts; part++)
            {
                for (var pass = renderer.Materials[part]; pass != null; pass = pass.FirstPassFrom(gap))
                {
                    if (count == _seen.Length)
                    {
                        Array.Resize(ref _seen, count * 2);
                        Array.Resize(ref _keys, count * 2);
                        Array.Resize(ref _order, count * 2);
                    }
                    _seen[count] = new Seen(renderer, part, pass);
                    _keys[count] = KeyOf(pass, renderer.Order, distance, part);
                    _order[count] = count;
                    count++;
                }
            }
        }
        return count;
    }

    /// <summary>
    /// Returns a sort key; smaller keys are drawn first. The order is by queue. Within a queue, solid things go by rough
    /// distance, then by material; see-through things by their own order, then from far to near, then by the parts of a mesh.
    /// </summary>
    private static ulong KeyOf(Material material, int order, float distance, int part)
    {
        var queue = (ulong)Math.Clamp(material.Queue, 0, 8191) << QueueShift;
        // The bits of a positive float, read as an integer, sort in the same order as the float.
        var depth = distance > 0 ? BitConverter.SingleToUInt32Bits(distance) : 0;
        if (material.Queue < Queue.Transparent)
            return queue | (ulong)(depth >> 22) << 42 | (ulong)(uint)(material.Number & 0xFFFF) << 26 | depth >> 5;
        var nearness = (ulong)(int.MaxValue - depth) >> 4;
        return queue | (ulong)(uint)Math.Clamp(order + 32768, 0, 65535) << 35 | nearness << 8 | (byte)part;
    }

    private static Mesh MakeWholeView()
    {
        var mesh = new Mesh { Name = "Whole view", KeepsData = true };
        mesh.SetVertices(
            positions: [new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)],
            normals: [],
            uvs: [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            colors: []);
        mesh.AddQuads(0, 1);
        return mesh;
    }

    private readonly record struct Seen(Renderer Renderer, int SubMesh, Material Material);
}
