using System.Globalization;
using System.Text.Json;

namespace Quorvanel.Engine;

/// <summary>Small lasting settings of this computer: texts and numbers by name. Written a moment after a change.</summary>
public static class Preferences
{
    private static readonly JsonSerializerOptions _format = new() { WriteIndented = true };
    private static Dictionary<string, string>? _values;
    private static bool _hasChanged;

    private static Dictionary<string, string> Values => _values ??= Read();

    private static string FilePath => Path.Combine(Folders.Data, "preferences.json");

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
        Values[name] = value;
        _hasChanged = true;
    }

    public static void Set(string name, int value) => Set(name, value.ToString(CultureInfo.InvariantCulture));

    public static void Set(string name, float value) => Set(name, value.ToString("R", CultureInfo.InvariantCulture));

    public static void Delete(string name) => _hasChanged |= Values.Remove(name);

    /// <summary>Writes what changed since the last time. The loop calls this each second and at the end.</summary>
    public static void Save()
    {
        if (_hasChanged)
            Write();
    }

    /// <summary>Drops what was not saved; the file is read again when a value is asked for.</summary>
    internal static void Forget() => (_values, _hasChanged) = (null, false);

    private static void Write()
    {
        _hasChanged = false;
        // The disk may take longer than a frame.
        var bytes = JsonSerializer.SerializeToUtf8Bytes(Values, _format);
        AtomicFile.WriteLater(FilePath, () => bytes);
    }

    private static Dictionary<string, string> Read()
    {
        try
        {
            if (AtomicFile.Read(FilePath) is { } bytes)
                return JsonSerializer.Deserialize<Dictionary<string, string>>(bytes) ?? [];
        }
        catch (JsonException problem)
        {
            Log.Error($"The preferences can't be read and start anew: {problem.Message}");
            AtomicFile.Move(FilePath, FilePath + ".broken");
        }
        return [];
    }
}
