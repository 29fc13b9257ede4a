namespace Quorvanel;

/// <summary>A field with any number of options. Each click chooses the next one.</summary>
public sealed class FieldMetaDropdown : FieldMetaValue<int>
{
    /// <summary>The localization keys of the options.</summary>
    public IReadOnlyList<string> readable_options_ids = [];

    /// <summary>Callback that gets the number of the option that the player has chosen.</summary>
    public Action<int>? onValueChanged;

    public FieldMetaDropdown(string game_id, string field_id, int default_value) : base(game_id, field_id, default_value) { }

    public FieldMetaDropdown(int default_value, Func<int>? getter, Action<int>? setter) : base(default_value, getter, setter) { }
}
