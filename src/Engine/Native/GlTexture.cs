/*
 * Holds the OpenGL objects of one texture and brings them up to date with its pixels and settings.
 * The constructor reserves storage and a framebuffer for a render texture only; a plain one gets
 * its storage from the first Update. IsCurrent compares the state remembered by the last Update
 * with the texture's present one, and so tells whether another Update is needed. Disposal or
 * finalization only queues the object, and Free deletes the names later, when the queue is
 * emptied.
 */
using Silk.NET.OpenGL;

namespace Quorvanel.Engine.Native;

/// <summary>A texture on the graphics card, with a framebuffer if cameras draw into it.</summary>
internal sealed unsafe class GlTexture : GlResource
{
    private readonly uint _depth;
    /// <summary>
    /// The size and mipmap count for which Upload last reserved storage. Parts of the image may be
    /// replaced only while these still match.
    /// </summary>
    private (int Width, int Height, int MipmapLevels) _layout;
    /// <summary>
    /// Version -1 means that nothing was uploaded yet: a texture at version 0, say, is not current,
    /// and the first Update sends its pixels.
    /// </summary>
    private (int Version, TextureFilter Filter, TextureWrap Wrap, int MipmapLevels) _state = (-1, default, default, 0);

    /// <summary>Creates a texture and leaves it bound.</summary>
    public GlTexture(GL gl, Texture texture)
    {
        Number = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Number);
        if (texture is not RenderTexture target)
            return;

        // The null pointer reserves memory without filling it, so the content is undefined until
        // something is drawn or cleared.
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0,
            PixelFormat.Rgba, PixelType.UnsignedByte, null);
        Frame = gl.GenFramebuffer();
        // This framebuffer is still bound when the constructor returns, so the caller must bind
        // the one it wants next.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Frame);
        gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Number, 0);
        if (!target.HasDepth)
            return;

        _depth = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, _depth);
        gl.RenderbufferStorage(
            RenderbufferTarget.Renderbuffer, InternalFormat.DepthComponent24, (uint)texture.Width, (uint)texture.Height);
        gl.FramebufferRenderbuffer(
            FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, RenderbufferTarget.Renderbuffer, _depth);
    }

    public uint Number { get; }

    /// <summary>The framebuffer to draw to; 0 for plain textures.</summary>
    public uint Frame { get; }

    public bool IsCurrent(Texture texture) => _state == StateOf(texture);

    /// <summary>Uploads changed pixels and settings. The texture must be bound.</summary>
    public void Update(GL gl, Texture texture)
    {
        var old = _state;
        _state = StateOf(texture);
        // A change of filter or wrapping alone sends no pixels. Those of a render texture are
        // drawn on the card and are never uploaded here.
        if (texture is not RenderTexture && (_state.Version != old.Version || _state.MipmapLevels != old.MipmapLevels))
            Upload(gl, texture);

        var isSmooth = texture.Filter == TextureFilter.Smooth;
        var hasLevels = texture.MipmapLevels > 0;
        Set(TextureParameterName.TextureMagFilter, (int)(isSmooth ? TextureMagFilter.Linear : TextureMagFilter.Nearest));
        // The filter must suit the levels that exist: OpenGL samples a texture as black if its
        // filter asks for mipmaps that are missing.
        Set(TextureParameterName.TextureMinFilter, (int)((isSmooth, hasLevels) switch
        {
            (true, true) => TextureMinFilter.LinearMipmapLinear,
            (true, false) => TextureMinFilter.Linear,
            (false, true) => TextureMinFilter.NearestMipmapNearest,
            (false, false) => TextureMinFilter.Nearest,
        }));
        var wrap = (int)(texture.Wrap == TextureWrap.Repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        Set(TextureParameterName.TextureWrapS, wrap);
        Set(TextureParameterName.TextureWrapT, wrap);

        void Set(TextureParameterName name, int value) => gl.TexParameter(TextureTarget.Texture2D, name, value);
    }

    protected override void Free(GL gl)
    {
        gl.DeleteTexture(Number);
        if (Frame == 0)
            return;
        gl.DeleteFramebuffer(Frame);
        // Without a depth buffer this is 0, which OpenGL ignores.
        gl.DeleteRenderbuffer(_depth);
    }

    private static (int, TextureFilter, TextureWrap, int) StateOf(Texture texture) =>
        (texture.Version, texture.Filter, texture.Wrap, texture.MipmapLevels);

    private void Upload(GL gl, Texture texture)
    {
        // The first row is included, the last is not. The range is reset at once, so that later
        // changes are gathered anew.
        var (firstRow, lastRow) = texture.ChangedRows;
        texture.ChangedRows = (0, 0);
        // Only some rows are sent if the storage fits and there are no mipmaps, which would have
        // to change with them. With a width of 64 and the rows (10, 12), two rows are sent,
        // starting at pixel 640. A range of the full height takes the path below.
        if (_layout == (texture.Width, texture.Height, 0) && texture.MipmapLevels == 0 && lastRow - firstRow < texture.Height)
        {
            gl.TexSubImage2D<Color32>(TextureTarget.Texture2D, 0, 0, firstRow, (uint)texture.Width, (uint)(lastRow - firstRow),
                PixelFormat.Rgba, PixelType.UnsignedByte, texture.Pixels.Slice(firstRow * texture.Width));
            return;
        }
        // Must be compared before _layout is overwritten. TexImage2D reserves new storage, while
        // TexSubImage2D refills what is there and is enough when only pixels changed.
        var isNewLayout = _layout != (texture.Width, texture.Height, texture.MipmapLevels);
        _layout = (texture.Width, texture.Height, texture.MipmapLevels);
        var levels = texture.LevelsToDraw();
        // The number of mipmaps must be set first, so that the driver reserves no memory for more.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, levels.Count - 1);
        for (var level = 0; level < levels.Count; level++)
        {
            var (width, height) = texture.SizeOf(level);
            if (isNewLayout)
            {
                gl.TexImage2D<Color32>(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0,
                    PixelFormat.Rgba, PixelType.UnsignedByte, levels[level]);
            }
            else
            {
                gl.TexSubImage2D<Color32>(TextureTarget.Texture2D, level, 0, 0, (uint)width, (uint)height,
                    PixelFormat.Rgba, PixelType.UnsignedByte, levels[level]);
            }
        }
    }
}
