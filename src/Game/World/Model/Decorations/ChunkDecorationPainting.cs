using MessagePack;
using Quorvanel;

namespace VoxelEngine;

/// <summary>A painting on a wall. What the catalogue does not know of it is not shown.</summary>
[MessagePackObject]
public sealed class ChunkDecorationPainting : ChunkDecoration
{
    [Key(8)] public byte albumId;
    [Key(9)] public byte paintingId;

    /// <summary>Frame and picture stand below it.</summary>
    private LightSetter? _models;

    public override void CreateOrUpdateModels(MapManager manager, Color32 light)
    {
        base.CreateOrUpdateModels(manager, light);
        _models ??= CreateModels(manager);
        _models.SetLight(light);
    }

    public override void DestroyModels()
    {
        _models?.GameObject.Destroy();
        _models = null;
    }

    /// <summary>Below the map's manager, with which they are shown and hidden.</summary>
    private LightSetter CreateModels(MapManager manager)
    {
        var models = manager.CreateChild<LightSetter>("Painting");
        models.layer = VEConfiguration.LayerDecorations;
        // The meshes begin at the wall, half a frame behind the middle of the box.
        models.position = position - forward * ItemPaintingMeta.Thickness / 2;
        models.forward = forward;
        if (ItemAlbumsManager.GetItemPaintingMeta(paintingId) is { } meta)
        {
            Add(meta.frameMesh, ItemAlbumsManager.FrameMaterial);
            if (ItemAlbumsManager.GetItemAlbum(albumId) is { } album)
                Add(meta.contentMesh, album.material);
        }
        models.InitVEComponent();
        return models;

        void Add(Mesh mesh, Material material)
        {
            var renderer = models.CreateChild<MeshRenderer>();
            renderer.Mesh = mesh;
            renderer.Material = material;
        }
    }
}
