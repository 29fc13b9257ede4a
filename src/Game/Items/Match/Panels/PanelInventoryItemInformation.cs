/*
 * Fills one popup for two cases: an item that is merely looked at, and an offer that can be
 * bought. Open stores the item and the offer before showing, and DoBeforeShown picks the layout
 * from them. Without a usable currency there is a single wide back button; otherwise the price, a
 * narrow back button and the purchase button appear. Purchase hands the offer to the match's
 * economy and closes the popup.
 */
namespace Quorvanel;

/// <summary>Shows the details of an item in a match, with a button for buying it if it is for sale.</summary>
public sealed class PanelInventoryItemInformation : PanelPopup
{
    private const int SideGap = 40;

    private PanelInventoryCell _cell = null!;
    private Image _icon_price = null!;
    private Label _label_name = null!, _label_price = null!, _label_description = null!;
    private Button _btn_close = null!, _btn_close_left = null!, _btn_purchase_right = null!;
    private VEItemInventory _item = null!;
    private VEShopItem? _offer;

    private static VEItemsSystemManager? Items => NetworkRoom.logic?.items_system;

    /// <param name="item">The item to show.</param>
    /// <param name="offer">The offer with the price, or null if the item is not for sale.</param>
    public static void Open(VEItemInventory item, VEShopItem? offer = null)
    {
        var popup = PanelsManager.GetUIPanel<PanelInventoryItemInformation>();
        popup._item = item;
        popup._offer = offer;
        popup.ShowThisPanel();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(620, 320, "item_text");
        CreateHead(_body.CreateWidget(_depth++, _body.ShrinkTop(SideGap, SideGap, 186, 86)));
        var box = _body.CreateSlicedSprite(_depth++, "PanelFrameThinDark", _body.ShrinkRect(SideGap, SideGap, 12, 198));
        _label_description = box.CreateLabel(Font_Style.Regular, _depth++, 22, box.ShrinkRect(20), Font_Alignment.Left);
        // A weapon's description can have three lines joined by line breaks, so the text starts at
        // the top of the box.
        _label_description.VerticalAlignment = Pivot.Top;
        _label_description.MaxLines = 0;
        _label_description.Spacing = new Vector2(0, 8);

        // Both back buttons are created here because the offer is known only when the popup is
        // shown. DoBeforeShown leaves exactly one of them active.
        _btn_close = CreateBackButton(FullStrip, Close);
        _btn_close_left = CreateBackButton(LeftHalf, Close);
        _btn_purchase_right = _rootBtns.CreateButton(_depth, RightHalf, "Panel4", "Panel10");
        _depth += 2;
        localizations.Add(_btn_purchase_right.CreateButtonLabel(26), "buy_text");
        _btn_purchase_right.Shortcuts = [Key.Return, Key.KeypadEnter];
        _btn_purchase_right.AddClick(UI_Effect.Close, Purchase);
    }

    protected override void DoBeforeShown()
    {
        _cell.SetItemInventory(_item);
        _label_name.Text = _item.GetDisplayTitle();
        _label_description.Text = _item.GetDisplayDescription();

        // The currency is null without an offer, without a match, or if the lookup finds nothing,
        // and the item is then shown as not for sale. A currency that is found proves that _offer
        // and Items are set, which the null-forgiving operators below rely on.
        var currency = _offer == null ? null : Items?.GetCurrency(_offer.currency);
        _icon_price.SetActive(currency != null);
        _label_price.SetActive(currency != null);
        _btn_close.SetActive(currency == null);
        _btn_close_left.SetActive(currency != null);
        _btn_purchase_right.SetActive(currency != null);
        if (currency == null)
            return;
        _icon_price.ShowIcon(currency.item, 42);
        _label_price.Text = $"{_offer!.price}";
        _label_price.Color = currency.color;
        // The exact price is enough: with a price of 8, an amount of 8 enables the button and 7
        // disables it. This is checked only on showing, not while the popup stays open.
        _btn_purchase_right.SetIsEnabled(Items!.GetCurrencyAmount(_offer.currency) >= _offer.price);
    }

    /// <summary>
    /// The cell is a square as high as the head, 100, and the texts start to the right of it at
    /// 120. The price icon takes 162 - 120 by 98 - 56, a square of 42 that matches the size passed
    /// to ShowIcon.
    /// </summary>
    private void CreateHead(Widget head)
    {
        _cell = head.CreateWidget<PanelInventoryCell>("Item", _depth, head.ShrinkLeft(0, head.Height, 0, 0));
        _cell.CreateCell(0, "Panel26A");
        _depth += PanelInventoryCell.Layers;
        head.CreateSlicedSprite(_depth++, "PanelDarkPlane", head.ShrinkTop(120, 0, 50, 0));
        _label_name = head.CreateLabel(Font_Style.Regular, _depth++, 28, head.ShrinkTop(132, 12, 50, 0), Font_Alignment.Left);
        _icon_price = head.CreateTexture(_depth++, head.ShrinkTopLeft(120, 162, 98, 56));
        _label_price = head.CreateLabel(Font_Style.Regular, _depth++, 36, head.ShrinkRect(180, 0, 0, 56), Font_Alignment.Left);
    }

    private void Purchase()
    {
        // The button is active only when there is an offer, so _offer is set here. The match may
        // have ended since, and then nothing is bought.
        Items?.PurchaseItems(_offer!);
        Close();
    }
}
