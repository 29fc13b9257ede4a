using MessagePack;
using Quorvanel;

namespace VoxelEngine;

/// <summary>Something a player built in the editor and placed in the world.</summary>
[MessagePackObject]
public sealed class ChunkDecorationArtifact : ChunkDecoration, ICheckedRecord
{
    /// <summary>Of 255. The rest is the light of its place, by which its sides can still be told apart.</summary>
    private const int BrightestGlow = 170;

    [Key(8)] public string id = "";

    /// <summary>How it was turned when it was placed.</summary>
    [Key(9)] public BlockDirection direction;

    private LightSetter? _model;

    public override void CreateOrUpdateModels(MapManager manager, Color32 light)
    {
        base.CreateOrUpdateModels(manager, light);
        if (!manager.map.artifacts_mesh.TryGetValue(id, out var baked))
            return;
        _model ??= CreateModel(manager, baked);
        // What glows is bright by itself, by day too.
        _model.SetLight(light with { B = (byte)(BrightestGlow * baked.yaw / Lightmap.MaxLight) });
    }

    public override void DestroyModels()
    {
        _model?.GameObject.Destroy();
        _model = null;
    }

    public void Check()
    {
        if (id == null)
            throw new InvalidDataException("An artifact has no id.");
    }

    /// <summary>Below the map's manager, with which it is shown and hidden.</summary>
    private LightSetter CreateModel(MapManager manager, ItemCraftedMesh baked)
    {
        var model = manager.CreateChild<LightSetter>("art");
        model.layer = VEConfiguration.LayerArtifacts;
        model.position = position;
        model.forward = direction.ToVector3i();
        model.scale = new Vector3(baked.scale);
        var renderer = model.GameObject.AddComponent<MeshRenderer>();
        renderer.Mesh = baked.SharedMesh;
        renderer.Material = ItemCrafted.FurnitureMaterialWithTexture(baked.Palette);
        model.InitVEComponent();
        return model;
    }
}
