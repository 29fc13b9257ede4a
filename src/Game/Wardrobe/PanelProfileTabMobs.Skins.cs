namespace Quorvanel;

/// <content>The list of skins for one kind of creature, and the ways in which players add their own.</content>
public abstract partial class PanelProfileTabMobs
{
    private string _skinsOf = "";
    private bool _canReturn;

    /// <summary>Offers for what the player has built to wear in place of a skin.</summary>
    protected virtual IEnumerable<Offer> CraftedOffers => [];

    /// <summary>Opens an editor with a new skin for the listed kind of creature; null if there is no editor for it.</summary>
    protected virtual Action? CraftNew => _skinsOf == ItemSkin.PlayerKind ? PaintNewSkin : null;

    /// <summary>Lists the skins for a kind of creature, of which the preview shows a model.</summary>
    /// <param name="canReturn">Whether a button leads back to the list of creatures.</param>
    public void ShowEditMobSkins(string mob, bool canReturn)
    {
        _skinsOf = mob;
        _canReturn = canReturn;
        ShowSkins();
    }

    protected void ShowSkins()
    {
        var skins = ItemSkinsManager.GetAllLocalSkins(_skinsOf).FindAll(skin => !IsReservedForGames(skin));
        List<Offer> own = [.. skins.OfType<ItemSkinCustomized>().Select(OfferOf), .. CraftedOffers];
        List<Offer> system = [.. skins.OfType<ItemSkinSystem>().Select(OfferOf)];
        if (!own.Concat(system).Any(offer => offer.IsChosen))
            system[0] = system[0] with { IsChosen = true };
        var things = _skinsOf switch
        {
            ItemSkin.CapeKind => "capes",
            ItemSkin.BannerKind => "banners",
            _ => "skins",
        };
        _list.Show(new OfferGroup(own, $"{things}_customized", LoadCustomizedSkin), new OfferGroup(system, $"{things}_system"));
    }

    /// <summary>Whether a skin marks a team or a role in games, so that it can't be chosen here.</summary>
    private static bool IsReservedForGames(ItemSkin skin) => skin.mob switch
    {
        ItemSkin.BannerKind => skin.name is "bannerRed" or "bannerBlue",
        ItemSkin.PlayerKind => skin.name.StartsWith("ai_skin_color_"),
        _ => false,
    };

    private Offer OfferOf(ItemSkin skin) => new()
    {
        FillCell = cell => cell.SetItemSkin(skin),
        IsChosen = skin.name == VEPlayerData.GetMobSkin(skin.mob),
        Choose = () => VEPlayerData.SetMobSkin(skin.mob, skin.name),
        Show = () => TryOn(skin),
        Shareable = skin is ItemSkinCustomized { mob: ItemSkin.PlayerKind } && !_canReturn
            ? new Shareable(WorkshopShareType.Skin, () => skin.name)
            : null,
        Buttons = [.. ButtonsOf(skin)],
    };

    private static void TryOn(ItemSkin skin)
    {
        if (skin.mob == ItemSkin.CapeKind)
            TryOn(Outfit.Bare with { Cape = skin.name });
        else
            FindCreature(skin.mob)?.skinTexture = skin.skin;
    }

    /// <summary>Finds the creature in the preview that has the given kind: the figure, its mount or its banner.</summary>
    private static MobBase? FindCreature(string kind) =>
        Preview.model.modelsContainer.GameObject.GetComponentsBelow<MobBase>()
            .FirstOrDefault(shown => shown.meta.mobName == kind);

    private IEnumerable<OfferButton> ButtonsOf(ItemSkin skin)
    {
        if (_canReturn)
            yield return new OfferButton(PanelPreview.BTN_EXIT, _showMobsAgain!);
        if (skin is ItemSkinCustomized { mob: ItemSkin.PlayerKind } own)
            yield return OfferButton.Edit(() => Paint(own));
        if (skin is ItemSkinCustomized { mob: ItemSkin.PlayerKind })
            yield return OfferButton.Delete("delete_skin_warning", WorkshopShareType.Skin, skin.name, () => Delete(skin));
        else if (skin is ItemSkinCustomized)
            yield return OfferButton.Delete("delete_skin_warning", () => Delete(skin));
        else
            yield return new OfferButton(PanelPreview.BTN_EXPORT, () => VEGallery.SaveTexture(skin.skin));
    }

    private void PaintNewSkin()
    {
        var skin = ItemSkinsManager.AddSkinCustomized(ItemSkin.PlayerKind, PanelCraftSkinUtils.CreateBlankSkin())!;
        VEPlayerData.SetMobSkin(skin.mob, skin.name);
        Paint(skin);
    }

    private void Paint(ItemSkinCustomized skin)
    {
        if (skin.skin.Width > PanelCraftSkin.MaxSide)
            PanelPopupOk.Refuse(VELocalization.Get("skin_error"));
        else
            OpenEditor<PanelCraftSkin>(skin, editor => editor.itemSkin = PanelCraftSkinUtils.ConvertLegencySkin(skin));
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
        if (CraftNew is { } craft)
            AskLoadOrCraft(() => PickImage(kind), craft);
        else
            AdviseAndLoad(kind);
    }

    private static void AskLoadOrCraft(params Action[] options)
    {
        string[] texts = ["load_or_edit_skin", "load_skin", "craft_skin"];
        var popup = PanelsManager.ShowUIPanel<PanelPopupOptions>(Array.ConvertAll(texts, VELocalization.Get));
        popup.OnButtonOption = option => options[option]();
    }

    private void AdviseAndLoad(ItemMob kind)
    {
        var advice = VELocalization.Get("skin_load_x", kind.skinWidth, kind.skinHeight);
        var popup = PanelsManager.ShowUIPanel<PanelPopupAction>([advice]);
        popup.OnClosePanel = () =>
        {
            popup.active = false;
            PickImage(kind);
        };
    }

    private void PickImage(ItemMob kind)
    {
        // A skin that the player has exported and painted over must be accepted again, however large it is.
        var model = ItemSkinsManager.GetDefaultSkin(kind.mobName)!.skin;
        var maxSide = Math.Max(VEGallery.DefaultMaxSide, Math.Max(model.Width, model.Height));
        VEGallery.LoadTexture(image => AddSkin(kind, image), maxSide);
    }

    private void AddSkin(ItemMob kind, Texture image)
    {
        var isPlayer = kind.mobName == ItemSkin.PlayerKind;
        var texture = isPlayer ? PanelCraftSkinUtils.ConvertLegencySkin(image) : image;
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
