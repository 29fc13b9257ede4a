using static Quorvanel.ItemCraftedData;

namespace Quorvanel;

/// <summary>Builds the faces of voxel items, with ambient occlusion, chunk by chunk. The item itself is not changed.</summary>
public sealed class CraftedMesher
{
    /// <summary>
    /// The maximum number of faces of an artifact, about three times that of the largest ball. Otherwise, a record of a few
    /// kilobytes could produce six million faces.
    /// </summary>
    public const int MaxFaces = 250_000;

    /// <summary>
    /// The maximum number of faces of an item that a player holds or wears. A player can send nine such items at a time.
    /// </summary>
    private const int MaxWornFaces = 80_000;

    /// <summary>The width of a chunk together with the adjacent cells.</summary>
    private const int WindowSide = CHUNK_SIZE + 2;

    /// <summary>The distance of texture coordinates from the edges of a palette pixel, relative to its size.</summary>
    private const float TexelInset = 1f / 16;

    private static readonly FaceNeighbours[] _faces = [.. Enum.GetValues<VEBoxSide>().Select(FaceNeighbours.Of)];

    private readonly ItemCraftedData _data;
    private readonly bool[] _isVisibleColor;
    private readonly bool[] _isSolid = new bool[WindowSide * WindowSide * WindowSide];

    /// <summary>
    /// The faces to build. They are counted before vertices are created, because this list takes only a tenth of the memory.
    /// </summary>
    private readonly List<Face> _found = [];

    private CraftedMesher(ItemCraftedData data)
    {
        _data = data;
        _isVisibleColor = [.. Enumerable.Range(0, data.colors.Count).Select(data.IsVisible)];
    }

    /// <summary>Creates a texture with the colours of an item, row by row from the bottom.</summary>
    public static Texture CreatePalette(ItemCraftedData data, int width, int height)
    {
        var palette = VETexture.CreateTexture(width, height);
        for (var i = 0; i < data.colors.Count; i++)
            palette.Pixels[i] = data.colors[i];
        return palette;
    }

    /// <summary>
    /// Creates the mesh of a single chunk for an editor, or returns null if it has no faces. Only
    /// the main thread may call this.
    /// </summary>
    public static Mesh? CreateChunkMesh(ItemCraftedData data, int slot, Texture palette)
    {
        if (data.chunks[slot] is not { } chunk)
            return null;
        var mesher = new CraftedMesher(data);
        mesher.FindFaces(chunk);
        if (mesher._found.Count == 0)
            return null;
        mesher.BuildFaces(VEBoxBuilder.Instance, palette);
        return VEBoxBuilder.Instance.CreateMesh();
    }

    /// <inheritdoc cref="ItemCraftedData.CreateItemCraftedMesh"/>
    internal static ItemCraftedMesh? Bake(ItemCraftedData data, bool isArtifact)
    {
        var mesher = new CraftedMesher(data);
        var collision = isArtifact ? CreateEmptyCollision(data.Anchor) : null;
        foreach (var chunk in data.chunks.OfType<ItemCraftedDataChunk>())
        {
            var filled = mesher.FindFaces(chunk);
            if (mesher._found.Count > (isArtifact ? MaxFaces : MaxWornFaces))
            {
                Log.Warning($"A crafted item with {mesher._found.Count} faces or more is not shown.");
                return null;
            }
            if (collision != null && !filled.IsEmpty)
                mesher.AddCollider(collision, filled);
        }
        if (mesher._found.Count == 0)
            return null;
        collision?.CreateBoundary();
        return mesher.ToRecord(collision);
    }

    private static ItemCraftedMeshArtifact CreateEmptyCollision(Vector3i blocks) => new()
    {
        dimension = blocks,
        colliders = new Bounds[ItemCraftedMeshArtifact.BoxesPerCell * blocks.x * blocks.y * blocks.z],
    };

    private static int WindowStep(Vector3i way) => way.x + WindowSide * (way.z + WindowSide * way.y);

    private ItemCraftedMesh ToRecord(ItemCraftedMeshArtifact? collision)
    {
        var width = (int)Math.Sqrt(_data.colors.Count);
        var palette = CreatePalette(_data, width, (_data.colors.Count + width - 1) / width);
        var builder = new VEBoxBuilder();
        BuildFaces(builder, palette);
        return new ItemCraftedMesh
        {
            indices = builder.Indices,
            vertices = builder.Vertices,
            normals = builder.Normals,
            uvs = builder.Uvs,
            oa_colors = builder.OAColors,
            texture = Images.EncodePng(palette),
            pitch = _data.pitch,
            roll = _data.roll,
            yaw = _data.yaw,
            anchor_x = _data.anchor_x,
            anchor_y = _data.anchor_y,
            anchor_z = _data.anchor_z,
            arm_held = _data.arm_held,
            scale = collision == null ? (float)UsualHeight / _data.dimension.y : 1f / ItemArtifact.VoxelsPerBlock(_data),
            for_artifact = collision,
        };
    }

