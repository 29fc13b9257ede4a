using Silk.NET.OpenGL;

namespace Quorvanel.Engine.Native;

/// <summary>
/// Antialiasing by multisampling: a frame is drawn with several samples for each pixel, which are averaged when it is shown.
/// </summary>
internal sealed class GlSmoothing(GL gl)
{
    // In larger windows jagged edges are hardly visible, and each sample costs much, so two samples are enough.
    private const int MaxPixelsForFourSamples = 2560 * 1600;

    private readonly uint _frame = gl.GenFramebuffer();
    private readonly uint _color = gl.GenRenderbuffer(), _depth = gl.GenRenderbuffer();
    private (int Width, int Height) _size;
    private bool _isRefused;

    /// <summary>
    /// The framebuffer to draw to: the multisampled one, or 0 for the window itself if the driver does not support it.
    /// </summary>
    public uint Frame => _isRefused ? 0 : _frame;

    /// <summary>Adapts to the size of the window. Returns whether that had changed; another framebuffer is bound then.</summary>
    public bool Resize((int Width, int Height) size)
    {
        if (size == _size || _isRefused || size.Width * size.Height == 0)
            return false;
        _size = size;
        var samples = size.Width * size.Height <= MaxPixelsForFourSamples ? 4u : 2u;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        Attach(_color, InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        Attach(_depth, InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);
        // Some drivers can't resolve samples into a window of another pixel format, which shows only when it is tried.
        Resolve();
        _isRefused = gl.GetError() != GLEnum.NoError;
        return true;

        void Attach(uint buffer, InternalFormat format, FramebufferAttachment place)
        {
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
            gl.RenderbufferStorageMultisample(
                RenderbufferTarget.Renderbuffer, samples, format, (uint)size.Width, (uint)size.Height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
        }
    }

    /// <summary>Averages the samples into the window, whose framebuffer is bound afterwards.</summary>
    public void Resolve()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        if (_isRefused)
            return;
        var (width, height) = _size;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _frame);
        gl.Scissor(0, 0, (uint)width, (uint)height);
        gl.BlitFramebuffer(
            0, 0, width, height, 0, 0, width, height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
    }
}
