namespace VoxelEngine;

/// <summary>Loads the models that are shipped with the game, in packs with shared textures.</summary>
internal static class ModelPacks
{
    private const string TransparentEnding = "_transparent";

    private static readonly Dictionary<(string Pack, string Texture), Material> _materials = [];

    /// <summary>Loads a model. If it is missing or damaged, the result is an empty model, and a line is logged.</summary>
    public static VEThirdPartyModel Load(string pack, string model)
    {
        var data = BakedMesh.LoadRecord<VEThirdPartyModel>($"ThirdPartyModels/{pack}/{model}/model")
            ?? VEThirdPartyModel.CreateBlank();
        foreach (var texture in data.Textures)
        {
            if (string.IsNullOrEmpty(texture) || _materials.ContainsKey((pack, texture)))
                continue;
            var isTransparent = texture.EndsWith(TransparentEnding, StringComparison.Ordinal);
            var material = isTransparent ? BlocksManager.StandardTransparentMaterial : BlocksManager.StandardMaterial;
            material.Texture = Resources.Texture($"ThirdPartyModels/{pack}/textures/{texture}");
            _materials[(pack, texture)] = material;
        }
        return data;
    }

    /// <summary>Returns the material of a texture, or null if no loaded model uses it.</summary>
    public static Material? GetMaterial(string pack, string texture) => _materials.GetValueOrDefault((pack, texture));
}
