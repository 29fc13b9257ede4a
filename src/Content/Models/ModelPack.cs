namespace Quorvanel.Content;

/// <summary>A folder of models that share one texture, and one more for what is of glass.</summary>
internal sealed class ModelPack(string name, IReadOnlyDictionary<string, BoxModel> models)
{
    private const string PaintTexture = "paint";
    private const string GlassTexture = "glass_transparent";

    /// <summary>Writes the pack and answers its models as pictures for the sheet.</summary>
    public IEnumerable<SpriteArt> Make(AssetFolder assets)
    {
        var faces = models.ToDictionary(model => model.Key, model => FacesOf(model.Key, model.Value));
        var sheets = faces.Values.SelectMany(each => each).GroupBy(TextureOf)
            .ToDictionary(used => used.Key, used => new PaintSheet(used));
        foreach (var (texture, sheet) in sheets)
            assets.Write($"ThirdPartyModels/{name}/textures/{texture}.png", sheet.Picture.ToPng());

        foreach (var (model, boxes) in models)
        {
            var record = ModelRecord.Of(
                faces[model], TextureOf, face => sheets[TextureOf(face)].CoordinatesOf(face), boxes.Cells == BoxModel.TwoWide);
            assets.Write($"ThirdPartyModels/{name}/{model}/model", RecordEncoder.Encode(record));
            yield return ModelMaker.Show(model, faces[model].Select(face => sheets[TextureOf(face)].Show(face)));
        }
    }

    private List<ModelFace> FacesOf(string model, BoxModel boxes)
    {
        try
        {
            return boxes.Faces();
        }
        catch (InvalidDataException problem)
        {
            throw new InvalidDataException($"{name}/{model}: {problem.Message}");
        }
    }

    private static string TextureOf(ModelFace face) => face.Paint.Opacity < 1 ? GlassTexture : PaintTexture;
}
