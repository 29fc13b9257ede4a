namespace Quorvanel;

/// <summary>Shows a model that is no block. It stands on the origin of its object.</summary>
internal static class PrefabModel
{
    /// <summary>Models stand on the middle of a cell, whose corner is their origin.</summary>
    private static readonly Vector3 _middle = new(0.5f, 0, 0.5f);

    private static readonly Dictionary<string, (Mesh Mesh, Material[] Materials)> _models = [];

    /// <summary>Gives an object the model of its name, out of the pack "Things".</summary>
    public static void Build(GameObject instance) => Build(instance, "Things");

    /// <summary>The same for what moves, and so is lit as figures are and not as blocks.</summary>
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
