namespace Quorvanel;

/// <content>Edits of single voxels, which answer the chunks that look different afterwards, and of the whole item.</content>
public sealed partial class ItemCraftedData
{
    private Dictionary<Color, ushort>? _colorsMap;

    /// <summary>Puts a voxel, or recolours the one that is there. Null if that can't be done.</summary>
    /// <param name="voxel">Nothing happens outside the box.</param>
    /// <param name="color">A visible one.</param>
    /// <param name="palette">A texture that shows the palette row by row, and gets the colour if it is new.</param>
    public int[]? AddBlock(Vector3i voxel, Color color, Texture? palette = null)
    {
        if (!ValidWorldPosition(voxel) || EnterColor(color, palette) is not { } index)
            return null;
        Put(voxel, index);
        return UpdatedChunks(voxel);
    }

    /// <summary>Null if there is no voxel. The palette keeps its colour.</summary>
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

    /// <summary>The chunk of a voxel, then those of its 26 neighbours, whose faces and shades depend on it.</summary>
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

    /// <summary>The voxel on the other side of the middle, from left to right.</summary>
    public Vector3i Mirrored(Vector3i voxel) => voxel with { x = max_block.x + min_block.x - 1 - voxel.x };

    /// <summary>Doubles the resolution, or halves it: of each eight voxels the lowest one is then kept.</summary>
    public void SwitchDimension(bool extend)
    {
        if (extend)
            Resample(dimension * 2, voxel => voxel >> 1);
        else
            Resample(dimension / 2, voxel => voxel * 2);
    }

    /// <summary>Grows or crops the box on both sides by steps that are equally long in both resolutions.</summary>
    public void ResizeMesh(bool isHD, Vector3i delta)
    {
        if (delta != Vector3i.zero)
            Resample(dimension + delta * (isHD ? 4 : 2), voxel => voxel);
    }

    /// <summary>Becomes what another one is, or its mirror image. It keeps its id.</summary>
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

    /// <summary>Becomes a flat weapon that shows a square picture of 16 or 32 pixels. Other pictures change nothing.</summary>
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

    /// <summary>A copy without the mesh, for other players and for maps. Later edits don't reach it.</summary>
    public ItemCraftedData Duplicate()
    {
        var copy = (ItemCraftedData)MemberwiseClone();
        copy.SetPalette([.. colors]);
        copy.chunks = Array.ConvertAll(chunks, chunk => chunk?.Copy());
        copy.mesh = null;
        return copy;
    }

    /// <summary>What is sent to other players; null if there is nothing to see.</summary>
    public byte[]? DuplicateToBytes() => mesh == null ? null : Records.EncodeLZ4(Duplicate());

    private void SetPalette(List<Color> palette)
    {
        colors = palette;
        _colorsMap = null;
    }

    /// <summary>Null if the colour is new and the palette full.</summary>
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

    /// <param name="size">Of the new box.</param>
    /// <param name="toOldVoxel">Where each voxel of it comes from.</param>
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
