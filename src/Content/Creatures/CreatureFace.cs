using System.Numerics;

namespace Quorvanel.Content;

/// <summary>A side of a box of a posed creature, in pixels with y upward, and its place in the skin.</summary>
/// <param name="ToModel">The matrix from the space of the box to that of the whole creature.</param>
internal sealed record CreatureFace(CreatureBox Box, VEBoxSide Side, Matrix4x4 ToModel)
{
    /// <summary>The rectangle of the face in the skin, from the upper left corner.</summary>
    public (int X, int Y, int Width, int Height) Area
    {
        get
        {
            var (x, y, width, height) = new UnfoldedBox(Box.Width, Box.Height, Box.Depth).PlaceOf(Side, Box.IsMirrored);
            return (Box.Net.U + x, Box.Net.V + Box.Height + Box.Depth - y - height, width, height);
        }
    }

    /// <summary>Returns all faces of a creature. Parts that the pose does not name stand as they do at rest.</summary>
    public static List<CreatureFace> AllOf(CreatureShape shape, IReadOnlyDictionary<string, PartPlacement>? pose = null)
    {
        var faces = new List<CreatureFace>();
        var places = new Dictionary<string, Matrix4x4>();
        foreach (var part in shape.Parts)
        {
            var placement = pose?.GetValueOrDefault(part.Name, part.Placement) ?? part.Placement;
            var toModel = placement.Matrix * (part.Parent == null ? Matrix4x4.Identity : places[part.Parent]);
            places[part.Name] = toModel;
            faces.AddRange(
                from box in part.Boxes
                from side in Enum.GetValues<VEBoxSide>()
                select new CreatureFace(box, side, box.Placement.Matrix * toModel));
        }
        faces.RemoveAll(face => face.Area.Width * face.Area.Height == 0);
        return faces;
    }

    /// <summary>
    /// Returns the texels of the face. The fineness is the number of texels for each pixel of the layout, in each direction.
    /// </summary>
    public IEnumerable<SkinTexel> Texels(int fineness)
    {
        var (left, top, width, height) = Area;
        var size = new Vector3(Box.Width, Box.Height, Box.Depth);
        var quad = BoxQuad.Of(Vector3.Zero, size, Side);
        var normal = Vector3.TransformNormal(BoxQuad.NormalOf(Side), ToModel);
        for (var row = 0; row < height * fineness; row++)
        {
            for (var column = 0; column < width * fineness; column++)
            {
                var across = (column + 0.5f) / (width * fineness);
                var inBox = Vector3.Lerp(quad.UpperLeft, quad.UpperRight, Box.IsMirrored ? 1 - across : across)
                    + (quad.LowerLeft - quad.UpperLeft) * (row + 0.5f) / (height * fineness);
                var place = Vector3.Transform(Box.Min + new Vector3(Box.Growth) + inBox, ToModel);
                var local = Vector3.Clamp(inBox with { Y = size.Y - inBox.Y }, new Vector3(0.01f),
                    Vector3.Max(size, Vector3.One) * 0.999f);
                yield return new SkinTexel(
                    left * fineness + column, top * fineness + row, Box, Side, local, place with { Y = -place.Y }, normal);
            }
        }
    }

    /// <summary>Returns the face textured for the rasteriser, twice if it is seen from both sides.</summary>
    public IEnumerable<TexturedFace> Wearing(FaceTexture skin, CreatureShape shape)
    {
        var (left, top, width, height) = Area;
        var skinSize = new Vector2(shape.SkinWidth, shape.SkinHeight);
        // The texture coordinates lie slightly within the rectangle, so that no neighbouring texels show at its edge.
        var from = new Vector2(left + 0.02f, shape.SkinHeight - top - height + 0.02f) / skinSize;
        var to = new Vector2(left + width - 0.02f, shape.SkinHeight - top - 0.02f) / skinSize;
        var quad = BoxQuad.Of(Box.Min, Box.Max, Side);
        var face = new TexturedFace(
            Vector3.Transform(quad.LowerLeft, ToModel),
            Vector3.TransformNormal(quad.LowerRight - quad.LowerLeft, ToModel),
            Vector3.TransformNormal(quad.UpperLeft - quad.LowerLeft, ToModel),
            skin, from, to);
        if (Box.IsMirrored)
            face = Flipped(face);
        yield return face;
        if (Box.IsDoubleSided)
            yield return Flipped(face) with { Corner = face.Corner + face.Right, Right = -face.Right };
    }

    private static TexturedFace Flipped(TexturedFace face) =>
        face with { From = face.From with { X = face.To.X }, To = face.To with { X = face.From.X } };
}

/// <summary>A texel of a skin, and its position on the creature at rest.</summary>
/// <param name="Local">The position within the box: from the right side, from the top and from the front.</param>
/// <param name="Place">The position on the whole creature, in the units of its shape.</param>
/// <param name="Normal">The direction that the texel faces, with y upward.</param>
internal readonly record struct SkinTexel(
    int X, int Y, CreatureBox Box, VEBoxSide Side, Vector3 Local, Vector3 Place, Vector3 Normal);
