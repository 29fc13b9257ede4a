namespace Quorvanel;

/// <content>The list of a kind's skins, and the ways in which the player adds his own to it.</content>
public abstract partial class PanelProfileTabMobs
{
    private string _skinsOf = "";
    private bool _canReturn;

    /// <summary>Lists the skins of a kind, a model of which stands in the preview.</summary>
    /// <param name="canReturn">Whether a button leads back to the list of creatures.</param>
    public void ShowEditMobSkins(string mob, bool canReturn)
    {
        _skinsOf = mob;
        _canReturn = canReturn;
        ShowSkins();
    }

    private void ShowSkins()
    {
        var skins = ItemSkinsManager.GetAllLocalSkins(_skinsOf).FindAll(skin => !IsReservedForGames(skin));
        var chosen = skins.Find(skin => skin.name == VEPlayerData.GetMobSkin(_skinsOf)) ?? skins[0];
        var offers = skins.ToLookup(skin => skin is ItemSkinCustomized, skin => OfferOf(skin, skin == chosen));
        _list.Show(
            new OfferGroup(offers[true], "skins_customized", LoadCustomizedSkin),
            new OfferGroup(offers[false], "skins_system"));
    }

    /// <summary>These mark teams and roles.</summary>
    private static bool IsReservedForGames(ItemSkin skin) => skin.mob switch
    {
        ItemSkin.BannerKind => skin.name is "bannerRed" or "bannerBlue",
        ItemSkin.PlayerKind => skin.name.StartsWith("ai_skin_color_"),
        _ => false,
    };

    private Offer OfferOf(ItemSkin skin, bool isChosen) => new()
    {
        FillCell = cell => cell.SetItemSkin(skin),
        IsChosen = isChosen,
        Choose = () => VEPlayerData.SetMobSkin(skin.mob, skin.name),
        Show = () => TryOn(skin),
        Buttons = [.. ButtonsOf(skin)],
    };

    private static void TryOn(ItemSkin skin)
    {
        if (skin.mob == ItemSkin.CapeKind)
            PreviewFigure.Biped?.SetEquipedCape(skin.name);
        else
            PreviewFigure.CreatureOf(skin.mob)?.skinTexture = skin.skin;
    }

    private IEnumerable<OfferButton> ButtonsOf(ItemSkin skin)
    {
        if (_canReturn)
            yield return new OfferButton(PanelPreview.BTN_EXIT, _showMobsAgain!);
        if (skin is ItemSkinCustomized)
            yield return OfferButton.Delete("delete_skin_warning", () => Delete(skin));
        else
            yield return new OfferButton(PanelPreview.BTN_EXPORT, () => VEGallery.SaveTexture(skin.skin));
    }

    private void Delete(ItemSkin skin)
    {
        VEPlayerData.SetMobSkin(skin.mob, ItemSkinsManager.GetDefaultSkinName(skin.mob));
        ItemSkinsManager.DeleteSkinCustomized(skin);
        ShowSkins();
    }

    private void LoadCustomizedSkin()
    {
        var kind = ItemMobsManager.GetMeta(_skinsOf)!;
        var advice = VELocalization.Get("skin_load_x", kind.skinWidth, kind.skinHeight);
        var popup = PanelsManager.ShowUIPanel<PanelPopupAction>([advice]);
        popup.OnClosePanel = () =>
        {
            popup.active = false;
            VEGallery.LoadTexture(picture => AddSkin(kind, picture));
        };
    }

    private void AddSkin(ItemMob kind, Texture picture)
    {
        var isPlayer = kind.mobName == ItemSkin.PlayerKind;
        var texture = isPlayer ? PanelCraftSkinUtils.ConvertLegencySkin(picture) : picture;
        if (ItemSkinsManager.AddSkinCustomized(kind.mobName, texture) is { } skin)
        {
            VEPlayerData.SetMobSkin(skin.mob, skin.name);
            ShowSkins();
            return;
        }
        PanelPopupOk.Refuse(
            VELocalization.Get(isPlayer ? "skin_error_player" : "skin_error_others", kind.skinWidth, kind.skinHeight));
    }
}
