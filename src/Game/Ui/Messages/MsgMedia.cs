namespace Quorvanel;

/// <summary>A piece of a message.</summary>
public abstract record MsgMedia;

public sealed record MsgMediaText(string text) : MsgMedia;

/// <param name="sprite">Its name in the interface's atlas.</param>
public sealed record MsgMediaSprite(string sprite) : MsgMedia;

public sealed record MsgMediaTexture(Texture texture) : MsgMedia;
