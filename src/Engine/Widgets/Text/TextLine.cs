namespace Quorvanel.Engine;

/// <summary>A letter of a text with what its mark-up says.</summary>
/// <param name="Code">The letter itself.</param>
/// <param name="At">Where it stands in the text, mark-up included.</param>
/// <param name="Color">Its own colour, if it has one.</param>
internal readonly record struct MarkedLetter(int Code, int At, Color32? Color, bool IsBold, bool IsSlanted, bool IsUnderlined);

/// <summary>A line of letters, from the first up to but without the last, and its width.</summary>
internal readonly record struct TextLine(int First, int Last, float Width);
