namespace VoxelEngine;

/// <summary>The ready-made models, in packs that share their textures.</summary>
internal static class ModelPacks
{
    private const string TransparentEnding = "_transparent";

    private static readonly Dictionary<(string Pack, string Texture), Material> _materials = [];

    /// <summary>One that is missing or damaged is blank, with a line in the log.</summary>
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

    /// <summary>What a texture is drawn with; null unless a loaded model has it.</summary>
    public static Material? GetMaterial(string pack, string texture) => _materials.GetValueOrDefault((pack, texture));
}
