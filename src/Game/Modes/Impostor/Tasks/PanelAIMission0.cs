/*
 * Runs a falling animation that ends by itself after 100 landings. Update counts down to the next
 * pair, takes two hidden pieces from the pool through Drop, moves the visible ones down and hides
 * each as it lands, so that it can be used again. Landings fill the progress bar, and the last one
 * calls MissionComplete. CreateMissionBody must have built the bar and the pool before
 * DoBeforeShown resets them.
 */
namespace Quorvanel;

/// <summary>A mini-game: cargo falls into two bins until they are full. The player only has to wait.</summary>
public sealed class PanelAIMission0 : PanelAIMission, IUpdate
{
    private const int CargoNeeded = 100;
    private const int FirstPieces = 16, MorePieces = 4;
    private const int BinWidth = 192, BinHeight = 150, Margin = 2;
    private const float FirstPause = 0.5f, Pause = 0.2f;

    private readonly List<Piece> _pieces = [];
    private Transform _window = null!;
    private Sprite _progress = null!;
    private float _top, _landingHeight, _timeToNextPair;
    private int _piecesDepth, _landed;

    protected override void InitVEComponent() => SetDimension(394, 540);

    public void Update()
    {
        _timeToNextPair -= Time.Delta;
        if (_timeToNextPair <= 0)
        {
            // The pause is set, not added, so a long frame drops one pair at most and its extra
            // time is lost. The 50 pairs therefore take at least 0.5 + 49 * 0.2 = 10.3 seconds.
            _timeToNextPair = Pause;
            Drop(-BinWidth / 2);
            Drop(BinWidth / 2);
        }
        // Both drops come before this loop because they may add to _pieces, and a list must not
        // grow while it is enumerated.
        foreach (var piece in _pieces)
        {
            if (!piece.Sprite.GetActive())
                continue;
            piece.Sprite.Transform.LocalPosition -= Vector3.UnitY * piece.Speed * Time.Delta;
            if (piece.Sprite.Transform.LocalPosition.Y > _landingHeight)
                continue;
            piece.Sprite.SetActive(false);
            // The cast keeps the fraction: 25 landings give 0.25, where integer division would
            // give 0 until the end.
            _progress.Fill = (float)++_landed / CargoNeeded;
            if (_landed == CargoNeeded)
            {
                MissionComplete();
                return;
            }
        }
    }

    protected override void CreateMissionBody(Widget body)
    {
        // Heights are relative to the body's centre. In a body 400 high, pieces start at 220, just
        // above the upper edge, and land at -70.
        _top = body.heightF() / 2 + 20;
        _landingHeight = 130 - body.heightF() / 2;
        _window = body.CreateSubPanel(Margin, Margin);

        CreateBar().Color = VEColors.white.WithAlpha(0.5f);
        _progress = CreateBar();
        _progress.Color = VEColors.green;
        _progress.Shape = SpriteShape.Filled;

        // One depth is reserved for the pieces, including those added during play. The bins, 100
        // further in front, cover the pieces that reach them.
        _piecesDepth = _depth++;
        AddPieces(FirstPieces);
        var bin = LoadImage("bg_1");
        _window.CreateTexture(_piecesDepth + 100, body.ShrinkBottomRight(Margin + BinWidth, Margin, Margin, Margin + BinHeight), bin);
        _window.CreateTexture(
            _piecesDepth + 100, body.ShrinkLeft(Margin, Margin + BinWidth, Margin, body.Height - Margin - BinHeight), bin);
    }

    protected override void DoBeforeShown()
    {
        _timeToNextPair = FirstPause;
        _landed = 0;
        _progress.Fill = 0;
        _pieces.ForEach(piece => piece.Sprite.SetActive(false));
    }

    private Sprite CreateBar()
    {
        var bar = _window.CreateSimpleSprite(_depth++, "wire_1", new Vector3(0, 150, 0));
        bar.SetSize(240, 16);
        return bar;
    }

    private void Drop(float x)
    {
        var piece = GetFreePiece();
        piece.Speed = GameRandom.Shared.Between(600, 800);
        piece.Sprite.Transform.LocalPosition = new Vector3(x, _top, 0);
        piece.Sprite.SetActive(true);
    }

    /// <summary>
    /// When no piece is hidden, the pool grows by four and the last new one is returned. It is
    /// still hidden, so Drop has to show it before the next call, or the same piece would be handed
    /// out twice.
    /// </summary>
    private Piece GetFreePiece()
    {
        if (_pieces.Find(piece => !piece.Sprite.GetActive()) is { } free)
            return free;
        AddPieces(MorePieces);
        return _pieces[^1];
    }

    private void AddPieces(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var piece = new Piece(_window.CreateSimpleSprite(_piecesDepth, "ScifiThumb1"));
            piece.Sprite.SetActive(false);
            _pieces.Add(piece);
        }
    }

    private sealed class Piece(Sprite sprite)
    {
        public readonly Sprite Sprite = sprite;

        /// <summary>The speed in units per second.</summary>
        public float Speed;
    }
}
