namespace Quorvanel.Engine;

/// <summary>
/// A key that was pressed or repeated, or a typed text (then the key is <see cref="Key.None"/>). A letter key is the one with
/// that letter in the player's keyboard layout, so that Ctrl+Z and Ctrl+A work on German and French keyboards, too.
/// </summary>
/// <param name="IsShift">Whether Shift was held when the key was pressed. It may already be released.</param>
/// <param name="IsCommand">Whether the key for shortcuts was held: Ctrl, or Command on a Mac.</param>
public readonly record struct KeyPress(Key Key, string Text, bool IsShift = false, bool IsCommand = false);
