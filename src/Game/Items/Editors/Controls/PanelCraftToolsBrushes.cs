/*
 * Lays out a row of square buttons from a table and remembers the index of the chosen entry. A
 * click, or the opening of the editor, ends in Choose, which stores the index and moves the
 * highlight. GetNeighbours then reads the offsets of that entry.
 */
namespace Quorvanel;

/// <summary>The row of brushes of different sizes, for editors that paint pixels.</summary>
public sealed class PanelCraftToolsBrushes : PanelCraftPart
{
    /// <summary>
    /// The position of an entry also picks its cell and its icon, IconBrush2 for the third, so
    /// reordering entries needs matching sprites.
    /// </summary>
    private static readonly (int Width, int Height, Vector2i[] Offsets)[] _brushes =
    [
        (18, 18, [new(0, 0)]),
        (30, 18, [new(0, 0), new(1, 0)]),
        (30, 30, [new(0, 0), new(1, 0), new(0, -1), new(1, -1)]),
        (42, 42, [new(0, 0), new(0, 1), new(0, -1), new(1, 0), new(-1, 0)]),
        (42, 42, [new(0, 0), new(0, 1), new(1, 1), new(0, -1), new(1, -1), new(1, 0), new(-1, -1), new(-1, 0), new(-1, 1)]),
    ];

    private Sprite _highlight = null!;
    private int _chosen;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        foreach (var (index, (width, height, _)) in _brushes.Index())
        {
            var button = widget.CreateButton(_depth++, CellOf(index), "Panel61", "Panel61");
            button.AddClick(UI_Effect.Choose, () => Choose(index));
            button.Widget.CreateSimpleSprite(_depth++, $"IconBrush{index}").SetSize(width, height);
        }
        _highlight = widget.CreateSlicedSprite(_depth++, "Panel60", CellOf(0));
    }

    public void OnPanelEnabled() => Choose(0);

    /// <summary>Returns the pixels that the selected brush covers, relative to the pixel below the pointer.</summary>
    public IReadOnlyList<Vector2i> GetNeighbours() => _brushes[_chosen].Offsets;

    /// <summary>
    /// In the strip of 260 by 52 from PanelCraft, five cells fill the width exactly: index 4 spans
    /// 208 to 260.
    /// </summary>
    private Rect CellOf(int index) => widget.ShrinkLeft(index * widget.Height, (index + 1) * widget.Height, 0, 0);

    private void Choose(int index)
    {
        _chosen = index;
        _highlight.SetWidgetRect(CellOf(index));
    }
}
