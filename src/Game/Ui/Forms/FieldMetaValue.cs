using System.Globalization;

namespace Quorvanel;

/// <summary>A field whose value is stored by the form's owner, or among the player's choices for new rooms.</summary>
public abstract class FieldMetaValue<T> : FieldMeta where T : IParsable<T>
{
    public readonly T default_value;

    private readonly Func<T>? _getter;
    private readonly Action<T>? _setter;
    private T _value;

    /// <param name="game_id">
    /// The class of games that the field belongs to. Without it, or without a field id, the value is not stored.
    /// </param>
    protected FieldMetaValue(string game_id, string field_id, T default_value)
    {
        this.field_id = field_id;
        this.default_value = _value = default_value;
        if (game_id == "" || field_id == "")
            return;
        _getter = () => Parse(VEPlayerData.Settings.GetRoomField(game_id, field_id));
        _setter = value => VEPlayerData.Settings.SetRoomField(game_id, field_id, ToText(value));
    }

    protected FieldMetaValue(T default_value, Func<T>? getter, Action<T>? setter)
    {
        this.default_value = _value = default_value;
        (_getter, _setter) = (getter, setter);
    }

    /// <summary>The current value. Setting it stores it at once.</summary>
    public T Value
    {
        get => _value;
        set
        {
            if (IsSame(_value, value))
                return;
            _value = value;
            _setter?.Invoke(value);
        }
    }

    public override void LoadValue() => _value = _getter == null ? default_value : _getter();

    public override void ResetValue() => Value = default_value;

    public override string GetValueAsString() => ToText(_value);

    protected virtual bool IsSame(T one, T other) => EqualityComparer<T>.Default.Equals(one, other);

    protected virtual string ToText(T value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    protected virtual bool IsValid(T value) => true;

    private T Parse(string? text) =>
        !string.IsNullOrEmpty(text) && T.TryParse(text, CultureInfo.InvariantCulture, out var value) && IsValid(value)
            ? value
            : default_value;
}
