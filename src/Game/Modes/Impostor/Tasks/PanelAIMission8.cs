/*
 * Goes through three phases in Update: the count-down while its label is active, the preview while
 * _previewLeft is positive, and then the player's turn, which _canTouch opens. Press collects the
 * cells and compares them with _sequence after the fourth. A mistake calls PrepareMission, which
 * starts over from the count-down with a new sequence.
 */
namespace Quorvanel;

/// <summary>A mini-game: four of nine cells light up one by one, and the player presses them in the same order.</summary>
public sealed class PanelAIMission8 : PanelAIMission, IUpdate
{
    private const string Dark = "ScifiCell1", Lit = "ScifiCell2";
    private const int Columns = 3, Count = Columns * Columns, Gap = 4, SequenceLength = 4;

    // Slightly less than whole seconds, so that each number of the count-down is shown for a full second.
    private const float CountdownSeconds = 2.99f, PreviewSeconds = 4.99f;

    private readonly Sprite[] _cells = new Sprite[Count];
    private readonly List<int> _pressed = [];
    private int[] _sequence = [];
    private Label _countdown = null!;
    private Widget _grid = null!;
    private float _countdownLeft, _previewLeft;
    private bool _canTouch;

    protected override void InitVEComponent() => SetDimension(460, 580);

    public void Update()
    {
        if (_countdown.GetActive())
        {
            CountDown();
        }
        else if (_previewLeft > 0)
        {
            Preview();
        }
        else if (!_canTouch)
        {
            // Runs once, when the preview is over: it darkens the last cell shown and lets Press
            // accept touches.
            LightOnly(null);
            _canTouch = true;
        }
    }

    protected override void CreateMissionBody(Widget body)
    {
        _countdown = body.CreateLabel(Font_Style.Regular, _depth++, 64, body.FullRect());
        _countdown.Color = VEColors.yellow;
        _grid = body.CreateWidget(_depth++, body.ShrinkRect(8));
        var size = (_grid.widthF() - (Columns - 1) * Gap) / Columns;
        for (var i = 0; i < Count; i++)
        {
            var (row, column) = Math.DivRem(i, Columns);
            // The division by -2 gives the upper left corner, (-width / 2, height / 2), from which
            // columns go right and rows go down. In a grid 420 wide, cells are 137.3 wide and the
            // middle column's centre is at 0.
            var corner = new Vector2(_grid.widthF(), -_grid.heightF()) / -2;
            var center = corner + new Vector2((size + Gap) * column + size / 2, -(size + Gap) * row - size / 2);
            _cells[i] = _grid.CreateSimpleSprite(_depth++, Dark, new Vector3(center, 0));
            _cells[i].SetDimensions(size, size);
        }
        var touch = _grid.AttackCollider();
        touch.Pressed += press => Press(touch.ToWidget(press.Position));
    }

    protected override void DoBeforeShown() => PrepareMission();

    /// <summary>Starts a new sequence.</summary>
    private void PrepareMission()
    {
        // The cells come from a shuffle, so none occurs twice in a sequence.
        _sequence = ShuffledIndexes(Count)[..SequenceLength];
        _pressed.Clear();
        _canTouch = false;
        _countdownLeft = CountdownSeconds;
        _previewLeft = PreviewSeconds;
        LightOnly(null);
        _grid.SetActive(false);
        _countdown.SetActive(true);
        // Sets the text at once, so that the label doesn't appear with the one from the last
        // count-down.
        ShowCountdown();
    }

    private void CountDown()
    {
        _countdownLeft -= Time.Delta;
        ShowCountdown();
        if (_countdownLeft > 0)
            return;
        _countdown.SetActive(false);
        _grid.SetActive(true);
    }

    private void ShowCountdown() => _countdown.Text = $"{MathF.Ceiling(_countdownLeft)}";

    /// <summary>Shows the sequence: after one dark second, each of its cells is lit for one second.</summary>
    private void Preview()
    {
        // 4.99 seconds left give step -1, which is dark; 3.5 give step 0 and 0.5 gives step 3. The
        // time is reduced only afterwards, because a value of 0 or less would give step 4, past
        // the end of the sequence.
        var step = SequenceLength - (int)MathF.Ceiling(_previewLeft);
        LightOnly(step >= 0 ? _sequence[step] : null);
        _previewLeft -= Time.Delta;
    }

    private void LightOnly(int? lit)
    {
        // A null equals no index, so it darkens all cells.
        for (var i = 0; i < Count; i++)
            _cells[i].SpriteName = i == lit ? Lit : Dark;
    }

    private void Press(Vector2 point)
    {
        var cell = Array.FindIndex(_cells, cell => cell.Rect.Contains(point));
        // The grid is already visible in the preview, so presses must be ignored until _canTouch
        // is set.
        if (!_canTouch || cell < 0)
            return;
        _cells[cell].SpriteName = Lit;
        // A cell pressed twice is added twice, and so leads to a mismatch.
        _pressed.Add(cell);
        if (_pressed.Count < SequenceLength)
        {
            PlaySound(UI_Effect.Tab);
        }
        else if (_pressed.SequenceEqual(_sequence))
        {
            PlaySound(UI_Effect.Choose);
            MissionComplete();
        }
        else
        {
            PlaySound(UI_Effect.Error);
            PrepareMission();
        }
    }
}
