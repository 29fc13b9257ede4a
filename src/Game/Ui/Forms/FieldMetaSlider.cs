using System.Globalization;

namespace Quorvanel;

/// <summary>A field for a number within a range. It is a whole number if the range is one of whole numbers.</summary>
public sealed class FieldMetaSlider : FieldMetaValue<float>
{
    /// <summary>The localization keys of the captions at the two ends of the slider.</summary>
    public string? text_left_id, text_right_id;

    /// <summary>The localization key of a text that contains the value, and replaces the captions at the ends.</summary>
    public string? text_on_slider_id;

    public (float Min, float Max)? rangeFloat;
    public (int Min, int Max)? rangeInteger;

    public FieldMetaSlider(string game_id, string field_id, float default_value) : base(game_id, field_id, default_value) { }

    public FieldMetaSlider(float default_value, Func<float>? getter, Action<float>? setter)
        : base(default_value, getter, setter) { }

    /// <summary>The position of the slider, from 0 to 1.</summary>
    public float Share
    {
        get => Range is var (min, max) && max > min ? Math.Clamp((Value - min) / (max - min), 0, 1) : 0;
        set
        {
            if (Range is not var (min, max))
                return;
            var number = min + (max - min) * value;
            Value = rangeFloat == null ? RoundDown(number) : number;
        }
    }

    private (float Min, float Max)? Range => rangeFloat ?? rangeInteger;

    private int WholeValue => (int)MathF.Floor(Value);

    public override string GetValueAsString()
    {
        if (rangeFloat != null)
            return ToText(Value);
        return rangeInteger != null ? $"{WholeValue}" : "";
    }

    /// <summary>Returns the text on the slider, or null if the field has no range.</summary>
    public string? GetFinalTextOnSlider()
    {
        if (Range == null || text_on_slider_id is not { } key)
            return null;
        if (rangeFloat != null)
        {
            var isPercent = VELocalization.Get(key).Contains('%');
            return VELocalization.Get(key, isPercent ? RoundDown(Value * 100) : MathF.Round(Value, 1));
        }
        // Teams of one player are called "solo".
        return key == "bed_wars_mode" && WholeValue == 1 ? VELocalization.Get("solo") : VELocalization.Get(key, WholeValue);
    }

    protected override bool IsSame(float one, float other) =>
        MathF.Abs(one - other) <= 1e-6f * MathF.Max(MathF.Abs(one), MathF.Abs(other));

    protected override string ToText(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    protected override bool IsValid(float value) => float.IsFinite(value);

    // A whole number that was converted to a position and back may come out slightly too small.
    private static float RoundDown(float number) => MathF.Floor(number + 0.001f);
}
