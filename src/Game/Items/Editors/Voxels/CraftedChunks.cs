namespace Quorvanel;

/// <summary>Shows the item in an editor, with a mesh for each chunk, so that an edit only rebuilds a few of them.</summary>
/// <param name="root">The parent, whose unit is a voxel.</param>
public sealed class CraftedChunks(Transform root)
{
    private const int PaletteSide = 128;

    private readonly Dictionary<int, VERenderer> _renderers = [];
    private readonly Material _material = new(Resources.Shader("Editors/Voxels")!);
    private ItemCraftedData _data = null!;

    /// <summary>The bounding box of all voxels that the item has had since it was shown.</summary>
    public Bounds Extent { get; private set; } = Bounds.Empty;

    public void Show(ItemCraftedData data)
    {
        Clear();
        _data = data;
        _material.Texture = CraftedMesher.CreatePalette(data, PaletteSide, PaletteSide);
        for (var slot = 0; slot < data.chunks.Length; slot++)
            Rebuild(slot);
    }

    /// <summary>Changes a voxel and updates the meshes. A transparent colour removes the voxel.</summary>
    public void Set(Vector3i voxel, Color color)
    {
        var changed = color.A > 0 ? _data.AddBlock(voxel, color, _material.Texture) : _data.DelBlock(voxel);
        foreach (var slot in changed ?? [])
            Rebuild(slot);
    }

    public void Clear()
    {
        foreach (var renderer in _renderers.Values)
            renderer.GameObject.Destroy();
        _renderers.Clear();
        Extent = Bounds.Empty;
    }

    private void Rebuild(int slot)
    {
        var mesh = CraftedMesher.CreateChunkMesh(_data, slot, _material.Texture!);
        if (!_renderers.TryGetValue(slot, out var renderer))
        {
            if (mesh == null)
                return;
            _renderers[slot] = renderer = root.CreateChild<VERenderer>("Chunk");
            renderer.sharedMaterial = _material;
        }
        renderer.mesh = mesh;
        Extent = Extent.Union(mesh?.Bounds ?? Bounds.Empty);
    }
}
