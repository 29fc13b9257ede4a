/*
 * Opens with the current cart selected, and saves a click on an owned cart directly in
 * VEPlayerData, so leaving the screen needs no confirmation. A cart that is not owned is previewed
 * with its price, and becomes the current one only when Buy succeeds.
 */
namespace Quorvanel;

/// <summary>The screen for buying carts, and for choosing the one to ride in.</summary>
public sealed class PanelCarts : PanelItemChoice
{
    private const int Columns = 4;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("carts");
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        Preview.PrepareForPreview(this, 0.2f, FromCorner);
        Preview.RegisterEvent(PanelPreview.BTN_PRICE, Buy);
        // Set up without BeginList, whose click handler would deselect a highlighted cart on the
        // second click. Here a click selects in every case.
        Cells.PrepareForUse(_container, allowEmpty: false, PanelCellsBackgroundType.Full);
        Cells.AddGroup(ItemCartsManager.Carts, Columns, (cell, cart) => cell.SetItemCart(cart));
        Cells.onCellClicked = (_, cell) => Choose(cell);
        Cells.RefreshPanelCells();
        // Takes the same path as a click, so the preview starts with the current cart.
        Choose(Cells.GetCell(cell => cell.itemCart == ItemCartsManager.ChosenCart)!);
    }

    private void Choose(PanelCell cell)
    {
        Select(cell);
        var cart = cell.itemCart!;
        if (cart.IsAvailable)
            VEPlayerData.Cart = cart.id;
        else
            Preview.ShowButtons(cart.price, PanelPreview.BTN_PRICE);
    }

    private void Buy(PanelCell? cell)
    {
        // Stops without a cell, without a cart in it, or if the cart is already owned, so that
        // nobody pays for a cart twice.
        if (cell?.itemCart is not { IsAvailable: false } cart || !TryToPurchase(cart.price))
            return;
        VEPlayerData.Items.PurchaseCart(cart.id);
        VEPlayerData.Cart = cart.id;
        cell.SetItemCart(cart);
        Preview.ShowButtons();
    }
}
