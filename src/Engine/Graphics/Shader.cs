namespace Quorvanel.Engine;

public enum Blend { None, Alpha, Add, Multiply }

public enum Cull { Back, Front, None }

/// <summary>
/// The drawing order of materials: lower numbers are drawn first. From <see cref="Transparent"/> on, far things come first.
/// </summary>
public static class Queue
{
    /// <summary>Solid things that stand still. What they hide may be skipped in the next frame.</summary>
    public const int Landscape = 1900;

    public const int Opaque = 2000;
    public const int CutOut = 2450;

    /// <summary>The sky is drawn after solid things, since its hidden pixels then cost nothing.</summary>
    public const int Sky = 2900;

    /// <summary>The last queue of the sky. Between <see cref="Sky"/> and this one are sun, clouds and distant hills.</summary>
    public const int LastInSky = 2950;

    public const int Transparent = 3000;

    /// <summary>
    /// What hangs in the air, such as names and sparks. It comes after all water and windows, which would otherwise cover it even
    /// if it is in front of them: one mesh contains those of many places, so they can't be sorted by distance.
    /// </summary>
    public const int InAir = 3002;
}

/// <summary>
/// Computes the pixels of a material on the graphics card. Its source is a text: settings first, then the two GLSL programs.
/// </summary>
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

    /// <summary>Whether the vertices are relative to the camera's position, as those of the sky are.</summary>
    public bool FollowsCamera { get; private init; }

    /// <summary>A word that the programs can test with #ifdef, so that one source file serves several shaders.</summary>
    public string? Define { get; private init; }

    public string VertexSource { get; private init; } = "";
    public string FragmentSource { get; private init; } = "";

    /// <summary>The graphics device's compiled program.</summary>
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
