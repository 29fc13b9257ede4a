/*
 * Turns a set of box models into texture images, encoded model files and preview pictures. The
 * constructor prepares the shared state: it gets the faces of each model, groups them by texture
 * and paints one sheet per group. Write and Show only read that state, so either can run without
 * the other. Both find a face's sheet by the rule that grouped it, so the lookup always succeeds.
 */
namespace Quorvanel.Content;

/// <summary>A folder of models that share one texture, and a second one for parts of glass.</summary>
internal sealed class ModelPack
{
    private const string PaintTexture = "paint";
    private const string GlassTexture = "glass_transparent";

    private readonly string _name;
    private readonly IReadOnlyDictionary<string, BoxModel> _models;
    private readonly Dictionary<string, List<ModelFace>> _faces;
    private readonly Dictionary<string, PaintSheet> _sheets;

    public ModelPack(string name, IReadOnlyDictionary<string, BoxModel> models)
    {
        _name = name;
        _models = models;
        // _name must be set by now, because FacesOf puts it into its error message.
        _faces = models.ToDictionary(model => model.Key, model => FacesOf(model.Key, model.Value));
        // Only textures that some face uses get a sheet, so a pack without glass writes no glass
        // image.
        _sheets = _faces.Values.SelectMany(each => each).GroupBy(TextureOf)
            .ToDictionary(used => used.Key, used => new PaintSheet(used));
    }

    /// <summary>Writes the files of the pack, and returns an image of each model for the sheet.</summary>
    public List<SpriteArt> Make(AssetFolder assets)
    {
        Write(assets);
        return Show();
    }

    public void Write(AssetFolder assets)
    {
        foreach (var (texture, sheet) in _sheets)
            assets.Write($"ThirdPartyModels/{_name}/textures/{texture}.png", sheet.Image.ToPng());
        foreach (var (model, boxes) in _models)
        {
            // Coordinates come from the sheet of each face, as the two sheets differ in layout and
            // height.
            var record = ModelRecord.Of(
                _faces[model], TextureOf, face => SheetOf(face).CoordinatesOf(face), boxes.Cells == BoxModel.TwoWide);
            assets.Write($"ThirdPartyModels/{_name}/{model}/model", CompressedRecord.Encode(record));
        }
    }

    /// <summary>Returns an image of each model.</summary>
    public List<SpriteArt> Show() =>
        [.. _faces.Select(model => ModelGenerator.Show(model.Key, model.Value.Select(face => SheetOf(face).Show(face))))];

    private List<ModelFace> FacesOf(string model, BoxModel boxes)
    {
        try
        {
            return boxes.Faces();
        }
        catch (InvalidDataException problem)
        {
            // Adds the pack and the model to the message, since boxes.Faces() is given neither
            // name.
            throw new InvalidDataException($"{_name}/{model}: {problem.Message}");
        }
    }

    private PaintSheet SheetOf(ModelFace face) => _sheets[TextureOf(face)];

    private static string TextureOf(ModelFace face) => face.Paint.Opacity < 1 ? GlassTexture : PaintTexture;
}
