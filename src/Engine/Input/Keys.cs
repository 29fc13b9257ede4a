namespace Quorvanel.Engine;

/// <summary>The names of keys as people write them: "W", "1", "Left Shift", "Return".</summary>
public static class Keys
{
    /// <summary>The key of a name, or none.</summary>
    public static Key Parse(string name)
    {
        if (name is [>= '0' and <= '9'])
            name = "D" + name;
        return Enum.TryParse<Key>(name.Replace(" ", ""), ignoreCase: true, out var key) && Enum.IsDefined(key) ? key : Key.None;
    }

    public static string NameOf(Key key)
    {
        var name = key.ToString();
        if (name is ['D', >= '0' and <= '9'])
            return name[1..];
        // "LeftShift" is written "Left Shift"; "F12" and "Mouse1" stay.
        return string.Concat(name.Select((letter, at) => at > 0 && char.IsUpper(letter) ? $" {letter}" : $"{letter}"));
    }
}
