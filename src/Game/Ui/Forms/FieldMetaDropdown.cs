namespace Quorvanel;

/// <summary>One of any number of options, which follow each other with each click.</summary>
public sealed class FieldMetaDropdown : FieldMetaValue<int>
{
    /// <summary>The keys of the options' names.</summary>
    public IReadOnlyList<string> readable_options_ids = [];

    /// <summary>The player has chosen another option.</summary>
    public Action<int>? onValueChanged;

    public FieldMetaDropdown(string game_id, string field_id, int default_value) : base(game_id, field_id, default_value) { }

    public FieldMetaDropdown(int default_value, Func<int>? getter, Action<int>? setter) : base(default_value, getter, setter) { }
}
