using System.Numerics;

namespace Quorvanel.Content;

/// <summary>Generates a family of figures with their icons, and a sheet that shows each from front, side and back.</summary>
internal static class FigureGenerator
{
    private const int IconSize = 160;

    /// <param name="kind">The folder of the family.</param>
    /// <param name="iconViewer">The direction to the camera that renders the icons.</param>
    /// <param name="facesOf">Returns the faces of a figure in the pose for images, turned about the vertical axis.</param>
    public static void Make(
        AssetFolder assets, string kind, FigureBuilder[] family, Vector3 iconViewer,
        Func<PaintedFigure, Matrix4x4, List<TexturedFace>> facesOf)
    {
        var figures = Array.ConvertAll(family, figure => new PaintedFigure(figure));
        foreach (var figure in figures)
        {
            assets.Write($"{kind}/prefabs/{figure.Name}{FigureModel.Ending}", figure.Model.Encode());
            assets.Write($"{kind}/prefabs/{figure.Name}.png", figure.Texture.ToPng());
        }
        IconAtlas.Write(assets, kind, [.. figures.Select(figure => (figure.Name, Icon(figure)))]);
        assets.Write($"../sheets/{kind}.png", SpriteSheet.Draw(figures.Select(Turnaround), Tones.Steel));

        Pixels Icon(PaintedFigure figure) =>
            Rasteriser.Portrait(facesOf(figure, Matrix4x4.Identity), iconViewer, IconSize, IconSize, margin: 4);

        SpriteArt Turnaround(PaintedFigure figure)
        {
            const int Width = 355, Height = 190;
            var (faces, next) = (new List<TexturedFace>(), 0f);
            foreach (var degrees in new[] { -15, -90, 165 })
            {
                var view = facesOf(figure, Matrix4x4.CreateRotationY(float.DegreesToRadians(degrees)));
                var (from, to) = (view.Min(face => face.Middle.X), view.Max(face => face.Middle.X));
                faces.AddRange(view.Select(face => face.Moved(Vector3.UnitX * (next - to))));
                next -= (to - from) * 1.15f;
            }
            return SpriteArt.Of(figure.Name, Rasteriser.Portrait(faces, new Vector3(0, 0.2f, 1), Width, Height), Width, Height);
        }
    }

    /// <summary>Returns the faces of a figure that is built on the human rig, in a stance.</summary>
    public static List<TexturedFace> Posed(this PaintedFigure figure, Stance stance, Matrix4x4 placement)
    {
        var pose = HumanRig.Solve(stance);
        var shift = Matrix4x4.CreateTranslation((pose.Hips - HumanRig.Joints[0].Pivot) * HumanRig.HumanUnit);
        return figure.Faces(shift * placement, name => Enum.TryParse(name,
            out HumanJoint joint) ? pose[joint] : Quaternion.Identity);
    }
}
