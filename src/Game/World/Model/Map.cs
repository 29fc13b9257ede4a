namespace VoxelEngine;

/// <summary>
/// A world of 256 cells per side, divided into chunks that are created when their first cell is written. Cells outside the
/// world and in missing chunks are air. Methods named Unsafe do not check whether a position is inside the world.
/// </summary>
public sealed partial class Map
{
    public const int SizeX = 256, SizeY = 256, SizeZ = 256;
    public const int MaskX = 255, MaskY = 255, MaskZ = 255;

    /// <summary>Access to the players on the current map, or null before there are any.</summary>
    public static IMapPlayers? Players { get; set; }

    /// <summary>The position where players start.</summary>
    public Vector3 spawnPosition;

    /// <summary>The initial view direction of players: pitch and yaw in degrees.</summary>
    public Vector2 spawnForward;

    /// <summary>All chunks, in the order of <see cref="ChunkIndex"/>.</summary>
    public readonly Chunk?[] chunks = new Chunk[Chunk.ArraySize];

    public List<DoorGuardData> actived_doorguards = [];

    /// <summary>The positions of all power sources, whether on or off.</summary>
    public List<Vector3i> actived_electric_switches = [];

    public List<RegionVisibleBlocksData> actived_regions = [];

    /// <summary>The positions of the pressure plates that players stand on. Never saved.</summary>
    public readonly List<Vector3i> runtime_pressure_blocks = [];

    /// <summary>The beams of all powered lasers, by the position of the laser block. Never saved.</summary>
    public readonly Dictionary<Vector3i, RuntimeLaserBlock> runtime_lasers = [];

    /// <summary>The reset buttons that are currently pressed. Never saved.</summary>
    public readonly List<RuntimeRadioButtonBlock> runtime_radio_buttons = [];

    /// <summary>
    /// The positions of doors, pistons, levers and repeat buttons that were used since the map was loaded. Never saved.
    /// </summary>
    public readonly HashSet<Vector3i> usedSwitches = [];

    /// <summary>Whether doors move without a sound: in a hidden map, and while edits are repeated.</summary>
    public bool isSilent;

    /// <summary>The chunks to build again after this frame, sorted by index.</summary>
    public readonly List<Chunk> dirtyChunks = [];

    /// <summary>
    /// The chunks in which power was switched on or off, oldest first. They are built again over the next frames, since a large
    /// circuit reaches through many of them.
    /// </summary>
    public readonly List<Chunk> switchedChunks = [];

    internal Circuit circuit => field ??= new Circuit(this);

    /// <summary>
    /// Returns what a player sees in a cell, or during an edit what the map contains. <see cref="GetRealBlock"/> always returns the
    /// latter.
    /// </summary>
    public DataBlock GetBlock(Vector3i pos) => GetBlock(pos.x, pos.y, pos.z);

    public DataBlock GetBlock(int x, int y, int z) => WorldPosition.Check(x, y, z) ? UnsafeGetBlock(x, y, z) : DataBlock.empty;

    public DataBlock UnsafeGetBlock(int x, int y, int z)
    {
        var chunk = chunks[WorldPosition.ToChunkIndex(x, y, z)];
        return chunk == null ? DataBlock.empty : chunk.blocks[WorldPosition.ToBlockIndex(x, y, z)];
    }

    public void SetBlock(Vector3i pos, Block? type) => SetBlock(pos, new DataBlock(type));

    public void SetBlock(Vector3i pos, DataBlock value) => SetBlock(pos.x, pos.y, pos.z, value);

    public void SetBlock(int x, int y, int z, DataBlock value)
    {
        if (WorldPosition.Check(x, y, z))
            UnsafeSetBlock(x, y, z, value);
    }

    public void UnsafeSetBlock(int x, int y, int z, DataBlock value) =>
        UnsafeGetChunkInstance(WorldPosition.ToChunkIndex(x, y, z)).SetBlock(WorldPosition.ToBlockIndex(x, y, z), value);

    /// <summary>Returns a chunk, or null if it is outside the world or was never written.</summary>
    public Chunk? GetChunk(ChunkPosition pos) => GetChunk(pos.x, pos.y, pos.z);

    public Chunk? GetChunk(int x, int y, int z) => ChunkPosition.Check(x, y, z) ? chunks[ChunkPosition.ToIndex(x, y, z)] : null;

    /// <summary>Returns a chunk, and creates it if it is missing.</summary>
    public Chunk UnsafeGetChunkInstance(int index) => chunks[index] ??= new Chunk(ChunkIndex.ToPosition(index));
}
