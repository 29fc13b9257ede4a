/*
 * Shows a row for each WorkshopShareType and reports the highlighted one to a callback. Open
 * stores the callback and the first choice, DoBeforeShown highlights that choice, and a click on a
 * row moves the highlight. The caller learns of the choice only when Confirm runs.
 */
namespace Quorvanel;

/// <summary>Lets the player choose which type of documents the workshop lists.</summary>
public sealed class PanelWorkshopShareType : PanelPopup
{
    private const int Margin = 40, Top = 78, RowHeight = 50, RowStep = 58;

    /// <summary>
    /// Indexed by the numeric value of the type, so the enum's values have to run from 0 without
    /// gaps.
    /// </summary>
    private readonly List<(Widget Row, Label Caption)> _rows = [];
    private Sprite _highlight = null!;
    private WorkshopShareType _shareType;
    private Action<WorkshopShareType> _onConfirm = null!;

    /// <param name="chosen">The type that is highlighted at first.</param>
    /// <param name="onConfirm">The callback that receives the chosen type.</param>
    public static void Open(WorkshopShareType chosen, Action<WorkshopShareType> onConfirm)
    {
        var popup = PanelsManager.GetUIPanel<PanelWorkshopShareType>();
        popup._onConfirm = onConfirm;
        popup._shareType = chosen;
        popup.ShowThisPanel();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(420, 482, "choose_types");
        // Enum.GetValues returns the values in ascending order, which puts each row at the index
        // of its type.
        foreach (var type in Enum.GetValues<WorkshopShareType>())
            AddRow(type);
        _highlight = _body.CreateSlicedSprite(_depth++, "Panel60", _rows[0].Row.Rect);
        CreateConfirmButton(FullStrip, UI_Effect.Close, Confirm, Key.Escape);
    }

    protected override void DoBeforeShown() => Highlight(_shareType);

    private void AddRow(WorkshopShareType type)
    {
        // Type 3 starts at 78 + 3 * 58 = 252 and ends at 302, 8 above the next row.
        var top = Top + (int)type * RowStep;
        var row = _body.CreateSlicedSprite(_depth++, "PanelTip", _body.ShrinkTop(Margin, Margin, top + RowHeight, top));
        row.CreateSimpleSprite(_depth++, ShareTypeLabels.IconOf(type), 42, 42, new Vector3(33 - row.widthF() / 2, 0, 0));
        var caption = row.CreateLabel(Font_Style.Bold, _depth++, 32, row.ShrinkRect(64, 12, 0, 0));
        localizations.Add(caption, ShareTypeLabels.KeyOf(type));
        row.AttackCollider().Clicked += () => Highlight(type);
        _rows.Add((row, caption));
    }

    private void Highlight(WorkshopShareType type)
    {
        _shareType = type;
        foreach (var (index, (_, caption)) in _rows.Index())
            caption.Color = index == (int)type ? VEColors.yellow : VEColors.gray;
        _highlight.SetWidgetRect(_rows[(int)type].Row.Rect);
    }

    private void Confirm()
    {
        // The panel closes first, so the callback already runs without it.
        Close();
        _onConfirm(_shareType);
    }
}
