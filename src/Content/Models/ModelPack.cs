using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>A folder of models that share one texture, and one more for what is of glass.</summary>
internal sealed class ModelPack(string name, IReadOnlyDictionary<string, BoxModel> models)
{
    private const string PaintTexture = "paint";
    private const string GlassTexture = "glass_transparent";
    private const float UnitsPerBlock = 16;

    public string Name { get; } = name;

    /// <summary>Writes the pack and answers its models as pictures for the sheet.</summary>
    public IEnumerable<(string Name, SKBitmap Picture)> Make(AssetFolder assets)
    {
        var faces = models.ToDictionary(model => model.Key, model => FacesOf($"{Name}/{model.Key}", model.Value));
        var sheets = new Dictionary<string, PaintSheet>();
        foreach (var texture in new[] { PaintTexture, GlassTexture })
        {
            var used = faces.Values.SelectMany(each => each).Where(face => TextureOf(face) == texture).ToList();
            if (used.Count > 0)
                sheets.Add(texture, new PaintSheet(used));
        }

        var pictures = sheets.ToDictionary(sheet => sheet.Key, sheet => sheet.Value.Draw());
        foreach (var (texture, picture) in pictures)
            assets.Write($"ThirdPartyModels/{Name}/textures/{texture}.png", picture.Encode(SKEncodedImageFormat.Png, 100).ToArray());

        foreach (var (model, shape) in models)
        {
            var record = Join(faces[model], sheets, shape.Cells);
            assets.Write($"ThirdPartyModels/{Name}/{model}/model", RecordFile.Encode(record));
            yield return (model, ModelCamera.Picture(record, pictures));
        }
    }

    /// <summary>The sides of a model that can be seen; complains about what would flicker or stand in other cells.</summary>
    private static List<ModelFace> FacesOf(string name, BoxModel model)
    {
        var all = model.Boxes.SelectMany(box => Enum.GetValues<BoxFace>().Select(side => ModelFace.Of(box, side))).ToList();
        var seen = all.Where(face => !all.Any(face.IsCoveredBy)).ToList();
        for (var i = 0; i < seen.Count; i++)
            for (var other = 0; other < i; other++)
                if (seen[i].FlickersWith(seen[other]))
                    throw new InvalidDataException($"{name}: two faces flicker at {seen[i].Extent()} and {seen[other].Extent()}");

        const float Slack = 0.01f;
        var (min, max) = ExtentOf(seen);
        var (first, last) = (model.Cells.Min * UnitsPerBlock, (model.Cells.Max + Vector3.One) * UnitsPerBlock);
        if (Vector3.Min(min + new Vector3(Slack), first) != first || Vector3.Max(max - new Vector3(Slack), last) != last)
            throw new InvalidDataException($"{name}: reaches from {min} to {max}, out of its cells");
        return seen;
    }

    private static ModelRecord Join(List<ModelFace> faces, Dictionary<string, PaintSheet> sheets, (Vector3 Min, Vector3 Max) cells)
    {
        var textures = sheets.Keys.Where(texture => faces.Any(face => TextureOf(face) == texture)).ToArray();
        var (min, max) = ExtentOf(faces);
        return new ModelRecord
        {
            Textures = textures,
            Indices = [.. textures.Select(texture => IndicesOf(faces, texture))],
            Vertices = [.. faces.SelectMany(face => face.Corners).Select(corner => ModelRecord.Numbers(corner / UnitsPerBlock))],
            Normals = [.. faces.SelectMany(face => Enumerable.Repeat(ModelRecord.Numbers(face.Normal), 4))],
            Uvs = [.. faces.SelectMany(face => sheets[TextureOf(face)].CoordinatesOf(face)).Select(ModelRecord.Numbers)],
            Boundary = [ModelRecord.Numbers(MiddleOf(min, max, cells)), ModelRecord.Numbers((max - min) / UnitsPerBlock)],
        };
    }

    /// <summary>A model that lies across two cells is measured from its far end.</summary>
    private static Vector3 MiddleOf(Vector3 min, Vector3 max, (Vector3 Min, Vector3 Max) cells)
    {
        var middle = (min + max) / 2 / UnitsPerBlock;
        return cells == BoxModel.TwoWide ? middle with { X = 1 - middle.X } : middle;
    }

    private static int[] IndicesOf(List<ModelFace> faces, string texture)
        => [.. Enumerable.Range(0, faces.Count * 4).Where(index => TextureOf(faces[index / 4]) == texture)];

    private static string TextureOf(ModelFace face) => face.Paint.Opacity < 1 ? GlassTexture : PaintTexture;

    private static (Vector3 Min, Vector3 Max) ExtentOf(List<ModelFace> faces)
        => (faces.Select(face => face.Extent().Min).Aggregate(Vector3.Min), faces.Select(face => face.Extent().Max).Aggregate(Vector3.Max));
}
