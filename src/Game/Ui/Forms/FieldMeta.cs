namespace Quorvanel;

/// <summary>A field of a form: what it is called, and its value. How it looks is up to a <see cref="FieldControl"/>.</summary>
public abstract class FieldMeta
{
    /// <summary>The key of its title.</summary>
    public string title_id = "";

    /// <summary>Its name within the form, if anybody asks for it by name.</summary>
    public string? field_id { get; protected init; }

    /// <summary>Takes the value from where it is kept.</summary>
    public abstract void LoadValue();

    public abstract void ResetValue();

    public abstract string GetValueAsString();
}
