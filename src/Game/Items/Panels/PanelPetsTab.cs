/*
 * Lists one group of pets at a time and writes each choice directly to the player's profile. Each
 * Show method supplies its pets with a getter and a setter for the profile value of that group,
 * and ShowPets does the rest. PanelPets calls OnActive before it shows a group, so that the switch
 * displays the saved state.
 */
using static Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>A group of pets, with a switch above that lets the chosen pet follow the player.</summary>
public sealed class PanelPetsTab : PanelProfileTabMobs
{
    private PanelProfileTabToggle _panelToggle = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _panelToggle = CreateToggle("pet", isOn => PetEnabled = isOn);
    }

    public override void OnActive()
    {
        base.OnActive();
        _panelToggle.Show(PetEnabled);
    }

    public void ShowPetRare() => ShowPets(ItemPetAnimatorsManager.GetItemPets(), () => PetRare, pet => PetRare = pet);

    public void ShowPetDog() => ShowPets(CreaturesOf(PetCategory.Dog), () => PetDog, pet => PetDog = pet);

    public void ShowPetOthers() => ShowPets(CreaturesOf(PetCategory.Others), () => PetOther, pet => PetOther = pet);

    /// <summary>
    /// A creature has to be visible and petable as well as in the category, so a mob with only a
    /// matching category is not listed.
    /// </summary>
    private static IEnumerable<ItemMob> CreaturesOf(PetCategory category) =>
        ItemMobsManager.GetMetas(mob => mob.IsVisible && mob.isPetable && mob.petCategory == category);

    private void ShowPets(IEnumerable<VEItemPersistent> pets, Func<string?> getter, Action<string> setter) =>
        ShowMobsList([new MobsGroup([.. pets])], getter, pet =>
        {
            // Stored twice: the setter remembers the choice for this group, and PetEquiped the
            // latest one of all groups. PanelPets finds the tab to open by comparing the two.
            setter(pet);
            PetEquiped = pet;
        });
}
