namespace Quorvanel.Catalog;

/// <summary>
/// The plane of the battle royale, which flies along +z. Lengths are in blocks, from the middle of the cabin's floor.
/// </summary>
public static class PlaneShape
{
    public const string ModelPack = "Skyrend",
        Body = "Plane", Propeller = "Propeller", Lights = "PlaneLights", Glass = "PlaneGlass";

    /// <summary>
    /// The game shows the plane's models enlarged by this factor. At their full size their pixels would be too fine.
    /// </summary>
    public const float Scale = 4;

    /// <summary>The boxes in which players can walk: the cabin, and the ramp behind it.</summary>
    public static readonly (Vector3 Min, Vector3 Max)
        Cabin = (new(-2.1f, 0, -7), new(2.1f, 3.7f, 5)),
        Ramp = (new(-2.5f, 0, -12), new(2.5f, 3.7f, -7));

    /// <summary>The position of each propeller's middle.</summary>
    public static readonly Vector3[] Propellers = [new(-11, 4.2f, 4), new(-6, 4.2f, 4), new(6, 4.2f, 4), new(11, 4.2f, 4)];
}
