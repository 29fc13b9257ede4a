namespace Quorvanel;

/// <summary>
/// Lists offers in the shared grid. A click shows an offer in the preview, and selects it for use if the player owns it;
/// otherwise it can be bought.
/// </summary>
/// <param name="container">The area that the grid covers, within a panel that accepts coins.</param>
public sealed class OfferList(Widget container)
{
    private readonly Dictionary<PanelCell, Offer> _offers = [];

    /// <summary>The callback for a second click on the highlighted offer; null ignores such a click.</summary>
    public Action? TakeOff { get; set; }

    /// <summary>The item that the next list selects, in place of the one that the player uses.</summary>
    public VEItem? OpensNextOn { private get; set; }

    private static PanelCells Cells => PanelsManager.cells;

    private static PanelPreview Preview => PanelsManager.preview;

    /// <summary>
    /// Fills the grid and selects the offer that the player uses. If there is none, the preview keeps its model.
    /// </summary>
    public void Show(params IReadOnlyList<OfferGroup> groups)
    {
        _offers.Clear();
        var background = groups.Count == 1 ? PanelCellsBackgroundType.Full : PanelCellsBackgroundType.No;
        Cells.PrepareForUse(container, allowEmpty: TakeOff != null, background);
        foreach (var group in groups)
            AddGroup(group);
        Cells.onCellClicked = (_, cell) => Click(cell);
        Cells.RefreshPanelCells();
        var chosen = _offers.Keys.LastOrDefault(cell => cell.item == OpensNextOn)
            ?? _offers.Keys.LastOrDefault(cell => _offers[cell].IsChosen);
        OpensNextOn = null;
        Select(chosen);
        if (chosen != null)
            Cells.ScrollTo(chosen);
    }

    private void AddGroup(OfferGroup offers)
    {
        var group = Cells.AddGroup(offers.Offers, PanelCells.SmallColumns, (cell, offer) =>
        {
            _offers[cell] = offer;
            offer.FillCell(cell);
        });
        if (offers.Header != null)
            group.header.SetGroupHeader(VELocalization.Get(offers.Header), GroupHeaderButtons.Collapse);
        if (offers.Add is not { } add)
            return;
        group.GetUnunsedCell().SetButton("IconAdd", () =>
        {
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
            add();
        });
    }

    private void Click(PanelCell cell)
    {
        var isTakenOff = cell.isHighlight;
        Select(isTakenOff ? null : cell);
        if (isTakenOff)
            TakeOff?.Invoke();
    }

    private void Select(PanelCell? cell)
    {
        Cells.Highlight(cell);
        Preview.ShowButtons();
        Preview.ShowInformation(null);
        Preview.Shareable = null;
        if (cell == null)
            return;
        var offer = _offers[cell];
        if (offer.Sale?.IsOwned() != false)
            offer.Choose();
        offer.Show();
        Preview.ShowInformation(offer.Information);
        Preview.Shareable = offer.Shareable;
        ShowButtons(cell, offer);
    }

    private void ShowButtons(PanelCell cell, Offer offer)
    {
        List<OfferButton> buttons = [.. offer.Buttons];
        if (offer.Sale is { IsOpen: true } sale)
            buttons.Insert(0, new OfferButton(PanelPreview.BTN_PRICE, () => Buy(cell, sale)));
        foreach (var button in buttons)
            Preview.RegisterEvent(button.Key, _ => button.Click());
        Preview.ShowButtons(offer.Sale?.Price ?? 0, [.. buttons.Select(button => button.Key)]);
    }

    private void Buy(PanelCell cell, Sale sale)
    {
        var screen = container.GameObject.GetComponentInParents<PanelWithCoins>()!;
        var isPaid = sale.IsPackage ? screen.TryToPurchaseMore(sale.Price) : screen.TryToPurchase(sale.Price);
        if (!isPaid)
            return;
        sale.Purchase();
        _offers[cell].FillCell(cell);
        Select(cell);
    }
}
