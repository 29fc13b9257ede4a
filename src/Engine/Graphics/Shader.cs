namespace Quorvanel.Engine;

public enum Blend { None, Alpha, Add, Multiply }

public enum Cull { Back, Front, None }

/// <summary>When things are drawn: lower numbers first. From <see cref="Transparent"/> on, far things come first.</summary>
public static class Queue
{
    /// <summary>Solid things that stand still. What they hide may be left out of the next frame.</summary>
    public const int Landscape = 1900;

    public const int Opaque = 2000;
    public const int CutOut = 2450;

    /// <summary>The sky comes after solid things, since what they hide of it then costs nothing.</summary>
    public const int Sky = 2900;

    /// <summary>What lies between the sky's queue and this one belongs to the sky: the sun, clouds, distant hills.</summary>
    public const int LastInSky = 2950;

    public const int Transparent = 3000;
}

/// <summary>How the pixels of a material come about. Written as a text: settings first, then the two programs.</summary>
/// <remarks>
/// <code>
/// blend alpha          none, alpha, add or multiply
/// cull none            back, front or none
/// depth read           write (also reads), read or none
/// queue 3000
/// origin camera        for the sky; world unless set
/// define CUT_OUT       known to both programs
/// ---- vertex
/// ...
/// ---- fragment
/// ...
/// </code>
/// Both programs begin with the declarations of <c>Common.glsl</c>.
/// </remarks>
public sealed class Shader
{
    public required string Name { get; init; }
    public Blend Blend { get; private init; }
    public Cull Cull { get; private init; }
    public bool ReadsDepth { get; private init; } = true;
    public bool WritesDepth { get; private init; } = true;
    public int Queue { get; private init; }

    /// <summary>Whether what it draws goes with each camera: places are counted from there.</summary>
    public bool FollowsCamera { get; private init; }

    /// <summary>A word that the programs can ask for with #ifdef; one text serves several shaders that way.</summary>
    public string? Define { get; private init; }

    public string VertexSource { get; private init; } = "";
    public string FragmentSource { get; private init; } = "";

    /// <summary>What the drawing device made of this shader.</summary>
    internal object? Device { get; set; }

    public static Shader Parse(string name, string text)
    {
        var parts = ("\n" + text.ReplaceLineEndings("\n")).Split("\n---- ");
        var settings = parts[0].Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(line => line.Split(' ', 2, StringSplitOptions.TrimEntries))
            .ToDictionary(pair => pair[0], pair => pair[1]);
        var depth = settings.GetValueOrDefault("depth", "write");
        return new Shader
        {
            Name = name,
            Blend = Enum.Parse<Blend>(settings.GetValueOrDefault("blend", "none"), ignoreCase: true),
            Cull = Enum.Parse<Cull>(settings.GetValueOrDefault("cull", "back"), ignoreCase: true),
            ReadsDepth = depth != "none",
            WritesDepth = depth == "write",
            Queue = settings.TryGetValue("queue", out var queue) ? int.Parse(queue) : Engine.Queue.Opaque,
            FollowsCamera = settings.GetValueOrDefault("origin") == "camera",
            Define = settings.GetValueOrDefault("define"),
            VertexSource = PartNamed("vertex"),
            FragmentSource = PartNamed("fragment"),
        };

        string PartNamed(string title) =>
            parts.FirstOrDefault(part => part.StartsWith(title + "\n", StringComparison.Ordinal))?[(title.Length + 1)..]
            ?? throw new FormatException($"Shader '{name}' has no {title} part.");
    }
}
