using MessagePack;

namespace Quorvanel;

/// <summary>
/// Something a player built of small cubes: a box of voxels around the origin, kept in chunks, with a palette and a few
/// numbers that say how it is shown. The same record is saved, sent to other players and kept in maps.
/// </summary>
[MessagePackObject]
public sealed partial class ItemCraftedData : ICheckedRecord, ICraftedRecord<ItemCraftedData>
{
    public const int CHUNK_BITS = 3;
    public const int CHUNK_SIZE = 1 << CHUNK_BITS;
    public const int CHUNK_ARRAY_SIZE = CHUNK_SIZE * CHUNK_SIZE * CHUNK_SIZE;

    /// <summary>In voxels: four blocks of furniture in high resolution.</summary>
    public const int MaxSide = 128;

    /// <summary>As many as the editors' palette texture has pixels.</summary>
    public const int MaxColors = 128 * 128;

    /// <summary>The height of a weapon, helmet or cape in voxels. In high resolution it is twice that.</summary>
    public const int UsualHeight = 16;

    private const int MaxIdLength = 64;

    [Key(0)] public Vector3i dimension;
    [Key(1)] public Vector3i chunks_dimension;

    /// <summary>The lowest voxel, and one past the highest.</summary>
    [Key(2)] public Vector3i min_block;
    [Key(3)] public Vector3i max_block;

    /// <summary>In degrees.</summary>
    [Key(4)] public int pitch;
    [Key(5)] public int roll;

    /// <summary>No angle: 1 for a weapon that is held like a gun or a cape that hangs still; the glow of an artifact.</summary>
    [Key(6)] public int yaw;

    /// <summary>Where a weapon lies in the hand; the size of an artifact in blocks.</summary>
    [Key(7)] public int anchor_x;
    [Key(8)] public int anchor_y;
    [Key(9)] public int anchor_z;

    /// <summary>The first is clear and stands for no voxel. Entries are only ever added.</summary>
    [Key(10)] public List<Color> colors = null!;

    /// <summary>Along x, then z, then y. A chunk without voxels is null.</summary>
    [Key(11)] public ItemCraftedDataChunk?[] chunks = null!;

    /// <summary>Null until it is baked, and when nothing can be seen of it. Edits of single voxels leave it as it was.</summary>
    [Key(12)] public ItemCraftedMesh? mesh;

    /// <summary>How far a weapon's holder raises his arm.</summary>
    [Key(13)] public float arm_held;

    /// <summary>A GUID that stays the same on other machines.</summary>
    [Key(14)] public string? id;

    [Key(15)] public DateTime updated;

    [IgnoreMember]
    public Vector3i Anchor
    {
        get => new(anchor_x, anchor_y, anchor_z);
        set => (anchor_x, anchor_y, anchor_z) = (value.x, value.y, value.z);
    }

    string? ICraftedRecord.RecordId { get => id; set => id = value; }
    DateTime ICraftedRecord.Updated => updated;
    bool ICraftedRecord.IsBlank => mesh == null;

    /// <summary>An empty box with an id of its own.</summary>
    public static ItemCraftedData CreateNew(Vector3i size)
    {
        var data = new ItemCraftedData { id = NewId(), updated = DateTime.Now };
        data.Create(size.x, size.y, size.z);
        return data;
    }

    public static string NewId() => Guid.NewGuid().ToString();

    /// <summary>Makes it an empty box. How it is shown and its id stay.</summary>
    public void Create(int x, int y, int z)
    {
        SetEmptyBox(new Vector3i(x, y, z));
        SetPalette([Color.Clear]);
    }

    /// <summary>Whether it has that size, or is the same in high resolution.</summary>
    public bool HasSize(Vector3i size) => dimension == size || dimension == size * 2;

    /// <summary>Whether the voxel lies in the box.</summary>
    public bool ValidWorldPosition(Vector3i voxel) => voxel >= min_block && voxel < max_block;

    /// <summary>Where a voxel is kept. False outside the box.</summary>
    public bool ToChunkAndLocalPosition(Vector3i voxel, out int chunk, out int cell)
    {
        chunk = cell = 0;
        if (!ValidWorldPosition(voxel))
            return false;
        var fromCorner = voxel - min_block;
        var place = fromCorner >> CHUNK_BITS;
        var local = fromCorner - (place << CHUNK_BITS);
        chunk = place.x + chunks_dimension.x * (place.z + chunks_dimension.z * place.y);
        cell = local.x + CHUNK_SIZE * (local.z + CHUNK_SIZE * local.y);
        return true;
    }

    public Vector3i ToWorldPosition(int chunk, int cell)
    {
        var (row, x) = Math.DivRem(chunk, chunks_dimension.x);
        var (y, z) = Math.DivRem(row, chunks_dimension.z);
        return min_block + (new Vector3i(x, y, z) << CHUNK_BITS) + ToLocalPosition(cell);
    }

    public static Vector3i ToLocalPosition(int cell) =>
        new(cell & CHUNK_SIZE - 1, cell >> 2 * CHUNK_BITS, cell >> CHUNK_BITS & CHUNK_SIZE - 1);

    public Color GetPixelColor(int chunk, int cell) => ColorOf(chunks[chunk]?.pixels[cell] ?? 0);

    /// <summary>Clear where there is no voxel.</summary>
    public Color GetColor(Vector3i voxel) => ColorOf(PaletteIndexAt(voxel));

