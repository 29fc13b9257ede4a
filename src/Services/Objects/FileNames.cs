namespace Quorvanel.Services;

/// <summary>Rules for names that come from outside and become names of files.</summary>
public static class FileNames
{
    private static readonly HashSet<string> _devices = new(StringComparer.OrdinalIgnoreCase)
    {
        "CON", "PRN", "AUX", "NUL", "CONIN$", "CONOUT$",
        "COM1", "COM2", "COM3", "COM4", "COM5", "COM6", "COM7", "COM8", "COM9", "COM¹", "COM²", "COM³",
        "LPT1", "LPT2", "LPT3", "LPT4", "LPT5", "LPT6", "LPT7", "LPT8", "LPT9", "LPT¹", "LPT²", "LPT³",
    };

    private const int MaxKeyPartLength = 80;

    /// <summary>Whether a text can be a part of a storage key, and so the name of a file or folder on every system.</summary>
    public static bool IsKeyPart(string? name) =>
        name is { Length: > 0 and <= MaxKeyPartLength } && name[0] != '.' && name[^1] != '.'
        && name.All(letter => char.IsAsciiLetterOrDigit(letter) || "._-#@+=".Contains(letter)) && !IsDevice(name);

    /// <summary>Whether Windows would open a device instead of a file with that name, whatever its extension.</summary>
    public static bool IsDevice(string name) => _devices.Contains(name.Split('.')[0].TrimEnd());
}
