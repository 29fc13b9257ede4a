namespace Quorvanel.Engine;

/// <summary>A key that went down or repeated, or a text that was typed (then the key is <see cref="Key.None"/>).</summary>
public readonly record struct KeyPress(Key Key, string Text);
