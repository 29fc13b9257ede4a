using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// Models that use the tiles of the world's blocks as their textures, so that every texture pack changes them too.
/// </summary>
internal static class TileModels
{
    private static readonly Paint
        _wood = Paints.Oak,
        _glow = Paints.Plain(0xFFFBEA),
        _socket = Paints.Plain(0x6F5578);

    /// <summary>
    /// The part of a tile that replaces each paint: column and row of the tile from the top left, and pixels in it.
    /// </summary>
    private static readonly Dictionary<Paint, (int Column, int Row, int X, int Y, int Width, int Height)> _cuts = new()
    {
        [_wood] = (18, 6, 14, 2, 60, 12),
        [_glow] = (31, 15, 4, 2, 16, 60),
        [_socket] = (31, 15, 36, 12, 24, 24),
    };

    private static readonly Dictionary<string, BoxModel> _models = new()
    {
        ["ladder_3d"] = new BoxModel()
            .Box(_wood, (1, 3.4f), (0, 16), (0, 1))
            .Box(_wood, (12.6f, 15), (0, 16), (0, 1))
            .Repeat(4, new Vector3(0, 4, 0), ladder => ladder.Box(_wood, (3.4f, 12.6f), (1.2f, 2.8f), (0.1f, 0.9f))),

        ["end_rod"] = new BoxModel()
            .Box(_socket, (6, 10), (0, 1), (6, 10))
            .Box(_glow, (7, 9), (1, 16), (7, 9)),
    };

    public static IEnumerable<SpriteArt> Make(AssetFolder assets)
    {
        foreach (var (name, boxes) in _models)
        {
            var faces = boxes.Faces();
            assets.Write($"JsonBlocks/{name}/model", CompressedRecord.Encode(ModelRecord.Of(faces, _ => name, CoordinatesOf)));

            // The sheet shows the model with its plain paint.
            yield return ModelGenerator.Show(name, faces.Select(new PaintSheet(faces).Show));
        }
    }

    /// <summary>
    /// Returns the texture coordinates of a face, cut out at the face's own size. If the cut has the other orientation, it is
    /// turned.
    /// </summary>
    private static Vector2[] CoordinatesOf(ModelFace face)
    {
        const float PixelsPerUnit = Tile.Size / BoxModel.UnitsPerBlock;
        var cut = _cuts[face.Paint];
        var isTurned = face.Width > face.Height != cut.Width > cut.Height;
        var (width, height) = isTurned ? (face.Height, face.Width) : (face.Width, face.Height);
        var (left, top) = (cut.Column * Tile.Size + cut.X, cut.Row * Tile.Size + cut.Y);
        var right = left + Math.Min(cut.Width, width * PixelsPerUnit);
        var bottom = top + Math.Min(cut.Height, height * PixelsPerUnit);

        Vector2 At(float x, float y) => new(x / (AtlasLayout.Columns * Tile.Size), 1 - y / (AtlasLayout.Rows * Tile.Size));
        Vector2[] corners = [At(left, bottom), At(left, top), At(right, top), At(right, bottom)];
        return isTurned ? [corners[3], corners[0], corners[1], corners[2]] : corners;
    }
}
