/*
 * Moves two lines that cross at _center, a position relative to the middle of the body. Each drag
 * event adds its movement to it, and SetPivot places the lines accordingly. The game is won during
 * the drag, without waiting for the release.
 */
namespace Quorvanel;

/// <summary>A mini-game: the player drags a crosshair onto the centre of a target.</summary>
public sealed class PanelAIMission5 : PanelAIMission
{
    private const int LineWidth = 4, Tolerance = 8;

    private Widget _body = null!;
    private Sprite _horizontal = null!, _vertical = null!;
    private Vector2 _center;

    protected override void InitVEComponent() => SetDimension(500, 542);

    protected override void CreateMissionBody(Widget body)
    {
        _body = body;
        body.CreateTexture(_depth++, body.ShrinkMiddle(240, 240), LoadImage("mission_center"));
        _horizontal = body.CreateSimpleSprite(_depth++, "Panel0");
        _vertical = body.CreateSimpleSprite(_depth++, "Panel0");
        _horizontal.SetSize(body.Width, LineWidth);
        _vertical.SetSize(LineWidth, body.Height);
        body.AttackCollider().Dragged += touch => Drag(touch.Movement);
    }

    protected override void DoBeforeShown()
    {
        var (width, height) = (_body.widthF(), _body.heightF());
        var random = GameRandom.Shared;
        // Starts in the outer part of the upper left quarter: in a body of 480 by 400, X is from
        // -240 to -120 and Y from 100 to 200, well outside the tolerance.
        _center = new Vector2(random.Between(-width / 2, -width / 4), random.Between(height / 4, height / 2));
        SetPivot();
    }

    private void Drag(Vector2 movement)
    {
        var corner = new Vector2(_body.widthF(), _body.heightF()) / 2;
        // Clamping keeps the crosshair inside the body, however far the finger moves.
        _center = Vector2.Clamp(_center + movement, -corner, corner);
        SetPivot();
        // The distance is measured in a circle: (5, 6) is about 7.8 away and wins, (6, 6) is about
        // 8.5 away and does not.
        if (_center.Length() <= Tolerance)
            MissionComplete();
    }

    /// <summary>Moves both lines to the crosshair's position.</summary>
    private void SetPivot()
    {
        _horizontal.Transform.LocalPosition = new Vector3(0, _center.Y, 0);
        _vertical.Transform.LocalPosition = new Vector3(_center.X, 0, 0);
    }
}
