/*
 * Lets one wire at a time be pulled from a left end by the touch events of the body: Take picks
 * the row, StretchTo turns and lengthens its wire, and Drop keeps or hides it. A wire that is
 * visible while nothing is dragged is connected, and the game is won when all four are.
 * DoBeforeShown deals the colours and hides the wires.
 */
namespace Quorvanel;

/// <summary>A mini-game: the player drags four wires from the left to the ends of the same colour on the right.</summary>
public sealed class PanelAIMission4 : PanelAIMission
{
    private const int Count = 4, EndWidth = 32, WireHeight = 28;

    /// <summary>
    /// The distance from the body's edges at which wires begin and end. They overlap the painted ends a little.
    /// </summary>
    private const int Overlap = 28;

    private static readonly Color[] _colors =
        [.. Enumerable.Range(0, Count).Select(hue => (Color)VEColors.HSL2RGB((float)hue / Count, 1, 0.5f))];

    private readonly Sprite[] _leftEnds = new Sprite[Count], _rightEnds = new Sprite[Count], _wires = new Sprite[Count];
    private int[] _leftColors = [], _rightColors = [];

    /// <summary>The row of the wire that is being dragged; null for none.</summary>
    private int? _dragged;

    protected override void InitVEComponent() => SetDimension(500, 420);

    protected override void CreateMissionBody(Widget body)
    {
        body.CreateSlicedSprite(_depth++, "Bar1", body.ShrinkLeft(0, 7, 0, 0));
        body.CreateSlicedSprite(_depth++, "Bar1", body.ShrinkRight(7, 0, 0, 0));
        var side = body.widthF() / 2;
        for (var i = 0; i < Count; i++)
        {
            // Spreads the rows evenly, 48 from the top and bottom: a body 300 high gives 102, 34,
            // -34 and -102.
            var y = body.heightF() / 2 - 48 - i * (body.heightF() - 96) / (Count - 1);
            // The wire is created before the ends and so lies behind them, which hides the
            // overlap.
            _wires[i] = CreateWire(body, new Vector3(Overlap - side, y, 0), Pivot.Left);
            _leftEnds[i] = CreateWire(body, new Vector3(-side, y, 0), Pivot.Left);
            _rightEnds[i] = CreateWire(body, new Vector3(side, y, 0), Pivot.Right);
        }
        var touch = body.AttackCollider();
        touch.Pressed += press => Take(touch.ToWidget(press.Position));
        touch.Dragged += drag => StretchTo(touch.ToWidget(drag.Position));
        touch.Released += release => Drop(touch.ToWidget(release.Position));
    }

    protected override void DoBeforeShown()
    {
        _dragged = null;
        // Both arrays give the index in _colors for each row. Of the 24 orders of four colours, 9
        // differ from the left side in every row, so the loop below needs under three tries on
        // average.
        _leftColors = ShuffledIndexes(Count);
        // Shuffle again until no wire runs straight across.
        do
            _rightColors = ShuffledIndexes(Count);
        while (_leftColors.Zip(_rightColors).Any(row => row.First == row.Second));
        for (var i = 0; i < Count; i++)
        {
            _leftEnds[i].Color = _wires[i].Color = _colors[_leftColors[i]];
            _rightEnds[i].Color = _colors[_rightColors[i]];
            _wires[i].SetActive(false);
        }
    }

    private Sprite CreateWire(Widget body, Vector3 place, Pivot pivot)
    {
        var wire = body.CreateSimpleSprite(_depth++, "wire_1", place);
        wire.SetSize(EndWidth, WireHeight);
        wire.Pivot = pivot;
        wire.Transform.LocalPosition = place;
        return wire;
    }

    private void Take(Vector2 point)
    {
        var row = Array.FindIndex(_leftEnds, end => end.Rect.Contains(point));
        // A visible wire is already connected and can't be taken again. A second press during a
        // drag is ignored.
        if (_dragged == null && row >= 0 && !_wires[row].GetActive())
            _dragged = row;
    }

    private void StretchTo(Vector2 point)
    {
        if (_dragged is not { } row)
            return;
        var wire = _wires[row];
        // The wire is pivoted at its left end, so its angle and length follow from the way to the
        // point: (100, 100) gives 45 degrees and a length of 141.
        var way = point - wire.Transform.LocalPosition.AsVector2();
        wire.Transform.LocalEuler = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
        wire.SetSize((int)MathF.Round(way.Length()), WireHeight);
        wire.SetActive(true);
    }

    private void Drop(Vector2 point)
    {
        if (_dragged is not { } row)
            return;
        // Finds the right row of the same colour: for colour 2 and _rightColors of 1, 2, 3, 0 it
        // is row 1.
        var end = _rightEnds[Array.IndexOf(_rightColors, _leftColors[row])];
        if (end.Rect.Contains(point))
        {
            // Snaps the wire to the painted end. StretchTo reads _dragged, so that may only be
            // cleared afterwards.
            StretchTo(end.Transform.LocalPosition.AsVector2() - new Vector2(Overlap, 0));
            PlaySound(UI_Effect.Choose);
        }
        else
        {
            _wires[row].SetActive(false);
        }
        _dragged = null;
        if (_wires.All(wire => wire.GetActive()))
            MissionComplete();
    }
}
