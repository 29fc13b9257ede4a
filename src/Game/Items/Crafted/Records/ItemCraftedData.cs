using MessagePack;

namespace Quorvanel;

/// <summary>
/// The record of an item that a player built from voxels: a box around the origin, divided into chunks, a palette, and some
/// numbers about how it is shown. Files, messages and maps contain the same record.
/// </summary>
[MessagePackObject]
public sealed partial class ItemCraftedData : ICheckedRecord, ICraftedRecord<ItemCraftedData>
{
    public const int CHUNK_BITS = 3;
    public const int CHUNK_SIZE = 1 << CHUNK_BITS;
    public const int CHUNK_ARRAY_SIZE = CHUNK_SIZE * CHUNK_SIZE * CHUNK_SIZE;

    /// <summary>The maximum size in voxels: four blocks of furniture in high resolution.</summary>
    public const int MaxSide = 128;

    /// <summary>The maximum number of colours, which is the number of pixels of the editors' palette texture.</summary>
    public const int MaxColors = 128 * 128;

    /// <summary>The height of a weapon, helmet or cape in voxels. It is doubled in high resolution.</summary>
    public const int UsualHeight = 16;

    private const int MaxIdLength = 64;

    [Key(0)] public Vector3i dimension;
    [Key(1)] public Vector3i chunks_dimension;

    /// <summary>The lowest voxel, followed by the highest one plus 1 on each axis.</summary>
    [Key(2)] public Vector3i min_block;
    [Key(3)] public Vector3i max_block;

    /// <summary>The rotation in degrees.</summary>
    [Key(4)] public int pitch;
    [Key(5)] public int roll;

    /// <summary>
    /// Not an angle. For weapons, 1 means held like a gun; for capes, 1 means hanging still; for
    /// artifacts, it is the light level.
    /// </summary>
    [Key(6)] public int yaw;

    /// <summary>The position of a weapon in the hand, or the size of an artifact in blocks.</summary>
    [Key(7)] public int anchor_x;
    [Key(8)] public int anchor_y;
    [Key(9)] public int anchor_z;

    /// <summary>The palette. The first colour is transparent and means no voxel. Colours are never removed.</summary>
    [Key(10)] public List<Color> colors = null!;

    /// <summary>The chunks, ordered by x, then z, then y. A chunk without voxels is null.</summary>
    [Key(11)] public ItemCraftedDataChunk?[] chunks = null!;

    /// <summary>
    /// The mesh, or null if it was not built yet or nothing is visible. Edits of single voxels do not update it.
    /// </summary>
    [Key(12)] public ItemCraftedMesh? mesh;

    /// <summary>How far a figure raises its arm to hold a weapon.</summary>
    [Key(13)] public float arm_held;

    /// <summary>A GUID that stays the same on all machines.</summary>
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

    /// <summary>Creates an empty item with a new id.</summary>
    public static ItemCraftedData CreateNew(Vector3i size)
    {
        var data = new ItemCraftedData { id = NewId(), updated = DateTime.Now };
        data.Create(size.x, size.y, size.z);
        return data;
    }

    public static string NewId() => Guid.NewGuid().ToString();

    /// <summary>Replaces the content by an empty box. The id and the settings are kept.</summary>
    public void Create(int x, int y, int z)
    {
        SetEmptyBox(new Vector3i(x, y, z));
        SetPalette([Color.Clear]);
    }

    /// <summary>Whether the item has the given size, in normal or high resolution.</summary>
    public bool HasSize(Vector3i size) => dimension == size || dimension == size * 2;

    /// <summary>Whether a position is inside the item's box.</summary>
    public bool ValidWorldPosition(Vector3i voxel) => voxel >= min_block && voxel < max_block;

    /// <summary>Returns the chunk and the cell of a voxel. Returns false outside of the item's box.</summary>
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

    /// <summary>Returns the colour of a voxel, or a transparent one if there is none.</summary>
    public Color GetColor(Vector3i voxel) => ColorOf(PaletteIndexAt(voxel));

    public bool IsBlank(Vector3i voxel) => !IsVisible(PaletteIndexAt(voxel));

    /// <summary>Finds the first voxel on a ray, which can start at any distance.</summary>
    /// <param name="ray">The ray, measured in voxels.</param>
    /// <param name="position">The position of the voxel that is hit.</param>
    /// <param name="previous">The cell from which the ray entered the voxel.</param>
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
        // The maximum number of cells on a straight line through the box, plus a few in front of it.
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

    /// <summary>Builds the mesh of the current voxels, or returns null if nothing is visible. Thread-safe.</summary>
    /// <param name="isArtifact">Whether the item is furniture, which is measured in blocks and gets collision boxes.</param>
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

    /// <summary>Whether the item has voxels, but too many faces for a mesh.</summary>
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

/// <summary>A part of a crafted item, with eight cells along each axis.</summary>
[MessagePackObject]
public sealed class ItemCraftedDataChunk
{
    /// <summary>The index among the item's chunks.</summary>
    [Key(0)] public int chunk_index;

    /// <summary>The number of cells with a voxel.</summary>
    [Key(1)] public int pixels_count;

    /// <summary>The palette index of each cell, ordered by x, then z, then y. 0 means no voxel.</summary>
    [Key(2)] public ushort[] pixels = null!;

    public ItemCraftedDataChunk Copy() => new() { chunk_index = chunk_index, pixels_count = pixels_count, pixels = [.. pixels] };
}
