/*
 * Supplies the capes that the player has built as offers, beside the skins of the cape kind, and
 * stores the chosen one by its skin name. A new cape goes straight to the editor, and editing
 * works on the cape's own data. Wearing a cape and wearing a banner exclude each other.
 */
using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>Lists the capes: those with a texture, and those that the player has built.</summary>
public sealed class PanelProfileTab5Sub3() : PanelProfileTabBack(ItemSkin.CapeKind, "cape")
{
    protected override bool IsWorn
    {
        get => Profile.CapeEnabled;
        set
        {
            Profile.CapeEnabled = value;
            // True clears BannerEnabled, while false leaves it as it was.
            Profile.BannerEnabled &= !value;
        }
    }

    protected override IEnumerable<Offer> CraftedOffers => ItemCraftedCapesManager.Capes3rd.Select(OfferOf);

    protected override Action CraftNew => () => Edit(ItemCraftedCapesManager.CreateCapeCrafted());

    private static string Chosen
    {
        get => VEPlayerData.GetMobSkin(ItemSkin.CapeKind);
        set => VEPlayerData.SetMobSkin(ItemSkin.CapeKind, value);
    }

    protected override Outfit PutOn(Outfit figure, string skin) => figure with { Cape = skin };

    private Offer OfferOf(ItemCraftedCapeLocal cape) => new()
    {
        FillCell = cell => cell.SetItemCrafted(cape),
        IsChosen = cape.SkinName == Chosen,
        Choose = () => Chosen = cape.SkinName,
        Show = () => TryOn(Outfit.Bare with { Cape = cape.SkinName }),
        Sale = Sale.Of(cape),
        Shareable = new Shareable(WorkshopShareType.Cape, () => cape.RecordId, cape.Cape.CheckAndGenerateID),
        Buttons =
        [
            OfferButton.Edit(() => Edit(cape)),
            OfferButton.Delete("delete_art_warning", WorkshopShareType.Cape, cape.RecordId, () => Delete(cape)),
        ],
    };

    private void Edit(ItemCraftedCapeLocal cape) =>
        OpenEditor<PanelCraftCape>(cape, editor => editor.Item = cape.Cape);

    private void Delete(ItemCraftedCapeLocal cape)
    {
        // The default cape is chosen before the built one goes, so the stored name doesn't point
        // to a deleted cape; ShowSkins then lists what is left.
        if (Chosen == cape.SkinName)
            Chosen = ItemSkinsManager.GetDefaultSkinName(ItemSkin.CapeKind);
        ItemCraftedCapesManager.DeleteCapeCrafted(cape);
        ShowSkins();
    }
}
