namespace Quorvanel.Catalog;

/// <summary>The sides of a box in a model: those that look along +z, -z, +x, -x, +y and -y.</summary>
public enum VEBoxSide { Front, Back, Right, Left, Top, Bottom }
