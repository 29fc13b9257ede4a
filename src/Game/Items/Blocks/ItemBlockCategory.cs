namespace Quorvanel;

/// <summary>The categories of blocks in the building menu. Their numbers are part of the localization keys.</summary>
public enum ItemBlockCategory
{
    Solid, Tiles, ColorFul, Plants, Trees, Slabs, Stairs, Doors, Fences, Decorates, Rails, Others, Electric, Furniture,
}
