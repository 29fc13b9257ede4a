namespace Quorvanel;

/// <summary>One of the two boxes of a <see cref="BodyPart"/>.</summary>
public sealed class BodyPartLayer : VERenderer
{
    /// <summary>The distance between the grid and the surface of the box, in skin pixels.</summary>
    private const float GridLift = 0.02f;

    private static readonly VEBoxSide[] _sides = Enum.GetValues<VEBoxSide>();

    private CreatureBox _box = null!;
    private Bounds _extent;
    private Color32 _gridColor;
    private LineRenderer _grid = null!;

    /// <param name="box">The box with its layout in the skin.</param>
    public void InitLayer(CreatureBox box, Bounds extent, Material material, Color32 gridColor)
    {
        _box = box;
        _extent = extent;
        _gridColor = gridColor;
        var block = SkinLayout.BlockOf(box);
        mesh = VEBoxBuilder.Instance.BuildSkinBox(
            extent.Min, extent.Max, new Rect(block.X, block.Y, block.Width, block.Height), box.Width, box.Height, box.Depth,
            SkinLayout.Size, SkinLayout.Size, doubleFace: false, mirror: false);
        sharedMaterial = material;
        _grid = CreateChild<LineRenderer>("Grid");
        _grid.Width = 1.2f;
    }

    /// <summary>
    /// Returns the skin pixel that a ray in world space hits. The ratio is the resolution of the
    /// skin relative to the normal one.
    /// </summary>
    public BodyPartIntesection? Raycast(Ray ray, int ratio)
    {
        if (ray.Cross(bounds) is not var (entry, _))
            return null;
        var point = Transform.ToLocal(ray.At(entry));
        var side = _sides.MinBy(side => MathF.Abs(Vector3.Dot(point - QuadOf(side).LowerLeft, BoxQuad.NormalOf(side))));
        var quad = QuadOf(side);
        var face = SkinLayout.FaceOf(_box, side).Scaled(ratio);
        var x = face.X + Step(quad.LowerRight, face.Width);
        var y = face.Y + Step(quad.UpperLeft, face.Height);
        return new BodyPartIntesection(entry, x, y, face, LiftedQuadOf(side));

        int Step(Vector3 endOfEdge, int texels)
        {
            var edge = endOfEdge - quad.LowerLeft;
            var share = Vector3.Dot(point - quad.LowerLeft, edge) / edge.LengthSquared();
            return Math.Clamp((int)(share * texels), 0, texels - 1);
        }
    }

    /// <summary>
    /// Shows or hides the lines between the pixels. The ratio is the resolution of the skin relative to the normal one.
    /// </summary>
    public void ShowGrid(bool isShown, int ratio)
    {
        _grid.GameObject.IsActive = isShown;
        if (!isShown)
            return;
        List<Vector3> ends = [];
        foreach (var side in _sides)
        {
            var quad = LiftedQuadOf(side);
            var face = SkinLayout.FaceOf(_box, side).Scaled(ratio);
            AddLines(ends, quad.LowerLeft, quad.LowerRight, quad.UpperLeft - quad.LowerLeft, face.Width);
            AddLines(ends, quad.LowerLeft, quad.UpperLeft, quad.LowerRight - quad.LowerLeft, face.Height);
        }
        _grid.SetLines([.. ends], [.. Enumerable.Repeat(_gridColor, ends.Count / 2)]);
    }

    /// <summary>Adds parallel lines that divide an edge into equal pieces, including the lines at its ends.</summary>
    private static void AddLines(List<Vector3> ends, Vector3 from, Vector3 to, Vector3 line, int pieces)
    {
        for (var i = 0; i <= pieces; i++)
        {
            var start = Vector3.Lerp(from, to, (float)i / pieces);
            ends.AddRange(start, start + line);
        }
    }

    private BoxQuad QuadOf(VEBoxSide side) => BoxQuad.Of(_extent.Min, _extent.Max, side);

    private BoxQuad LiftedQuadOf(VEBoxSide side)
    {
        var lifted = _extent.Grow(GridLift);
        return BoxQuad.Of(lifted.Min, lifted.Max, side);
    }
}
