using System.Globalization;

namespace Quorvanel;

/// <summary>A number between two others, whole if it has a range of whole numbers.</summary>
public sealed class FieldMetaSlider : FieldMetaValue<float>
{
    /// <summary>The keys of what stands at its ends.</summary>
    public string? text_left_id, text_right_id;

    /// <summary>The key of a text with the value in it, which stands there instead.</summary>
    public string? text_on_slider_id;

    public (float Min, float Max)? rangeFloat;
    public (int Min, int Max)? rangeInteger;

    public FieldMetaSlider(string game_id, string field_id, float default_value) : base(game_id, field_id, default_value) { }

    public FieldMetaSlider(float default_value, Func<float>? getter, Action<float>? setter)
        : base(default_value, getter, setter) { }

    /// <summary>Where the value stands between the ends, 0 to 1.</summary>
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

    /// <summary>The text on the slider, or null if it has no range.</summary>
    public string? GetFinalTextOnSlider()
    {
        if (Range == null || text_on_slider_id is not { } key)
            return null;
        if (rangeFloat != null)
        {
            var isPercent = VELocalization.Get(key).Contains('%');
            return VELocalization.Get(key, isPercent ? RoundDown(Value * 100) : MathF.Round(Value, 1));
        }
        // One against one is every player for himself.
        return key == "bed_wars_mode" && WholeValue == 1 ? VELocalization.Get("solo") : VELocalization.Get(key, WholeValue);
    }

    protected override bool IsSame(float one, float other) =>
        MathF.Abs(one - other) <= 1e-6f * MathF.Max(MathF.Abs(one), MathF.Abs(other));

    protected override string ToText(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    protected override bool IsValid(float value) => float.IsFinite(value);

    // What was a whole number before it became a share may come back a trifle smaller.
    private static float RoundDown(float number) => MathF.Floor(number + 0.001f);
}
