namespace VoxelEngine;

/// <summary>
/// A world: 256 cells a side, in chunks that exist once something has been written into them. Outside it and where no
/// chunk is, everything reads as air. The operations named Unsafe spare the question whether a position lies inside.
/// </summary>
public sealed partial class Map
{
    public const int BitsX = 8, BitsY = 8, BitsZ = 8;
    public const int SizeX = 256, SizeY = 256, SizeZ = 256;
    public const int MaskX = 255, MaskY = 255, MaskZ = 255;

    /// <summary>Null before there are players.</summary>
    public static IMapPlayers? Players { get; set; }

    /// <summary>Where a player begins.</summary>
    public Vector3 spawnPosition;

    /// <summary>Where a player looks at first: up or down, and around, in degrees.</summary>
    public Vector2 spawnForward;

    /// <summary>In the order of <see cref="ChunkIndex"/>.</summary>
    public readonly Chunk?[] chunks = new Chunk[Chunk.ArraySize];

    public List<DoorGuardData> actived_doorguards = [];

    /// <summary>Every source of power that stands in the map, on or off.</summary>
    public List<Vector3i> actived_electric_switches = [];

    public List<RegionVisibleBlocksData> actived_regions = [];

    /// <summary>What region blocks hide right now, by the block's position. Never saved.</summary>
    public readonly Dictionary<Vector3i, RuntimeRegionBlock> runtime_region_blocks = [];

    /// <summary>The pressure plates that somebody stands on. Never saved.</summary>
    public readonly List<Vector3i> runtime_pressure_blocks = [];

    /// <summary>The beams of the lasers that have power, by the block's position. Never saved.</summary>
    public readonly Dictionary<Vector3i, RuntimeLaserBlock> runtime_lasers = [];

    /// <summary>The reset buttons that are pressed. Never saved.</summary>
    public readonly List<RuntimeRadioButtonBlock> runtime_radio_buttons = [];

    /// <summary>The doors, pistons, levers and repeat buttons that were used since the map was read. Never saved.</summary>
    public readonly HashSet<Vector3i> usedSwitches = [];

    /// <summary>The chunks to build again after this frame, by rising index.</summary>
    public readonly List<Chunk> dirtyChunks = [];

    internal Circuit circuit => field ??= new Circuit(this);

    /// <summary>Makes a map that is not shown as empty as a new one. Where players begin stays.</summary>
    public void InitEmptyMap()
    {
        Array.Clear(chunks);
        dirtyChunks.Clear();
        decorations.Clear();
        artifacts_data.Clear();
        artifacts_mesh.Clear();
        _reservedDecorations.Clear();
        actived_doorguards.Clear();
        actived_electric_switches.Clear();
        actived_regions.Clear();
        runtime_region_blocks.Clear();
        runtime_pressure_blocks.Clear();
        runtime_radio_buttons.Clear();
        usedSwitches.Clear();
        foreach (var laser in runtime_lasers.Values)
            laser.Destroy();
        runtime_lasers.Clear();
    }

    public DataBlock GetBlock(Vector3i pos) => GetBlock(pos.x, pos.y, pos.z);

    public DataBlock GetBlock(int x, int y, int z) => WorldPosition.Check(x, y, z) ? UnsafeGetBlock(x, y, z) : DataBlock.empty;

    public DataBlock UnsafeGetBlock(Vector3i pos) => UnsafeGetBlock(pos.x, pos.y, pos.z);

    public DataBlock UnsafeGetBlock(int x, int y, int z)
    {
        var chunk = chunks[WorldPosition.ToChunkIndex(x, y, z)];
        return chunk == null ? DataBlock.empty : chunk.blocks[WorldPosition.ToBlockIndex(x, y, z)];
    }

    public DataBlock UnsafeGetBlock(ChunkBlockIndex index)
    {
        var chunk = chunks[index.chunk];
        return chunk == null ? DataBlock.empty : chunk.blocks[index.block];
    }

    public void SetBlock(Vector3i pos, Block? type) => SetBlock(pos, new DataBlock(type));

    public void SetBlock(Vector3i pos, DataBlock value) => SetBlock(pos.x, pos.y, pos.z, value);

    public void SetBlock(int x, int y, int z, DataBlock value)
    {
        if (WorldPosition.Check(x, y, z))
            UnsafeSetBlock(x, y, z, value);
    }

    public void UnsafeSetBlock(Vector3i pos, DataBlock value) => UnsafeSetBlock(pos.x, pos.y, pos.z, value);

    public void UnsafeSetBlock(int x, int y, int z, DataBlock value) =>
        UnsafeGetChunkInstance(WorldPosition.ToChunkIndex(x, y, z)).SetBlock(WorldPosition.ToBlockIndex(x, y, z), value);

    public void UnsafeSetBlock(ChunkBlockIndex index, DataBlock value) =>
        UnsafeGetChunkInstance(index.chunk).SetBlock(index.block, value);

    /// <summary>The chunk, or null outside the world and where nothing was written yet.</summary>
    public Chunk? GetChunk(ChunkPosition pos) => GetChunk(pos.x, pos.y, pos.z);

    public Chunk? GetChunk(int x, int y, int z) => ChunkPosition.Check(x, y, z) ? UnsafeGetChunk(x, y, z) : null;

    public Chunk? UnsafeGetChunk(ChunkPosition pos) => chunks[pos.ToIndex()];

    public Chunk? UnsafeGetChunk(int x, int y, int z) => chunks[ChunkPosition.ToIndex(x, y, z)];

    public Chunk? UnsafeGetChunk(int index) => chunks[index];

    /// <summary>The chunk, made if it is missing; null only outside the world.</summary>
    public Chunk? GetChunkInstance(ChunkPosition pos) => GetChunkInstance(pos.x, pos.y, pos.z);

    public Chunk? GetChunkInstance(int cx, int cy, int cz) =>
        ChunkPosition.Check(cx, cy, cz) ? UnsafeGetChunkInstance(ChunkPosition.ToIndex(cx, cy, cz)) : null;

    public Chunk UnsafeGetChunkInstance(int index) => chunks[index] ??= new Chunk(ChunkIndex.ToPosition(index));
}
