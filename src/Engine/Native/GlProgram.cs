/*
 * Compiles and links a vertex and a fragment shader, then sets their uniforms before each draw
 * call. The constructor sorts the active uniforms: four names have fixed roles, other 2D samplers
 * get texture units of their own, and the rest go into a list with their locations and initial
 * values. Set walks that list, looks up each value by name and calls OpenGL only where it differs
 * from the one sent last. This works because uniform values belong to the program object and
 * outlast a switch to another program.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Quorvanel.Engine.Native;

/// <summary>A compiled shader program. It remembers the values of its uniforms and uploads only those that differ.</summary>
internal sealed unsafe class GlProgram
{
    /// <summary>
    /// The constructor ties the uniform blocks "View" and "Lights" to these binding points, so
    /// their buffers must be bound to the same numbers.
    /// </summary>
    public const uint ViewBlock = 0;
    public const uint LightBlock = 1;

    private readonly int _world, _color, _textureTransform;
    private readonly Number[] _numbers;
    private readonly bool _isMultisampled;
    /// <summary>
    /// NaN equals nothing, not even itself, so the first Set uploads the color and the texture
    /// transform whatever they are.
    /// </summary>
    private Vector4 _lastColor = new(float.NaN);
    private Vector4 _lastTextureTransform = new(float.NaN);

    /// <exception cref="InvalidOperationException">The driver rejects the shader; the message names the lines.</exception>
    public GlProgram(GL gl, Shader shader, bool isMultisampled)
    {
        // Must be set before the calls of Compile, which reads it.
        _isMultisampled = isMultisampled;
        Id = gl.CreateProgram();
        var vertex = Compile(gl, shader, ShaderType.VertexShader, "VERTEX", shader.VertexSource);
        var fragment = Compile(gl, shader, ShaderType.FragmentShader, "FRAGMENT", shader.FragmentSource);
        gl.AttachShader(Id, vertex);
        gl.AttachShader(Id, fragment);
        gl.LinkProgram(Id);
        // An attached shader is only marked here; OpenGL deletes it once no program holds it any
        // more.
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        if (gl.GetProgram(Id, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"Shader '{shader.Name}' does not fit together:\n{gl.GetProgramInfoLog(Id)}");

        Bind("View", ViewBlock);
        UsesLights = Bind("Lights", LightBlock);
        _world = gl.GetUniformLocation(Id, "World");
        _color = gl.GetUniformLocation(Id, "Color");
        _textureTransform = gl.GetUniformLocation(Id, "TextureTransform");

        // Uniform1 below acts on the program in use, so this one must be current before the loop.
        gl.UseProgram(Id);
        var numbers = new List<Number>();
        var textures = new List<ShaderValue>();
        var count = gl.GetProgram(Id, ProgramPropertyARB.ActiveUniforms);
        for (var i = 0u; i < count; i++)
        {
            var name = gl.GetActiveUniform(Id, i, out _, out var type);
            var place = gl.GetUniformLocation(Id, name);
            // Uniforms inside a block are active too but have the location -1; their values come
            // from a buffer. "MainTexture" needs no call, since a sampler starts at unit 0.
            if (place < 0 || name is "World" or "Color" or "TextureTransform" or "MainTexture")
                continue;
            if (type == UniformType.Sampler2D)
            {
                // The material's main texture uses texture unit 0; the others follow.
                textures.Add(name);
                // The name is already added, so the count is the unit: the first further texture
                // gets 1, the second 2.
                gl.Uniform1(place, textures.Count);
                continue;
            }
            // GetUniform writes only as many floats as the type has; the others stay 0. A float of
            // 0.5 becomes (0.5, 0, 0, 0).
            Vector4 initial = default;
            gl.GetUniform(Id, place, (float*)&initial);
            numbers.Add(new Number(name, place, type, initial));
        }
        _numbers = [.. numbers];
        Textures = [.. textures];

        bool Bind(string block, uint binding)
        {
            var index = gl.GetUniformBlockIndex(Id, block);
            // OpenGL returns this index if the linked program has no active block of that name.
            if (index == uint.MaxValue)
                return false;
            gl.UniformBlockBinding(Id, index, binding);
            return true;
        }
    }

    public uint Id { get; }

    public bool UsesLights { get; }

    /// <summary>The names of further textures, whose units count from 1.</summary>
    public ShaderValue[] Textures { get; }

    /// <summary>Uploads the uniforms for a draw call. The program must be in use.</summary>
    public void Set(GL gl, in DrawCall call)
    {
        // The matrix is sent on every call, without a comparison. Its rows lie one after another
        // in memory and OpenGL reads them as columns, so the shader multiplies with the vector on
        // the right.
        fixed (Matrix4x4* world = &call.World)
            gl.UniformMatrix4(_world, 1, false, (float*)world);

        var material = call.Material;
        if (material.Color.Vector is var color && color != _lastColor)
        {
            _lastColor = color;
            gl.Uniform4(_color, color);
        }
        var transform = new Vector4(material.TextureScale, material.TextureOffset.X, material.TextureOffset.Y);
        if (transform != _lastTextureTransform)
        {
            _lastTextureTransform = transform;
            gl.Uniform4(_textureTransform, transform);
        }
        // The loop variable must be a reference: Last has to change in the array, not in a copy of
        // the element.
        foreach (ref var number in _numbers.AsSpan())
        {
            var value = ValueOf(number, call);
            if (value == number.Last)
                continue;
            number.Last = value;
            Send(gl, number.Place, number.Type, value);
        }
    }

    /// <summary>
    /// The first source that knows the name wins: the renderer's own values, then the material's,
    /// then the global ones. Falling back to the initial value matters because draw calls share the
    /// program: without it, a value set for one renderer would remain for the next that has none.
    /// </summary>
    private static Vector4 ValueOf(in Number number, in DrawCall call)
    {
        if (call.Renderer is { Values: { } own } && own.TryGet(number.Name, out var value)
            || call.Material.Values.TryGet(number.Name, out value)
            || Rendering.Values.TryGet(number.Name, out value))
        {
            return value;
        }
        return number.Initial;
    }

    private static void Send(GL gl, int place, UniformType type, Vector4 value)
    {
        // The call must fit the declared type, as OpenGL rejects, for example, three floats for a
        // vec2.
        switch (type)
        {
            case UniformType.Float:
                gl.Uniform1(place, value.X);
                break;
            case UniformType.FloatVec2:
                gl.Uniform2(place, value.X, value.Y);
                break;
            case UniformType.FloatVec3:
                gl.Uniform3(place, value.X, value.Y, value.Z);
                break;
            case UniformType.FloatVec4:
                gl.Uniform4(place, value);
                break;
        }
    }

    private uint Compile(GL gl, Shader shader, ShaderType type, string kind, string source)
    {
        // GLSL wants #version before everything but comments and blanks, so the defines are put
        // after it.
        var define = shader.Define == null ? "" : $"#define {shader.Define}\n";
        if (_isMultisampled)
            define += "#define MULTISAMPLED\n";
        var id = gl.CreateShader(type);
        // The #line directive makes the driver count lines from the start of the shader's own source.
        gl.ShaderSource(id, $"#version 330 core\n#define {kind}\n{define}{Shaders.Common}\n#line 1\n{source}");
        gl.CompileShader(id);
        if (gl.GetShader(id, ShaderParameterName.CompileStatus) == 0)
        {
            throw new InvalidOperationException(
                $"The {kind.ToLowerInvariant()} program of shader '{shader.Name}' is wrong:\n{gl.GetShaderInfoLog(id)}");
        }
        return id;
    }

    private record struct Number(ShaderValue Name, int Place, UniformType Type, Vector4 Initial)
    {
        /// <summary>
        /// Starts as the value the program already holds, so a uniform that nobody overrides is
        /// never uploaded.
        /// </summary>
        public Vector4 Last = Initial;
    }
}
