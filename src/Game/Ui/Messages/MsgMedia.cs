namespace Quorvanel;

/// <summary>A part of a message: a text or an image.</summary>
public abstract record MsgMedia;

public sealed record MsgMediaText(string text) : MsgMedia;

/// <param name="sprite">The sprite's name in the interface's atlas.</param>
public sealed record MsgMediaSprite(string sprite) : MsgMedia;

public sealed record MsgMediaTexture(Texture texture) : MsgMedia;
