/*
 * Switches one PanelPetsTab between three groups of pets, and opens on the group of the pet that
 * was chosen last. The lists, the choices and the switch for following belong to that tab
 * component; this screen only tells it which group to show.
 */
using static Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>The screen for buying pets, and for choosing one of each group. The latest choice follows the player.</summary>
public sealed class PanelPets : PanelItemChoice
{
    private const int RareTab = 0, DogsTab = 1, OthersTab = 2;

    private PanelPetsTab _panelTab = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("pets");
        CreateTabs(
            HighlightButton,
            (RareTab, "IconRarePet", "pet_rares"), (DogsTab, "IconDog", "pet_dogs"), (OthersTab, "IconOtherPet", "pet_others"));
        // Created after CreateTabs, when _container no longer includes the strip with the tabs.
        _panelTab = PanelProfileTab.Create<PanelPetsTab>(_container);
    }

    public void HighlightButton(int index)
    {
        HighlightTab(index);
        if (index == RareTab)
            _panelTab.ShowPetRare();
        else if (index == DogsTab)
            _panelTab.ShowPetDog();
        else
            _panelTab.ShowPetOthers();
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        Preview.PrepareForPreview(this, 0.4f, 0);
        _panelTab.OnActive();
        // Compares the latest choice with the remembered pet of the others, then with the rare
        // one. If it matches neither, the dogs are shown.
        HighlightButton(PetEquiped == PetOther ? OthersTab : PetEquiped == PetRare ? RareTab : DogsTab);
    }
}
