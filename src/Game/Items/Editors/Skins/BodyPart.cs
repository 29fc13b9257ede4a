namespace Quorvanel;

/// <summary>Where a ray meets a skin.</summary>
/// <param name="Distance">From the origin of the ray.</param>
/// <param name="Face">The texels of the side that it meets.</param>
/// <param name="Side">Where lines on that side are drawn, in the figure.</param>
public readonly record struct BodyPartIntesection(float Distance, int uvX, int uvY, SkinBlock Face, BoxQuad Side)
{
    /// <summary>The texels under a brush, as far as they lie on the face.</summary>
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
/// A part of the figure in the skin editor: a box for each of the skin's two layers, with lines between their texels. Its own
/// space is measured in texels of the usual resolution, and has the face towards -z.
/// </summary>
public sealed class BodyPart : VEComponent
{
    private static readonly Color32 _gridColor = new(51, 51, 51, 90), _gridColorCoat = new(102, 102, 102, 170);

    public BodyPartEnum part { get; private set; }

    public BodyPartLayer Body { get; private set; } = null!;

    /// <summary>The second layer, which stands a little out from the first.</summary>
    public BodyPartLayer Coat { get; private set; } = null!;

    /// <summary>The layer that takes the paint; null while both are hidden.</summary>
    public BodyPartLayer? Outermost => Coat.active ? Coat : Body.active ? Body : null;

    /// <param name="corner">The lowest one of the first layer.</param>
    /// <param name="coatGap">How far the second layer stands out.</param>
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
