namespace Quorvanel;

/// <summary>A tab that lists creatures, humans and pets, or the skins of one kind of creature.</summary>
public abstract partial class PanelProfileTabMobs : PanelProfileTab
{
    /// <summary>Returns from a creature's skins to the list of creatures.</summary>
    private Action? _showMobsAgain;

    /// <param name="getter">Returns the name of the present choice, which is highlighted first.</param>
    /// <param name="setter">The callback that receives the name of a chosen creature that the player owns.</param>
    public void ShowMobsList(MobsGroup[] groups, Func<string?> getter, Action<string> setter)
    {
        _showMobsAgain = () => ShowMobsList(groups, getter, setter);
        Preview.ResetPanelPreview(cleanEvents: true);
        _list.Show([.. groups.Select(group => new OfferGroup(group.Items.Select(OfferOf), group.Header))]);

        Offer OfferOf(VEItemPersistent item)
        {
            var (name, fillCell, isOwned, purchase) = Describe(item);
            return new Offer
            {
                FillCell = fillCell,
                IsChosen = name == getter(),
                Choose = () => setter(name),
                Show = () => DoPreviewItem(item),
                Sale = new Sale(item.price, isOwned, () => purchase(name)),
                Buttons = item is ItemMob ? [new(PanelPreview.BTN_SKINS, () => ShowEditMobSkins(name, canReturn: true))] : [],
            };
        }
    }

    protected virtual void DoPreviewItem(VEItem item) => Preview.model.CreateItemModel(item);

    private static Listing Describe(VEItemPersistent item) => item switch
    {
        ItemMob mob => new(mob.mobName, cell => cell.SetItemMob(mob), () => mob.IsAvailable, VEPlayerData.PurchaseMob),
        ItemHuman human =>
            new(human.name, cell => cell.SetItemHuman(human), () => human.IsAvailable, VEPlayerData.Items.PurchaseHuman),
        ItemPetAnimator pet => new(pet.name, cell => cell.SetItemPet(pet), () => pet.IsAvailable, VEPlayerData.Items.PurchasePet),
        _ => throw new ArgumentException($"{item.GetType().Name} is no creature, human or pet."),
    };

    /// <param name="Items">The creatures, humans or pets of the group.</param>
    /// <param name="Header">The localization key of the title above the group; null if there is none.</param>
    public sealed record MobsGroup(IReadOnlyList<VEItemPersistent> Items, string? Header = null);

    private sealed record Listing(string Name, Action<PanelCell> FillCell, Func<bool> IsOwned, Action<string> Purchase);
}
