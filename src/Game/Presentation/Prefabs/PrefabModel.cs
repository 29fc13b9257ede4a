namespace Quorvanel;

/// <summary>Shows item models that are not blocks. They stand on the origin of their object.</summary>
internal static class PrefabModel
{
    /// <summary>The origin of a model file is the corner of a cell, but the model stands in the middle of it.</summary>
    private static readonly Vector3 _middle = new(0.5f, 0, 0.5f);

    private static readonly Dictionary<string, (Mesh Mesh, Material[] Materials)> _models = [];

    /// <summary>Gives an object the model with the object's name, from the pack "Things".</summary>
    public static void Build(GameObject instance) => Build(instance, "Things");

    /// <summary>Gives an object a model that is lit like a figure instead of like a block, because it moves.</summary>
    public static void BuildLikeFigure(GameObject instance, string pack = "Things") => BuildWith(Shaders.Lit, instance, pack);

    public static void BuildWith(Shader shader, GameObject instance, string pack)
    {
        Build(instance, pack);
        var renderer = instance.GetComponent<MeshRenderer>()!;
        renderer.Materials = [new Material(shader) { Texture = renderer.Material?.Texture }];
    }

    public static void Build(GameObject instance, string pack)
    {
        if (!_models.TryGetValue(instance.Name, out var model))
            _models[instance.Name] = model = Load(pack, instance.Name);
        var renderer = instance.AddComponent<MeshRenderer>();
        (renderer.Mesh, renderer.Materials) = model;
    }

    private static (Mesh, Material[]) Load(string pack, string name)
    {
        var model = ModelPacks.Load(pack, name);
        var mesh = new Mesh { Name = name, KeepsData = true };
        mesh.SetVertices(Array.ConvertAll(model.Vertices, corner => corner - _middle), model.Normals, model.Uvs, default);
        foreach (var quads in model.Indices)
            mesh.AddQuads(quads);
        return (mesh, Array.ConvertAll(model.Textures, texture => ModelPacks.GetMaterial(pack, texture!)!));
    }
}
