using System.Globalization;
using System.Text.Json;

namespace Quorvanel.Engine;

/// <summary>Settings that this computer keeps: texts and numbers by name. Changes are saved within a second.</summary>
public static class Preferences
{
    // Somebody who deletes the last line by hand leaves a comma.
    private static readonly JsonSerializerOptions _format = new() { WriteIndented = true, AllowTrailingCommas = true };
    private static Dictionary<string, string>? _values;
    private static bool _hasChanged;

    private static Dictionary<string, string> Values => _values ??= Read();

    private static string FilePath => Path.Combine(Folders.Data, "preferences.json");

    /// <summary>
    /// The paths of copies, which are read if the file is damaged or missing. What happens to a file often happens to those beside it,
    /// so one copy has a folder of its own.
    /// </summary>
    private static string[] SparePaths => [FilePath + ".spare", Path.Combine(Folders.Data, "spare", "preferences.json")];

    /// <summary>Whether the file was damaged or missing, so that the values are those of a copy.</summary>
    public static bool WereRestored { get; private set; }

    public static IEnumerable<string> Names => Values.Keys;

    /// <summary>Reads the settings now, so that a file which can't be read at the moment is not overwritten later.</summary>
    /// <exception cref="IOException">The file exists, but can't be read.</exception>
    public static void Open()
    {
        try
        {
            _ = Values;
        }
        catch (UnauthorizedAccessException problem)
        {
            throw new IOException(problem.Message, problem);
        }
    }

    public static bool Has(string name) => Values.ContainsKey(name);

    public static string Get(string name, string fallback) => Values.GetValueOrDefault(name, fallback);

    public static int Get(string name, int fallback) =>
        int.TryParse(Get(name, ""), CultureInfo.InvariantCulture, out var value) ? value : fallback;

    public static float Get(string name, float fallback) =>
        float.TryParse(Get(name, ""), CultureInfo.InvariantCulture, out var value) ? value : fallback;

    public static void Set(string name, string value)
    {
        if (Values.TryGetValue(name, out var old) && old == value)
            return;
        // The table is replaced and never changed, because other threads read it too.
        _values = new(Values) { [name] = value };
        _hasChanged = true;
    }

    public static void Set(string name, int value) => Set(name, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Saves the changed settings. The main loop calls this each second and at the end.</summary>
    public static void Save()
    {
        if (_hasChanged)
            Write();
    }

    /// <summary>Saves the changed settings, and waits until they are on the disk.</summary>
    public static void SaveNow()
    {
        Save();
        AtomicFile.Finish();
    }

    /// <summary>Discards unsaved changes; the file is read again when a value is next asked for.</summary>
    internal static void Forget()
    {
        _values = null;
        _hasChanged = WereRestored = false;
    }

    private static void Write()
    {
        _hasChanged = false;
        // The disk may take longer than a frame, so another thread writes the file.
        var bytes = JsonSerializer.SerializeToUtf8Bytes(Values, _format);
        foreach (var path in SparePaths.Prepend(FilePath))
            AtomicFile.WriteLater(path, () => bytes);
    }

    private static Dictionary<string, string> Read()
    {
        var bytes = AtomicFile.Read(FilePath);
        if (bytes != null && Parse(bytes) is { } values)
            return values;
        if (bytes != null)
            AtomicFile.Move(FilePath, FilePath + ".broken");
        var restored = SparePaths.Select(AtomicFile.Read).OfType<byte[]>().Select(Parse).FirstOrDefault(copy => copy != null);
        WereRestored = restored != null;
        _hasChanged = bytes != null || WereRestored;
        return restored ?? [];
    }

    private static Dictionary<string, string>? Parse(byte[] bytes)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(bytes, _format);
        }
        catch (JsonException problem)
        {
            Log.Error($"The preferences are damaged: {problem.Message}");
            return null;
        }
    }
}
