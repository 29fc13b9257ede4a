namespace Quorvanel;

/// <summary>The point where a ray hits the figure in the skin editor.</summary>
/// <param name="Distance">The distance from the origin of the ray.</param>
/// <param name="Face">The pixels of the skin that belong to the side that was hit.</param>
/// <param name="Side">The corners for drawing lines on that side, in the coordinates of the figure.</param>
public readonly record struct BodyPartIntesection(float Distance, int uvX, int uvY, SkinBlock Face, BoxQuad Side)
{
    /// <summary>Returns the pixels that a brush covers, without those beyond the edges of the side.</summary>
    public IEnumerable<Vector2i> TexelsUnder(IEnumerable<Vector2i> brush)
    {
        foreach (var offset in brush)
        {
            if (Face.Contains(uvX + offset.x, uvY + offset.y))
                yield return new Vector2i(uvX + offset.x, uvY + offset.y);
        }
    }
}

/// <summary>
/// A part of the figure in the skin editor, with a box for each of the skin's two layers, and lines between the pixels. It is
/// measured in skin pixels of the normal resolution, and its front is at -z.
/// </summary>
public sealed class BodyPart : VEComponent
{
    private static readonly Color32 _gridColor = new(51, 51, 51, 90), _gridColorCoat = new(102, 102, 102, 170);

    public BodyPartEnum part { get; private set; }

    public BodyPartLayer Body { get; private set; } = null!;

    /// <summary>The second layer, which is slightly larger than the first.</summary>
    public BodyPartLayer Coat { get; private set; } = null!;

    /// <summary>The layer that the tools paint on, or null while both are hidden.</summary>
    public BodyPartLayer? Outermost => Coat.active ? Coat : Body.active ? Body : null;

    /// <param name="corner">The lowest corner of the first layer.</param>
    /// <param name="coatGap">The distance between the two layers.</param>
    public void InitBodyPart(BodyPartEnum part, bool slim, Vector3 corner, float coatGap, Material material)
    {
        this.part = part;
        var box = SkinLayout.BoxOf(part, overlay: false, slim);
        var bounds = new Bounds(corner, corner + new Vector3(box.Width, box.Height, box.Depth));
        Body = CreateChild<BodyPartLayer>("body");
        Body.InitLayer(box, bounds, material, _gridColor);
        Coat = CreateChild<BodyPartLayer>("body_coat");
        Coat.InitLayer(SkinLayout.BoxOf(part, overlay: true, slim), bounds.Grow(coatGap), material, _gridColorCoat);
    }
}
