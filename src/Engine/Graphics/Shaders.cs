namespace Quorvanel.Engine;

/// <summary>The engine's own shaders. All of them multiply texture, material colour and vertex colour.</summary>
public static class Shaders
{
    private static readonly string _cutOut = $"queue {Queue.CutOut}\ncull none\ndefine CUT_OUT\n";
    private static readonly string _seeThrough = $"queue {Queue.InAir}\nblend alpha\ndepth read\n";

    /// <summary>A solid surface as bright as its texture, without any lighting.</summary>
    public static Shader Unlit { get; } = Read("Unlit");

    public static Shader UnlitTwoSided { get; } = Read("Unlit", "cull none\n");

    /// <summary>An unlit surface with holes where the texture is more than half transparent, visible from both sides.</summary>
    public static Shader UnlitCutOut { get; } = Read("Unlit", _cutOut);

    public static Shader UnlitSeeThrough { get; } = Read("Unlit", _seeThrough);

    /// <summary>An unlit see-through surface, visible from both sides: for flat things in the air, such as smoke.</summary>
    public static Shader UnlitSeeThroughTwoSided { get; } = Read("Unlit", _seeThrough + "cull none\n");

    /// <summary>A glowing surface whose light is added to what lies behind it: sparks, beams, halos.</summary>
    public static Shader Additive { get; } = Read("Unlit", $"queue {Queue.InAir}\nblend add\ndepth read\ncull none\n");

    /// <summary>
    /// A surface lit by the lights of its layer and the ambient colour. In the world it is lit as blocks are and fades into
    /// the haze; the brightness of the material's colour then says how much light reaches its position.
    /// </summary>
    public static Shader Lit { get; } = Read("Lit");

    /// <summary>
    /// A lit surface with holes where the texture is more than half transparent, visible from both sides. Faces whose vertex
    /// colours have no alpha are solid.
    /// </summary>
    public static Shader LitCutOut { get; } = Read("Lit", _cutOut);

    /// <summary>
    /// Like <see cref="LitCutOut"/>, but visible from the front only: for flat things whose back has faces of its own.
    /// </summary>
    public static Shader LitCutOutOneSided { get; } = Read("Lit", $"queue {Queue.CutOut}\ndefine CUT_OUT\n");

    public static Shader LitSeeThrough { get; } = Read("Lit", _seeThrough);

    /// <summary>The sky, in the colours of the <see cref="Rendering.Atmosphere"/>.</summary>
    public static Shader Sky { get; } = Read("Sky");

    /// <summary>The lines of a <see cref="LineRenderer"/>, which widens them on the screen.</summary>
    public static Shader Line { get; } = Read("Line");

    /// <summary>Copies a texture unchanged, for <see cref="Rendering.Blit"/>.</summary>
    public static Shader Copy { get; } = Read("Copy");

    /// <summary>
    /// Blurs a texture in the direction of the value "Step", for <see cref="Rendering.Blit"/>. Draw once across and once up.
    /// </summary>
    public static Shader Blur { get; } = Read("Blur");

    /// <summary>The widgets on the screen, which are drawn in their order, from back to front.</summary>
    public static Shader Interface { get; } = Read("Interface", "define ON_SCREEN\ndepth none\n");

    /// <summary>Widgets that stand in the world, where solid things hide them.</summary>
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
