/*
 * Draws the shared tiles once per texture pack, places them by AtlasLayout, and writes each atlas
 * with its icon, followed by the overview sheets. One layout serves the packs of all resolutions,
 * because it gives positions as fractions of the atlas.
 */
using System.Buffers;
using MessagePack;

namespace Quorvanel.Content;

/// <summary>Generates the atlas of every texture pack and the layout that they share.</summary>
internal static class BlockAtlases
{
    public static void Make(AssetFolder assets)
    {
        var tiles = BlockTextures.All;
        assets.Write("AtlasReferenceMeta/meta", LzmaFormat.Compress(Layout()));
        var packs = Packs.All.SelectParallel(pack => (pack.Folder, Draw(pack, tiles).ToPng(), PackIcon.Draw(pack)));
        foreach (var (folder, atlas, icon) in packs)
        {
            assets.Write($"Atlas/{folder}/TexturesAtlas.png", atlas);
            assets.Write($"Atlas/{folder}/Icon.png", icon);
        }
        assets.Write("../sheets/blocks.png", TileSheets.Tiles());
        assets.Write("../sheets/blocks-walls.png", TileSheets.Walls());
        assets.Write("../sheets/blocks-packs.png", TileSheets.PackStyles());
    }

    private static Pixels Draw(Pack pack, IReadOnlyDictionary<string, Tile> tiles)
    {
        var size = pack.Resolution;
        // One image per name, so the places of the ladder wood reuse the same one. At a resolution
        // of 16 the atlas measures 512 x 256 pixels.
        var images = tiles.ToDictionary(tile => tile.Key, tile => pack.PackStyle.Draw(tile.Key, tile.Value, size));
        var atlas = new Pixels(AtlasLayout.Columns * size, AtlasLayout.Rows * size);
        foreach (var ((column, row), name) in AtlasLayout.Places)
            atlas.Put(images[name], column * size, row * size);
        return atlas;
    }

    /// <summary>
    /// Returns the file of the layout: the size in pixels, a table that is not used, and the position of each tile.
    /// </summary>
    private static byte[] Layout()
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        // The headers announce how many values follow, so a value added or removed below needs a
        // matching count here.
        writer.WriteArrayHeader(4);
        writer.Write(AtlasLayout.Columns * Tile.Size);
        writer.Write(AtlasLayout.Rows * Tile.Size);
        writer.WriteMapHeader(0);
        // The ladder wood would repeat its name as a key of the map, and the game finds it by
        // position anyway.
        var places = AtlasLayout.Places.Where(place => !AtlasLayout.IsLadderWood(place.Key.Column, place.Key.Row)).ToList();
        writer.WriteMapHeader(places.Count);
        foreach (var ((column, row), name) in places)
        {
            writer.Write(name);
            writer.WriteArrayHeader(4);
            writer.Write((float)column / AtlasLayout.Columns);
            // Rows count from the top, but this value counts from the bottom: row 0 gives 15 / 16
            // = 0.9375 and row 15 gives 0.
            writer.Write((float)(AtlasLayout.Rows - 1 - row) / AtlasLayout.Rows);
            writer.Write(1f / AtlasLayout.Columns);
            writer.Write(1f / AtlasLayout.Rows);
        }
        // The writer holds back bytes until it is flushed, so the buffer may be incomplete before
        // this.
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }
}
