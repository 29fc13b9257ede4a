/*
 * Shows what a team has bought for its generator and sends upgrade requests to the round's logic.
 * The rows are built once, and RefreshPanelInventory then updates boxes and buttons from the
 * team's levels. While the panel is open, it listens to SummonerUpgraded, so a purchase shows up
 * at once. The team comes from the panel's parameters and may be another than the player's own.
 */
namespace Quorvanel;

/// <summary>The shop for upgrades of a team's generator, with a row for each slot and a box for each level.</summary>
public sealed class PanelBedWarsShopUpgrades : PanelInventoryCurrencies
{
    private const int RowGap = 8, IconWidth = 190, ButtonWidth = 170;

    /// <summary>
    /// The index of a row is the slot number used for levels and prices, so the order must match
    /// the price table in BedWarsUpgrades.
    /// </summary>
    private static readonly (string TextId, int ItemId, float IconShare)[] _rows =
    [
        ("iron_text", WeaponId.Iron, 0.5f),
        ("gold_text", WeaponId.Gold, 0.5f),
        ("diamond_text", WeaponId.Diamond, 0.5f),
        ("hp_text", WeaponId.HealthPack, 0.6f),
    ];

    private readonly PanelBedWarsShopUpgradesLevel[][] _levels = new PanelBedWarsShopUpgradesLevel[_rows.Length][];
    private readonly Button[] _levels_upgrade_btns = new Button[_rows.Length];

    private BedWarsLogic? _logic;

    /// <summary>The team of the base whose shop was opened.</summary>
    private int Team => int.TryParse(parameters?.FirstOrDefault(), out var team) ? team : Teams.None;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetPanelInformation("bw_upgrades", 900, 506);
        var area = _body.CreateWidget(_depth++, _body.ShrinkRect(SideGap, SideGap, 20, 138));
        for (var slot = 0; slot < _rows.Length; slot++)
            CreateRow(area, slot);
    }

    public override void RefreshPanelInventory()
    {
        base.RefreshPanelInventory();
        if (_logic == null)
            return;
        for (var slot = 0; slot < _rows.Length; slot++)
        {
            var level = _logic.GetSummonerLevel(Team, slot);
            foreach (var (i, box) in _levels[slot].Index())
                box.SetStatus(isBought: level > i);
            // The level counts what is bought, so it is also the index of the next box: at level
            // 1, box 0 is bought and box 1 decides. The limit is tested first, because at MaxLevel
            // there is no further box.
            _levels_upgrade_btns[slot].SetIsEnabled(level < SummonerSlot.MaxLevel && _levels[slot][level].CanUpgrade);
        }
    }

    protected override void DoBeforeShown()
    {
        // Set before the base call, so that a refresh during it already finds the logic.
        _logic = NetworkRoom.logic as BedWarsLogic;
        _logic?.SummonerUpgraded += RefreshPanelInventory;
        base.DoBeforeShown();
    }

    protected override void DoWhenDisable()
    {
        base.DoWhenDisable();
        // The handler stays while the panel still counts as active. Otherwise it is removed, or
        // the next opening would add it a second time.
        if (active)
            return;
        _logic?.SummonerUpgraded -= RefreshPanelInventory;
        _logic = null;
    }

    private void CreateRow(Widget area, int slot)
    {
        var height = area.heightF() / _rows.Length;
        // Edges are measured from the top: with a height of 80, slot 1 reaches from 80 to 152 and
        // leaves a gap of 8.
        var rowPlace = area.ShrinkTop(0, 0, (slot + 1) * height - RowGap, slot * height);
        var row = area.CreateSlicedSprite(_depth++, "PanelDarkPlane", rowPlace);
        var (textId, itemId, iconShare) = _rows[slot];
        var icon = row.CreateTexture(_depth, row.ShrinkLeft(4, 68, 0, 0));
        icon.ShowIcon(ItemWeaponsManager.GetWeapon(itemId), iconShare * row.Height);
        var namePlace = row.ShrinkLeft(72, IconWidth, 0, 0);
        localizations.Add(row.CreateLabel(Font_Style.Bold, _depth++, 22, namePlace, Font_Alignment.Left), textId);

        var boxes = row.CreateWidget(_depth++, row.ShrinkRect(IconWidth + 8, ButtonWidth + 8, 6, 6));
        _levels[slot] = new PanelBedWarsShopUpgradesLevel[SummonerSlot.MaxLevel];
        for (var i = 0; i < SummonerSlot.MaxLevel; i++)
        {
            var width = boxes.widthF() / SummonerSlot.MaxLevel;
            var place = boxes.ShrinkLeft(i * width + 4, (i + 1) * width - 4, 0, 0);
            // Prices count levels from 1. The result isn't null as long as each row has a slot in
            // the price table; a row without one would throw here.
            var price = BedWarsUpgrades.PriceOf(slot, i + 1)!.Value;
            _levels[slot][i] = new PanelBedWarsShopUpgradesLevel(boxes, _depth, place, i + 1, price);
        }
        // Each box uses three layers from this depth upwards, so the button must start above them.
        _depth += 4;

        var button = row.CreateButton(_depth, row.ShrinkRight(ButtonWidth, 6, 6, 6), "Panel27A", "Panel26A");
        // The lambda captures the parameter of this call, so each button keeps its own slot.
        button.AddClick(UI_Effect.Click, () => UpgradeSummonerLevel(slot));
        button.CreateButtonIcon("IconFold0On", new Vector3(28 - button.Widget.widthF() / 2, 0, 0)).ResizeSimpleSprite(28);
        var caption = button.Widget.CreateLabel(Font_Style.Bold, _depth + 1, 24, button.Widget.ShrinkRect(48, 8, 0, 0));
        localizations.Add(caption, "upgrade_text");
        _depth += 2;
        _levels_upgrade_btns[slot] = button;
    }

    private void UpgradeSummonerLevel(int slot)
    {
        if (_logic == null || Team == Teams.None)
            return;
        // Visitors may look at another team's shop, but only members of that team can buy.
        if (_logic.OwnTeam == Team)
            _logic.UpgradeSummoner(slot);
        else
            PanelPopupOk.Refuse(VELocalization.Get("cannot_upgrade"));
    }
}
