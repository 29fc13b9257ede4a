using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// Looks after one loaded map: every edit of players and games goes through it, and after each frame it lights and builds
/// the chunks that look different now.
/// </summary>
public sealed partial class MapManager : VEComponent, IAfterUpdate
{
    public Map map = new();
    public MapMeta? meta;

    /// <summary>What shows the chunks. One in which nothing can be seen may have none.</summary>
    public readonly Dictionary<Chunk, VEChunkRenderer> renderers = [];

    /// <summary>What games put beside the chunks: floors, stages. They are shown and hidden with the map.</summary>
    public readonly List<VEChunkRenderer> extraRenderers = [];

    private bool _isShown = true;

    /// <summary>Whether anything was built again, or written on a sign, since the map was loaded or saved.</summary>
    public bool hasBlocksChanged { get; private set; }

    /// <summary>A hidden map stands still: what is edited there is built when it is shown again.</summary>
    public bool isShown
    {
        get => _isShown;
        set
        {
            _isShown = active = value;
            foreach (var renderer in renderers.Values.Concat(extraRenderers))
                renderer.isVisible = value;
            foreach (var decoration in map.decorations.Values)
            {
                if (value)
                    decoration.ShowModels(this);
                else
                    decoration.HideModels();
            }
        }
    }

    public void AddExtraRenderer(VEChunkRenderer extra)
    {
        extraRenderers.Add(extra);
        extra.isVisible = isShown;
    }

    /// <summary>Whether players may build there.</summary>
    public bool IsValidCraftPosition(Vector3i pos) => meta?.IsValidCraftPosition(pos) == true;

    public bool IsValidCraftPosition(Vector3 point) => meta?.IsValidCraftPosition(point) == true;

    /// <summary>The same for a whole box of cells.</summary>
    public bool IsValidCraftPosition(ref Vector3i min, ref Vector3i max)
    {
        for (var y = min.y; y <= max.y; y++)
        {
            for (var z = min.z; z <= max.z; z++)
            {
                for (var x = min.x; x <= max.x; x++)
                {
                    if (!IsValidCraftPosition(new Vector3i(x, y, z)))
                        return false;
                }
            }
        }
        return true;
    }

    public void AfterUpdate()
    {
        BuildDirtyChunks();
        ElectricsTick.Run(map, Transform);
        TurnNpcs();
    }

    protected override void OnDestroy()
    {
        // When the whole program ends, they may have gone before.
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
