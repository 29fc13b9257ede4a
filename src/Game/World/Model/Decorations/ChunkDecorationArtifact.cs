using MessagePack;
using Quorvanel;

namespace VoxelEngine;

/// <summary>An object that a player built in the editor and placed in the world.</summary>
[MessagePackObject]
public sealed class ChunkDecorationArtifact : ChunkDecoration, ICheckedRecord
{
    /// <summary>
    /// The maximum glow, out of 255. The rest of the light comes from the surroundings, so that the
    /// sides remain distinguishable.
    /// </summary>
    private const int MaxGlow = 170;

    [Key(8)] public string id = "";

    /// <summary>The direction in which the artifact was placed.</summary>
    [Key(9)] public BlockDirection direction;

    private LightSetter? _model;

    public override void CreateOrUpdateModels(MapManager manager, Color32 light)
    {
        base.CreateOrUpdateModels(manager, light);
        if (!manager.map.artifacts_mesh.TryGetValue(id, out var baked))
            return;
        _model ??= CreateModel(manager, baked);
        // Glowing artifacts are bright at any time of day.
        _model.SetLight(light with { B = (byte)(MaxGlow * baked.yaw / Lightmap.MaxLight) });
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

    /// <summary>Creates the model as a child of the map's manager, so that they are shown and hidden together.</summary>
    private LightSetter CreateModel(MapManager manager, ItemCraftedMesh baked)
    {
        var model = manager.CreateChild("art");
        model.GameObject.Layer = VEConfiguration.LayerArtifacts;
        model.Position = position;
        model.Rotation = Rotation.Look(direction.ToVector3i());
        model.LocalScale = new Vector3(baked.scale);
        var renderer = model.GameObject.AddComponent<MeshRenderer>();
        renderer.Mesh = baked.SharedMesh;
        renderer.Material = ItemCrafted.FurnitureMaterialWithTexture(baked.Palette);
        return model.GameObject.AddComponent<LightSetter>();
    }
}
