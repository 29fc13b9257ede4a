/*
 * Builds one ItemPetAnimator per table row and finds them by name. InitItemPetAnimatorsManager has
 * to run before a pet is borrowed or released, since both use the container as the parent of idle
 * models.
 */
namespace Quorvanel;

/// <summary>The catalogue of animated pets, and the parent of their unused models.</summary>
public static class ItemPetAnimatorsManager
{
    private static readonly (string Name, float Scale, int Price)[] _table =
    [
        ("Rooster", 0.8f, 0), ("Chick", 0.7f, 140), ("Duck", 0.85f, 210), ("Bear", 1.05f, 180),
        ("Pig", 1, 240), ("Fox", 0.9f, 320), ("Raccoon", 0.9f, 320), ("Skunk", 0.85f, 280),
        ("Stag", 0.85f, 340), ("Bull", 1.05f, 360), ("Cow", 1.05f, 360), ("Bernard", 1, 320),
        ("BullDog", 0.95f, 320), ("Chihuahua", 0.75f, 320), ("Poodle", 0.85f, 320), ("Labrador", 0.95f, 320),
    ];

    private static readonly OrderedDictionary<string, ItemPetAnimator> _itemPets = [];

    public static Transform container { get; private set; } = null!;

    public static void InitItemPetAnimatorsManager()
    {
        container = VEPersistent.instance.CreateChild("Pets");
        _itemPets.Clear();
        foreach (var (name, scale, price) in _table)
            _itemPets.Add(name, new ItemPetAnimator(name, scale) { price = price });
        ItemIcons.Attach("pets", _itemPets.Values, pet => pet.name);
    }

    /// <summary>
    /// The list is a new copy, so reordering it leaves the catalogue as it is, but the items in it
    /// are shared.
    /// </summary>
    public static List<ItemPetAnimator> GetItemPets() => [.. _itemPets.Values];

    public static ItemPetAnimator? GetItemPet(string? name) => _itemPets.GetValueOrDefault(name ?? "");

    /// <summary>
    /// Needs no reference to the pet's own pool, because Borrow recognises a free model by its
    /// being inactive below the container. Null and destroyed models are ignored.
    /// </summary>
    public static void ReleasePet(PetAnimatorController? pet) => FigurePool<PetAnimatorController>.Release(pet, container);
}
