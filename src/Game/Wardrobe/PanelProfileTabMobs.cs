namespace Quorvanel;

/// <summary>A page that lists creatures, humans and pets. A click chooses one that the player has; others are sold.</summary>
public abstract class PanelProfileTabMobs : PanelProfileTab
{
    private Action<string>? _setter;

    /// <param name="getter">Answers the name of the present choice, which starts highlighted.</param>
    /// <param name="setter">Gets the name of a new choice.</param>
    public void ShowMobsList(MobsGroup[] groups, Func<string?> getter, Action<string> setter)
    {
        _setter = setter;
        PanelsManager.preview.RegisterEvent(PanelPreview.BTN_PRICE, Buy);
        var cells = PanelsManager.cells;
        cells.PrepareForUse(
            _body, allowEmpty: false, groups.Length == 1 ? PanelCellsBackgroundType.Full : PanelCellsBackgroundType.No);
        foreach (var (items, header) in groups)
        {
            var group = cells.AddGroup(items, PanelCells.SmallColumns, Fill);
            if (header != "")
                group.header.SetGroupHeader(header, GroupHeaderButtons.Collapse);
        }
        cells.onCellClicked = (_, cell) => Choose(cell);
        cells.RefreshPanelCells();
        Choose(cells.GetCell(cell => OfferIn(cell)?.Name == getter()));
    }

    protected virtual void DoPreviewItem(VEItem item) => PanelsManager.preview.model.CreateItemModel(item);

    private static void Fill(PanelCell cell, VEItemPersistent item)
    {
        if (item is ItemMob mob)
            cell.SetItemMob(mob);
        else if (item is ItemHuman human)
            cell.SetItemHuman(human);
        else
            cell.SetItemPet((ItemPetAnimator)item);
    }

    /// <summary>The cell of a creature shows its skin.</summary>
    private static Offer? OfferIn(PanelCell? cell) => cell?.item switch
    {
        ItemSkin skin when ItemMobsManager.GetMeta(skin.mob) is { } mob =>
            new(mob, mob.mobName, mob.IsAvailable, VEPlayerData.PurchaseMob),
        ItemHuman human => new(human, human.name, human.IsAvailable, VEPlayerData.Items.PurchaseHuman),
        ItemPetAnimator pet => new(pet, pet.name, pet.IsAvailable, VEPlayerData.Items.PurchasePet),
        _ => null,
    };

    private void Choose(PanelCell? cell)
    {
        PanelsManager.preview.ResetPanelPreview(cleanEvents: false);
        PanelsManager.cells.Highlight(cell);
        if (OfferIn(cell) is not { } offer)
            return;
        if (offer.IsAvailable)
            _setter?.Invoke(offer.Name);
        else
            PanelsManager.preview.ShowButtons(offer.Item.price, PanelPreview.BTN_PRICE);
        DoPreviewItem(cell!.item!);
    }

    private void Buy(PanelCell? cell)
    {
        var shop = GameObject.GetComponentInParents<PanelWithCoins>()!;
        if (OfferIn(cell) is not { IsAvailable: false } offer || !shop.TryToPurchase(offer.Item.price))
            return;
        offer.Purchase(offer.Name);
        _setter?.Invoke(offer.Name);
        Fill(cell!, offer.Item);
        PanelsManager.preview.ShowButtons();
    }

    /// <param name="Items">Creatures, humans or pets.</param>
    /// <param name="Header">The title above them, if there is one.</param>
    public sealed record MobsGroup(IReadOnlyList<VEItemPersistent> Items, string Header = "");

    private sealed record Offer(VEItemPersistent Item, string Name, bool IsAvailable, Action<string> Purchase);
}