    /// <summary>Lists the faces of a chunk, and returns the bounding box of its voxels.</summary>
    private Bounds FindFaces(ItemCraftedDataChunk chunk)
    {
        var origin = _data.ToWorldPosition(chunk.chunk_index, 0);
        FillWindow(origin);
        if (!_isSolid.Contains(false))
            return new Bounds(origin, origin + Vector3i.one * CHUNK_SIZE);
        var (lowest, highest) = (Vector3i.one * CHUNK_SIZE, -Vector3i.one);
        for (var cell = 0; cell < CHUNK_ARRAY_SIZE; cell++)
        {
            var local = ToLocalPosition(cell);
            var at = WindowStep(local + Vector3i.one);
            if (!_isSolid[at])
                continue;
            lowest = Vector3i.Min(lowest, local);
            highest = Vector3i.Max(highest, local);
            foreach (var face in _faces)
            {
                if (!_isSolid[at + face.Front])
                    _found.Add(new Face(origin + local, face.Side, chunk.pixels[cell], OpenAround(face, at)));
            }
        }
        return highest.x < 0 ? Bounds.Empty : new Bounds(origin + lowest, origin + highest + Vector3i.one);
    }

    /// <summary>
    /// Marks the solid cells in and around a chunk. It works row by row, to look up the neighbouring chunks only a few times.
    /// </summary>
    private void FillWindow(Vector3i origin)
    {
        Array.Clear(_isSolid);
        var width = Math.Min(CHUNK_SIZE, _data.max_block.x - origin.x);
        for (var y = -1; y <= CHUNK_SIZE; y++)
        {
            for (var z = -1; z <= CHUNK_SIZE; z++)
            {
                var first = origin + new Vector3i(0, y, z);
                if (!_data.ToChunkAndLocalPosition(first, out var slot, out var cell))
                    continue;
                var row = _isSolid.AsSpan(WindowStep(new Vector3i(0, y + 1, z + 1)), WindowSide);
                if (origin.x > _data.min_block.x)
                    CopyCells(slot - 1, cell + CHUNK_SIZE - 1, row[..1]);
                CopyCells(slot, cell, row.Slice(1, width));
                if (origin.x + CHUNK_SIZE < _data.max_block.x)
                    CopyCells(slot + 1, cell, row[^1..]);
            }
        }
    }

    private void CopyCells(int slot, int firstCell, Span<bool> isSolid)
    {
        if (_data.chunks[slot] is not { } chunk)
            return;
        for (var i = 0; i < isSolid.Length; i++)
        {
            int color = chunk.pixels[firstCell + i];
            isSolid[i] = color < _isVisibleColor.Length && _isVisibleColor[color];
        }
    }

    private ushort OpenAround(FaceNeighbours face, int at)
    {
        var open = 0;
        for (var bit = 0; bit < face.AroundCorners.Length; bit++)
            open |= (_isSolid[at + face.AroundCorners[bit]] ? 0 : 1) << bit;
        return (ushort)open;
    }

    private void BuildFaces(VEBoxBuilder builder, Texture palette)
    {
        var (width, height) = (palette.Width, palette.Height);
        builder.Clear();
        builder.Reserve(_found.Count);
        foreach (var (voxel, side, color, openAround) in _found)
        {
            var texel = new Rect((color % width + TexelInset) / width, (color / width + TexelInset) / height,
                (1 - 2 * TexelInset) / width, (1 - 2 * TexelInset) / height);
            builder.BuildBoxFace(voxel, voxel + Vector3i.one, texel, side, doubleFace: false, mirror: false);
            for (var corner = 0; corner < 4; corner++)
            {
                var open = openAround >> 3 * corner;
                builder.AddVertexOA((open & 1) != 0, (open & 2) != 0, (open & 4) != 0);
            }
        }
    }

    /// <summary>
    /// Extends the collision box around the voxels of a chunk. Each block has eight collision boxes, and a chunk never
    /// belongs to more than one of them.
    /// </summary>
    private void AddCollider(ItemCraftedMeshArtifact collision, Bounds voxels)
    {
        var perBlock = ItemArtifact.VoxelsPerBlock(_data);
        var (min, max) = ((voxels.Min - _data.min_block) / perBlock, (voxels.Max - _data.min_block) / perBlock);
        var cell = Vector3i.Floor(min);
        var half = Vector3i.Floor((min - cell) * 2);
        var first = ItemCraftedMeshArtifact.BoxesPerCell * ItemCraftedMeshArtifact.CellIndex(cell, collision.dimension);
        ref var box = ref collision.colliders[first + half.x + 2 * half.z + 4 * half.y];
        var added = new Bounds(min - cell, max - cell);
        box = box == default ? added : box.Union(added);
    }

    /// <param name="Color">The index of the colour in the palette.</param>
    /// <param name="OpenAround">A bit for each of <see cref="FaceNeighbours.AroundCorners"/> that is empty.</param>
    private readonly record struct Face(Vector3i Voxel, VEBoxSide Side, ushort Color, ushort OpenAround);

    /// <summary>
    /// The offsets from a voxel to the cell in front of one of its faces, and to the three cells
    /// around each corner of that face.
    /// </summary>
    private sealed record FaceNeighbours(VEBoxSide Side, int Front, int[] AroundCorners)
    {
        public static FaceNeighbours Of(VEBoxSide side)
        {
            var normal = Vector3i.Round(BoxQuad.NormalOf(side));
            var quad = BoxQuad.Of(-Vector3.One, Vector3.One, side);
            var right = WindowStep(Vector3i.Round((quad.LowerRight - quad.LowerLeft) / 2));
            var up = WindowStep(Vector3i.Round((quad.UpperLeft - quad.LowerLeft) / 2));
            var front = WindowStep(normal);
            return new(side, front, [.. Around(-right, -up), .. Around(-right, up), .. Around(right, up), .. Around(right, -up)]);

            int[] Around(int across, int along) => [front + across, front + along, front + across + along];
        }
    }
}
