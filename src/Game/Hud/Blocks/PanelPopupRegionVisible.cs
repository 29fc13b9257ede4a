/*
 * Edits the three side lengths of a region in _size, a working state apart from RegionData.
 * DoBeforeShown loads it, so RegionData has to be set before the dialog is shown. The buttons of
 * each row change one length through Change, and Set updates number and label together. Only
 * Confirm sends the result, while the back button leaves without sending anything.
 */
namespace Quorvanel;

/// <summary>The dialog for the size of the box of blocks that a region block hides.</summary>
public sealed class PanelPopupRegionVisible : PanelPopupBlock
{
    private const int ButtonWidth = 60;

    public RegionVisibleBlocksData RegionData = new();

    /// <summary>The width, the height and the depth of the box.</summary>
    private readonly int[] _size = new int[3];
    private readonly Label[] _labels = new Label[3];

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(720, 216, "b_region");
        var area = _body.CreateWidget(_depth++, _body.ShrinkRect(36, 36, 12, 78));
        for (var i = 0; i < _size.Length; i++)
            CreateRow(area, i);
        CreateBackButton(LeftHalf, BackToHud);
        CreateConfirmButton(RightHalf, UI_Effect.Close, Confirm);
    }

    protected override void DoBeforeShown()
    {
        var size = RegionData.Size;
        Set(0, size.x);
        Set(1, size.y);
        Set(2, size.z);
    }

    private void CreateRow(Widget area, int index)
    {
        // The rows split the height evenly from the top. With a height of 90, row 1 reaches from
        // 30 to 60 below the upper edge.
        var height = area.heightF() / _size.Length;
        var row = area.CreateWidget(_depth++, area.ShrinkTop(0, 0, (index + 1) * height, index * height));
        var caption = row.CreateLabel(Font_Style.Bold, _depth++, 32, row.FullRect(), Font_Alignment.Left);
        localizations.Add(caption, $"size_{index}");
        var rightHalf = row.ShrinkRect(row.widthF() / 2, 0, 0, 0);
        _labels[index] = row.CreateLabel(Font_Style.Regular, _depth++, 32, rightHalf, Font_Alignment.Left);
        _labels[index].Color = VEColors.green;
        // The offsets count from the right edge: the plus button takes the last ButtonWidth, and
        // the minus button ends BORDER_GAP before it.
        var minus = row.ShrinkRight(2 * ButtonWidth + BORDER_GAP, ButtonWidth + BORDER_GAP, 4, 4);
        row.CreateButton(_depth++, minus, "BtnDel", "BtnDel", () => Change(index, -1));
        row.CreateButton(_depth++, row.ShrinkRight(ButtonWidth, 0, 4, 4), "BtnAdd", "BtnAdd", () => Change(index, 1));
    }

    private void Change(int index, int step)
    {
        // At a limit the clamp gives back the old value, as when 1 - 1 = 0 becomes 1 again. The
        // method then returns before the click sound.
        var changed = Math.Clamp(_size[index] + step, 1, RegionVisibleBlocksData.MaxSize);
        if (changed == _size[index])
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
        Set(index, changed);
    }

    private void Set(int index, int value)
    {
        _size[index] = value;
        _labels[index].Text = $"{value}";
    }

    private void Confirm()
    {
        var region = RegionData.Copy();
        region.Size = new Vector3i(_size[0], _size[1], _size[2]);
        // The corners are read after Size has been set, so that they belong to the new size. They
        // are sent as six numbers, the lower corner first: (1, 2, 3) and (4, 5, 6) give
        // "1,2,3,4,5,6".
        var (min, max) = (region.Min, region.Max);
        RoomEdits.Do(new NetworkMsgPlayerAdvancedOperation
        {
            position = region.Pos,
            action_id = BlockOperations.SetRegion,
            action_content = $"{min.x},{min.y},{min.z},{max.x},{max.y},{max.z}",
        });
        BackToHud();
    }
}
