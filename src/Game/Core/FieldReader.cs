using System.Globalization;

namespace Quorvanel;

/// <summary>
/// Reads the fields of a separated text one after another, each as a type. Such texts come from other players and from files,
/// so a missing or invalid field throws nothing: the read returns false and gives a default value.
/// </summary>
public ref struct FieldReader(ReadOnlySpan<char> text, char separator)
{
    private readonly ReadOnlySpan<char> _text = text;
    private MemoryExtensions.SpanSplitEnumerator<char> _fields = text.Split(separator);

    public bool TryRead(out int number)
    {
        number = 0;
        return TryTake(out var field) && int.TryParse(field, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
    }

    /// <summary>Reads a finite number.</summary>
    public bool TryRead(out float number)
    {
        if (TryTake(out var field) && float.TryParse(field, CultureInfo.InvariantCulture, out number) && float.IsFinite(number))
            return true;
        number = 0;
        return false;
    }

    /// <summary>Reads a field as text. An empty field is valid.</summary>
    public bool TryRead(out string text)
    {
        var isThere = TryTake(out var field);
        text = field.ToString();
        return isThere;
    }

    /// <summary>Reads three integers.</summary>
    public bool TryRead(out Vector3i cell) => TryRead(out cell.x) & TryRead(out cell.y) & TryRead(out cell.z);

    /// <summary>Reads three finite numbers.</summary>
    public bool TryRead(out Vector3 place) => TryRead(out place.X) & TryRead(out place.Y) & TryRead(out place.Z);

    private bool TryTake(out ReadOnlySpan<char> field)
    {
        var isThere = _fields.MoveNext();
        field = isThere ? _text[_fields.Current] : default;
        return isThere;
    }
}
