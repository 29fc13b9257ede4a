namespace Quorvanel.Services;

/// <summary>What names from outside must not be, wherever they become names of files.</summary>
public static class FileNames
{
    private static readonly HashSet<string> _devices = new(StringComparer.OrdinalIgnoreCase)
    {
        "CON", "PRN", "AUX", "NUL", "CONIN$", "CONOUT$",
        "COM1", "COM2", "COM3", "COM4", "COM5", "COM6", "COM7", "COM8", "COM9", "COM¹", "COM²", "COM³",
        "LPT1", "LPT2", "LPT3", "LPT4", "LPT5", "LPT6", "LPT7", "LPT8", "LPT9", "LPT¹", "LPT²", "LPT³",
    };

    /// <summary>Whether Windows takes a file of that name for a device, whatever its extension.</summary>
    public static bool IsDevice(string name) => _devices.Contains(name.Split('.')[0].TrimEnd());
}
