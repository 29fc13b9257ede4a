using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// Manages one loaded map. Players and game modes edit the map through this class, and after each frame it lights and builds
/// the chunks that have changed.
/// </summary>
public sealed partial class MapManager : VEComponent, IAfterUpdate
{
    public Map map = new();
    public MapMeta? meta;

    /// <summary>The renderers of the chunks. A chunk without visible faces may have none.</summary>
    public readonly Dictionary<Chunk, VEChunkRenderer> renderers = [];

    /// <summary>
    /// Additional meshes that game modes add to the map, such as floors and stages. They are shown and hidden with it.
    /// </summary>
    public readonly List<VEChunkRenderer> extraRenderers = [];

    /// <summary>The paintings that visitors have hung up for as long as the room lasts.</summary>
    public readonly List<ChunkDecorationPainting> visitorPaintings = [];

    /// <summary>Whether a block, a sign or a banner was changed since the map was loaded or saved.</summary>
    public bool hasBlocksChanged
    {
        get => field || map.dirtyChunks.Count > 0;
        private set => field = value;
    }

    /// <summary>Whether the map is visible. A hidden map is not updated: edits are built when it is shown again.</summary>
    public bool isShown
    {
        get;
        set
        {
            field = active = value;
            map.isSilent = !value;
            foreach (var renderer in renderers.Values.Concat(extraRenderers))
                renderer.isVisible = value;
        }
    } = true;

    public void AddExtraRenderer(VEChunkRenderer extra)
    {
        extraRenderers.Add(extra);
        extra.isVisible = isShown;
    }

    /// <summary>Whether players may build at a position.</summary>
    public bool IsValidCraftPosition(Vector3i pos) => meta?.IsValidCraftPosition(pos) == true;

    public void AfterUpdate()
    {
        BuildDirtyChunks();
        ElectricsTick.Run(map, Transform);
        TurnNpcs();
        ShowReadableSigns();
    }

    protected override void OnDestroy()
    {
        // When the program ends, the renderers may have been destroyed before the map.
        foreach (var renderer in renderers.Values.Concat(extraRenderers))
        {
            if (!renderer.IsDestroyed)
                VEPool<VEChunkRenderer>.instance.Release(renderer);
        }
        foreach (var decoration in map.decorations.Values)
            decoration.DestroyModels();
        renderers.Clear();
        extraRenderers.Clear();
    }
}
