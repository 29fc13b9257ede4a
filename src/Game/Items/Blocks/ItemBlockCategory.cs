namespace Quorvanel;

/// <summary>The groups in which blocks are offered. Their numbers are part of the keys of their names.</summary>
public enum ItemBlockCategory
{
    Solid, Tiles, ColorFul, Plants, Trees, Slabs, Stairs, Doors, Fences, Decorates, Rails, Others, Electric, Furniture,
}
