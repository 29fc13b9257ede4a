namespace Quorvanel.Engine;

/// <summary>A letter of a text with the style that the markup gives it.</summary>
/// <param name="Code">The letter's Unicode code point.</param>
/// <param name="At">The letter's index in the text, markup included.</param>
/// <param name="Color">The colour given by the markup; null for the label's colour.</param>
internal readonly record struct MarkedLetter(int Code, int At, Color32? Color, bool IsBold, bool IsSlanted, bool IsUnderlined);

/// <summary>A line of letters, from the first up to but without the last, and its width.</summary>
internal readonly record struct TextLine(int First, int Last, float Width);
