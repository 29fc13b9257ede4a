namespace VoxelEngine;

/// <summary>The piece of a soft shadow that lies on one block.</summary>
public struct VEShadowRect
{
    public float y;
    public float xMin, zMin, xMax, zMax;

    /// <summary>The part of the shadow texture that the piece shows.</summary>
    public Rect uvRect;

    public readonly Vector3 position => new((xMin + xMax) / 2, y, (zMin + zMax) / 2);
}
