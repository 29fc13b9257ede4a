/*
 * Keeps one uniform buffer with a piece for each of 32 layers, which holds up to four lights and
 * then the atmosphere. Update rebuilds all pieces in _wanted when a camera begins, and uploads
 * them only if they differ from _sent. Use then binds the piece of the layer that is being drawn.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Quorvanel.Engine.Native;

/// <summary>The uniform block "Lights" of Common.glsl: the lights and the atmosphere of each layer.</summary>
internal sealed unsafe class GlLights
{
    private const int Layers = 32;
    private const int MaxLights = 4;
    private const int AtmosphereSize = 8;
    private const int LayerSize = MaxLights * 2 + AtmosphereSize;

    private readonly uint _buffer;

    // The size of a layer's piece of the buffer, rounded up to the alignment that the driver requires.
    private readonly int _stride;
    private readonly Vector4[] _sent;
    private readonly Vector4[] _wanted;
    private int _layer = -1;

    public GlLights(GL gl)
    {
        gl.GetInteger(GetPName.UniformBufferOffsetAlignment, out int alignment);
        // The alignment is in bytes and the stride in vectors of 16 bytes: 256 gives 16, just the
        // size of a layer, while 64 gives 4, so that LayerSize wins.
        _stride = Math.Max(LayerSize, alignment / sizeof(Vector4));
        _sent = new Vector4[Layers * _stride];
        _wanted = new Vector4[Layers * _stride];
        _buffer = gl.GenBuffer();
        // Uploading the zeros gives the buffer its storage and makes it equal to _sent from the
        // start.
        Send(gl);
    }

    /// <summary>Collects all lights and uploads them.</summary>
    public void Update(GL gl)
    {
        Array.Clear(_wanted);
        for (var layer = 0; layer < Layers; layer++)
        {
            var places = _wanted.AsSpan(layer * _stride, MaxLights);
            var colors = _wanted.AsSpan(layer * _stride + MaxLights, MaxLights);
            WriteAtmosphere(layer, _wanted.AsSpan(layer * _stride + MaxLights * 2, AtmosphereSize));
            var count = 0;
            for (var i = 0; i < Rendering.Lights.Count; i++)
            {
                var light = Rendering.Lights[i];
                // Lights after a layer's fourth are left out, in the order of the list. Unused
                // places stay zero.
                if ((light.LayerMask & 1u << layer) == 0 || count == MaxLights)
                    continue;
                // W tells the kinds apart: a range of 10 gives 0.1, while 0 marks a light without
                // a position, whose XYZ points towards it.
                places[count] = light.Range > 0
                    ? new Vector4(light.Transform.Position, 1 / light.Range)
                    : new Vector4(-light.Transform.Forward, 0);
                colors[count++] = light.Color.Vector * light.Intensity;
            }
        }
        if (!_wanted.AsSpan().SequenceEqual(_sent))
            Send(gl);
    }

    public void Use(GL gl, int layer)
    {
        if (layer == _layer)
            return;
        _layer = layer;
        gl.BindBufferRange(BufferTargetARB.UniformBuffer, GlProgram.LightBlock, _buffer,
            layer * _stride * sizeof(Vector4), (nuint)(LayerSize * sizeof(Vector4)));
    }

    private static void WriteAtmosphere(int layer, Span<Vector4> target)
    {
        // Layers outside the world, such as layer 3 when bit 8 is not set, get a fixed noon and no
        // fog.
        var isInWorld = (Rendering.WorldLayers & 1u << layer) != 0;
        var air = isInWorld ? Rendering.Atmosphere : Atmosphere.Noon;
        target[0] = air.Sun.Vector with { W = air.Slant };
        target[1] = air.Shade.Vector with { W = air.Darkness };
        target[2] = air.Zenith.Vector;
        target[3] = air.Horizon.Vector;
        target[4] = air.Ground.Vector;
        target[5] = air.Glow.Vector;
        target[6] = new Vector4(air.ToSun, isInWorld ? 1 : 0);
        target[7] = isInWorld ? Rendering.Fog.Vector : Vector4.Zero;
    }

    private void Send(GL gl)
    {
        _wanted.CopyTo(_sent, 0);
        gl.BindBuffer(BufferTargetARB.UniformBuffer, _buffer);
        gl.BufferData<Vector4>(BufferTargetARB.UniformBuffer, _wanted, BufferUsageARB.DynamicDraw);
    }
}
