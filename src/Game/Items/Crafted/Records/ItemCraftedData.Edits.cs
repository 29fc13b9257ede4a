namespace Quorvanel;

/// <content>
/// Edits of single voxels, which return the chunks whose meshes have to be updated, and edits of the whole item.
/// </content>
public sealed partial class ItemCraftedData
{
    private Dictionary<Color, ushort>? _colorsMap;

    /// <summary>
    /// Adds a voxel or changes its colour, and returns the changed chunks. Returns null if this is not possible.
    /// </summary>
    /// <param name="voxel">The position. Nothing happens outside of the item's box.</param>
    /// <param name="color">A visible colour.</param>
    /// <param name="palette">A texture that shows the palette row by row. A new colour is added to it.</param>
    public int[]? AddBlock(Vector3i voxel, Color color, Texture? palette = null)
    {
        if (!ValidWorldPosition(voxel) || EnterColor(color, palette) is not { } index)
            return null;
        Put(voxel, index);
        return UpdatedChunks(voxel);
    }

    /// <summary>
    /// Removes a voxel and returns the changed chunks, or null if there is no voxel. Its colour remains in the palette.
    /// </summary>
    public int[]? DelBlock(Vector3i voxel)
    {
        if (IsBlank(voxel))
            return null;
        ToChunkAndLocalPosition(voxel, out var slot, out var cell);
        var chunk = chunks[slot]!;
        chunk.pixels[cell] = 0;
        if (--chunk.pixels_count < 1)
            chunks[slot] = null;
        return UpdatedChunks(voxel);
    }

    /// <summary>
    /// Returns the chunk of a voxel, followed by the chunks of its 26 neighbours, because their faces and shades depend on it.
    /// </summary>
    public int[]? UpdatedChunks(Vector3i voxel)
    {
        if (!ToChunkAndLocalPosition(voxel, out var own, out _))
            return null;
        List<int> touched = [own];
        for (var corner = 0; corner < 8; corner++)
        {
            var way = new Vector3i(corner & 1, corner >> 1 & 1, corner >> 2) * 2 - Vector3i.one;
            var neighbour = Vector3i.Min(Vector3i.Max(voxel + way, min_block), max_block - Vector3i.one);
            ToChunkAndLocalPosition(neighbour, out var chunk, out _);
            if (!touched.Contains(chunk))
                touched.Add(chunk);
        }
        return [.. touched];
    }

    /// <summary>Returns the position that is mirrored from left to right.</summary>
    public Vector3i Mirrored(Vector3i voxel) => voxel with { x = max_block.x + min_block.x - 1 - voxel.x };

    /// <summary>Doubles or halves the resolution. When it is halved, only the lowest of eight voxels is kept.</summary>
    public void SwitchDimension(bool extend)
    {
        if (extend)
            Resample(dimension * 2, voxel => voxel >> 1);
        else
            Resample(dimension / 2, voxel => voxel * 2);
    }

    /// <summary>Extends or crops the box on both sides. A step has the same length in both resolutions.</summary>
    public void ResizeMesh(bool isHD, Vector3i delta)
    {
        if (delta != Vector3i.zero)
            Resample(dimension + delta * (isHD ? 4 : 2), voxel => voxel);
    }

    /// <summary>Copies the content of another item, optionally mirrored. The id is kept.</summary>
    public void CopyFromAnother(ItemCraftedData? source, bool flip)
    {
        if (source == null)
            return;
        var copy = source.Duplicate();
        (pitch, roll, yaw) = (copy.pitch, copy.roll, copy.yaw);
        Anchor = copy.Anchor;
        arm_held = copy.arm_held;
        updated = DateTime.Now;
        SetPalette(copy.colors);
        Fill(copy.dimension, voxel => copy.PaletteIndexAt(flip ? copy.Mirrored(voxel) : voxel));
    }

    /// <summary>Creates a flat weapon from a square image of 16 or 32 pixels. Images of other sizes are ignored.</summary>
    public void CreateFromTexture(Texture texture)
    {
        if (texture is not ({ Width: 16, Height: 16 } or { Width: 32, Height: 32 }))
            return;
        var side = texture.Width;
        Create(side, side, 2 * side);
        pitch = -45;
        anchor_y = 6;
        anchor_z = -2;
        for (var at = 0; at < texture.Pixels.Length; at++)
        {
            if (texture.Pixels[at].A > 0)
                AddBlock(new Vector3i(0, min_block.y + at / side, at % side), texture.Pixels[at]);
        }
        mesh = CreateItemCraftedMesh();
    }

    /// <summary>Copies the item without its mesh, for other players and for maps. Later edits do not affect the copy.</summary>
    public ItemCraftedData Duplicate()
    {
        var copy = DuplicateWithMeshes();
        copy.mesh = null;
        return copy;
    }

    public ItemCraftedData DuplicateWithMeshes()
    {
        var copy = (ItemCraftedData)MemberwiseClone();
        copy.SetPalette([.. colors]);
        copy.chunks = Array.ConvertAll(chunks, chunk => chunk?.Copy());
        return copy;
    }

    public ItemCraftedData DuplicateContent()
    {
        var copy = Duplicate();
        (copy.id, copy.updated) = (null, default);
        return copy;
    }

    /// <summary>Serializes the item for other players, or returns null if nothing is visible.</summary>
    public byte[]? DuplicateToBytes() => mesh == null ? null : Records.EncodeLZ4(Duplicate());

    private void SetPalette(List<Color> palette)
    {
        colors = palette;
        _colorsMap = null;
    }

    /// <summary>Returns the palette index of a colour, which is added if it is new, or null if the palette is full.</summary>
    private ushort? EnterColor(Color color, Texture? palette)
    {
        _colorsMap ??= colors.Index().Skip(1).DistinctBy(entry => entry.Item)
            .ToDictionary(entry => entry.Item, entry => (ushort)entry.Index);
        if (_colorsMap.TryGetValue(color, out var known))
            return known;
        if (colors.Count == MaxColors)
            return null;
        var index = (ushort)colors.Count;
        colors.Add(color);
        _colorsMap.Add(color, index);
        if (palette != null)
        {
            palette.Pixels[index] = color;
            palette.Apply(index / palette.Width, 1);
        }
        return index;
    }

    private void Put(Vector3i voxel, ushort paletteIndex)
    {
        ToChunkAndLocalPosition(voxel, out var slot, out var cell);
        var chunk = chunks[slot] ??= new ItemCraftedDataChunk { chunk_index = slot, pixels = new ushort[CHUNK_ARRAY_SIZE] };
        if (chunk.pixels[cell] == 0)
            chunk.pixels_count++;
        chunk.pixels[cell] = paletteIndex;
    }

    /// <param name="size">The size of the new box.</param>
    /// <param name="toOldVoxel">Returns the old position for each voxel of the new box.</param>
    private void Resample(Vector3i size, Func<Vector3i, Vector3i> toOldVoxel)
    {
        var old = (ItemCraftedData)MemberwiseClone();
        Fill(size, voxel => old.PaletteIndexAt(toOldVoxel(voxel)));
    }

    private void Fill(Vector3i size, Func<Vector3i, ushort> paletteIndexOf)
    {
        SetEmptyBox(size);
        Map.ExecuteForBlocks(min_block, max_block - Vector3i.one, (x, y, z) =>
        {
            var voxel = new Vector3i(x, y, z);
            if (paletteIndexOf(voxel) is > 0 and var index)
                Put(voxel, index);
        });
        mesh = CreateItemCraftedMesh();
    }
}
