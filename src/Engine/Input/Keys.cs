namespace Quorvanel.Engine;

/// <summary>Converts keys to and from the names in scripts and settings, such as "A", "1", "Left Shift" and "Mouse1".</summary>
public static class Keys
{
    // Keys that are not in this list have the name of their enum member.
    private static readonly (Key Key, string Name)[] _ownNames =
    [
        (Key.D0, "0"), (Key.D1, "1"), (Key.D2, "2"), (Key.D3, "3"), (Key.D4, "4"),
        (Key.D5, "5"), (Key.D6, "6"), (Key.D7, "7"), (Key.D8, "8"), (Key.D9, "9"),
        (Key.LeftShift, "Left Shift"), (Key.RightShift, "Right Shift"),
        (Key.LeftCtrl, "Left Ctrl"), (Key.RightCtrl, "Right Ctrl"),
        (Key.LeftAlt, "Left Alt"), (Key.RightAlt, "Right Alt"),
        (Key.LeftGui, "Left GUI"), (Key.RightGui, "Right GUI"),
        (Key.Minus, "-"), (Key.Equals, "="), (Key.LeftBracket, "["), (Key.RightBracket, "]"), (Key.Backslash, "\\"),
        (Key.Semicolon, ";"), (Key.Apostrophe, "'"), (Key.Grave, "`"), (Key.Comma, ","), (Key.Period, "."), (Key.Slash, "/"),
        (Key.KeypadEnter, "Keypad Enter"),
    ];

    private static readonly string[] _names = NameAll();

    public static string NameOf(Key key) => _names[(int)key];

    /// <summary>Returns the key with a name, or <see cref="Key.None"/>. Spaces are optional: "LeftShift" works, too.</summary>
    public static Key Parse(string name) =>
        (Key)Math.Max(0, Array.FindIndex(_names, known => known.Equals(name, StringComparison.OrdinalIgnoreCase)
            || known.Replace(" ", "").Equals(name, StringComparison.OrdinalIgnoreCase)));

    private static string[] NameAll()
    {
        var names = Enum.GetNames<Key>();
        foreach (var (key, name) in _ownNames)
            names[(int)key] = name;
        return names;
    }
}
