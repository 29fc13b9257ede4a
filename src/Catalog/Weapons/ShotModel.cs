namespace Quorvanel.Catalog;

/// <summary>
/// The projectiles that guns launch and the casings that they eject. Each has a model, which points along +z.
/// </summary>
public enum ShotModel { Rocket, Grenade, PistolCasing, RifleCasing, Shell }

public static class ShotModels
{
    /// <summary>Returns the path of the <see cref="Model3D"/> and its texture among the game's files.</summary>
    public static string PathOf(ShotModel shot) => $"{GunTable.Folder}/prefabs/shots/{shot}";
}
