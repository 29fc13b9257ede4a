namespace Quorvanel;

/// <summary>Where the pets of all players live: in the world, not below their owners.</summary>
public static class PetsManager
{
    private static Transform _container = null!;

    public static void InitPetsManager() => _container = VEPersistent.instance.CreateChild("Pets");

    /// <summary>A pet without a model, switched off. A player keeps his for good.</summary>
    public static T CreatePet<T>() where T : PetBase, new()
    {
        var pet = _container.CreateChild<T>("Pet");
        pet.InitVEComponent();
        pet.active = false;
        return pet;
    }
}
