/*
 * Builds a grid of buttons that open a screen, show a sample prize or set VEPlayerData.Coins to
 * one of the amounts in _purses. The buttons are plain pairs of caption and action, so a new
 * screen needs just one more entry in the list.
 */
namespace Quorvanel;

/// <summary>
/// The scene "shops": opens each screen on which items are chosen, and sets the player's coins for trying them.
/// </summary>
internal sealed class PanelItemShops : PanelWithCoins
{
    private const int Columns = 4, ButtonWidth = 240;

    private static readonly int[] _purses = [0, 19, 20, 5000];

    public static void Build() => ScreenButtons.Show<PanelItemShops>();

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        (string Caption, Action Click)[] buttons =
        [
            ("Warehouse", OpenScreen<PanelWarehouse>), ("Materials", OpenScreen<PanelMaterials>),
            ("Guns", OpenScreen<PanelGuns>), ("Carts", OpenScreen<PanelCarts>),
            ("Pets", OpenScreen<PanelPets>), ("Disguises", OpenScreen<PanelBlocks>),
            ("Paintings", () => PanelPaintings.Open(this, _ => { })), ("Prize", ShowPrize),
            .. _purses.Select(coins => ($"{coins} coins", (Action)(() => VEPlayerData.Coins = coins))),
            ("Profile", OpenScreen<PanelProfile>),
        ];
        ScreenButtons.AddGrid(_root, _depth, Columns, ButtonWidth, buttons);
    }

    /// <summary>
    /// The popup is filled after it is shown, because SetItemWeapons is called on the instance that
    /// ShowUIPanel returns.
    /// </summary>
    private static void ShowPrize() =>
        PanelsManager.ShowUIPanel<PanelPopupItems>().SetItemWeapons([.. ItemWeaponsManager.Weapons2D.Take(2)], coins: 100);
}
