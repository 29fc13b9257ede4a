using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>A finished figure: its parts, and one texture with a patch for each side of each box.</summary>
internal sealed class PaintedFigure
{
    private const int TexelsPerUnit = 2, TextureWidth = 256;

    private readonly FaceTexture _faceTexture;

    public PaintedFigure(FigureBuilder figure)
    {
        var sides = Pack(figure.Boxes.SelectMany(box => BoxFaces.All.Select(face => Side.Of(box, face))));
        Name = figure.Name;
        Texture = new Pixels(TextureWidth, sides.Max(side => side.Top + side.Height + 1));
        foreach (var side in sides)
            Texture.Paste(side.Paint(), new SKRectI(0, 0, side.Width, side.Height), side.Left, side.Top, repeat: 1);
        _faceTexture = new FaceTexture(Texture);

        var joints = figure.Joints.ToList();
        Model = new FigureModel([.. joints.Select(joint =>
        {
            var parent = joints.FindIndex(other => other.Name == joint.Parent);
            var position = joint.Pivot - (parent < 0 ? Vector3.Zero : joints[parent].Pivot);
            var quads = sides.Where(side => side.Box.Joint == joint.Name).Select(side => QuadOf(side, joint.Pivot, figure.Unit));
            return new FigurePart(joint.Name, parent, position * figure.Unit, [.. quads]);
        })]);
    }

    public string Name { get; }
    public FigureModel Model { get; }
    public Pixels Texture { get; }

    /// <summary>Returns the faces of the posed figure, to render an image of it.</summary>
    /// <param name="turnOf">Returns the rotation of a joint, by the joint's name.</param>
    public List<TexturedFace> Faces(Matrix4x4 placement, Func<string, Quaternion> turnOf)
    {
        var faces = new List<TexturedFace>();
        var placements = new List<Matrix4x4>();
        foreach (var part in Model.Parts)
        {
            var place = Matrix4x4.CreateFromQuaternion(turnOf(part.Name)) * Matrix4x4.CreateTranslation(part.Position)
                * (part.Parent < 0 ? placement : placements[part.Parent]);
            placements.Add(place);
            faces.AddRange(part.Quads.Select(quad => new TexturedFace(
                Vector3.Transform(quad.Corner, place), Vector3.TransformNormal(quad.Right, place),
                Vector3.TransformNormal(quad.Up, place), _faceTexture, quad.From, quad.To)));
        }
        return faces;
    }

    /// <summary>Places the sides in the texture in rows, the highest first. Each has a border of one texel.</summary>
    private static List<Side> Pack(IEnumerable<Side> sides)
    {
        var packed = new List<Side>();
        int left = 1, top = 1, nextTop = 1;
        foreach (var side in sides.OrderByDescending(side => side.Height))
        {
            if (left + side.Width >= TextureWidth)
                (left, top) = (1, nextTop);
            packed.Add(side with { Left = left, Top = top });
            left += side.Width + 2;
            nextTop = Math.Max(nextTop, top + side.Height + 2);
        }
        return packed;
    }

    private FigureQuad QuadOf(Side side, Vector3 pivot, float unit)
    {
        var box = side.Box;
        var size = (box.Max - box.Min + new Vector3(2 * box.Growth)) * unit;
        var (right, up) = (size * side.Face.Right(), size * side.Face.Up());
        var corner = (size * side.Face.Normal() - right - up) / 2;
        var middle = ((box.Min + box.Max) / 2 - pivot) * unit;
        var from = new Vector2((float)side.Left / Texture.Width, 1 - (float)(side.Top + side.Height) / Texture.Height);
        var extent = new Vector2((float)side.Width / Texture.Width, (float)side.Height / Texture.Height);
        return new FigureQuad(middle + Turned(corner), Turned(right), Turned(up), from, from + extent);

        Vector3 Turned(Vector3 vector) => Vector3.Transform(vector, box.Rotation);
    }

    /// <summary>One side of a box, and its patch of the texture.</summary>
    private sealed record Side(FigureBox Box, BoxFace Face, int Width, int Height, int Left = 0, int Top = 0)
    {
        public static Side Of(FigureBox box, BoxFace face)
        {
            return new Side(box, face, Texels(face.Right()), Texels(face.Up()));

            int Texels(Vector3 direction) =>
                Math.Max(1, (int)MathF.Round(((box.Max - box.Min) * direction).Length() * TexelsPerUnit));
        }

        /// <summary>
        /// Draws the texture of the side. The vertical edges of a large side are slightly darker, so that a limb stands out
        /// from what is behind it.
        /// </summary>
        public Pixels Paint()
        {
            var size = Box.Max - Box.Min;
            var middle = (Box.Min + Box.Max + size * Face.Normal()) / 2;
            var patch = new Pixels(Width, Height);
            for (var y = 0; y < Height; y++)
            {
                for (var x = 0; x < Width; x++)
                {
                    var way = Face.Right() * ((x + 0.5f) / Width - 0.5f) + Face.Up() * (0.5f - (y + 0.5f) / Height);
                    var color = Box.ColorAt(middle + size * way);
                    var isEdge = Face.Normal().Y == 0 && Width > 4 && (x == 0 || x == Width - 1);
                    patch[x, y] = isEdge ? color.Darker(0.06f) : color;
                }
            }
            return patch;
        }
    }
}
