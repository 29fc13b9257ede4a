namespace Quorvanel;

/// <summary>A field for a text that the player types.</summary>
public sealed class FieldMetaInput : FieldMetaValue<string>
{
    /// <summary>The maximum number of letters.</summary>
    public int length = 128;

    public FieldMetaInput(string game_id, string field_id, string default_value) : base(game_id, field_id, default_value) { }
}
