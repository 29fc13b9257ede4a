/*
 * Turns camera views and draw calls into OpenGL commands. Begin picks a camera's framebuffer and
 * area, clears it and uploads the camera and the lights; the Draw calls after it rely on that
 * state, and Present finishes the window and shows it. The fields mirror what is bound and
 * switched on in OpenGL, so a change that bypasses the helper methods can make later calls skip
 * work that they need. Meshes, textures and shaders get their OpenGL objects on first use and keep
 * them in Device.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Quorvanel.Engine.Native;

/// <summary>Draws with OpenGL 3.3. It remembers the current OpenGL state and sets only what changes.</summary>
public sealed unsafe class GlDevice : GraphicsDevice
{
    // A software driver first collects all triangles on this thread, and only then begins to fill them on its other threads.
    // Flushing after so many triangles lets both happen at once, in far less memory.
    private const int TrianglesAPortion = 20_000;

    private readonly SdlWindow _window;
    private readonly GL _gl;
    private readonly GlLights _lights;
    private readonly uint _viewBuffer;
    private readonly Texture _white = new(1, 1, [Color32.White]);
    private readonly uint[] _boundTextures = new uint[8];
    private readonly Occlusion _occlusion = new();
    private readonly GlSmoothing? _smoothing;
    private readonly bool _isSoftware;

    private Shader? _shader;
    private uint _vertexArray;
    private uint _frame;
    /// <summary>
    /// These start values match OpenGL's own defaults: no blending, no culling, no depth test, and
    /// depth writes on. Otherwise the first comparison could skip a needed change.
    /// </summary>
    private Blend _blend = Blend.None;
    private Cull _cull = Cull.None;
    private bool _isMirrored;
    private bool _readsDepth;
    private bool _writesDepth = true;
    private bool _hasBegunWindow;
    private int _trianglesInPortion;

    // The part of the window in which occlusion culling is used for the current camera. With a software driver, drawing a
    // triangle costs more than testing whether it is hidden.
    private (int Left, int Bottom, uint Width, uint Height)? _occluded;
    private uint[] _depth = [];

    // The position of the current camera; null if its view is orthographic.
    private Vector3? _eye;

    public GlDevice(SdlWindow window)
    {
        _window = window;
        _gl = GL.GetApi(SdlWindow.FunctionNamed);
        _viewBuffer = _gl.GenBuffer();
        // This binding lasts, so Begin only has to refill the buffer.
        _gl.BindBufferBase(BufferTargetARB.UniformBuffer, GlProgram.ViewBlock, _viewBuffer);
        _lights = new GlLights(_gl);

        // glClear ignores the viewport but keeps to the scissor rectangle, which is what confines
        // a camera's clearing to its own area.
        _gl.Enable(EnableCap.ScissorTest);
        _gl.DepthFunc(DepthFunction.Lequal);
        // Triangles are clockwise in the world and on the screen, since x points right and y up in both.
        _gl.FrontFace(FrontFaceDirection.CW);
        _gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        _gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        var driver = _gl.GetStringS(StringName.Renderer);
        _isSoftware = driver.Contains("llvmpipe", StringComparison.Ordinal);
        _smoothing = _isSoftware ? null : new GlSmoothing(_gl);
        Log.Info($"Drawing with {driver}");
    }

    private uint WindowFrame => _smoothing?.Frame ?? 0;

    internal override void Begin(in CameraView view)
    {
        // This must precede BindFrame, since freeing may bind framebuffer 0.
        FreeUnused();
        var area = view.Target == null ? Screen.DrawnArea : new Rect(0, 0, view.Target.Width, view.Target.Height);
        if (view.Target == null)
            BeginWindow();
        BindFrame(view.Target == null ? WindowFrame : TextureFor(view.Target).Frame);

        var left = (int)MathF.Round(area.X + area.Width * view.Viewport.X);
        var bottom = (int)MathF.Round(area.Y + area.Height * view.Viewport.Y);
        var width = (uint)MathF.Round(area.Width * view.Viewport.Width);
        var height = (uint)MathF.Round(area.Height * view.Viewport.Height);
        _gl.Viewport(left, bottom, width, height);
        _gl.Scissor(left, bottom, width, height);

        Clear(view);
        var block = new ViewBlock(view, new Vector2(width, height));
        _gl.BindBuffer(BufferTargetARB.UniformBuffer, _viewBuffer);
        _gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(ViewBlock), &block, BufferUsageARB.StreamDraw);
        _lights.Update(_gl);
        _eye = view.Projection.M44 == 0 ? view.Position : null;

        var isWorldInWindow = view is { Target: null, HazeDistance: > 0 } && _eye != null;
        // Null turns occlusion off until the next Begin. It needs a perspective camera with haze
        // that draws to the window, and an area of at least one tile in both directions.
        _occluded = _isSoftware && isWorldInWindow && Math.Min(width, height) >= Occlusion.TileSize
            ? (left, bottom, width, height)
            : null;
        if (_occluded != null)
            _occlusion.Begin(view);
    }

    internal override void Draw(in DrawCall call)
    {
        if (call.Mesh.IsDestroyed)
            return;
        var mesh = MeshFor(call.Mesh);
        var program = Use(call.Material.Shader);
        // A negative determinant means that the object is mirrored, such as by a scale of (-1, 1,
        // 1). That reverses the order of its corners on the screen, so the front side is swapped,
        // too.
        var isMirrored = call.World.GetDeterminant() < 0;
        if (isMirrored != _isMirrored)
        {
            _isMirrored = isMirrored;
            _gl.FrontFace(isMirrored ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
        }

        program.Set(_gl, call);
        for (var i = 0; i < program.Textures.Length; i++)
            BindTexture(i + 1, call.Material.Textures.GetValueOrDefault(program.Textures[i]));
        // The main texture must be bound last: creating the copy of a new texture binds it to the active unit, which is unit
        // 0 then.
        BindTexture(0, call.Material.Texture);
        if (program.UsesLights)
            _lights.Use(_gl, call.Renderer?.GameObject.Layer ?? 0);
        var triangles = mesh.HasClusters(call.SubMesh) ? DrawSeen(mesh, call) : mesh.Draw(_gl, call.SubMesh);
        if (_isSoftware)
            AddToPortion(triangles);
    }

    internal override void LandscapeDrawn()
    {
        // The pattern does not match null, so nothing is read while occlusion is off. Otherwise
        // the window must still hold the depth of the camera that Begin set up, with the landscape
        // already in it.
        if (_occluded is not var (left, bottom, width, height) || !_occlusion.WantsDepth)
            return;
        if (_depth.Length != width * height)
            _depth = new uint[width * height];
        _gl.ReadPixels(left, bottom, width, height, PixelFormat.DepthComponent, PixelType.UnsignedInt, _depth.AsSpan());
        _occlusion.Remember(_depth, (int)width);
        // Reading pixels back makes the driver finish what it has collected, so the count starts
        // again.
        _trianglesInPortion = 0;
    }

    internal override void FreeUnused()
    {
        if (GlResource.FreeUnused(_gl))
            ForgetBindings();
    }

    internal override void Prepare(Mesh mesh) => MeshFor(mesh);

    internal override void Prepare(Texture texture) => BindTexture(0, texture);

    internal override void Read(RenderTexture source, Span<Color32> pixels)
    {
        BindFrame(TextureFor(source).Frame);
        _gl.ReadPixels(0, 0, (uint)source.Width, (uint)source.Height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        // Half-transparent pixels over an empty background were blended with its black, which is undone here.
        foreach (ref var pixel in pixels)
        {
            // Opacity 0 would divide by zero, and 255 would change nothing.
            if (pixel.A is > 0 and < 255)
                pixel = new Color32(Unmix(pixel.R, pixel.A), Unmix(pixel.G, pixel.A), Unmix(pixel.B, pixel.A), pixel.A);
        }

        // Adding half the opacity rounds to the nearest value: channel 64 at opacity 128 gives
        // (16320 + 64) / 128 = 128. The cap catches channels brighter than their opacity, such as
        // after additive blending.
        static byte Unmix(byte channel, byte opacity) => (byte)Math.Min(255, (channel * 255 + opacity / 2) / opacity);
    }

    internal override Texture ReadWindow()
    {
        if (!_hasBegunWindow)
            Rendering.DrawFrame(this);
        // Resolving comes first, since the pixels are read from the window's own framebuffer and
        // not from the smoothing's.
        FinishWindow();
        var (width, height) = Screen.WindowSize;
        var image = new Texture(width, height);
        _gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, image.Pixels);
        foreach (ref var pixel in image.Pixels)
            pixel = pixel with { A = 255 };
        return image;
    }

    internal override void Present()
    {
        // This clears the window to black if no camera has drawn to it in this frame.
        FinishWindow();
        _window.Show();
        _hasBegunWindow = false;
        _trianglesInPortion = 0;
    }

    private int DrawSeen(GlMesh mesh, in DrawCall call)
    {
        var occlusion = _occluded == null ? null : _occlusion;
        var shader = call.Material.Shader;
        // With a known eye and one-sided triangles, those that face away can be skipped, too. The
        // eye must be moved into the mesh's space, which fails for a matrix without an inverse,
        // such as a scale of 0.
        if (_eye is { } eye && shader.Cull == Cull.Back && Matrix4x4.Invert(call.World, out var toMesh))
            return mesh.DrawSeen(_gl, call.SubMesh, Vector3.Transform(eye, toMesh), call.World, occlusion);
        return occlusion != null && shader.Cull == Cull.None && !shader.FollowsCamera
            ? mesh.DrawSeen(_gl, call.SubMesh, eye: null, call.World, occlusion)
            : mesh.Draw(_gl, call.SubMesh);
    }

    private void AddToPortion(int triangles)
    {
        _trianglesInPortion += triangles;
        if (_trianglesInPortion < TrianglesAPortion)
            return;
        _trianglesInPortion = 0;
        _gl.Flush();
    }

    /// <summary>
    /// Clears the whole window to black, since nothing else draws over the bars or behind a see-through screen.
    /// </summary>
    private void BeginWindow()
    {
        // Several cameras may share the window in one frame, and a later one must not wipe out an
        // earlier one's picture.
        if (_hasBegunWindow)
            return;
        _hasBegunWindow = true;
        // Dropping the remembered framebuffer makes the BindFrame below bind the smoothing's
        // again.
        if (_smoothing?.Resize(Screen.WindowSize) == true)
            _frame = 0;
        BindFrame(WindowFrame);
        var (width, height) = Screen.WindowSize;
        _gl.Scissor(0, 0, (uint)width, (uint)height);
        _gl.ClearColor(0, 0, 0, 1);
        _gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    private void FinishWindow()
    {
        BeginWindow();
        BindFrame(0);
        _smoothing?.Resolve();
    }

    private void Clear(in CameraView view)
    {
        if (view.Clear == Engine.Clear.Nothing)
            return;
        // glClear leaves the depth as it is while depth writes are off, as the last shader may
        // have left them.
        if (!_writesDepth)
            _gl.DepthMask(_writesDepth = true);
        var mask = ClearBufferMask.DepthBufferBit;
        // If there is a sky, it covers all pixels that nothing else does, so the colour need not be cleared.
        if (view.Clear == Engine.Clear.Color || view.Clear == Engine.Clear.Sky && Rendering.Sky == null)
        {
            mask |= ClearBufferMask.ColorBufferBit;
            var color = view.Background;
            // A target holds colours multiplied by their opacity, as alpha blending leaves them:
            // red 1 at opacity 0.5 is stored as 0.5.
            _gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        }
        _gl.Clear(mask);
    }

    private GlMesh MeshFor(Mesh mesh)
    {
        if (mesh.Device is not GlMesh known)
        {
            mesh.Device = known = new GlMesh(_gl);
            _vertexArray = known.VertexArray;
        }
        // The vertex array must be bound before Upload, too: the index buffer's binding belongs to
        // it, and another mesh would otherwise end up with these indices.
        if (_vertexArray != known.VertexArray)
            _gl.BindVertexArray(_vertexArray = known.VertexArray);
        if (known.IsCurrent(mesh))
            return known;
        known.Upload(_gl, mesh, isDivided: _isSoftware);
        if (!mesh.KeepsData)
            _occlusion.Forget();
        return known;
    }

    private GlTexture TextureFor(Texture texture)
    {
        if (texture.Device is GlTexture known)
            return known;
        // Creating a texture binds it to the active unit, so unit 0 is chosen and its entry is
        // overwritten.
        _gl.ActiveTexture(TextureUnit.Texture0);
        texture.Device = known = new GlTexture(_gl, texture);
        _boundTextures[0] = known.Number;
        known.Update(_gl, texture);
        if (known.Frame != 0)
            _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        return known;
    }

    private void BindTexture(int unit, Texture? texture)
    {
        if (texture == null || texture.IsDestroyed)
            texture = _white;
        var known = TextureFor(texture);
        var isCurrent = known.IsCurrent(texture);
        if (_boundTextures[unit] == known.Number && isCurrent)
            return;
        _gl.ActiveTexture(TextureUnit.Texture0 + unit);
        _gl.BindTexture(TextureTarget.Texture2D, _boundTextures[unit] = known.Number);
        if (!isCurrent)
            known.Update(_gl, texture);
    }

    /// <summary>
    /// Deleting a bound object resets its binding to 0, and OpenGL may give its number to a new
    /// object, which would then pass for bound. With 0 remembered, the next use binds again.
    /// </summary>
    private void ForgetBindings()
    {
        _vertexArray = 0;
        Array.Clear(_boundTextures);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame = 0);
    }

    private void BindFrame(uint frame)
    {
        if (_frame != frame)
            _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame = frame);
    }

    private GlProgram Use(Shader shader)
    {
        var program = (GlProgram?)shader.Device ?? Compile(shader);
        if (shader == _shader)
            return program;
        _shader = shader;
        _gl.UseProgram(program.Id);
        Set(shader.Blend);
        Set(shader.Cull);
        if (shader.ReadsDepth != _readsDepth)
            Switch(EnableCap.DepthTest, _readsDepth = shader.ReadsDepth);
        if (shader.WritesDepth != _writesDepth)
            _gl.DepthMask(_writesDepth = shader.WritesDepth);
        return program;
    }

    private GlProgram Compile(Shader shader)
    {
        GlProgram program;
        try
        {
            program = new GlProgram(_gl, shader, isMultisampled: _smoothing != null);
        }
        catch (InvalidOperationException problem) when (shader != Shaders.Unlit)
        {
            // Some drivers are stricter than others. A plain surface is better than no game.
            Log.Error(problem.Message);
            // The filter lets a failure of Unlit itself through, which would otherwise recurse
            // here without end. The replacement is stored as the shader's own below, so that the
            // failed one is not compiled again on the next draw.
            program = (GlProgram?)Shaders.Unlit.Device ?? Compile(Shaders.Unlit);
        }
        shader.Device = program;
        return program;
    }

    private void Set(Blend blend)
    {
        if (blend == _blend)
            return;
        // Only a change from or to None flips the switch. From Alpha to Add, the factors below are
        // enough.
        if (_blend == Blend.None || blend == Blend.None)
            Switch(EnableCap.Blend, blend != Blend.None);
        _blend = blend;
        // Opacity is blended separately, so that see-through things drawn over each other make a target more opaque, never
        // less.
        switch (blend)
        {
            case Blend.Alpha:
                // Opacity 0.5 over 0.5 gives 0.5 + 0.5 * (1 - 0.5) = 0.75.
                _gl.BlendFuncSeparate(
                    BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha,
                    BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
                break;
            case Blend.Add:
                // The factors Zero and One for the opacity keep that of the target, here and in
                // Multiply.
                _gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.One, BlendingFactor.Zero, BlendingFactor.One);
                break;
            case Blend.Multiply:
                _gl.BlendFuncSeparate(BlendingFactor.DstColor, BlendingFactor.Zero, BlendingFactor.Zero, BlendingFactor.One);
                break;
        }
    }

    private void Set(Cull cull)
    {
        if (cull == _cull)
            return;
        if (_cull == Cull.None || cull == Cull.None)
            Switch(EnableCap.CullFace, cull != Cull.None);
        _cull = cull;
        if (cull != Cull.None)
            _gl.CullFace(cull == Cull.Back ? TriangleFace.Back : TriangleFace.Front);
    }

    private void Switch(EnableCap what, bool isOn)
    {
        if (isOn)
            _gl.Enable(what);
        else
            _gl.Disable(what);
    }

    /// <summary>The uniform block "View" of Common.glsl: what all shaders know of the camera.</summary>
    private readonly struct ViewBlock
    {
        /// <summary>
        /// Begin copies this struct byte for byte, so the order and sizes of the fields must match
        /// the block in the shader. The last three fill one row of 16 bytes, which makes 224 in
        /// all.
        /// </summary>
        private readonly Matrix4x4 _viewProjection, _toCamera;
        private readonly Vector4 _position, _right, _up, _forward, _ambient;
        private readonly Vector2 _screenSize;
        private readonly float _time;
        private readonly float _hazeDistance;

        public ViewBlock(in CameraView view, Vector2 size)
        {
            _viewProjection = view.View * view.Projection;
            _toCamera = view.View;
            _position = new Vector4(view.Position, 1);
            // The columns of the view matrix are the camera's axes. M44 is 0 for a perspective projection.
            var spread = view.Projection.M44 == 0 ? 1f : 0;
            // Dividing by the projection's scale gives half the screen's extent at distance 1:
            // with M11 = 0.5, _right is 2 long. Forward plus x times _right plus y times _up then
            // points through the screen at x and y from -1 to 1. An orthographic camera looks the
            // same way everywhere, so both are zero.
            _right = new Vector4(view.View.M11, view.View.M21, view.View.M31, 0) * (spread / view.Projection.M11);
            _up = new Vector4(view.View.M12, view.View.M22, view.View.M32, 0) * (spread / view.Projection.M22);
            _forward = new Vector4(view.View.M13, view.View.M23, view.View.M33, 0);
            _ambient = Rendering.Ambient.Vector;
            _screenSize = size;
            // A float loses fine steps as it grows, so the time starts again every hour: 3601.5
            // becomes 1.5.
            _time = (float)(Time.Game % 3600);
            _hazeDistance = view.HazeDistance;
        }
    }
}
