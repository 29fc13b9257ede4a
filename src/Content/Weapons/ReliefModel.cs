using System.Numerics;
using System.Text.Json;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>Builds a solid model from a relief: one box for each rectangle of equal thickness, with the image on it.</summary>
/// <param name="relief">The relief on an upright grid. The origin of its drawing becomes that of the model.</param>
/// <param name="pixelSize">The size of a pixel in blocks.</param>
internal sealed class ReliefModel(Relief relief, float pixelSize)
{
    /// <summary>The distance that faces keep from the edges of their pixels, so that no neighbouring pixel shows.</summary>
    private const float Inset = 0.05f;

    /// <summary>The degrees by which the model is turned about the vertical axis.</summary>
    public float Yaw { get; init; }

    /// <summary>Imports the boxes as a block model with one texture.</summary>
    public Model3D Build(string pack, string texture)
    {
        var elements = FindBoxes().SelectMany(ElementsOf);
        var json = JsonSerializer.Serialize(new { textures = new { paint = texture }, elements });
        var model = new Model3D();
        return model.Parse(pack, json) ? model : throw new InvalidDataException($"{texture} has no model");
    }

    /// <summary>Returns the faces of a model that this class built, to render an image of it.</summary>
    public static IEnumerable<TexturedFace> FacesOf(Model3D model, Pixels image, Quaternion turn) =>
        FacesOf(model, new FaceTexture(image), Matrix4x4.CreateFromQuaternion(turn));

    public static IEnumerable<TexturedFace> FacesOf(Model3D model, FaceTexture texture, Matrix4x4 place)
    {
        foreach (var quad in model.textures[0].indices!.Chunk(4))
        {
            // The rasteriser needs a corner from which the first edge runs along v.
            var first = model.uvs[quad[0]].X == model.uvs[quad[1]].X ? 0 : 1;
            Vector3 Corner(int i) => Vector3.Transform(model.vertices[quad[(first + i) % 4]], place);
            yield return new TexturedFace(
                Corner(0), Corner(3) - Corner(0), Corner(1) - Corner(0),
                texture, model.uvs[quad[first]], model.uvs[quad[first + 2]]);
        }
    }

    /// <summary>Covers the relief greedily with boxes: each grows to the right, then downward.</summary>
    private IEnumerable<SKRectI> FindBoxes()
    {
        var taken = new HashSet<(int, int)>();
        foreach (var (x, y) in PixelsOf(SKRectI.Create(relief.Grid.Width, relief.Grid.Height)))
        {
            var thickness = relief.ThicknessAt(x, y);
            if (thickness == 0 || taken.Contains((x, y)))
                continue;
            var slot = relief.SlotAt(x, y);
            bool Joins(SKRectI strip) => PixelsOf(strip).All(at =>
                relief.ThicknessAt(at.X, at.Y) == thickness && relief.SlotAt(at.X, at.Y) == slot && !taken.Contains(at));

            var box = SKRectI.Create(x, y, 1, 1);
            while (Joins(SKRectI.Create(box.Right, y, 1, 1)))
                box.Right++;
            while (Joins(SKRectI.Create(x, box.Bottom, box.Width, 1)))
                box.Bottom++;
            taken.UnionWith(PixelsOf(box));
            yield return box;
        }
    }

    /// <summary>Returns the JSON elements of a box. A slot splits it into two walls.</summary>
    private IEnumerable<object> ElementsOf(SKRectI box)
    {
        var (thickness, slot) = (relief.ThicknessAt(box.Left, box.Top), relief.SlotAt(box.Left, box.Top));
        if (slot == 0)
            return [ElementOf(box, -thickness / 2f, thickness / 2f)];
        return [ElementOf(box, -thickness / 2f, -slot / 2f), ElementOf(box, slot / 2f, thickness / 2f)];
    }

    private object ElementOf(SKRectI box, float back, float front)
    {
        var (half, depth) = (new Vector2(0.5f / relief.Grid.Fineness), 1f / relief.Grid.Fineness);
        var min = new Vector3(relief.Grid.PointAt(box.Left, box.Bottom - 1) - half, back * depth);
        var max = new Vector3(relief.Grid.PointAt(box.Right - 1, box.Top) + half, front * depth);
        return new { from = UnitsOf(min), to = UnitsOf(max), rotation = new { axis = "y", angle = Yaw }, faces = SidesOf(box) };
    }

    /// <summary>
    /// Returns both flat sides, and the walls that no neighbour hides. A wall shows the pixels along its edge.
    /// </summary>
    private Dictionary<string, object> SidesOf(SKRectI box)
    {
        var thickness = relief.ThicknessAt(box.Left, box.Top);
        var sides = new Dictionary<string, object> { ["south"] = Showing(box), ["north"] = Showing(box) };
        AddWall("west", box with { Right = box.Left + 1 }, -1, 0);
        AddWall("east", box with { Left = box.Right - 1 }, 1, 0);
        AddWall("up", box with { Bottom = box.Top + 1 }, 0, -1);
        AddWall("down", box with { Top = box.Bottom - 1 }, 0, 1);
        return sides;

        bool IsOpenAt(int x, int y) => relief.ThicknessAt(x, y) < thickness || relief.SlotAt(x, y) > 0;

        void AddWall(string direction, SKRectI edge, int stepX, int stepY)
        {
            if (PixelsOf(edge).Any(at => IsOpenAt(at.X + stepX, at.Y + stepY)))
                sides[direction] = Showing(edge, isMirrored: direction == "up");
        }
    }

    private object Showing(SKRectI area, bool isMirrored = false)
    {
        var scale = new Vector2(Model3DImport.Units) / new Vector2(relief.Grid.Width, relief.Grid.Height);
        var from = new Vector2(area.Left + Inset, area.Top + Inset) * scale;
        var to = new Vector2(area.Right - Inset, area.Bottom - Inset) * scale;
        float[] uv = isMirrored ? [to.X, from.Y, from.X, to.Y] : [from.X, from.Y, to.X, to.Y];
        return new { texture = "#paint", uv };
    }

    private float[] UnitsOf(Vector3 pixels)
    {
        var units = pixels * pixelSize * Model3DImport.Units;
        return [units.X, units.Y, units.Z];
    }

    private static IEnumerable<(int X, int Y)> PixelsOf(SKRectI area) =>
        from y in Enumerable.Range(area.Top, area.Height) from x in Enumerable.Range(area.Left, area.Width) select (x, y);
}
