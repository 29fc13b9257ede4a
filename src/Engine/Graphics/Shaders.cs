namespace Quorvanel.Engine;

/// <summary>The engine's own shaders. Texture, colour and vertex colour are multiplied in all of them.</summary>
public static class Shaders
{
    private static readonly string _cutOut = $"queue {Queue.CutOut}\ncull none\ndefine CUT_OUT\n";
    private static readonly string _seeThrough = $"queue {Queue.Transparent}\nblend alpha\ndepth read\n";

    /// <summary>As bright as its texture.</summary>
    public static Shader Unlit { get; } = Read("Unlit");

    public static Shader UnlitTwoSided { get; } = Read("Unlit", "cull none\n");

    /// <summary>With holes where the texture is more than half transparent; seen from both sides.</summary>
    public static Shader UnlitCutOut { get; } = Read("Unlit", _cutOut);

    public static Shader UnlitSeeThrough { get; } = Read("Unlit", _seeThrough);

    /// <summary>For flat things in the air, such as smoke.</summary>
    public static Shader UnlitSeeThroughTwoSided { get; } = Read("Unlit", _seeThrough + "cull none\n");

    /// <summary>Adds its light to what lies behind it: sparks, beams, glows.</summary>
    public static Shader Additive { get; } = Read("Unlit", $"queue {Queue.Transparent}\nblend add\ndepth read\ncull none\n");

    /// <summary>
    /// Lit by the lights of its layer and the ambient colour. In the world it is lit as blocks are and takes the haze, and
    /// the brightness of the material's colour says how much light reaches its place.
    /// </summary>
    public static Shader Lit { get; } = Read("Lit");

    /// <summary>With holes where the texture is more than half transparent; seen from both sides.</summary>
    public static Shader LitCutOut { get; } = Read("Lit", _cutOut);

    /// <summary>The same, seen from the front only: for flat things whose back has faces of its own.</summary>
    public static Shader LitCutOutOneSided { get; } = Read("Lit", $"queue {Queue.CutOut}\ndefine CUT_OUT\n");

    public static Shader LitSeeThrough { get; } = Read("Lit", _seeThrough);

    /// <summary>The colours of the <see cref="Rendering.Atmosphere"/>.</summary>
    public static Shader Sky { get; } = Read("Sky");

    /// <summary>For the meshes of <see cref="LineRenderer"/>.</summary>
    public static Shader Line { get; } = Read("Line");

    /// <summary>For <see cref="Rendering.Blit"/>: the texture as it is.</summary>
    public static Shader Copy { get; } = Read("Copy");

    /// <summary>For <see cref="Rendering.Blit"/>: blurs along "Step"; once across and once up make one round.</summary>
    public static Shader Blur { get; } = Read("Blur");

    /// <summary>For widgets on the screen, drawn in their order, from back to front.</summary>
    public static Shader Interface { get; } = Read("Interface", "define ON_SCREEN\ndepth none\n");

    /// <summary>For widgets that stand in the world.</summary>
    public static Shader InterfaceInWorld { get; } = Read("Interface", "depth read\n");

    internal static string Common { get; } = ReadText("Common.glsl");

    private static Shader Read(string file, string settings = "") => Shader.Parse(file, settings + ReadText(file + ".shader"));

    private static string ReadText(string file)
    {
        using var stream = typeof(Shaders).Assembly.GetManifestResourceStream(file)
            ?? throw new FileNotFoundException($"The engine has no '{file}'.");
        return new StreamReader(stream).ReadToEnd();
    }
}
