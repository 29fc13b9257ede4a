namespace Quorvanel;

/// <summary>Creates pets. They are children of the world and not of their owners.</summary>
public static class PetsManager
{
    private static Transform _container = null!;

    public static void InitPetsManager() => _container = VEPersistent.instance.CreateChild("Pets");

    /// <summary>Creates an inactive pet without a model. Each player keeps the same pet object.</summary>
    public static T CreatePet<T>() where T : PetBase, new()
    {
        var pet = _container.CreateChild<T>("Pet");
        pet.active = false;
        return pet;
    }
}
