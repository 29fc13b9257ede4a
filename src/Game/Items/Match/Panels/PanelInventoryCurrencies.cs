/*
 * Keeps a bar of currency amounts in step with the match's economy while a window is shown.
 * DoBeforeShown calls Follow, which subscribes to slots.Changed and rebuilds the bar, and only
 * then refreshes, because the refresh writes into the labels that Follow has created. The event
 * calls the virtual RefreshPanelInventory, so a derived window that overrides it is updated by the
 * same subscription.
 */
namespace Quorvanel;

/// <summary>The base of the windows for a match's economy. It shows the player's currencies below the title.</summary>
public abstract class PanelInventoryCurrencies : PanelPopup
{
    protected const int SideGap = 40;

    private const int PartGap = 20;

    private Label[] _labels = [];
    private Widget? _root_currencies;

    /// <summary>The economy that the currency bar was built for. Its changes update the window.</summary>
    private VEItemsSystemManager? _items;

    protected static VEItemsSystemManager? Items => NetworkRoom.logic?.items_system;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _bgMask.SetActive(false);
    }

    /// <summary>Updates the window to the player's current items.</summary>
    public virtual void RefreshPanelInventory()
    {
        // The position of a label is its currency id, so the labels must keep the order of
        // items.Currencies. Without a match the amounts show 0.
        foreach (var (id, label) in _labels.Index())
            label.Text = $"{Items?.GetCurrencyAmount(id) ?? 0}";
    }

    protected void SetPanelInformation(string title_id, int width, int height)
    {
        ResizeBodyDimension(width, height, title_id);
        CreateBackButton(FullStrip, BackToHud);
    }

    protected override void DoBeforeShown()
    {
        Follow(Items);
        RefreshPanelInventory();
    }

    protected override void DoWhenDisable()
    {
        // The subscription is kept while active is still set, and ends only once the window itself
        // is inactive.
        if (!active)
            Follow(null);
    }

    private void BackToHud()
    {
        PanelHUD.Instance.ShowThisPanel();
        Close();
    }

    private void Follow(VEItemsSystemManager? items)
    {
        // Unsubscribes from the remembered economy, not from Items, which may already be null or
        // belong to another match. This also prevents a double subscription when the window is
        // shown again.
        if (_items != null)
            _items.slots.Changed -= RefreshPanelInventory;
        _items = items;
        if (items == null)
            return;
        items.slots.Changed += RefreshPanelInventory;
        InitCurrencies(items.Currencies);
    }

    private void InitCurrencies(IReadOnlyList<VECurrency> currencies)
    {
        _root_currencies?.GameObject.Destroy();
        _root_currencies = _body.CreateWidget(_body.Depth + 1, _body.ShrinkTop(SideGap, SideGap, 126, 78));
        // There is one gap fewer than there are parts, so one gap is added before dividing. For a
        // bar of 880 and four currencies, 900 / 4 - 20 gives 205, and the last part ends at 675 +
        // 205 = 880.
        var width = (_root_currencies.Width + PartGap) / (float)Math.Max(1, currencies.Count) - PartGap;
        _labels = [.. currencies.Select((currency, i) => CreateBalancePart(_root_currencies, currency, i * (width + PartGap), width))];
    }

    private static Label CreateBalancePart(Widget bar, VECurrency currency, float left, float width)
    {
        var depth = bar.Depth + 1;
        var part = bar.CreateWidget(depth++, bar.ShrinkLeft(left, left + width, 0, 0));
        part.CreateTexture(depth++, part.ShrinkLeft(0, part.Height, 0, 0)).ShowIcon(currency.item, part.Height);
        var plate = part.CreateSlicedSprite(depth++, "PanelDarkPlane", part.ShrinkRect(part.Height + 4, 0, 2, 2));
        var amount = plate.CreateLabel(Font_Style.Regular, depth, 26, plate.ShrinkRect(4, 12, 0, 0), Font_Alignment.Right);
        amount.Color = currency.color;
        return amount;
    }
}
