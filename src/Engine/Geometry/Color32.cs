namespace Quorvanel.Engine;

/// <summary>A colour of four bytes, as vertices and pixels hold it.</summary>
public readonly record struct Color32(byte R, byte G, byte B, byte A = 255);
