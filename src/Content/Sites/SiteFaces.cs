/*
 * Walks through the cells of a map and collects the textured faces for an image. Of passes each
 * visible cell to Add, which leaves out faces hidden by neighbours, takes shapes from BlockBoxes
 * and gets textures from TileOf. Textures stay cached in the instance, so reusing it saves drawing
 * them again.
 */
using System.Collections.Concurrent;
using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// Converts a site to faces for images of it. Blocks have the tiles of a texture pack and approximate shapes.
/// </summary>
internal sealed class SiteFaces(PackStyle style, int resolution)
{
    public static readonly SiteFaces Plain = new(PackStyle.Plain, 32);

    /// <summary>The two crossed faces of a plant, each listed for both of its sides.</summary>
    private static readonly (Vector3 Corner, Vector3 Right)[] _crossed =
    [
        (new(0.15f, 0, 0.15f), new(0.7f, 0, 0.7f)), (new(0.85f, 0, 0.85f), new(-0.7f, 0, -0.7f)),
        (new(0.85f, 0, 0.15f), new(-0.7f, 0, 0.7f)), (new(0.15f, 0, 0.85f), new(0.7f, 0, -0.7f)),
    ];

    /// <summary>
    /// Keyed by tile name alone, since style and resolution are fixed per instance. Concurrent
    /// calls may draw a tile twice, but one result is kept.
    /// </summary>
    private readonly ConcurrentDictionary<string, FaceTexture> _tiles = [];

    public List<TexturedFace> Of(Site site)
    {
        var faces = new List<TexturedFace>();
        // Size is that of the whole map, while the indexer counts from the site's own corner, so
        // pass the map itself, not a shifted or turned site.
        for (var z = 0; z < site.Size.Z; z++)
        {
            for (var x = 0; x < site.Size.X; x++)
            {
                for (var y = 0; y < site.Size.Y; y++)
                {
                    if (site[x, y, z] is { Block: not (null or { Form: BlockForm.Hidden }) } cell)
                        Add(site, cell, new Vector3(x, y, z), faces);
                }
            }
        }
        return faces;
    }

    private void Add(Site site, Cell cell, Vector3 place, List<TexturedFace> faces)
    {
        var block = cell.Block!;
        // Plants must leave before the boxes, where they would become full cubes.
        if (block.Form is BlockForm.Plant or BlockForm.TallPlant or BlockForm.Pot)
        {
            foreach (var (corner, right) in _crossed)
                faces.Add(new(place + corner, right, Vector3.UnitY, TileOf(cell, BoxFace.Front), Vector2.Zero, Vector2.One));
            return;
        }
        foreach (var side in BoxFaces.All)
        {
            var next = place + side.Normal();
            // Outside the map this is air, so faces at the border stay.
            var neighbour = site[(int)next.X, (int)next.Y, (int)next.Z].Block;
            // The "or" joins only the two forms, so water and glass both need an equal neighbour;
            // glass of two different kinds keeps its faces.
            var flowsOn = block.Form is BlockForm.Water or BlockForm.Glass && neighbour == block;
            if (flowsOn || block.IsSolid && neighbour is { IsSolid: true })
                continue;
            foreach (var (min, max) in BlockBoxes.Of(cell))
                faces.Add(side.Of(min, max, TileOf(cell, side)).Moved(place) with { Glows = BlockBoxes.Glows(block) });
        }
    }

    private FaceTexture TileOf(Cell cell, BoxFace side)
    {
        var block = cell.Block!;
        // The mark means the upper half of a tall plant, but the lower half of a door.
        var isUpperHalf = block.Form == BlockForm.TallPlant ? cell.IsMarked : block.Form == BlockForm.Door && !cell.IsMarked;
        return _tiles.GetOrAdd(isUpperHalf || side is BoxFace.Top or BoxFace.Bottom ? block.Top : block.Tile,
            name => new FaceTexture(style.Draw(name, BlockTextures.All[name], resolution)));
    }
}
