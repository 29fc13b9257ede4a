/*
 * Builds a grid of ten numbered cells with a single touch area over the whole body. DoBeforeShown
 * deals the numbers anew and restores the look of the cells. Press works out the cell from the
 * touched point and compares its number with _nextNumber, which only a right press advances.
 */
namespace Quorvanel;

/// <summary>A mini-game: the player presses the numbers 1 to 10 in order.</summary>
public sealed class PanelAIMission1 : PanelAIMission
{
    private const int Columns = 5, Rows = 2, Count = Columns * Rows;

    private readonly Sprite[] _cells = new Sprite[Count];
    private readonly Label[] _labels = new Label[Count];
    private int[] _numbers = [];
    private int _nextNumber;
    private float _cellWidth, _cellHeight;

    protected override void InitVEComponent() => SetDimension(630, 384);

    protected override void CreateMissionBody(Widget body)
    {
        _cellWidth = body.widthF() / Columns;
        _cellHeight = body.heightF() / Rows;
        var fontSize = (int)(0.6f * MathF.Min(_cellWidth, _cellHeight));
        for (var i = 0; i < Count; i++)
        {
            var (row, column) = Math.DivRem(i, Columns);
            var (left, top) = ((int)(column * _cellWidth) + 2, (int)(row * _cellHeight) + 2);
            _cells[i] = body.CreateSlicedSprite(_depth++, "Btn2",
                body.ShrinkTopLeft(left, left + (int)_cellWidth - 4, top + (int)_cellHeight - 4, top));
            _labels[i] = _cells[i].CreateLabel(Font_Style.Regular, _depth++, fontSize, _cells[i].FullRect());
            _labels[i].Spacing = Vector2.Zero;
        }
        var touch = body.AttackCollider();
        // Touch positions are relative to the body's centre; adding half the size moves the origin
        // to the lower left corner.
        touch.Pressed += press => Press(touch.ToWidget(press.Position) + new Vector2(body.widthF(), body.heightF()) / 2);
    }

    protected override void DoBeforeShown()
    {
        _nextNumber = 1;
        _numbers = [.. ShuffledIndexes(Count).Select(index => index + 1)];
        for (var i = 0; i < Count; i++)
        {
            _cells[i].SpriteName = "Btn2";
            _labels[i].Color = VEColors.gray;
            _labels[i].Text = $"{_numbers[i]}";
        }
    }

    /// <param name="point">The touched point, relative to the lower left corner of the body.</param>
    private void Press(Vector2 point)
    {
        // Y grows upwards while rows count from the top, so the row is flipped: with cells 130
        // high, a Y of 200 gives 1 from below, which is row 0.
        var (column, row) = ((int)MathF.Floor(point.X / _cellWidth), Rows - 1 - (int)MathF.Floor(point.Y / _cellHeight));
        var cell = row * Columns + column;
        // The range checks must come before the array access, as a point on the right edge gives
        // column 5. A number that was already pressed is below _nextNumber and counts as an error
        // too.
        if (column is < 0 or >= Columns || row is < 0 or >= Rows || _numbers[cell] != _nextNumber)
        {
            PlaySound(UI_Effect.Error);
            return;
        }
        PlaySound(UI_Effect.Choose);
        _cells[cell].SpriteName = "Btn1On";
        _labels[cell].Color = VEColors.yellow;
        if (_nextNumber++ == Count)
            MissionComplete();
    }
}
