namespace Quorvanel;

/// <summary>The shop for blocks, weapons and armour.</summary>
public sealed class PanelBedWarsShopItems : PanelInventoryShopCells
{
    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetPanelInformation("bw_items", 900, 506);
        InitPanelShop("blocks", "profile_weapons", "profile_armors");
    }

    protected override void OnTabHighlighted(int index) => _cells.RefreshShopItems(BedWarsShop.Tabs[index]);
}
