namespace Quorvanel;

/// <summary>
/// The scene "shops": opens each screen on which items are chosen, and sets the player's coins for trying them.
/// </summary>
internal sealed class PanelItemShops : PanelWithCoins
{
    private const int Columns = 4, ButtonWidth = 240, ButtonStep = 96;

    private static readonly int[] _purses = [0, 19, 20, 5000];

    public static void Build()
    {
        if (!PanelsManager.instance.IsRegistered(nameof(PanelItemShops)))
            PanelsManager.instance.RegisterPanel<PanelItemShops>(VEConfiguration.LayerUIPanel1);
        var camera = new GameObject("Camera").AddComponent<Camera>();
        camera.LayerMask = 0;
        camera.Clear = Clear.Color;
        camera.Background = new Color(0.33f, 0.47f, 0.6f);
        PanelsManager.ShowUIPanel<PanelItemShops>();
    }

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        (string Caption, Action Click)[] buttons =
        [
            ("Warehouse", Open<PanelWarehouse>), ("Materials", Open<PanelMaterials>),
            ("Guns", Open<PanelGuns>), ("Carts", Open<PanelCarts>),
            ("Pets", Open<PanelPets>), ("Disguises", Open<PanelBlocks>),
            ("Paintings", () => PanelPaintings.Open(this, _ => { })), ("Prize", ShowPrize),
            .. _purses.Select(coins => ($"{coins} coins", (Action)(() => VEPlayerData.Coins = coins))),
            ("Profile", Open<PanelProfile>),
        ];
        foreach (var (place, (caption, click)) in buttons.Index())
        {
            var (row, column) = Math.DivRem(place, Columns);
            var area = new Rect(
                (column - Columns / 2) * ButtonWidth + 4, (0.5f - row) * ButtonStep, ButtonWidth - 8, BUTTON_HEIGHT);
            var button = _root.CreateButton(_depth, area);
            button.CreateButtonLabel().Text = caption;
            button.AddClick(UI_Effect.Click, click);
        }
    }

    private static void ShowPrize() =>
        PanelsManager.ShowUIPanel<PanelPopupItems>().SetItemWeapons([.. ItemWeaponsManager.Weapons2D.Take(2)], coins: 100);

    private void Open<T>() where T : PanelBase
    {
        active = false;
        PanelsManager.ShowUIPanel<T>([this]);
    }
}
