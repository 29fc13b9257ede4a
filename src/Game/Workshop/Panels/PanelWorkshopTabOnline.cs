/*
 * Searches the workshop by type and order, and filters the found rows by name. Choose records a
 * selection in _chosen without searching; ShowChosen copies it to _shown and starts the search.
 * Choose enables the confirm button only if the two differ, so that a search already shown is not
 * started again. OnActive resets both, and AllowRetry clears _shown after a failure.
 */
using static Quorvanel.PanelBase;

namespace Quorvanel;

/// <summary>Lists other players' documents of one type, the most popular or the newest first.</summary>
public sealed class PanelWorkshopTabOnline : PanelWorkshopTab
{
    private const int FilterHeight = 76, SearchIconWidth = 48;

    /// <summary>The text before the first search.</summary>
    private const string ChooseFirst = "choose_first";

    /// <summary>The maximum aspect ratio of the screen for four columns; a wider screen has five.</summary>
    private const float MaxAspectOfFourColumns = 14 / 9f;

    /// <summary>The listed type and order, and those that the player has selected since.</summary>
    private (WorkshopShareType Type, WorkshopSortType Order) _shown, _chosen;

    private InfiniteList _infinite_list = null!;
    private Label _label_type = null!;
    private WorkshopTabStrip _order = null!;
    private TextInput _input_filter = null!;
    private Button _btn_confim_filter = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateFilters(widget.CreateSlicedSprite(_depth++, "PanelTopBg", widget.ShrinkTop(0, 0, FilterHeight, 0)));
        _infinite_list = widget.CreateWidget<InfiniteList>(_depth++, widget.ShrinkRect(0, 0, 0, FilterHeight));
        _infinite_list.InitInfiniteList(ChooseFirst, empty_create_background: false);
        // Matches any part of the name and ignores case; a row that is not a WorkshopRow is left
        // out.
        _infinite_list.filter = row => row is WorkshopRow { Name: var name }
            && name.Contains(_input_filter.Value, StringComparison.OrdinalIgnoreCase);
    }

    public override void OnActive()
    {
        _shown = default;
        _input_filter.SetInputValue("");
        // Select comes before Choose, so a selection that the tab strip may report is overwritten.
        _order.Select((int)WorkshopSortType.Popular);
        Choose(default);
        // Choose has just disabled the button, since both selections are the default; it is
        // enabled again here.
        _btn_confim_filter.SetIsEnabled(true);
        ShowNothing();
    }

    private void CreateFilters(Widget strip)
    {
        var quarter = strip.widthF() / 4;
        var endOfOrder = 0.61f * strip.Width;
        var type = strip.CreateButton(_depth, strip.ShrinkLeft(8, quarter - 4, 12, 8), "Btn1Off", "Btn1On");
        type.GameObject.Name = "ShareType";
        // _chosen is read again when the player confirms a type, so the order selected by then is
        // kept.
        type.AddClick(UI_Effect.Choose, () => PanelWorkshopShareType.Open(
            _chosen.Type, chosen => Choose(_chosen with { Type = chosen })));
        _label_type = type.Widget.CreateLabel(
            Font_Style.Bold, _depth + 1, 30, type.Widget.ShrinkRect(BORDER_GAP, type.Widget.Height, 0, 0));
        _label_type.Color = VEColors.aqua;
        type.CreateButtonIcon("BtnArrow", new Vector3((type.Widget.Width - type.Widget.Height) / 2f, 0, 0));
        _depth += 3;

        _order = strip.CreateWidget<WorkshopTabStrip>(_depth, strip.ShrinkLeft(quarter + 4, endOfOrder - 4, 12, 8));
        _order.Init(order => Choose(_chosen with { Order = (WorkshopSortType)order }), ("sort_0_on", null), ("sort_1_on", null));
        _depth += 5;

        // The position is relative to the strip's centre. With a width of 1000, 610 - 500 + 28 =
        // 138 puts the icon in the middle of the 48 before the input, which starts at 662.
        strip.CreateSimpleSprite(_depth++, "IconSearch", 40, 40, new Vector3(endOfOrder - 2 * quarter + SearchIconWidth / 2 + 4, 2, 0));
        var input = strip.ShrinkRect(endOfOrder + SearchIconWidth + 4, BUTTON_WIDTH + BORDER_GAP, 12, 8);
        _input_filter = strip.CreateInput(_depth, input, "PanelFrameThinDark");
        // Typing applies the name filter again and leaves the selection as it is.
        _input_filter.Changed += () => _infinite_list.ReloadData();
        _input_filter.Submitted += () =>
        {
            if (_chosen != _shown)
                ShowChosen();
        };
        _depth += 2;

        _btn_confim_filter = strip.CreateButton(_depth, strip.ShrinkRight(BUTTON_WIDTH + 8, 8, 12, 8), "Panel27A", "Panel26A");
        _btn_confim_filter.CreateButtonIcon("IconYes2");
        _btn_confim_filter.AddClick(UI_Effect.Click, ShowChosen);
        _depth += 2;
    }

    private void Choose((WorkshopShareType Type, WorkshopSortType Order) chosen)
    {
        _chosen = chosen;
        _label_type.Text = VELocalization.Get(ShareTypeLabels.KeyOf(chosen.Type));
        _btn_confim_filter.SetIsEnabled(chosen != _shown);
    }

    private void ShowChosen()
    {
        _shown = _chosen;
        _btn_confim_filter.SetIsEnabled(false);
        if (_shown.Type == WorkshopShareType.None)
        {
            ShowNothing();
            return;
        }
        _infinite_list.EmptyText = "no_doc";
        // 1920 by 1080 gives 1.78 and five columns; 1024 by 768 gives 1.33 and four.
        var columns = VEConfiguration.ScreenWidthF / VEConfiguration.ScreenHeightF > MaxAspectOfFourColumns ? 5 : 4;
        // The search is for a single type, so the cells take the height of that type: a map 200
        // wide needs 110 + 94 = 204, other types 290.
        _infinite_list.PrepareList<PanelWorkshopTabOnlineCell>(
            columns, WorkshopCard.HeightFor(_shown.Type, widget.Width / columns),
            WorkshopManager.SearchDocuments(columns, _shown.Type, _shown.Order), AllowRetry);
    }

    private void ShowNothing()
    {
        _infinite_list.EmptyText = ChooseFirst;
        _infinite_list.CleanVEComponent();
    }

    /// <summary>Lets the player confirm the same selection again if its first page could not be loaded.</summary>
    private void AllowRetry(int rows)
    {
        // A negative number of rows stands for a failed load.
        if (rows >= 0)
            return;
        // With _shown back at the default, Choose finds a difference and enables the button,
        // unless the player has returned to the default selection.
        _shown = default;
        Choose(_chosen);
    }
}
