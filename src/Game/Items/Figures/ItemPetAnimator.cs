namespace Quorvanel;

/// <summary>An animated pet, with a pool of its models.</summary>
public sealed class ItemPetAnimator : VEItemPersistent
{
    private readonly FigurePool<PetAnimatorController> _pets;

    public ItemPetAnimator(string name, float scale)
    {
        this.name = name;
        this.scale = scale;
        _pets = new("Pet", $"pets/prefabs/{name}", (pet, template) => pet.InitPetAnimatorController(this, template));
    }

    /// <summary>The name that saved data and messages use.</summary>
    public string name { get; }

    public float scale { get; }

    public bool IsAvailable => IsFree || VEPlayerData.Items.IsPetPurchased(name);

    /// <summary>
    /// Takes a model from the pool; <see cref="ItemPetAnimatorsManager.ReleasePet"/> returns it.
    /// Null if the files are missing.
    /// </summary>
    public PetAnimatorController? GetUnusedPet(Transform? container = null) =>
        _pets.Borrow(ItemPetAnimatorsManager.container, container);

    public override Action? ShowInPreview(Transform camera, Transform container)
    {
        if (GetUnusedPet(container) is not { } pet)
            return null;
        pet.StartTask(ShowGaits(pet));
        return () => ItemPetAnimatorsManager.ReleasePet(pet);
    }

    private static IEnumerator<Wait> ShowGaits(PetAnimatorController pet)
    {
        while (true)
        {
            pet.UpdatePetInPreview(Time.Frame);
            yield return Wait.Frame;
        }
    }
}
