namespace Quorvanel;

/// <summary>A field of a form, with its title and its value. A <see cref="FieldControl"/> shows it.</summary>
public abstract class FieldMeta
{
    /// <summary>The localization key of the title.</summary>
    public string title_id = "";

    /// <summary>The name by which the field is found in its form, if it has one.</summary>
    public string? field_id { get; protected init; }

    /// <summary>Loads the field's stored value.</summary>
    public abstract void LoadValue();

    public abstract void ResetValue();

    public abstract string GetValueAsString();
}
