using System.Runtime.InteropServices;

namespace Quorvanel;

/// <summary>Outlines the pixels that a click would change in the skin editor.</summary>
public sealed class SkinCursor
{
    private readonly LineRenderer _lines;
    private readonly List<Vector3> _ends = [];

    public SkinCursor(SkinFigure figure)
    {
        _lines = figure.CreateChild<LineRenderer>("Cursor");
        _lines.Width = 2.5f;
        _lines.Order = 1;
        _lines.Material = new Material(Shaders.Line);
    }

    public void Hide() => _lines.GameObject.IsActive = false;

    /// <param name="below">The colour behind the outline, with which it has to contrast.</param>
    public void Show(BodyPartIntesection hit, IEnumerable<Vector2i> brush, Color below)
    {
        // The face is already in pixels of the actual resolution, so a side 8 units wide with 16
        // pixels gives steps of about half a unit.
        var right = (hit.Side.LowerRight - hit.Side.LowerLeft) / hit.Face.Width;
        var up = (hit.Side.UpperLeft - hit.Side.LowerLeft) / hit.Face.Height;
        _ends.Clear();
        foreach (var texel in hit.TexelsUnder(brush))
        {
            // Texels count from the corner of the whole skin, so the origin of the face is
            // subtracted to get the place on this side.
            var corner = hit.Side.LowerLeft + right * (texel.x - hit.Face.X) + up * (texel.y - hit.Face.Y);
            var opposite = corner + right + up;
            _ends.AddRange(corner, corner + right, corner, corner + up, opposite, corner + right, opposite, corner + up);
        }
        // The limit is half of the highest sum, 3. Grey at 0.6 gives 1.8 and a black outline,
        // while pure red gives 1 and a white one.
        var isOnBright = below.R + below.G + below.B > 1.5f;
        _lines.Material!.Color = isOnBright ? Color.Black : Color.White;
        _lines.SetLines(CollectionsMarshal.AsSpan(_ends));
        _lines.GameObject.IsActive = true;
    }
}
