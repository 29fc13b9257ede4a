/*
 * Fills the list of the weapon page from one of three sources, flat, solid or crafted, and wraps
 * each weapon in an Offer whose callbacks equip, preview or sell it. OnActive dresses the preview
 * figure, then picks a sub-page and goes through HighlightButton, which marks the button and
 * rebuilds the list. The choice itself lives in VEPlayerData.Weapon, which the offers compare with
 * and write to.
 */
using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>Chooses the weapon that the player's figure carries, and whether it carries one.</summary>
public sealed class PanelProfileTab2 : PanelProfileTab
{
    /// <summary>
    /// These are the positions of the captions given to CreatePageButtons, so "weapons_3d" at
    /// position 1 opens SolidPage; reorder both together.
    /// </summary>
    private const int FlatPage = 0, SolidPage = 1, CraftedPage = 2;

    private PanelProfileTabToggle _panelToggle = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreatePageButtons(HeaderRest, HighlightButton, "weapons_2d", "weapons_3d", "weapons_craft");
        _panelToggle = widget.CreateWidget<PanelProfileTabToggle>("Equip", _depth++, HeaderEnd);
        _panelToggle.OnAvailableChanged = (isOn, _) => VEPlayerData.WeaponEnabled = isOn;
    }

    public override void OnActive()
    {
        base.OnActive();
        TryOn(Outfit.Bare is { IsHumanShaped: true } figure ? figure : Outfit.Classic with { Scales = Profile.Scales });
        _panelToggle.Show(VEPlayerData.WeaponEnabled);
        // A weapon of neither listed type, or null, falls to FlatPage. TakeSubPage has the last
        // word on the page.
        HighlightButton(TakeSubPage(ItemWeaponsManager.GetWeapon(VEPlayerData.Weapon) switch
        {
            ItemCraftedWeapon => CraftedPage,
            ItemDefault3D => SolidPage,
            _ => FlatPage,
        }));
    }

    public void HighlightButton(int index)
    {
        HighlightPage(index);
        ShowWeapons(index);
    }

    private void ShowWeapons(int page) => _list.Show(page switch
    {
        FlatPage => new OfferGroup(ItemWeaponsManager.Weapons2D.Where(weapon => !weapon.isHidden).Select(OfferOf)),
        SolidPage => new OfferGroup(ItemWeaponsManager.Weapons3D.Select(OfferOf)),
        _ => new OfferGroup(
            ItemWeaponsManager.Weapons3rd.Select(OfferOfCrafted), Add: () => Edit(ItemWeaponsManager.CreateWeaponCrafted())),
    });

    /// <summary>
    /// IsChosen is computed when the offer is built, so the list must be rebuilt to refresh it;
    /// availability is asked through a delegate.
    /// </summary>
    private static Offer OfferOf(ItemWeapon weapon) => new()
    {
        FillCell = cell => cell.SetItemWeapon(weapon),
        IsChosen = weapon.id == VEPlayerData.Weapon,
        Choose = () => VEPlayerData.Weapon = weapon.id,
        Show = () => TryOn(weapon),
        Sale = new Sale(weapon.price, () => weapon.IsAvailable, weapon.Purchase, weapon.IsPackage),
        Information = weapon.IsPackage
            ? VELocalization.Get("pack_weapons", weapon.packageSize, VELocalization.Get($"weapon_{weapon.id}"))
            : null,
    };

    private Offer OfferOfCrafted(ItemCraftedWeaponLocal weapon) => OfferOf(weapon) with
    {
        Sale = Sale.Of(weapon),
        Shareable = new Shareable(WorkshopShareType.Weapon, () => weapon.RecordId, weapon.Weapon.CheckAndGenerateID),
        Buttons =
        [
            OfferButton.Edit(() => Edit(weapon)),
            OfferButton.Delete("delete_weapon_warning", WorkshopShareType.Weapon, weapon.RecordId, () => Delete(weapon)),
        ],
    };

    private void Edit(ItemCraftedWeaponLocal weapon) =>
        OpenEditor<PanelCraftWeapon>(weapon, editor => editor.Item = weapon.Weapon);

    private void Delete(ItemCraftedWeaponLocal weapon)
    {
        // Runs before the deletion, so that the player never keeps the id of a deleted weapon.
        // Weapons2D must not be empty.
        if (VEPlayerData.Weapon == weapon.id)
            VEPlayerData.Weapon = ItemWeaponsManager.Weapons2D[0].id;
        ItemWeaponsManager.DeleteWeaponCrafted(weapon);
        TryOn(ItemWeaponsManager.GetWeapon(VEPlayerData.Weapon));
        // Rebuilds the list without the deleted weapon's offer.
        HighlightButton(CraftedPage);
    }

    private static void TryOn(ItemWeapon weapon)
    {
        Preview.model.Figure.Hold(weapon);
        Preview.model.FitFigure();
    }
}
