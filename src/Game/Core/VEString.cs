namespace VoxelEngine;

/// <summary>Formats sizes in bytes, and splits short texts that hold several values.</summary>
public static class VEString
{
    private static readonly string[] _units = ["KB", "MB", "GB", "TB", "PB", "EB"];

    /// <summary>Formats a size, for example as "512 B" or "1.5 KB".</summary>
    public static string GetBytesReadable(long i)
    {
        if (i is > -1024 and < 1024)
            return $"{i} B";
        var unit = 0;
        for (; i is <= -(1 << 20) or >= 1 << 20; i >>= 10)
            unit++;
        return $"{i / 1024.0:0.###} {_units[unit]}";
    }

    /// <summary>
    /// Returns the parts between the separators, including empty ones, or null when there are fewer than expected.
    /// </summary>
    public static string[]? Parse(string? text, int length, char seprator)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        var parts = text.Split(seprator);
        return parts.Length < length ? null : parts;
    }
}
