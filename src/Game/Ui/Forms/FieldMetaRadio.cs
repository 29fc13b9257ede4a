namespace Quorvanel;

/// <summary>A field with a few options, all of which are visible at once.</summary>
public sealed class FieldMetaRadio : FieldMetaValue<int>
{
    /// <summary>The localization keys of the options.</summary>
    public IReadOnlyList<string> readableOptions = [];

    public FieldMetaRadio(string game_id, string field_id, int default_value) : base(game_id, field_id, default_value) { }

    public FieldMetaRadio(int default_value, Func<int>? getter, Action<int>? setter) : base(default_value, getter, setter) { }
}
