/*
 * Assembles a gun's first-person model and its texture from a sketch. Each part of the drawing
 * becomes a relief, whose picture goes into a shared strip and whose mesh goes into the part list;
 * then the hands join the list, and the motions are written against the names of all parts.
 */
using System.Numerics;

namespace Quorvanel.Content;

/// <summary>Makes the first-person model of a gun out of the parts of its drawing, the hands and the motions of its family.</summary>
internal static class FpvMaker
{
    private const string Body = "Body";

    /// <summary>What moves is a little slimmer than what it slides in, so that no two faces flicker.</summary>
    private const float SlimmerParts = 0.97f;

    public static (GunFpvModel Model, Pixels Texture) Make(GunSketch sketch)
    {
        var names = sketch.Drawing.Parts.ToList();
        var reliefs = names.ConvertAll(name => new Relief(sketch.Drawing.Only(name), PixelGrid.FineGun));
        var grid = PixelGrid.FineGun;
        var texture = new Pixels(grid.Width, grid.Height * names.Count);
        // The root comes first because FpvSheet places parts in list order and looks up each
        // parent among those already placed.
        var parts = new List<GunFpvPart> { new() { name = GunFpvPart.Whole } };
        foreach (var (index, relief) in reliefs.Index())
        {
            var picture = relief.Paint();
            picture.SpreadColors();
            texture.Put(picture, 0, index * grid.Height);
            var model = GunMaker.Build(relief, sketch.Gun);
            // V runs upwards while the pictures are stacked downwards, hence the reversed index.
            // With 4 parts, a V of 0.5 in part 1 becomes (0.5 + 4 - 1 - 1) / 4 = 0.625.
            for (var i = 0; i < model.uvs.Length; i++)
                model.uvs[i].Y = (model.uvs[i].Y + names.Count - 1 - index) / names.Count;
            // The part with the empty name is the body and keeps its full width.
            if (names[index].Length > 0)
                model.vertices = Array.ConvertAll(model.vertices, vertex => vertex with { X = vertex.X * SlimmerParts });
            parts.Add(Part(names[index].Length > 0 ? names[index] : Body, Vector3.Zero, model));
        }
        parts.Add(Part(GunFpvPart.RightHand, Vector3.Zero, HandModel.AroundGrip()));
        parts.Add(Part(GunFpvPart.LeftHand, sketch.Hold, HandModel.BelowForeEnd()));

        var stance = GunStance.Of(sketch.Gun.Family);
        var known = parts.ConvertAll(part => part.name);
        // Subtracting the sight's height and forward offset from the aiming position puts the
        // sight itself, not the grip, straight ahead at SightDistance.
        var model3 = new GunFpvModel
        {
            parts = [.. parts],
            motions = [.. GunMotions.Of(sketch).Select(script => script.Write(known))],
            atHip = stance.AtHip * GunMaker.PixelSize,
            atEye = new Vector3(0, -sketch.Sight.Y, stance.SightDistance - sketch.Sight.X) * GunMaker.PixelSize,
            zoomFov = stance.ZoomFov,
            muzzle = GunMaker.FindMuzzle(new Relief(sketch.Drawing, PixelGrid.Gun)),
            ejector = GunMaker.Ejector,
        };
        return (model3, texture);
    }

    private static GunFpvPart Part(string name, Vector3 pixels, Model3D model) =>
        new() { name = name, parent = GunFpvPart.Whole, position = pixels * GunMaker.PixelSize, model = model };
}
