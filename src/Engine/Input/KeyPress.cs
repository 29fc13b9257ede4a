namespace Quorvanel.Engine;

/// <summary>
/// A key that went down or repeated, or a text that was typed (then the key is <see cref="Key.None"/>). Letters go by what is
/// printed on them, not by their place, so that Ctrl+Z and Ctrl+A are found on German and French keyboards too.
/// </summary>
public readonly record struct KeyPress(Key Key, string Text);
