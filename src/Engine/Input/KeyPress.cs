namespace Quorvanel.Engine;

/// <summary>
/// A key that was pressed or repeated, or a typed text (then the key is <see cref="Key.None"/>). A letter key is the one with
/// that letter in the player's keyboard layout, so that Ctrl+Z and Ctrl+A work on German and French keyboards, too.
/// </summary>
public readonly record struct KeyPress(Key Key, string Text);
