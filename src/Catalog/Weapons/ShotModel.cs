namespace Quorvanel.Catalog;

/// <summary>What guns launch and throw out. Each has a model, which points along +z.</summary>
public enum ShotModel { Rocket, Grenade, PistolCasing, RifleCasing, Shell }

public static class ShotModels
{
    /// <summary>Where the <see cref="Model3D"/> and its texture lie among the game's files.</summary>
    public static string PathOf(ShotModel shot) => $"{GunTable.Folder}/prefabs/shots/{shot}";
}