    public bool IsBlank(Vector3i voxel) => !IsVisible(PaletteIndexAt(voxel));

    /// <summary>Finds the first voxel on a ray, however far away it begins.</summary>
    /// <param name="ray">In voxels.</param>
    /// <param name="position">The voxel that was hit.</param>
    /// <param name="previous">The cell through which the ray came.</param>
    public bool Raycast(Ray ray, out Vector3i position, out Vector3i previous)
    {
        position = previous = Vector3i.Floor(ray.Origin);
        ray = ray with { Direction = VEMath.Normalize(ray.Direction) };
        if (ray.Direction == Vector3.Zero || ray.Cross(new Bounds(min_block, max_block)) is not var (entry, _))
            return false;

        var start = ray.At(MathF.Max(entry - 1, 0));
        position = previous = Vector3i.Floor(start);
        var stride = Vector3.One / Vector3.Abs(ray.Direction);
        var next = new Vector3(ToBorder(0), ToBorder(1), ToBorder(2));
        // No line crosses more cells than these, with the few before the box.
        for (var steps = dimension.x + dimension.y + dimension.z + 6; steps > 0; steps--)
        {
            if (!IsBlank(position))
                return true;
            previous = position;
            var axis = next.X <= next.Y && next.X <= next.Z ? 0 : next.Y <= next.Z ? 1 : 2;
            var step = MathF.Sign(ray.Direction[axis]);
            position += (axis == 0 ? Vector3i.right : axis == 1 ? Vector3i.up : Vector3i.forward) * step;
            next[axis] += stride[axis];
        }
        return false;

        float ToBorder(int axis) => ray.Direction[axis] switch
        {
            > 0 => (MathF.Floor(start[axis]) + 1 - start[axis]) * stride[axis],
            < 0 => (start[axis] - MathF.Floor(start[axis])) * stride[axis],
            _ => float.PositiveInfinity,
        };
    }

    /// <summary>The mesh of what it is now; null if nothing can be seen of it. Any thread may ask.</summary>
    /// <param name="isArtifact">Whether it is measured in blocks and gets collision boxes.</param>
    public ItemCraftedMesh? CreateItemCraftedMesh(bool isArtifact = false) => CraftedMesher.Bake(this, isArtifact);

    public void Check()
    {
        if (!(dimension > Vector3i.zero && dimension <= Vector3i.one * MaxSide))
            throw new InvalidDataException($"No crafted item measures {dimension}.");
        if (chunks_dimension != ChunksFor(dimension) || min_block != -(dimension / 2) || max_block != min_block + dimension)
            throw new InvalidDataException("The box of a crafted item does not fit its size.");
        if (chunks?.Length != chunks_dimension.x * chunks_dimension.y * chunks_dimension.z)
            throw new InvalidDataException("The chunks of a crafted item do not fit its size.");
        if (colors is not { Count: > 0 and <= MaxColors } || id is { Length: > MaxIdLength })
            throw new InvalidDataException("The palette or the id of a crafted item has a wrong length.");
        for (var slot = 0; slot < chunks.Length; slot++)
            CheckChunk(slot);
    }

    /// <summary>Whether it had voxels when it was last baked, but too many faces for a mesh.</summary>
    internal bool IsTooDetailed => mesh == null && chunks.Any(chunk => chunk != null);

    internal bool IsVisible(int paletteIndex) => !VEMath.IsZero(ColorOf(paletteIndex).A);

    internal ushort PaletteIndexAt(Vector3i voxel) =>
        ToChunkAndLocalPosition(voxel, out var chunk, out var cell) ? chunks[chunk]?.pixels[cell] ?? 0 : (ushort)0;

    private static Vector3i ChunksFor(Vector3i size) => size + Vector3i.one * (CHUNK_SIZE - 1) >> CHUNK_BITS;

    private Color ColorOf(int paletteIndex) =>
        paletteIndex > 0 && paletteIndex < colors.Count ? colors[paletteIndex] : Color.Clear;

    private void CheckChunk(int slot)
    {
        if (chunks[slot] is not { } chunk)
            return;
        if (chunk.chunk_index != slot || chunk.pixels is not { Length: CHUNK_ARRAY_SIZE })
            throw new InvalidDataException($"Chunk {slot} of a crafted item is damaged.");
        chunk.pixels_count = CHUNK_ARRAY_SIZE - chunk.pixels.AsSpan().Count((ushort)0);
        if (chunk.pixels_count == 0)
            chunks[slot] = null;
    }

    private void SetEmptyBox(Vector3i size)
    {
        dimension = size;
        min_block = -(size / 2);
        max_block = min_block + size;
        chunks_dimension = ChunksFor(size);
        chunks = new ItemCraftedDataChunk?[chunks_dimension.x * chunks_dimension.y * chunks_dimension.z];
    }
}

/// <summary>Eight by eight by eight cells of a crafted item.</summary>
[MessagePackObject]
public sealed class ItemCraftedDataChunk
{
    /// <summary>Its place among the item's chunks.</summary>
    [Key(0)] public int chunk_index;

    /// <summary>How many cells hold a voxel.</summary>
    [Key(1)] public int pixels_count;

    /// <summary>The palette index of each cell, along x, then z, then y; 0 for none.</summary>
    [Key(2)] public ushort[] pixels = null!;

    public ItemCraftedDataChunk Copy() => new() { chunk_index = chunk_index, pixels_count = pixels_count, pixels = [.. pixels] };
}
