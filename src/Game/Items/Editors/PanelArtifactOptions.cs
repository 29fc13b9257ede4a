/*
 * Keeps three sizes in _dimension, which the step buttons change and RefreshDimensions copies to
 * the labels and buttons. Showing the popup resets the sizes, and confirming calls Close before it
 * passes them to OnCreate. The entries of _rows and _dimension belong together by index, so the
 * rows have to be created in the order of the axes.
 */
namespace Quorvanel;

/// <summary>Asks the player for the width, height and depth of new furniture, in blocks.</summary>
public sealed class PanelArtifactOptions : PanelPopup
{
    private const int RowHeight = 64, RowGap = 20, StepButtonWidth = 60;

    /// <summary>The callback for the chosen size in blocks.</summary>
    public Action<Vector3i>? OnCreate;

    private readonly int[] _dimension = new int[3];
    private readonly List<(Label Value, Button Del, Button Add)> _rows = [];

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(720, 260, "share_type_5");
        for (var axis = 0; axis < _dimension.Length; axis++)
            CreateRow(axis);
        CreateBackButton(LeftHalf, Close);
        CreateConfirmButton(RightHalf, UI_Effect.Click, () =>
        {
            Close();
            OnCreate?.Invoke(new Vector3i(_dimension[0], _dimension[1], _dimension[2]));
        });
    }

    protected override void DoBeforeShown()
    {
        // Sizes from an earlier use are dropped, and the refresh is needed because the labels
        // don't follow the array by themselves.
        Array.Fill(_dimension, 1);
        RefreshDimensions();
    }

    protected internal override void ClearCallbacks() => OnCreate = null;

    /// <summary>
    /// The click handlers capture this parameter, which is separate for each call. Capturing the
    /// loop's variable instead would leave them all with its final value, 3.
    /// </summary>
    private void CreateRow(int axis)
    {
        // Rows repeat every 84 units, so their tops are at 76, 160 and 244.
        var top = 76 + axis * (RowHeight + RowGap);
        var row = _body.CreateWidget(_depth++, _body.ShrinkTop(40, 40, top + RowHeight, top));
        var name = row.CreateLabel(Font_Style.Bold, _depth++, 28, row.ShrinkRect(0, 220, 0, 0), Font_Alignment.Left);
        localizations.Add(name, $"size_{axis}");
        var value = row.CreateLabel(Font_Style.Regular, _depth++, 32, row.ShrinkRight(200, 140, 0, 0), Font_Alignment.Right);
        value.Color = VEColors.aqua;
        _rows.Add((value, CreateStep("BtnDel", 1, -1), CreateStep("BtnAdd", 0, 1)));

        Button CreateStep(string sprite, int fromRight, int way)
        {
            // Place 0 is the last 60 units of the row and place 1 the 60 before, which leaves a
            // gap of 20 to the value.
            var place = row.ShrinkRight((fromRight + 1) * StepButtonWidth, fromRight * StepButtonWidth, 4, 4);
            var button = row.CreateButton(_depth++, place, sprite, sprite);
            button.AddClick(UI_Effect.Click, () =>
            {
                _dimension[axis] = Math.Clamp(_dimension[axis] + way, 1, ItemArtifact.MaxBlocks);
                RefreshDimensions();
            });
            return button;
        }
    }

    private void RefreshDimensions()
    {
        foreach (var ((value, del, add), blocks) in _rows.Zip(_dimension))
        {
            value.Text = $"{blocks}";
            // At 1 block only adding is possible, and at MaxBlocks only removing, matching the
            // limits of the clamp.
            del.SetIsEnabled(blocks > 1);
            add.SetIsEnabled(blocks < ItemArtifact.MaxBlocks);
        }
    }
}
