using MessagePack;
using Quorvanel;

namespace VoxelEngine;

/// <summary>A painting on a wall. Paintings that are not in the catalogue are not shown.</summary>
[MessagePackObject]
public sealed class ChunkDecorationPainting : ChunkDecoration
{
    [Key(8)] public byte albumId;
    [Key(9)] public byte paintingId;

    /// <summary>The parent of the frame and the canvas.</summary>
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

    /// <summary>Creates the models as children of the map's manager, so that they are shown and hidden together.</summary>
    private LightSetter CreateModels(MapManager manager)
    {
        var models = manager.CreateChild("Painting");
        models.GameObject.Layer = VEConfiguration.LayerDecorations;
        // The meshes start at the wall, which is half a frame's thickness behind the middle of the bounding box.
        models.Position = position - forward * ItemPaintingMeta.Thickness / 2;
        models.Rotation = Rotation.Look(forward);
        if (ItemAlbumsManager.GetItemPaintingMeta(paintingId) is { } meta)
        {
            Add(meta.frameMesh, ItemAlbumsManager.FrameMaterial);
            if (ItemAlbumsManager.GetItemAlbum(albumId) is { } album)
                Add(meta.contentMesh, album.material);
        }
        return models.GameObject.AddComponent<LightSetter>();

        void Add(Mesh mesh, Material material)
        {
            var renderer = models.CreateChild<MeshRenderer>("C");
            renderer.Mesh = mesh;
            renderer.Material = material;
        }
    }
}
