namespace Quorvanel;

/// <summary>A field that is on or off.</summary>
public sealed class FieldMetaToggle : FieldMetaValue<bool>
{
    /// <summary>Callback that gets the new state when the player has clicked the switch.</summary>
    public Action<bool>? onToggleStatusChanged;

    public FieldMetaToggle(string game_id, string field_id, bool default_value) : base(game_id, field_id, default_value) { }

    public FieldMetaToggle(bool default_value, Func<bool>? getter, Action<bool>? setter) : base(default_value, getter, setter) { }
}
