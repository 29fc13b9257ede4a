namespace VoxelEngine;

/// <summary>A piece of a soft shadow, lying on top of one block.</summary>
public struct VEShadowRect
{
    public float y;
    public float xMin, zMin, xMax, zMax;

    /// <summary>The part of the shadow's picture that the piece shows.</summary>
    public Rect uvRect;

    public readonly Vector3 position => new((xMin + xMax) / 2, y, (zMin + zMax) / 2);
}
