using System.Numerics;
using static Quorvanel.Content.VEArmorBuilderUvs;

namespace Quorvanel.Content;

/// <summary>
/// Converts the texture of a suit of armour into solid meshes. Each side of a box is a slab one texel thick, with walls
/// wherever an opaque texel borders on a transparent one. Lengths are sixteenths of a block; the front looks along +z.
/// </summary>
internal sealed class VEArmorBuilder(Pixels texture)
{
    private static readonly VEBoxSide[] _sides = Enum.GetValues<VEBoxSide>();

    private readonly FaceTexture _image = new(texture);
    private readonly int _scale = texture.Height / TextureHeight;

    /// <summary>The length of a texel.</summary>
    private float Thin => 1f / _scale;

    public List<TexturedFace> CreateHelmentMesh() => CreateLayers(Head, HeadOverlay);

    public List<TexturedFace> CreateChestplateMesh() => CreateLayers(Body, BodyOverlay);

    public List<TexturedFace> CreateArmMesh() => CreateLayers(Arm, ArmOverlay);

    public List<TexturedFace> CreateLegMesh() => [.. CreateArmorParts(-Leg.Size / 2, Leg.Size / 2, Thin, Leg)];

    /// <summary>Returns the mesh of a boot. It is wider than the leg's armour, over which it is worn.</summary>
    public List<TexturedFace> CreateBootMesh()
    {
        var min = -Boot.Size / 2 - new Vector3(Thin, 0, Thin);
        var max = Boot.Size / 2 + new Vector3(Thin, 2 * Thin, Thin);
        var grown = new Vector3(Thin);
        var thin = WidenedTexel(Boot);
        return [.. CreateArmorParts(min, max, thin, Boot), .. CreateArmorParts(min - grown, max + grown, thin, BootOverlay)];
    }

    public IEnumerable<TexturedFace> CreateOrnaments(IEnumerable<ArmorBox> boxes) =>
        from box in boxes
        from place in box.Places
        from side in _sides
        let quad = BoxQuad.Of(place.Min, place.Max, side)
        let swatch = ArmorPainter.SwatchOf(box.Letter)
        select new TexturedFace(
            quad.LowerLeft, quad.LowerRight - quad.LowerLeft, quad.UpperLeft - quad.LowerLeft,
            _image, Uv(swatch.From.X, swatch.From.Y), Uv(swatch.To.X, swatch.To.Y));

    private List<TexturedFace> CreateLayers(VEArmorBuilderUvs under, VEArmorBuilderUvs over)
    {
        var half = under.Size / 2;
        var wider = half + new Vector3(Thin);
        return [.. CreateArmorParts(-half, half, Thin, under), .. CreateArmorParts(-wider, wider, WidenedTexel(over), over)];
    }

    /// <summary>Returns the length of a texel on a box that was made one texel wider on each side.</summary>
    private float WidenedTexel(VEArmorBuilderUvs box) => Thin * (2 * Thin + box.Width) / box.Width;

    private IEnumerable<TexturedFace> CreateArmorParts(Vector3 min, Vector3 max, float thin, VEArmorBuilderUvs uvs) =>
        _sides.SelectMany(side => CreateSide(min, max, thin, uvs.Scaled(_scale), side));

    private IEnumerable<TexturedFace> CreateSide(Vector3 min, Vector3 max, float thin, VEArmorBuilderUvs uvs, VEBoxSide side)
    {
        var cell = uvs.FaceOf(side);
        var normal = BoxQuad.NormalOf(side);
        var size = max - min;
        var corner = (min + max + size * (normal - cell.U - cell.V)) / 2;
        var (right, up) = (cell.U * size, cell.V * size);
        var slab = new TexturedFace(
            corner, right, up, _image, Uv(cell.X, cell.Y), Uv(cell.X + cell.Width, cell.Y + cell.Height));
        yield return Facing(slab, normal);
        yield return Facing(slab.Moved(-normal * thin), -normal);

        var firstPlace = (uvs.Size - Vector3.One) * (normal - cell.U - cell.V) / 2;
        for (var v = 0; v < cell.Height; v++)
        {
            for (var u = 0; u < cell.Width; u++)
            {
                var start = corner + right * u / cell.Width + up * v / cell.Height;
                var end = start + (cell.U + cell.V - normal) * thin;
                var texel = Uv(cell.X + u + 0.5f, cell.Y + v + 0.5f);
                foreach (var wall in WallsOf(uvs, side, firstPlace + cell.U * u + cell.V * v))
                {
                    var quad = BoxQuad.Of(Vector3.Min(start, end), Vector3.Max(start, end), wall);
                    yield return new TexturedFace(
                        quad.LowerLeft, quad.LowerRight - quad.LowerLeft, quad.UpperLeft - quad.LowerLeft,
                        _image, texel, texel);
                }
            }
        }
    }

    /// <summary>Returns the sides on which a texel needs a wall. The place is its position on the box.</summary>
    private IEnumerable<VEBoxSide> WallsOf(VEArmorBuilderUvs uvs, VEBoxSide side, Vector3 place)
    {
        if (!IsOpaque(side, place))
            yield break;
        foreach (var wall in _sides)
        {
            var step = BoxQuad.NormalOf(wall);
            if (Vector3.Dot(step, BoxQuad.NormalOf(side)) != 0)
                continue;
            var isCovered = IsOnBox(place + step) ? IsOpaque(side, place + step) : IsOpaque(wall, place);
            // At an edge of the box, the slab around the corner closes this side of the texel.
            var isClosed = !IsOnBox(place - step) && IsOpaque(Opposite(wall), place);
            if (!isCovered && !isClosed)
                yield return wall;
        }

        bool IsOnBox(Vector3 at) => Vector3.LessThanAll(Vector3.Abs(at), uvs.Size / 2);

        bool IsOpaque(VEBoxSide on, Vector3 at)
        {
            var (x, y) = uvs.FaceOf(on).TexelAt(at);
            return texture[x, texture.Height - 1 - y].Alpha > 0;
        }
    }

    private static VEBoxSide Opposite(VEBoxSide side) =>
        Array.Find(_sides, other => BoxQuad.NormalOf(other) == -BoxQuad.NormalOf(side));

    /// <summary>Returns the face so that it is seen from the side of the normal. The image stays in the same place.</summary>
    private static TexturedFace Facing(TexturedFace face, Vector3 normal) => Vector3.Dot(face.Normal, normal) > 0
        ? face
        : face with
        {
            Corner = face.Corner + face.Right,
            Right = -face.Right,
            From = face.From with { X = face.To.X },
            To = face.To with { X = face.From.X },
        };

    private Vector2 Uv(float x, float y) => new(x / texture.Width, y / texture.Height);
}
