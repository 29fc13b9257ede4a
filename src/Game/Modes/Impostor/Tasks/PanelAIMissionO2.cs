/*
 * Runs a drag puzzle in which three loose pieces are dropped onto their shadows. CreateMissionBody
 * builds the pictures and connects the touch area to Take, Move and Drop, which share the index of
 * the held piece in _dragged. DoBeforeShown needs those pictures and puts the puzzle back to its
 * start. When Drop finds the last piece in place it starts a short countdown, and Update ends the
 * mission when that runs out.
 */
namespace Quorvanel;

/// <summary>A mini-game: the player fits three pieces into the gaps of an air pipe.</summary>
public sealed class PanelAIMissionO2 : PanelAIMission, IUpdate
{
    private const int StatusTop = 18, StatusBottom = 56, PipesTop = 76, HomeHeight = 110;
    private const float Tolerance = 5, SecondsUntilClosed = 1;

    /// <summary>The size of each piece, with its start position and its place in the pipe.</summary>
    private static readonly (Vector2 Size, Vector3 Home, Vector3 Target)[] _pieces =
    [
        (new(192, 61), new(-190, -114, 0), new(127, -16, 0)),
        (new(141, 56), new(20, -112, 0), new(-153, 121, 0)),
        (new(73, 61), new(195, -112, 0), new(33, 120, 0)),
    ];

    /// <summary>
    /// One index stands for the same piece here, in _pieces, in _isMatched and in the image name.
    /// </summary>
    private readonly Image[] _pipes = new Image[_pieces.Length];
    private readonly bool[] _isMatched = new bool[_pieces.Length];
    private Image _statusRight = null!, _statusWrong = null!;
    private int? _dragged;
    /// <summary>
    /// Zero or less means that no countdown is running.
    /// </summary>
    private float _timeToClose;

    protected override void InitVEComponent() => SetDimension(610, 540);

    public void Update()
    {
        // Without this check MissionComplete would run again in every frame after the countdown
        // has ended.
        if (_timeToClose <= 0)
            return;
        _timeToClose -= Time.Delta;
        if (_timeToClose <= 0)
            MissionComplete();
    }

    protected override void CreateMissionBody(Widget body)
    {
        var status = body.CreateWidget(_depth++, body.ShrinkTop(0, 0, StatusBottom, StatusTop));
        status.CreateTexture(_depth++, status.ShrinkMiddle(status.Width, 16), LoadImage("pipe_bg"));
        _statusRight = status.CreateTexture(_depth++, status.ShrinkMiddle(120, status.Height), LoadImage("pipe_right"));
        _statusWrong = status.CreateTexture(_depth++, status.ShrinkMiddle(120, status.Height), LoadImage("pipe_error"));

        var area = body.CreateWidget(_depth++, body.ShrinkRect(0, 0, 0, PipesTop));
        area.CreateSlicedSprite(_depth++, "Btn1On", area.ShrinkRect(0, 0, HomeHeight, 0)).Color = VEColors.white.WithAlpha(0.5f);
        // Creation order sets the depths: the shadows get lower ones than all pieces, and the
        // joints higher ones.
        for (var i = 0; i < _pipes.Length; i++)
        {
            // A dark copy of the piece marks its place in the pipe.
            var shadow = AddPipe(area, i);
            shadow.Transform.LocalPosition = _pieces[i].Target;
            shadow.Color = VEColors.black.WithAlpha(0.35f);
        }
        for (var i = 0; i < _pipes.Length; i++)
            _pipes[i] = AddPipe(area, i);
        AddJoint(area, 78, new Vector3(-262, 110, 0));
        AddJoint(area, 82, new Vector3(-44, 134, 0));
        AddJoint(area, 78, new Vector3(50, 52, 0)).LocalEuler = new Vector3(0, 0, -90);
        AddJoint(area, 78, new Vector3(262, -7, 0));

        var touch = area.AttackCollider();
        touch.Pressed += press => Take(touch.ToWidget(press.Position));
        touch.Dragged += drag => Move(touch.ToWidget(drag.Position));
        touch.Released += _ => Drop();
    }

    protected override void DoBeforeShown()
    {
        // A drag or countdown left over from an earlier showing must not carry on in the new one.
        _dragged = null;
        _timeToClose = 0;
        Array.Clear(_isMatched);
        for (var i = 0; i < _pipes.Length; i++)
            _pipes[i].Transform.LocalPosition = _pieces[i].Home;
        ShowStatus(isRight: false);
    }

    private Image AddPipe(Widget area, int piece)
    {
        var size = _pieces[piece].Size;
        return area.CreateTexture(_depth++, area.ShrinkMiddle(size.X, size.Y), LoadImage($"pipe_{piece}"));
    }

    private Transform AddJoint(Widget area, int width, Vector3 place)
    {
        var joint = area.CreateTexture(_depth++, area.ShrinkMiddle(width, 55), LoadImage("pipe_joint")).Transform;
        joint.LocalPosition = place;
        return joint;
    }

    private void ShowStatus(bool isRight)
    {
        _statusRight.SetActive(isRight);
        _statusWrong.SetActive(!isRight);
    }

    private void Take(Vector2 point)
    {
        // The loop stops at the first hit, so the lower index wins where pieces overlap, and a
        // piece already held is not replaced. Matched pieces are skipped and so stay fixed.
        for (var i = 0; i < _pipes.Length && _dragged == null; i++)
        {
            if (!_isMatched[i] && _pipes[i].Rect.Contains(point))
                _dragged = i;
        }
    }

    private void Move(Vector2 point)
    {
        if (_dragged is { } pipe)
            _pipes[pipe].Transform.LocalPosition = new Vector3(point, 0);
    }

    private void Drop()
    {
        if (_dragged is not { } pipe)
            return;
        _dragged = null;
        var (_, home, target) = _pieces[pipe];
        var place = _pipes[pipe].Transform;
        // The limit is inclusive. Piece 0 belongs at (127, -16): dropped at (130, -12) it is
        // exactly 5 away and snaps into place; at (131, -12) it is about 5.7 away and returns
        // home.
        _isMatched[pipe] = Vector3.Distance(place.LocalPosition, target) <= Tolerance;
        place.LocalPosition = _isMatched[pipe] ? target : home;
        if (_isMatched[pipe])
            PlaySound(UI_Effect.Choose);
        // Matched pieces can't be taken again, so this point is passed once per showing and the
        // countdown isn't restarted.
        if (!_isMatched.All(isMatched => isMatched))
            return;
        ShowStatus(isRight: true);
        _timeToClose = SecondsUntilClosed;
    }
}
