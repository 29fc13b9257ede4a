/*
 * Lets the player choose an amount between 1 and the whole stack, and hands it to a callback. Open
 * stores the stack and the callback before it shows the popup, because DoBeforeShown reads the
 * stack to fill the cell and to start at the full amount. Both step buttons go through Set, which
 * holds the limits, and Confirm passes on the result. The popup itself changes no slots.
 */
namespace Quorvanel;

/// <summary>Asks the player how much of a stack to drop on the ground.</summary>
public sealed class PanelInventoryDrop : PanelPopup
{
    private PanelInventoryCell _cell = null!;
    private Label _label_amount_drop = null!;
    private Button _btn_del = null!, _btn_add = null!;
    private VEItemInventory _item = null!;
    private int _drop_amount;
    private Action<int> _onConfirmed = null!;

    /// <param name="onConfirmed">The callback for the amount. It is not called if the player goes back.</param>
    public static void Open(VEItemInventory item, Action<int> onConfirmed)
    {
        var popup = PanelsManager.GetUIPanel<PanelInventoryDrop>();
        popup._item = item;
        popup._onConfirmed = onConfirmed;
        popup.ShowThisPanel();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(620, 252, "drop_items");
        // Centres a cell 100 wide: for a body of 620 each side gets 260. The height, 182 - 82, is
        // also 100, so the cell is square.
        var side = (_body.Width - 100) / 2f;
        _cell = _body.CreateWidget<PanelInventoryCell>("Item", _depth, _body.ShrinkTop(side, side, 182, 82));
        _cell.CreateCell(0, "PanelCell3");
        _depth += PanelInventoryCell.Layers;
        _body.CreateSlicedSprite(_depth++, "PanelSepratorHorz", _body.ShrinkTop(40, 40, 194, 190));
        localizations.Add(_body.CreateLabel(Font_Style.Regular, _depth++, 26, _body.ShrinkTop(40, 40, 234, 194)), "modify_here");
        CreateAmountRow(_body.CreateWidget(_depth++, _body.ShrinkTop(150, 150, 300, 236)));
        CreateBackButton(LeftHalf, Close);
        CreateConfirmButton(RightHalf, UI_Effect.Click, Confirm);
    }

    protected override void DoBeforeShown()
    {
        _cell.SetItemInventory(_item);
        Set(_item.amount);
    }

    private void CreateAmountRow(Widget row)
    {
        var plate = row.CreateSlicedSprite(_depth++, "PanelDarkPlane", row.ShrinkRect(80, 80, 0, 0));
        _label_amount_drop = plate.CreateLabel(Font_Style.Regular, _depth++, 26, plate.FullRect());
        _label_amount_drop.Color = VEColors.green;
        _btn_del = CreateStep(row, row.ShrinkLeft(0, 80, 0, 0), "-", -1);
        _btn_add = CreateStep(row, row.ShrinkRight(80, 0, 0, 0), "+", 1);
    }

    private Button CreateStep(Widget row, Rect place, string text, int step)
    {
        var button = row.CreateButton(_depth, place);
        _depth += 2;
        var label = button.CreateButtonLabel(32);
        label.Text = text;
        label.Color = VEColors.aqua;
        // The amount is read at the time of the click, so each click continues from the last one.
        button.AddClick(UI_Effect.Click, () => Set(_drop_amount + step));
        return button;
    }

    private void Set(int amount)
    {
        // The stack must hold at least 1, since Math.Clamp throws if the maximum is below the
        // minimum. For a stack of 5 the popup opens at 5 with "+" disabled; at 1, "-" is disabled.
        _drop_amount = Math.Clamp(amount, 1, _item.amount);
        _label_amount_drop.Text = $"{_drop_amount}";
        _btn_del.SetIsEnabled(_drop_amount > 1);
        _btn_add.SetIsEnabled(_drop_amount < _item.amount);
    }

    private void Confirm()
    {
        // The popup is closed before the callback runs. The chosen amount stays in _drop_amount,
        // which only Set changes.
        Close();
        _onConfirmed(_drop_amount);
    }
}
