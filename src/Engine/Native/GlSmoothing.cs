using Silk.NET.OpenGL;

namespace Quorvanel.Engine.Native;

/// <summary>Multisampling: a frame is drawn with several samples a pixel, which are mixed when it is shown.</summary>
internal sealed class GlSmoothing(GL gl)
{
    // Beyond so many pixels, steps are hardly seen and each sample costs much.
    private const int MaxPixelsForFourSamples = 2560 * 1600;

    private readonly uint _frame = gl.GenFramebuffer();
    private readonly uint _color = gl.GenRenderbuffer(), _depth = gl.GenRenderbuffer();
    private (int Width, int Height) _size;
    private bool _isRefused;

    /// <summary>What to draw to in place of the window; 0, the window itself, where the driver refuses.</summary>
    public uint Frame => _isRefused ? 0 : _frame;

    /// <summary>Follows the size of the window. Returns whether it had to, which changes the bound framebuffer.</summary>
    public bool Fit((int Width, int Height) size)
    {
        if (size == _size || _isRefused || size.Width * size.Height == 0)
            return false;
        _size = size;
        var samples = size.Width * size.Height <= MaxPixelsForFourSamples ? 4u : 2u;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        Attach(_color, InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        Attach(_depth, InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);
        // Some drivers can't mix into a window of another format, which shows only when it is tried.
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

    /// <summary>Mixes the samples into the window, which is the bound frame afterwards.</summary>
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
